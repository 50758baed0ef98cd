#pragma once
// Meat: blocks that ride conveyor belts, and the grinder that makes them.

#include "frame/solids.h"

struct obj_baddie;

// A block that falls, rides belts, and carries what stands on it: one player, one enemy and one other block. It waits
// while a player is in its way, because he could not get out of it again.
struct obj_meatblock : obj_solid {
  KIND(obj_meatblock, obj_solid)
  obj_meatblock();
  void begin_step() override;

 protected:
  virtual bool brakes() const { return true; }  // slows down off a belt; a haystack that is pushed does not

 private:
  bool is_about_to_bury_player() const;
};

// Makes a meat block of each weenie, a walking sausage, that lands on it. It shows how many it has taken.
struct obj_meatgrinder : obj_solid {
  KIND(obj_meatgrinder, obj_solid)
  FIELDS(countmax)
  enum Alarms { block_is_done };
  int countmax = 3;  // weenies that it takes

  obj_meatgrinder();
  void step() override;
  void alarm(int which) override;
  void draw() override;

 private:
  int count = 0;       // weenies taken since the room began
  int savedcount = 0;  // blocks still to be made
  bool takes(const obj_baddie& enemy) const;
};
