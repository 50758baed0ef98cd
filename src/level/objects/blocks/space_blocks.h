#pragma once
// Blocks that take turns, and the switches that turn them.

#include "level/objects/blocks/switches.h"

// Solid while the room's switches look sad. The reverse block is solid while they look happy.
struct obj_spaceblock : Gate {
  KIND(obj_spaceblock, Gate)
  obj_spaceblock();
  void room_start() override;
  bool wants_to_shut() const override;
  bool would_trap(const Thing& thing) const override;
  void show_position() override;

 protected:
  Sprite shut_look, open_look;

 private:
  AnyRef blockid;  // a second wall: the monster that hunts the player passes through ordinary ones
};
struct obj_reversespaceblock : obj_spaceblock {
  KIND(obj_reversespaceblock, obj_spaceblock)
  obj_reversespaceblock();
  bool wants_to_shut() const override { return !obj_spaceblock::wants_to_shut(); }
};

// A player who touches it turns all switches of the room, which always show the same face.
struct obj_spaceblockswitch : Instance {
  KIND(obj_spaceblockswitch, Instance)
  TOUCHES(obj_player)
  obj_spaceblockswitch();
  void create() override;
  void step() override;
  void touch(obj_player&);
  void animation_end() override;

 private:
  int buffer = 0;  // frames that the player must stay off it before it works again
};
