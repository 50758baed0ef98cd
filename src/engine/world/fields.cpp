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

void read_field(const FieldText& text, double& field) {
  const char* end = text.text.data() + text.text.size();
  double value = 0;
  const auto [at, fault] = std::from_chars(text.text.data(), end, value);
  if (fault != std::errc{} || at != end || !std::isfinite(value))
    throw RoomError("\"" + text.text + "\" is not a number");
  field = value;
}
void read_field(const FieldText& text, int& field) {
  constexpr double largest = 2e9;
  double value = 0;
  read_field(text, value);
  if (value != std::floor(value) || std::abs(value) > largest)
    throw RoomError("\"" + text.text + "\" is not a whole number");
  field = static_cast<int>(value);
}
void read_field(const FieldText& text, bool& field) {
  const bool is_true = text.text == "true" || text.text == "1", is_false = text.text == "false" || text.text == "0";
  if (!is_true && !is_false) throw RoomError("\"" + text.text + "\" is neither true nor false");
  field = is_true;
}
void read_field(const FieldText& text, std::string& field) { field = text.text; }
void read_field(const FieldText& text, Sprite& field) {
  Sprite sprite = sprite_named(text.text);
  if (!sprite && !text.text.empty()) throw RoomError("there is no sprite \"" + text.text + "\"");
  field = sprite;
}
void read_field(const FieldText& text, Room& field) { field = room_named(text.text); }
void read_field(const FieldText& text, Kind*& field) {
  field = kind_named(text.text);  // a misspelt kind is none, not the field's default
  if (!field && !text.text.empty()) throw RoomError("there is no kind \"" + text.text + "\"");
}
void read_field(const FieldText& text, Id& field) { field = text.object; }
void read_field(const FieldText& text, Colour& field) {
  // "#aarrggbb" or "#rrggbb", as Tiled writes them
  unsigned value = 0;
  std::string_view digits = text.text;
  if (digits.starts_with('#')) digits.remove_prefix(1);
  const char* end = digits.data() + digits.size();
  const auto [at, fault] = std::from_chars(digits.data(), end, value, 16);
  const bool has_alpha = digits.size() == 8;
  if (fault != std::errc{} || at != end || (digits.size() != 6 && !has_alpha))
    throw RoomError("\"" + text.text + "\" is not a colour");
  if (!has_alpha) value |= 0xFF000000;
  auto byte = [&](int shift) { return static_cast<std::uint8_t>(value >> shift); };
  field = {byte(16), byte(8), byte(0), byte(24)};
}
std::vector<FieldText> split_field(const FieldText& text) {
  std::vector<FieldText> parts;
  std::size_t from = 0;
  while (from < text.text.size()) {
    std::size_t comma = std::min(text.text.find(',', from), text.text.size());
    std::string part = text.text.substr(from, comma - from);
    part.erase(0, part.find_first_not_of(' '));
    part.erase(part.find_last_not_of(' ') + 1);
    parts.push_back({part, text.object});
    from = comma + 1;
  }
  return parts;
}
