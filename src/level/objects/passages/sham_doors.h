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

// The picture of a door.
struct ShamDoor : Instance {
  KIND(ShamDoor, Instance)
  bool visited = false;  // the player has arrived here, which changes the picture
  ShamDoor() { depth = 103; }
  void room_start() override;

 protected:
  virtual Sprite visited_look() const;
};
struct obj_door2 : ShamDoor {
  KIND(obj_door2, ShamDoor)
  obj_door2();
};
// A golden door. If a player touches it while the room changes, the whole game begins anew.
struct obj_goldendoor : ShamDoor {
  KIND(obj_goldendoor, ShamDoor)
  obj_goldendoor();

 protected:
  Sprite visited_look() const override;
};
