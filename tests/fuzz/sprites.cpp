#include <stdexcept>

#include "rooms/level_sprites.h"
#include "tests/fuzz/target.h"

// Reads the input as the row of a sprite.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  try {
    const SpriteInfo sprite = sprite_of_row(std::string(data, size), "fuzzed.tsv");
    demand(sprite.frames >= 1, "a sprite has a frame");
    demand(sprite.width >= 1 && sprite.height >= 1, "a sprite has a pixel");
  } catch (const std::runtime_error&) {  // a faulty row is refused
  }
  return 0;
}
