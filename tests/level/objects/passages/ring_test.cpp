// A walk round six practice rooms, course_1 to course_6: in through a door, out through a hallway, down a shaft, up
// through a box, through a pipe, and back through the key door.

#include <map>

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blocks/secret_covers.h"
#include "level/objects/blocks/strong_blocks.h"
#include "tests/stage.h"

namespace {

using Found = std::map<std::string, int>;

// Watches the player on his way round, a frame at a time.
struct Lap {
  Found found;              // number of things in the rooms when the player comes in
  int stops = 0;            // frames in which running through blocks cost speed
  int ceremonies = 0;       // frames spent on taking the key and unlocking the door
  bool saw_hollow = false;  // the cover over a hollow has faded
  std::string end;          // place, time, points and next random number, to compare two walks

  void watch(const obj_player& player) {
    if (room_ != current_room()) count_things();
    room_ = current_room();
    for (const auto& cover : all<obj_secrettile>()) saw_hollow |= cover.alpha < 0.5;
    if (player.in(states::keyget, states::victory)) ++ceremonies;
    watch_speed(player);
  }

 private:
  Room room_;
  double speed_ = 0;  // in the last frame

  void count_things() {
    found["blocks"] += count<obj_destroyable>();
    found["metal"] += count<obj_metalblock>();
    found["keys"] += count<obj_key>();
    found["false walls"] += count<obj_secretbigblock>();
  }
  void watch_speed(const obj_player& player) {
    constexpr int away_from_door = 200;  // x
    const bool runs_at_blocks = room_ == "course_2" && player.x > away_from_door;
    if (runs_at_blocks && player.movespeed < speed_) ++stops;
    speed_ = player.movespeed;
  }
};

Lap run_lap(Stage& s) {
  Lap lap;
  const auto watch = [&](const obj_player& player) { lap.watch(player); };
  s.play("none?normal right>460 none*2 up@course_2", watch);  // in by a door
  s.play("none?normal right+attack@course_3", watch);         // through blocks, and out by a hallway
  EXPECT_EQ(s.player().state, states::mach3);
  const bool key_lies_there = lap.found["keys"] > 0;
  if (key_lies_there) s.play("right+attack?keyget none?normal", watch);
  s.play("right+attack>1100 none?normal right@course_4", watch);             // down a shaft
  s.play("none?ground right>664 none*2 jump+up@course_5", watch);            // up through a box
  s.play("none?normal right?tube none?mach3 right+attack@course_6", watch);  // through a pipe
  s.play("none?normal right>720 none*2 up@course_1", watch);                 // back by the key door
  s.play("none?normal", watch);
  lap.end = concat("at (", s.player().x, ", ", s.player().y, ") in frame ", frame_clock.frame(), " with ",
                   global.collect, " points, next number ", chance.whole(0, 1000000));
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
  const Lap first = run_lap(s);
  EXPECT_EQ(first.stops, 0);
  EXPECT_TRUE(first.saw_hollow);
  EXPECT_EQ(first.found, (Found{{"blocks", 12}, {"metal", 2}, {"keys", 1}, {"false walls", 1}}));

  const Lap second = run_lap(s);
  // The first lap broke only the blocks that were in the player's way.
  EXPECT_EQ(second.found, (Found{{"blocks", 6}, {"metal", 1}, {"keys", 0}, {"false walls", 0}}));
  EXPECT_EQ(second.ceremonies, 0);

  restart_level(s);
  const Lap third = run_lap(s);
  EXPECT_EQ(third.found, first.found);
  EXPECT_EQ(third.ceremonies, first.ceremonies);
}

TEST(Ring, TheSameKeysGiveTheSameResult) {
  const auto end = [] {
    Stage s(room_named("course_1"));
    return run_lap(s).end;
  };
  EXPECT_EQ(end(), end());
}

}  // namespace
