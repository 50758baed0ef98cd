#pragma once
// A floor of the tower with one gate, and behind the gate a level of one room: the exit on the left, the pillar on the
// right. The functions at the end play it with written keys, see devtools/key_script.h.

#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/run/thresholds.h"
#include "tests/stage.h"

struct SmallTower {
  static constexpr int columns = 60, rows_of_air = 16;
  static constexpr double floor_y = rows_of_air * cell;
  using Fields = std::vector<std::pair<const char*, const char*>>;
  struct Put {
    const char* kind;
    double x, above_floor;  // of its origin
    Fields fields = {};
  };
  // The door at which `visit` lets the player in
  static inline const Put door_a{.kind = "obj_doorA", .x = 288, .above_floor = 32, .fields = {}};

  static Room lay(const char* name, const std::vector<Put>& things) {
    TerrainText rows(rows_of_air, "#" + std::string(columns - 2, '.') + "#");
    rows.emplace_back(columns, '#');
    RoomData room = room_of_terrain(room_named(name), rows);
    int number = 0;
    for (const Put& put : things) {
      Placed thing{.object = ++number, .kind = kind_named(put.kind), .kind_name = put.kind, .x = put.x,
                   .y = floor_y - put.above_floor};
      for (auto [field, text] : put.fields) thing.fields.push_back({field, {text}});
      room.placed.push_back(thing);
    }
    add_room(room);
    return room.room;
  }

  static constexpr double exit_x = 304, slime_x = 900, pillar_x = 1504;
  const Room level = lay("trial_1", {door_a,
                                     {.kind = "obj_exitgate", .x = exit_x, .above_floor = 96},
                                     {.kind = "obj_hungrypillar", .x = pillar_x, .above_floor = 96},
                                     {.kind = "obj_cheeseslime", .x = slime_x, .above_floor = 46,
                                      .fields = {{"escape", "true"}}}});
  const Room hub = lay("tower_trial", {{.kind = "obj_doorA", .x = 480, .above_floor = 32},
                                       {.kind = "obj_startgate", .x = 500, .above_floor = 144,
                                        .fields = {{"level", "entrance"}, {"targetRoom", "trial_1"}}}});
  Stage s{hub};
  Ini& saved = savesystem().ini_str;

  SmallTower() { s.run(5); }

  void visit(Room room) {
    s.player().targetDoor = "A";
    go_to_room(room);
    s.run(5);
  }
  // Enters the level, and sets the points that each rank asks for: only the game's own levels have them already.
  void enter_level() {
    s.play("up none@trial_1 none?normal none*2");
    set_thresholds(/*srank=*/16000);
  }
  void leave_by_exit() {
    global.panic = true;
    s.play("none up");
  }
  // Presses once to see all of the rank screen, and once more to leave it.
  void back_from_rank() { s.play("none@rank_room none*5 jump none jump none@tower_trial none?normal"); }
};
