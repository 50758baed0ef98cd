#pragma once

#include "global.h"
#include "tests/stage.h"

// A visit to a practice room, in which a test puts the player wherever there is something to try.
struct Visit : Stage {
  // The y of a player, enemy or person on the floor, which lies at the same height in all practice rooms.
  static constexpr double floor_y = 448, standing = floor_y - floor_below;

  explicit Visit(const char* room) : Stage(room_named(room)) { run(2); }

  // Puts the player on the floor, in the middle of the thing's first place or `beside` pixels to the right of it.
  Visit& stand_at(const Instance& thing, double beside = 0) {
    const Box place = thing.box_at(thing.start_x, thing.start_y);
    player().x = (place.left + place.right) / 2 + beside;
    player().y = standing;
    player().hsp = player().vsp = player().movespeed = 0;
    player().state = states::normal;
    return *this;
  }
  // Leaves the room, and comes back to it or into another one by door A.
  void come_again(Room room = current_room()) {
    player().targetDoor = "A";
    player().state = states::normal;
    go_to_room(room);
    run(3);
  }
};
