// Turns the texts of fields in a room file into values.

#include <charconv>
#include <cmath>

#include "engine/room.h"

bool Instance::set_field(std::string_view field, const FieldText& text) {
  // Names the fields only once, as FIELDS does for other kinds
#define SET_ONE_OF(...) set_one_of(#__VA_ARGS__, field, text, __VA_ARGS__)
  return SET_ONE_OF(scale_x, scale_y, depth, sprite, mask, frame, frame_speed, alpha, tint, visible, persistent, angle);
#undef SET_ONE_OF
}

// Returns the error and leaves the throw to the caller, so the compiler sees that the path ends
// there.
static RoomError misfit(const FieldText& text, const char* complaint) {
  return RoomError("\"" + text.text + "\" " + complaint);
}

// Reads a number, which has to be the whole text. False if it is not. `base` is for whole numbers only.
template <class Number, class... Base>
static bool read_number(std::string_view text, Number& value, Base... base) {
  // from_chars stops at the first character that does not fit, so only `at == end` refuses "12px".
  // Empty texts and leading spaces fail by themselves.
  const char* end = text.data() + text.size();
  const auto [at, fault] = std::from_chars(text.data(), end, value, base...);
  return fault == std::errc{} && at == end;
}

void read_field(const FieldText& text, double& field) {
  double value = 0;
  // from_chars also accepts "inf" and "nan", which the second test refuses. The field is written
  // last and keeps its value after an error.
  if (!read_number(text.text, value) || !std::isfinite(value)) throw misfit(text, "is not a number");
  field = value;
}
// Goes through double, so "3.0" and "1e3" count as whole numbers while "2.5" throws. The limit of
// 2e9 lies below the largest 32-bit int, so the cast cannot overflow.
void read_field(const FieldText& text, int& field) {
  constexpr double largest = 2e9;
  double value = 0;
  read_field(text, value);
  if (value != std::floor(value) || std::abs(value) > largest) throw misfit(text, "is not a whole number");
  field = static_cast<int>(value);
}
void read_field(const FieldText& text, bool& field) {
  const bool is_true = text.text == "true" || text.text == "1", is_false = text.text == "false" || text.text == "0";
  if (!is_true && !is_false) throw misfit(text, "is neither true nor false");
  field = is_true;
}
void read_field(const FieldText& text, std::string& field) { field = text.text; }

// "#aarrggbb" or "#rrggbb", as Tiled writes them
void read_field(const FieldText& text, Colour& field) {
  std::string_view digits = text.text;
  if (digits.starts_with('#')) digits.remove_prefix(1);
  const bool has_alpha = digits.size() == 8;
  std::uint32_t argb = 0;
  // Eight hexadecimal digits just fill the 32 bits. The size test refuses short forms such as
  // "#fff", which would parse as a number.
  if (!read_number(digits, argb, 16) || (digits.size() != 6 && !has_alpha)) throw misfit(text, "is not a colour");
  // Without alpha digits the colour is opaque: "#ff8000" becomes 0xFFFF8000, thus r 255, g 128, b
  // 0 and a 255.
  if (!has_alpha) argb |= 0xFF000000;
  auto byte = [&](int shift) { return static_cast<std::uint8_t>(argb >> shift); };
  field = {.r = byte(16), .g = byte(8), .b = byte(0), .a = byte(24)};
}

void read_field(const FieldText& text, Sprite& field) {
  const Sprite sprite = sprite_named(text.text);
  // Only a name that finds nothing is an error; an empty text may leave the field without a
  // sprite.
  if (!sprite && !text.text.empty()) throw RoomError("there is no sprite \"" + text.text + "\"");
  field = sprite;
}
void read_field(const FieldText& text, Room& field) { field = room_named(text.text); }
void read_field(const FieldText& text, Kind*& field) {
  field = kind_named(text.text);  // a misspelt kind is none, not the field's default
  if (!field && !text.text.empty()) throw RoomError("there is no kind \"" + text.text + "\"");
}
// The text itself is ignored, since the identity comes along in `object`.
void read_field(const FieldText& text, Id& field) { field = text.object; }

// Cuts at commas and trims spaces: "a, b,,c" gives "a", "b", "" and "c". An empty text gives no
// parts, and a comma at the very end adds none.
std::vector<FieldText> split_field(const FieldText& text) {
  std::vector<FieldText> parts;
  std::size_t from = 0;
  while (from < text.text.size()) {
    // Without a further comma, find gives npos, which min turns into the end of the text; `from`
    // then passes it and the loop ends.
    const std::size_t comma = std::min(text.text.find(',', from), text.text.size());
    std::string part = text.text.substr(from, comma - from);
    part.erase(0, part.find_first_not_of(' '));
    // For a part of spaces only, the line above has removed everything; here npos + 1 wraps to 0,
    // which is harmless on an empty string.
    part.erase(part.find_last_not_of(' ') + 1);
    parts.push_back({part, text.object});
    from = comma + 1;
  }
  return parts;
}
