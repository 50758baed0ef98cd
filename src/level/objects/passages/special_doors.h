#pragma once
// Doors that need something before they open.

#include "level/objects/passages/doors.h"
#include "presentation/effects/effects.h"

// ---- Locked ------------------------------------------------------------------------------------

// A door that opens once, for the rest of the run, to a player who brings what it asks for. He strikes a pose and goes
// through.
struct LockedDoor : Door {
  KIND(LockedDoor, Door)
  TOUCHES(obj_player)
  bool open = false;
  void room_start() override;
  void step() override;
  void touch(obj_player& player);

 protected:
  virtual bool can_be_unlocked() const { return false; }  // the player has brought what opens this door
  virtual bool opens_again() const { return false; }      // it can be unlocked also when it is open
  virtual void unlock(obj_player&) {}                     // shows it open, and uses up what the player has brought
  virtual void show_open() {}                             // opens the door at once, as for a player who comes back
  void be_unlocked_by(obj_player& player);
  void cheer() const;
};

// Opened with the level's key.
struct obj_keydoor : LockedDoor {
  KIND(obj_keydoor, LockedDoor)
  obj_keydoor();
  void create() override;
  void step() override;
  bool can_be_unlocked() const override;
  void unlock(obj_player& player) override;
  void show_open() override;
};
// The lock, which falls off the door.
struct obj_lock : obj_parentparticle {
  KIND(obj_lock, obj_parentparticle)
  void create() override;
};

// Opened by the janitor.
struct obj_divovudoor : LockedDoor {
  KIND(obj_divovudoor, LockedDoor)
  Ref<obj_uparrowhitbox> uparrowID;  // exists while the janitor is with the player or the door is open
  obj_divovudoor();
  void room_start() override;
  void step() override;
  bool can_be_unlocked() const override;
  bool opens_again() const override { return true; }
  void unlock(obj_player& player) override;
  void show_open() override;
};

// ---- The challenge door ------------------------------------------------------------------------

// A door of the mode `global.skorvchallenge`, which nothing switches on any more. Outside that mode it removes itself.
struct obj_skorvchallengedoor : Door {
  KIND(obj_skorvchallengedoor, Door)
  TOUCHES(obj_player)
  obj_skorvchallengedoor();
  void create() override;
  void room_start() override;
  void touch(obj_player& player);
};
