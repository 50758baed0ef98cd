#pragma once
// Three farmers, who wait in the level and then follow the player. They can be thrown at haystacks, one at a time, but
// no key of the game does so.

#include "level/cycle/finds/pickup.h"
#include "player/core/followers.h"

struct obj_haystack;

// The farmers, by what each does to a haystack: their places in `global.hasfarmer`
enum Farmers { lights_hay, pushes_hay, pulls_hay };

// A farmer who waits until the player fetches him.
struct obj_farmerparent : Pickup {
  KIND(obj_farmerparent, Pickup)
  int pos;  // which of the Farmers he is
  obj_farmerparent(int which = lights_hay);
  void room_start() override;
  void touched_by(obj_player& player) override;
};
struct obj_farmerpeasanto : obj_farmerparent {
  KIND(obj_farmerpeasanto, obj_farmerparent)
};
struct obj_farmer2 : obj_farmerparent {
  KIND(obj_farmer2, obj_farmerparent)
  obj_farmer2() : obj_farmerparent(pushes_hay) {}
};
struct obj_farmer3 : obj_farmerparent {
  KIND(obj_farmer3, obj_farmerparent)
  obj_farmer3() : obj_farmerparent(pulls_hay) {}
};

// A farmer who follows the player: the first one, and what all three have in common.
struct obj_farmer1follow : obj_followcharacter {
  KIND(obj_farmer1follow, obj_followcharacter)
  int farmerpos;  // which of the Farmers he is
  obj_farmer1follow(int which = lights_hay);
  bool goes_on() const override;
  void create() override;
  void step() override;
  void end_step() override;
};
struct obj_farmer2follow : obj_farmer1follow {
  KIND(obj_farmer2follow, obj_farmer1follow)
  obj_farmer2follow() : obj_farmer1follow(pushes_hay) {}
};
struct obj_farmer3follow : obj_farmer1follow {
  KIND(obj_farmer3follow, obj_farmer1follow)
  obj_farmer3follow() : obj_farmer1follow(pulls_hay) {}
};

void scr_shoot_farmerprojectile(obj_player& player);  // throws the farmer who is first in line

// A farmer in flight.
struct obj_farmerprojectile : Thing {
  KIND(obj_farmerprojectile, Thing)
  obj_farmerprojectile(int which = lights_hay);
  void step() override;

 protected:
  virtual bool strike(obj_haystack&) { return false; }  // returns false if the farmer flies on
};
// Sets a haystack on fire.
struct obj_farmerpeasantoprojectile : obj_farmerprojectile {
  KIND(obj_farmerpeasantoprojectile, obj_farmerprojectile)
  bool strike(obj_haystack& hay) override;
};
// Pushes a haystack away from the player.
struct obj_farmer2projectile : obj_farmerprojectile {
  KIND(obj_farmer2projectile, obj_farmerprojectile)
  obj_farmer2projectile() : obj_farmerprojectile(pushes_hay) {}
  bool strike(obj_haystack& hay) override;
};
// Pulls a haystack towards the player.
struct obj_farmer3projectile : obj_farmerprojectile {
  KIND(obj_farmer3projectile, obj_farmerprojectile)
  obj_farmer3projectile() : obj_farmerprojectile(pulls_hay) {}
  bool strike(obj_haystack& hay) override;
};
