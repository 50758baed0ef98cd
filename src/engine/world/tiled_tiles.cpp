// The tiles of a Tiled map: their numbers, and the forms in which a layer can hold them.

#include <zlib.h>

#include <cctype>
#include <charconv>

#include "engine/world/tiled.h"

namespace tiled {

// In a map, the turns lie one bit higher than in `tile_turns`. The bit below them turns hexagons, and is ignored.
std::uint32_t without_turns(std::uint32_t number) { return number & 0x0FFFFFFF; }
// The result counts from 1 within the tileset, so 0 stays free for an empty cell. With `first` 5,
// the map's 7 is place 2 and becomes 3; `tile_for_map` makes 7 of it again.
int tile_from_map(std::uint32_t number, std::uint32_t first) {
  const std::uint32_t tile = without_turns(number);
  if (!tile) return 0;
  // The shift is done while the number is unsigned, so even its top bit comes down without a sign
  // and fits an int.
  const int place = static_cast<int>(tile - first), turns = static_cast<int>(number >> 1) & tile_turns;
  return (place + 1) | turns;
}
std::uint32_t tile_for_map(int tile, std::uint32_t first) {
  if (!tile) return 0;
  const std::uint32_t place = (tile & ~tile_turns) - 1, turns = tile & tile_turns;
  // `turns` has to be unsigned here, as the shift may reach the top bit.
  return (first + place) | turns << 1;
}

// `isspace` is undefined for negative values, which a plain char can have.
static bool is_blank(char letter) { return std::isspace(static_cast<unsigned char>(letter)); }

static std::vector<std::uint32_t> from_csv(std::string_view text, std::size_t count) {
  std::vector<std::uint32_t> numbers;
  numbers.reserve(count);
  const char *at = text.data(), *end = at + text.size();
  while (at != end && is_blank(*at)) ++at;
  // `from_chars` skips no blanks itself, so each round has to begin right at a number.
  while (at != end) {
    std::uint32_t number = 0;
    const auto [next, fault] = std::from_chars(at, end, number);
    // The count is checked before the number is stored, so a text that is too long stops at the
    // first surplus one. A number beyond 32 bits is a fault too.
    if (fault != std::errc{} || numbers.size() == count) throw RoomError("is damaged or too long");
    numbers.push_back(number);
    at = next;
    while (at != end && (is_blank(*at) || *at == ',')) ++at;
  }
  if (numbers.size() != count) throw RoomError("is cut off");
  return numbers;
}

// Each letter adds six bits, and a byte leaves as soon as eight are there. "AQI=" gives 18 bits:
// the bytes 1 and 2, and two spare bits that are dropped.
static std::string from_base64(std::string_view text) {
  constexpr std::string_view digits = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/";
  std::string bytes;
  std::uint32_t gathered = 0;
  int bits = 0;  // the lowest ones of `gathered`, which are in no byte yet
  for (char letter : text) {
    if (letter == '=' || is_blank(letter)) continue;
    const std::size_t digit = digits.find(letter);
    if (digit == digits.npos) throw RoomError("is not base64");
    gathered = gathered << 6 | static_cast<std::uint32_t>(digit);
    bits += 6;
    if (bits < 8) continue;
    bits -= 8;
    // The cast cuts off the bits above the lowest eight, which earlier bytes have used already.
    bytes += static_cast<char>(gathered >> bits);
  }
  return bytes;
}

// Unpacks zlib or gzip to at most so many bytes.
static std::string unpacked(std::string packed, std::size_t size) {
  std::string bytes(size, '\0');
  z_stream stream{};
  stream.next_in = reinterpret_cast<Bytef*>(packed.data());
  stream.avail_in = static_cast<uInt>(packed.size());
  stream.next_out = reinterpret_cast<Bytef*>(bytes.data());
  stream.avail_out = static_cast<uInt>(bytes.size());
  constexpr int either_header = 32;
  // The added 32 lets zlib tell from the header which of the two formats it is.
  if (inflateInit2(&stream, MAX_WBITS + either_header) != Z_OK) throw RoomError("cannot be unpacked");
  const int result = inflate(&stream, Z_FINISH);
  inflateEnd(&stream);
  // The stream ends in this single call only if all of it fits into `bytes`. A shorter result
  // passes here, and `from_bytes` rejects it.
  if (result != Z_STREAM_END) throw RoomError("is damaged or too long");
  bytes.resize(stream.total_out);
  return bytes;
}

// Joins every four bytes to a number, the lowest byte first.
static std::vector<std::uint32_t> from_bytes(std::string_view bytes, std::size_t count) {
  if (bytes.size() != count * 4) throw RoomError("is cut off");
  std::vector<std::uint32_t> numbers(count);
  for (std::size_t i = 0; i < bytes.size(); ++i) {
    // Without the unsigned step, a byte from 128 up could fill the higher bits with ones.
    const std::uint32_t byte = static_cast<unsigned char>(bytes[i]);
    numbers[i / 4] |= byte << (i % 4 * 8);
  }
  return numbers;
}

// Returns exactly `cells` numbers or throws, so `resized_tiles` can index them without a check.
std::vector<std::uint32_t> read_tile_data(pugi::xml_node data, std::size_t cells) {
  const std::string encoding = data.attribute("encoding").value(), packing = data.attribute("compression").value();
  const char* text = data.text().get();
  if (encoding == "csv") return from_csv(text, cells);
  if (encoding != "base64")
    throw RoomError("has the encoding \"" + encoding + "\"; choose CSV in the map's properties");
  if (packing.empty()) return from_bytes(from_base64(text), cells);
  if (packing == "zlib" || packing == "gzip") return from_bytes(unpacked(from_base64(text), cells * 4), cells);
  throw RoomError("is packed as " + packing + "; choose CSV in the map's properties");
}

}  // namespace tiled
