/*
 * Works out which texture groups a level has loaded, from a fixed set, the level's own groups and
 * the player's present pose, and throws if anything to be drawn has a sprite of another group.
 */
#include "tools/rooms/late_pages.h"

#include "frame/utilities.h"
#include "level/cycle/hub/gates.h"
#include "player/core/player.h"
#include "sprites.h"

TextureGroups groups_loaded_in(const Level& level) {
  TextureGroups loaded{"playergroup", "hudgroup", "smallgroup", "baddiegroup", "levelstructuregroup"};
  loaded.insert("");  // of an object without a sprite
  const std::vector<std::string> own = groups_of_level(level);
  loaded.insert(own.begin(), own.end());
  if (own.empty()) loaded.insert("hubgroup");  // its gate loads nothing, and the hub's stay
  // Without a player, no group is added for his poses.
  const auto* player = first<obj_player1>();
  const bool has_pranksters_poses = player && player->spr_idle == spr_playerN_idle;
  if (has_pranksters_poses) loaded.insert("noisegroup");
  return loaded;
}

void refuse_late_pages(const TextureGroups& loaded) {
  for (Instance* one : everyone_to_draw()) {
    const auto* player = one->as<obj_player>();
    // A player may be drawn with another sprite than the one he holds, so the group of his
    // likeness counts.
    const Sprite seen = player ? player->likeness(one->sprite) : one->sprite;
    if (!loaded.contains(seen->group))
      throw std::runtime_error(concat(seen->name, " of ", seen->group, " would be read in mid-run"));
  }
}
