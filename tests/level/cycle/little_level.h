#pragma once
// A game with all its controllers. The test puts things into flat rooms.

#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/door_markers.h"
#include "tests/stage.h"

struct LittleLevel : testing::Test {
  static constexpr int columns = 60, rows_of_air = 15;
  static constexpr double floor = rows_of_air * cell;      // its y
  static constexpr double standing = floor - floor_below;  // the y of a player on the floor
  Stage stage{room_named("rm_blank")};
  obj_player1& player = stage.player();

  LittleLevel() {
    start_run();
    global.leveltosave = "ruin";
  }

  using Fields = std::vector<std::pair<std::string, std::string>>;
  // A thing for `furnish`, on the floor unless its `y` is given
  template <class T>
  static Placed a(double x, const Fields& fields = {}, double y = standing) {
    Placed placed{.kind = &T::kind, .x = x, .y = y};
    for (const auto& [name, text] : fields) placed.fields.push_back({name, {text}});
    return placed;
  }

  // Makes a room with a level floor, and door A at its left end.
  static Room furnish(const char* name, std::vector<Placed> things = {}, std::function<void()> start = {}) {
    TerrainText rows(rows_of_air, std::string(columns, '.'));
    rows.insert(rows.end(), 2, std::string(columns, '#'));
    RoomData room = room_of_terrain(room_named(name), rows);
    things.push_back(a<obj_doorA>(64, {}, floor - 32));
    for (Placed& thing : things) {
      thing.object = 1000 + static_cast<int>(room.placed.size());  // a number that the ground does not use
      room.placed.push_back(thing);
    }
    room.start = std::move(start);
    add_room(room);
    return room.room;
  }

  void enter(Room room, const char* door = "A") {
    player.targetDoor = door;
    go_to_room(room);
    stage.run(3);
  }
  void stand_at(double x, int frames = 2) {
    player.x = x;
    player.y = standing;
    stage.run(frames);
  }
  template <class Done>
  void wait_until(Done done, int at_most = 400) {
    for (int frame = 0; frame < at_most && !done(); ++frame) stage.run(1);
    ASSERT_TRUE(done()) << "in " << current_room().name() << ", " << states::name(player.state);
  }
  void wait_until_free_in(Room room) {
    wait_until([&] { return current_room() == room && player.state == states::normal && !leaving_room(); });
  }
  static Ini& save() { return savesystem().ini_str; }
};
