/*
 * Turns the cell data of one layer into a 32-bit number per cell. `tile_data` goes by the
 * encoding: CSV is read straight from the text, while base64 passes through `from_base64`, then
 * `unpacked` if it is compressed, and is then put together from groups of four bytes. Both ways
 * end at the same comparison with `count`. The complaints are RoomErrors without a subject, so
 * that a caller can put the layer's name before them.
 */
#include "engine/world/tile_data.h"

#include <zlib.h>

#include <charconv>

#include "engine/room.h"

static std::string from_base64(std::string_view text) {
  std::string bytes;
  unsigned gathered = 0;
  int bits = 0;
  for (char letter : text) {
    int value = letter >= 'A' && letter <= 'Z'   ? letter - 'A'
                : letter >= 'a' && letter <= 'z' ? letter - 'a' + 26
                : letter >= '0' && letter <= '9' ? letter - '0' + 52
                : letter == '+'                  ? 62
                : letter == '/'                  ? 63
                                                 : -1;
    if (value < 0) {
      if (letter == '=' || std::isspace(static_cast<unsigned char>(letter))) continue;
      throw RoomError("is not base64");
    }
    // Six bits join per letter, and a byte leaves once eight are there. "TW" is 19 and 22:
    // gathered is 1238 with 12 bits, 1238 >> 4 gives 77, and 4 bits wait. The mask drops bits long
    // used.
    gathered = (gathered << 6 | static_cast<unsigned>(value)) & 0xFFFFFF;
    if ((bits += 6) >= 8) bytes += static_cast<char>(gathered >> (bits -= 8));
  }
  return bytes;
}

// zlib or gzip, whose result has to have exactly one size
static std::string unpacked(std::string packed, std::size_t size) {
  // With the spare byte, a result one byte too long still fits, and then fails the caller's size
  // check. A longer one never reaches Z_STREAM_END.
  std::string bytes(size + 1, '\0');
  z_stream stream{};
  stream.next_in = reinterpret_cast<Bytef*>(packed.data());
  stream.avail_in = static_cast<uInt>(packed.size());
  stream.next_out = reinterpret_cast<Bytef*>(bytes.data());
  stream.avail_out = static_cast<uInt>(bytes.size());
  constexpr int either_header = 32;
  if (inflateInit2(&stream, MAX_WBITS + either_header) != Z_OK) throw RoomError("cannot be unpacked");
  const int result = inflate(&stream, Z_FINISH);
  inflateEnd(&stream);
  if (result != Z_STREAM_END) throw RoomError("is damaged or too long");
  bytes.resize(stream.total_out);
  return bytes;
}

std::vector<std::uint32_t> tile_data(pugi::xml_node data, std::size_t count) {
  const std::string encoding = data.attribute("encoding").value(), packing = data.attribute("compression").value();
  std::vector<std::uint32_t> numbers;
  numbers.reserve(count);
  if (encoding == "csv") {
    const std::string_view text = data.text().get();
    const char *at = text.data(), *end = at + text.size();
    auto skip = [&](auto wanted) { while (at != end && wanted(*at)) ++at; };
    auto blank = [](unsigned char letter) { return std::isspace(letter); };
    for (skip(blank); at != end; skip(blank)) {
      std::uint32_t number = 0;
      auto [next, fault] = std::from_chars(at, end, number);
      // Letters, signs and numbers beyond 32 bits are faults, and a surplus number stops the loop
      // before it is stored.
      if (fault != std::errc{} || numbers.size() == count) throw RoomError("is damaged or too long");
      numbers.push_back(number);
      at = next;
      skip([&](unsigned char letter) { return blank(letter) || letter == ','; });
    }
  } else if (encoding == "base64") {
    std::string bytes = from_base64(data.text().get());
    if (packing == "zlib" || packing == "gzip")
      bytes = unpacked(std::move(bytes), count * 4);
    else if (!packing.empty())
      throw RoomError("is packed as " + packing + "; choose CSV in the map's properties");
    // Any other size leaves `numbers` empty, so the loop reads nothing out of range and the last
    // check throws.
    if (bytes.size() == count * 4) numbers.resize(count);
    for (std::size_t i = 0; i < numbers.size(); ++i) {
      auto byte = [&](std::size_t which) { return std::uint32_t(static_cast<unsigned char>(bytes[i * 4 + which])); };
      numbers[i] = byte(0) | byte(1) << 8 | byte(2) << 16 | byte(3) << 24;
    }
  } else {
    throw RoomError("has the encoding \"" + encoding + "\"; choose CSV in the map's properties");
  }
  if (numbers.size() != count) throw RoomError("is cut off");
  return numbers;
}
