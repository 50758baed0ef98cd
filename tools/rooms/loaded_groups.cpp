/*
 * Works out which texture groups a level has loaded, and throws once something drawn needs
 * another. Each call of expect_groups_of starts the set afresh, so it has to come before the
 * checks of that level.
 */
#include "tools/rooms/loaded_groups.h"

#include <stdexcept>

#include "frame/loadingscreen.h"
#include "frame/utilities.h"
#include "level/cycle/hub/gates.h"
#include "player/core/player.h"
#include "sprites.h"

void LoadedGroups::expect_groups_of(const Level& level) {
  groups_ = {std::begin(shared_groups), std::end(shared_groups)};
  groups_.insert("");  // of an object without a sprite
  const std::vector<std::string> own = groups_of_level(level);
  groups_.insert(own.begin(), own.end());
  if (own.empty()) groups_.insert("hubgroup");  // its gate loads nothing, and the hub's stay
  // The player must exist by now, or noisegroup is left out.
  const auto* player = first<obj_player1>();
  const bool has_pranksters_poses = player && player->spr_idle == spr_playerN_idle;
  if (has_pranksters_poses) groups_.insert("noisegroup");
}

void LoadedGroups::refuse_late_pictures() const {
  for (Instance* one : everyone_to_draw()) {
    const auto* player = one->as<obj_player>();
    // A player is judged by the picture that likeness gives for his sprite.
    const Sprite seen = player ? player->likeness(one->sprite) : one->sprite;
    if (!groups_.contains(seen->group))
      throw std::runtime_error(concat(seen->name, " of ", seen->group, " would be read in mid-run"));
  }
}
