#include "engine/sprite.h"

#include <unordered_map>

static std::span<const Sprite> table;
static std::unordered_map<std::string_view, Sprite> names;

void set_sprites(std::span<const Sprite> sprites) {
  table = sprites;
  names.clear();
  for (const Sprite sprite : table) names[sprite->name] = sprite;
}
std::span<const Sprite> all_sprites() { return table; }
Sprite sprite_named(std::string_view name) {
  auto found = names.find(name);
  return found == names.end() ? Sprite() : found->second;
}
