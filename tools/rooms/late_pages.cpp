#include "tools/rooms/late_pages.h"

#include "frame/utilities.h"
#include "level/cycle/hub/gates.h"
#include "player/core/player.h"
#include "sprites.h"

TextureGroups groups_loaded_in(const Level& level) {
  const std::vector<std::string> own = groups_of_level(level);
  TextureGroups loaded{"playergroup", "hudgroup", "smallgroup", "baddiegroup", "levelstructuregroup"};
  loaded.insert("");  // of an object without a sprite
  loaded.insert(own.begin(), own.end());
  if (own.empty()) loaded.insert("hubgroup");
  const auto* player = first<obj_player1>();
  const bool is_prankster = player && player->spr_idle == spr_playerN_idle;
  if (is_prankster) loaded.insert("noisegroup");
  return loaded;
}

void refuse_late_pages(const TextureGroups& loaded) {
  for (Instance* one : everyone_to_draw()) {
    const auto* player = one->as<obj_player>();
    const Sprite seen = player ? player->likeness(one->sprite) : one->sprite;
    if (!loaded.contains(seen->group))
      throw std::runtime_error(concat(seen->name, " of ", seen->group, " would be read in mid-run"));
  }
}
