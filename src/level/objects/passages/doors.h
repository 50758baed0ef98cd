#pragma once
// Doors, which the player enters by holding up in front of them. Locked doors and sham doors have files of their own.

#include "level/objects/passages/passage.h"
#include "level/objects/passages/uparrow.h"

struct Door : Passage {
  KIND(Door, Passage)
  void room_start() override;

 protected:
  bool came_out = false;  // the player has just come out of it, and still holds up
  bool asks_for_entry(const obj_player& player);  // holds up, and nothing bars the door
  // Whether the player stands on the door's floor, 96 pixels below its top. His place is then at exactly this height.
  bool stands_before(const obj_player& player) const { return player.y == y + (96 - floor_below); }
  void lead_out(const obj_player& player);  // takes all players through the door
  virtual bool admits_rats() const { return false; }  // the rider can ride in on his rat
};

struct obj_door : Door {
  KIND(obj_door, Door)
  FIELDS(locked, dara, nailed_look)
  TOUCHES(obj_player)
  bool locked = false;   // nobody is let in
  bool dara = false;     // pizza time nails it up
  Sprite nailed_look;    // its picture then; unset: the usual planks
  bool visited = false;  // the player has come or gone through it in this run

  obj_door();
  void create() override;
  void room_start() override;
  void step() override;
  void touch(obj_player& player);

 protected:
  Ref<obj_uparrowhitbox> uparrowID;
  virtual void before_entry();  // what the door begins or ends in the run, before the players go through it
  bool admits_rats() const override { return true; }

 private:
  bool is_nailed_up() const;
  void choose_look();
};

// A gate that is there at Halloween. It opens once 20 pumpkins are found, but is shut in pizza time.
struct obj_pumpkindoor : obj_door {
  KIND(obj_pumpkindoor, obj_door)
  obj_pumpkindoor();
  void room_start() override;

 protected:
  void before_entry() override;
};

// Bars the door behind it until a blast breaks it.
struct obj_doorblocked : Instance {
  KIND(obj_doorblocked, Instance)
  obj_doorblocked();
  void room_start() override;
  void step() override;
  void destroyed() override;
};
