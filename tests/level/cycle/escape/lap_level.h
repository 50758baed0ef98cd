#pragma once
// A level of two rooms for tests of laps: the portal at its end leads back to its start.

#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/toppins.h"
#include "presentation/hud/television.h"
#include "tests/level/cycle/little_level.h"

struct LapLevel : LittleLevel {
  static constexpr double escape_time = 2000;  // as `global.fill` counts it
  static constexpr double entrance_x = 300, portal_x = 1000;
  static constexpr double escape_topping_x = 300, topping_x = 400, toppin_x = 500;  // what lies in the last room
  const Room start = furnish("ruin_pillar", {a<obj_lapportalentrance>(entrance_x)});
  const Room end = furnish("ruin_end", {a<obj_lapportal>(portal_x, {{"targetRoom", "ruin_pillar"}}),
                                        a<obj_escapecollect>(escape_topping_x), a<obj_collect>(topping_x),
                                        a<obj_pizzaboxunopen>(toppin_x)});

  void begin_escape() {
    global.panic = true;
    global.fill = escape_time / 2;
    stage.find<obj_tv>().chunkmax = escape_time;
  }
  void take_lap() {
    enter(end);
    stand_at(portal_x);
    wait_until_free_in(start);
  }
  void fall_into_pit() { player.y = room_height() + 400; }
  void be_on_lap(int lap) {
    begin_escape();
    global.lap5_unlock = true;
    global.laps = lap - 2;  // portals that were taken before; take_lap() takes the last one
    take_lap();
  }
};
