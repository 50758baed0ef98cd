// The tutorial in the tower. The first run ends with a chute from the last room to the first. In later runs the chute
// is shut, and the player escapes through all ten rooms as in any level.

#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/levels.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/cutoffs.h"
#include "level/objects/blocks/switches.h"
#include "level/objects/blocks/targets.h"
#include "level/objects/passages/doors.h"

// Under the extended rules, every run is like the first one.
static bool escapes_through_all_rooms() { return global.t_done && !global.has_extended_laps(); }

// Mini pillars rise in pizza time, and shut the way.
static void make_pillar_wall(double x, double top, int cells) {
  for (int i = 0; i < cells; ++i) make<obj_minipillar>(x, top + cell * i);
}

static void start_first_room() {
  global.t_done = savesystem().ini_str.flag("Tutorial", "finished");
  if (!escapes_through_all_rooms()) return;
  for (auto& pillar : all<obj_minipillar>()) remove(pillar);
  make_pillar_wall(512, 512, 6);   // at the room's left end, behind the portal
  make_pillar_wall(1440, 608, 3);  // below the ledge, over which the way back leads
  if (global.panic) make<obj_lapportal>(576, 512);  // leads to the pillar
}

// On the way back the platforms of the long climb are gone: the player falls all the way down.
static void clear_long_climb() {
  if (!global.panic) return;
  for (auto& platform : all<obj_platform>()) {
    scr_destroy_tiles(platform, "Tiles_1");
    remove(platform);
  }
}

// On the way back, the blocks that deliveries open are gone.
static void open_delivery_blocks() {
  if (!global.panic) return;
  for (auto& target : all<obj_tutorialtarget>()) remove(target);
  for (auto& block : all<obj_tutorialtargetblock>()) remove(block);
}

static void start_last_room() {
  if (!escapes_through_all_rooms()) return;
  make_pillar_wall(544, 512, 4);  // before the chute
  for (auto& barricade : all<obj_doorblocked>()) {
    make<obj_door>(barricade.x, barricade.y).targetRoom = room_named("tower_tutorial9");
    remove(barricade);
  }
}

DEFINE_LEVEL(tutorial, .first_room = "tower_tutorial1", .has_caption = false,
             .music = {.event = "event:/music/tutorial", .in_secrets = "event:/music/pillarmusic"},
             .pillars = {{.room = "tower_tutorial10", .seconds = 4000.0 / fill_a_second}},  // the clock stands at 5:33
             .holds = {.treasures = 0, .laps = 0, .secrets = 0, .pumpkins = 0, .first_enemy = false},
             .last_lap = 2,
             .scripts = {{"tower_tutorial1", start_first_room},
                         {"tower_tutorial8", clear_long_climb},
                         {"tower_tutorial9", open_delivery_blocks},
                         {"tower_tutorial10", start_last_room}})
