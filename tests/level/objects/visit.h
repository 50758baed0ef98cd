#pragma once

#include "global.h"
#include "tests/stage.h"

// Lets the game run until something has happened. The test fails if that takes longer than ten seconds.
template <class Happened>
void run_until(Stage& stage, Happened happened) {
  for (int frame = 0; frame < 600 && !happened(); ++frame) stage.run(1);
  ASSERT_TRUE(happened()) << "in " << current_room().name() << ", " << states::name(stage.player().state);
}

// A visit to a practice room, in which a test puts the player wherever there is something to try.
struct Visit : Stage {
  // The y of a player, enemy or person on the floor. The practice rooms have theirs at the same height.
  static constexpr double standing = 402;

  explicit Visit(const char* room) : Stage(room_named(room)) { run(2); }

  // Puts the player on the floor, in the middle of the thing's first place.
  Visit& stand_at(const Instance& thing, double beside = 0) {
    const Box place = thing.box_at(thing.start_x, thing.start_y);
    player().x = (place.left + place.right) / 2 + beside;
    player().y = standing;
    player().hsp = player().vsp = player().movespeed = 0;
    player().state = states::normal;
    return *this;
  }
  void come_again(Room room = current_room()) {
    player().targetDoor = "A";
    player().state = states::normal;
    go_to_room(room);
    run(3);
  }
};
