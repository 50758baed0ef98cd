// A walk round six practice rooms, course_1 to course_6: in through a door, out through a hallway, down a shaft, up
// through a box, through a pipe, and back through the key door.

#include <map>

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blocks/secrets.h"
#include "level/objects/blocks/strong_blocks.h"
#include "tests/stage.h"

namespace {

using Found = std::map<std::string, int>;
struct Lap {
  Found found;              // number of things in the rooms when the player comes in
  int stops = 0;            // frames in which running through blocks cost speed
  int ceremonies = 0;       // frames spent on taking the key and unlocking the door
  bool saw_hollow = false;  // the cover over a hollow has faded
  std::string end;          // place, time, points and next random number, to compare two walks
};

Lap run_lap(Stage& s, bool key_lies_there) {
  Lap lap;
  Room room;
  double speed = 0;
  const auto watch = [&](const obj_player& player) {
    const bool comes_in = room != current_room();
    room = current_room();
    if (comes_in) {
      lap.found["blocks"] += count<obj_destroyable>();
      lap.found["metal"] += count<obj_metalblock>();
      lap.found["keys"] += count<obj_key>();
      lap.found["false walls"] += count<obj_secretbigblock>();
    }
    for (auto& cover : all<obj_secrettile>()) lap.saw_hollow |= cover.alpha < 0.5;
    constexpr int away_from_door = 200;  // x
    const bool runs_at_blocks = room == "course_2" && player.x > away_from_door;
    if (runs_at_blocks && player.movespeed < speed) ++lap.stops;
    speed = player.movespeed;
    lap.ceremonies += player.in(states::keyget, states::victory);
  };
  s.play("none?normal right>460 none*2 up@course_2", watch);  // in by a door
  s.play("none?normal right+attack@course_3", watch);         // through blocks, and out by a hallway
  EXPECT_EQ(s.player().state, states::mach3);
  if (key_lies_there) s.play("right+attack?keyget none?normal", watch);
  s.play("right+attack>1100 none?normal right@course_4", watch);             // down a shaft
  s.play("none?ground right>664 none*2 jump+up@course_5", watch);            // up through a box
  s.play("none?normal right?tube none?mach3 right+attack@course_6", watch);  // through a pipe
  s.play("none?normal right>720 none*2 up@course_1", watch);                 // back by the key door
  s.play("none?normal", watch);
  lap.end = concat(s.player().x, " ", s.player().y, " ", frame_clock.frame(), " ", global.collect, " ",
                   chance.whole(0, 1000000));
  return lap;
}

void restart_level(Stage& s) {
  scr_playerreset();
  s.player().targetDoor = "A";
  restart_room();
  s.run(1);
}

TEST(Ring, BrokenBlocksAndOpenedDoorsStaySoUntilARestart) {
  Stage s(room_named("course_1"));
  const Lap first = run_lap(s, true);
  EXPECT_EQ(first.stops, 0);
  EXPECT_TRUE(first.saw_hollow);
  EXPECT_EQ(first.found, (Found{{"blocks", 12}, {"metal", 2}, {"keys", 1}, {"false walls", 1}}));

  const Lap second = run_lap(s, false);
  // The first lap broke only the blocks that were in the player's way.
  EXPECT_EQ(second.found, (Found{{"blocks", 6}, {"metal", 1}, {"keys", 0}, {"false walls", 0}}));
  EXPECT_EQ(second.ceremonies, 0);

  restart_level(s);
  const Lap third = run_lap(s, true);
  EXPECT_EQ(third.found, first.found);
  EXPECT_EQ(third.ceremonies, first.ceremonies);
}

TEST(Ring, TheSameKeysGiveTheSameResult) {
  const auto end = [] {
    Stage s(room_named("course_1"));
    return run_lap(s, true).end;
  };
  EXPECT_EQ(end(), end());
}

}  // namespace
