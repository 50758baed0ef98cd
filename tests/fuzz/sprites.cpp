#include <stdexcept>

#include "rooms/level_sprites.h"

// A row that is accepted describes a sprite with at least one frame and one pixel.
extern "C" int LLVMFuzzerTestOneInput(const char* data, std::size_t size) {
  try {
    const SpriteInfo sprite = sprite_of_row(std::string(data, size), "fuzzed.tsv");
    if (sprite.frames < 1 || sprite.width < 1 || sprite.height < 1) __builtin_trap();
  } catch (const std::runtime_error&) {
  }
  return 0;
}
