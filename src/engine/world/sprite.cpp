#include "engine/sprite.h"

#include <unordered_map>

static constexpr SpriteInfo none{"", "", 1, 0, 0, 0, 0, {}};
static std::span<const SpriteInfo> table{&none, 1};
static std::unordered_map<std::string_view, Sprite> names;

const SpriteInfo* Sprite::operator->() const { return &table[number_ < table.size() ? number_ : 0]; }

void set_sprites(std::span<const SpriteInfo> sprites) {
  table = sprites;
  names.clear();
  for (std::size_t i = 1; i < table.size(); ++i) names[table[i].name] = Sprite(static_cast<int>(i));
}
std::span<const SpriteInfo> all_sprites() { return table; }
Sprite sprite_named(std::string_view name) {
  auto found = names.find(name);
  return found == names.end() ? Sprite() : found->second;
}
