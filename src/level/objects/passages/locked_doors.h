#pragma once
// Doors that are locked until the player brings what opens them.

#include "level/objects/passages/doors.h"
#include "presentation/effects/effects.h"

// Once unlocked, the door stays open for the rest of the run. The player strikes a pose first, and then goes through.
struct LockedDoor : Door {
  KIND(LockedDoor, Door)
  TOUCHES(obj_player)
  void room_start() override;
  void step() override;
  void touch(obj_player& player);

 protected:
  bool open = false;
  virtual bool can_be_unlocked() const { return false; }  // the player has brought what opens this door
  virtual void unlock(obj_player&) {}  // shows how the door opens, and uses up what the player has brought
  virtual void show_open() {}          // the picture for a player who comes back
  void cheer() const;

 private:
  void be_unlocked_by(obj_player& player);
};

// Opened with the level's key.
struct obj_keydoor : LockedDoor {
  KIND(obj_keydoor, LockedDoor)
  obj_keydoor();
  void create() override;
  void step() override;

 protected:
  bool can_be_unlocked() const override;
  void unlock(obj_player& player) override;
  void show_open() override;
};
// The lock, which falls off the door.
struct obj_lock : obj_parentparticle {
  KIND(obj_lock, obj_parentparticle)
  void create() override;
};

// Opened by the janitor, who then stays behind, also if the door is open already.
struct obj_divovudoor : LockedDoor {
  KIND(obj_divovudoor, LockedDoor)
  obj_divovudoor();
  void room_start() override;
  void step() override;

 protected:
  bool can_be_unlocked() const override;
  void unlock(obj_player& player) override;
  void show_open() override;

 private:
  Ref<obj_uparrowhitbox> uparrowID;  // exists while the janitor is with the player or the door is open
  void update_arrow();
};
