// Gates and doors that lead to rooms whose files are missing or damaged.

#include "frame/utilities.h"
#include "level/cycle/run/run.h"
#include "level/objects/passages/fade.h"
#include "rooms/rooms.h"
#include "tests/level/cycle/small_tower.h"

namespace {

// Lets the loading of every room's terrain fail and collects what is logged about the two target
// rooms. The destructor takes the listener away and brings the game's rooms back, as both would
// otherwise outlast the test.
struct BrokenWays : testing::Test, SmallTower {
  static inline std::vector<std::string> logged;  // complaints about the rooms to which the ways lead
  BrokenWays() {
    set_log_listener([](std::string_view line) {
      // Complaints about other rooms are left out, so that the tests can count those about the
      // target alone.
      if (line.find("crossing_a") != line.npos || line.find("nowhere") != line.npos) logged.emplace_back(line);
    });
    damage_all_rooms();
  }
  ~BrokenWays() override {
    set_log_listener(nullptr);
    set_game_rooms();
  }
  // Rooms that are already known are forgotten first, so that they have to be loaded again and
  // fail. The list is emptied last, which drops whatever was logged until then.
  static void damage_all_rooms() {
    forget_rooms();
    set_terrain([](RoomData& room) { throw RoomError(room.room.name() + ".tmx: object 3 is damaged"); });
    logged.clear();
  }
};

TEST_F(BrokenWays, StayShutAndAreReportedOnce) {
  const Put ways[] = {{.kind = "obj_startgate", .x = 300, .above_floor = 144},
                      {.kind = "obj_bossdoor", .x = 250, .above_floor = 96},
                      {.kind = "obj_doornexthub", .x = 250, .above_floor = 96},
                      {.kind = "obj_door", .x = 250, .above_floor = 96},
                      {.kind = "obj_hallway", .x = 300, .above_floor = 32}};
  saved.set("w1radav", "door", 1);  // else the elevator, obj_doornexthub, would be locked
  for (const char* target : {"nowhere", "crossing_a"})  // a missing room, and a damaged one
    for (Put way : ways) {
      SCOPED_TRACE(concat(way.kind, " to ", target));
      // Begins afresh for each pair, so that the complaint can come again. The player then tries
      // twice, yet one line is expected.
      damage_all_rooms();
      way.fields = {{"targetRoom", target}};
      visit(lay("tower_shut", {door_a, way}));
      s.play("up none up none*40");
      EXPECT_EQ(s.player().state, states::normal);
      EXPECT_EQ(global.leveltosave, "");
      EXPECT_FALSE(leaving_room());
      EXPECT_EQ(logged.size(), 1);
    }
}

TEST_F(BrokenWays, GiveThePlayerBackIfTheRoomCannotBeChanged) {
  // Puts the player by hand into the state of someone on his way through a door: held, unseen, and
  // bound for a damaged room.
  s.player().state = states::actor;
  s.player().visible = false;
  s.player().targetRoom = room_named("crossing_a");
  make<obj_fadeout>();
  s.run(30);
  EXPECT_EQ(s.player().state, states::normal);
  EXPECT_TRUE(s.player().visible);
}

}  // namespace
