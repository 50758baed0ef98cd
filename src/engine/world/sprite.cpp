// The game's table of sprites, and the search for one by its name.

#include "engine/sprite.h"

#include <unordered_map>

static std::span<const Sprite> sprite_table;
static std::unordered_map<std::string_view, Sprite> sprites_by_name;

void set_sprites(std::span<const Sprite> sprites) {
  sprite_table = sprites;
  sprites_by_name.clear();
  for (const Sprite sprite : sprites) sprites_by_name[sprite->name] = sprite;
}
std::span<const Sprite> all_sprites() { return sprite_table; }
Sprite sprite_named(std::string_view name) {
  const auto found = sprites_by_name.find(name);
  return found == sprites_by_name.end() ? Sprite() : found->second;
}
