#pragma once
// Doors that only look like doors. Nobody can leave through them.

#include "level/objects/blocks/blocks.h"

// A door that bars the way. The knight's sword breaks it.
struct obj_breakabledoor : Breakable {
  KIND(obj_breakabledoor, Breakable)
  obj_breakabledoor();
  bool breaks_at_touch_of(const Instance& by) const override { return by.is<obj_swordhitbox>(); }
  void shatter() override;
};

// The picture of a door, which changes when the player arrives in front of it.
struct ShamDoor : Instance {
  KIND(ShamDoor, Instance)
  bool visited = false;  // the player has arrived here
  ShamDoor(Sprite look = {}, Sprite look_when_visited = {});
  void room_start() override;

 private:
  Sprite look_when_visited;
};
struct obj_door2 : ShamDoor {
  KIND(obj_door2, ShamDoor)
  obj_door2();
};
// If a player touches this door while the room changes, the whole game begins anew.
struct obj_goldendoor : ShamDoor {
  KIND(obj_goldendoor, ShamDoor)
  obj_goldendoor();
};
