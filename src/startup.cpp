/*
 * Wires the parts of the game together at launch, then begins each game from cleared globals at
 * the loading room.
 */
#include "startup.h"

#include "enemies/roster/breeds.h"
#include "frame/upstairs.h"
#include "global.h"
#include "level/culling.h"
#include "menus/achievements/achievements.h"
#include "menus/pause.h"
#include "player/core/player.h"
#include "player/core/rumble.h"
#include "player/core/sounds.h"
#include "player/core/who_is_played.h"
#include "presentation/camera.h"
#include "rooms/level_sprites.h"
#include "rooms/rooms.h"
#include "sprites.h"
#include "transformations/form.h"

static void fill_upstairs() {
  // Replaces the whole set of hooks at once, so a hook not named here falls back to its default.
  // The lambdas capture nothing: they look for players and menus when called, since none need
  // exist yet.
  upstairs = {
      .on_slot_loaded = achievements_load,
      .on_save = achievement_save_variables,
      .hurry_saves = save_achievements_now,
      .keeps_group = [](const std::string& group) { return group == "noisegroup" && prankster_is_played(); },
      .rumble_for_players = rumble_for_states,
      .on_pad_back =
          [] {
            scr_deactivate_escape();  // as after a pause
            camera_zoom(1);
          },
      .sound_players = scr_playersounds,
      .on_run_forgotten = achievement_reset_variables,
      .open_pause = [] { for (auto& menu : all<obj_pause>()) menu.pause_open_menu(); },
  };
}

void set_up_game() {
  fill_upstairs();
  set_game_sprites();
  add_level_sprites();
  check_that_attacks_strike();
  check_form_looks();
  set_game_rooms();
  set_first_at_room_start(&obj_player::kind);  // so that the player stands at his door when the other things start
}

void start_game() {
  // The reset is passed as a function for begin_game to run. start_game_in sets longintro and the
  // holiday after this call, and a later reset would wipe them.
  begin_game(room_named("Loadiingroom"), [] { global = {}; });
}
