#pragma once
// The levels' inhabitants who are no enemies: a cow, farmers, pigs.

#include "frame/solids.h"
#include "level/cycle/finds/pickup.h"
#include "player/core/followers.h"
#include "sound/held.h"

struct obj_baddiecollisionbox;
struct obj_morthitbox;

// A cow that stands in the way until the hen strikes it. Then it runs through blocks and most enemies.
struct obj_cow : Thing {
  KIND(obj_cow, Thing)
  enum { grazes, runs } state = grazes;
  double movespeed = 0;

  obj_cow();
  static void add_touches(Kind& kind);
  void step() override;
  void touch(obj_morthitbox&);
  void touch(obj_baddiecollisionbox& contact_box);

 private:
  Ref<obj_solid> blockinst;
  HeldSound hooves_{"event:/sfx/misc/galloping"};
  int dust_ = 0;  // frames until it raises dust again
  void run();
  void thunder(bool landed);
};

// A farmer who waits until the player fetches him.
struct obj_farmerparent : Pickup {
  KIND(obj_farmerparent, Pickup)
  int pos;  // index in `global.hasfarmer`
  obj_farmerparent(int slot = 0);
  void room_start() override;
  void touched_by(obj_player& player) override;
};
struct obj_farmerpeasanto : obj_farmerparent {
  KIND(obj_farmerpeasanto, obj_farmerparent)
};
struct obj_farmer2 : obj_farmerparent {
  KIND(obj_farmer2, obj_farmerparent)
  obj_farmer2() : obj_farmerparent(1) {}
};
struct obj_farmer3 : obj_farmerparent {
  KIND(obj_farmer3, obj_farmerparent)
  obj_farmer3() : obj_farmerparent(2) {}
};

// A farmer who follows the player.
struct obj_farmer1follow : obj_followcharacter {
  KIND(obj_farmer1follow, obj_followcharacter)
  int farmerpos = 0;  // index in `global.hasfarmer`
  obj_farmer1follow(int which = 0);
  bool goes_on() const override;
  void create() override;
  void step() override;
  void end_step() override;
};
struct obj_farmer2follow : obj_farmer1follow {
  KIND(obj_farmer2follow, obj_farmer1follow)
  obj_farmer2follow() : obj_farmer1follow(1) {}
};
struct obj_farmer3follow : obj_farmer1follow {
  KIND(obj_farmer3follow, obj_farmer1follow)
  obj_farmer3follow() : obj_farmer1follow(2) {}
};

// A farmer thrown at haystacks. One sets them on fire, one pushes, one pulls them.
struct obj_farmerprojectile : Thing {
  KIND(obj_farmerprojectile, Thing)
  obj_farmerprojectile() { frame_speed = 0.35; }
  void step() override;
};
struct obj_farmerpeasantoprojectile : obj_farmerprojectile {
  KIND(obj_farmerpeasantoprojectile, obj_farmerprojectile)
  obj_farmerpeasantoprojectile();
};
struct obj_farmer2projectile : obj_farmerprojectile {
  KIND(obj_farmer2projectile, obj_farmerprojectile)
  obj_farmer2projectile();
};
struct obj_farmer3projectile : obj_farmerprojectile {
  KIND(obj_farmer3projectile, obj_farmerprojectile)
  obj_farmer3projectile();
};

// A pig that strolls, panics in pizza time, and poses when the player taunts.
struct obj_pigcitizen : Thing {
  KIND(obj_pigcitizen, Thing)
  FIELDS(male)
  bool male = true;
  enum { strolls, poses } state = strolls;
  double movespeed = 0;

  obj_pigcitizen();
  void create() override { randombuffer = chance.whole(80, 120); }
  void step() override;
  void draw() override;

 private:
  int randombuffer = 0;  // frames until it chooses its way anew
  void stroll();
  void pose(const obj_player& player);
};
