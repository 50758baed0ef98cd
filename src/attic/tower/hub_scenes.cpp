// Gives each room of the first hub its scene: two people bar the way, a pinball machine takes the player along, and the
// others greet a player who comes back from a level.

#include <algorithm>

#include "attic/tower/flags.h"
#include "attic/tower/hub.h"
#include "attic/tower/pinball_ride.h"
#include "player/core/player.h"

struct Blocker {
  const char* room;
  const char* until;  // the story after which the way is free
  const char* line;
};
static constexpr Blocker blockers[] = {
    {.room = "hub_pizzalandexit", .until = "exitfee", .line = "You gotta pay your fee!"},
    {.room = "hub_radovevacafe", .until = "noise2", .line = "no"},
};

// Stops a player who passes the runner's place: he hears the line, and is taken back.
static Steps bar_way(const Runner& runner, const Blocker& blocker) {
  const auto somebody_passes = [&blocker](Runner& here) {
    if (was_told(blocker.until)) return false;
    for (const auto& player : all<obj_player>())
      if (check_player_coop(player) && player.x > here.x) return true;
    return false;
  };
  constexpr double back_by = 200, top_speed = 8, close_enough = 12;  // pixels
  return {until(somebody_passes),
          cutscene_set_player_actor(),
          cutscene_do_dialog({dialog_create(blocker.line)}),
          cutscene_waitfor_dialog(),
          cutscene_set_player_actor(),  // the end of the dialog has freed him
          cutscene_move_player(obj_player::kind, runner.x - back_by, top_speed, close_enough),
          cutscene_set_player_normal()};
}

void choose_scene(obj_cutscene_handler& runner) {
  const Room room = current_room();
  const auto* blocker = std::ranges::find(blockers, room.name(), &Blocker::room);
  if (blocker != std::end(blockers)) runner.scene_info = bar_way(runner, *blocker);
  else if (room == "hub_superpinball2") runner.scene_info = pinball_ride();
  else runner.scene_info = return_scene();
}
