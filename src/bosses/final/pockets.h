#pragma once
// What the keeper of the clock pulls out of his pockets and throws at the player: a television, a minigun, and the
// rider's rat.

#include "bosses/floor/pickleyard.h"
#include "level/objects/hazards/junk.h"
#include "player/moveset/taunt.h"

void gain_speed(Thing& falling);  // a frame's worth of its gravity, up to 20 pixels a frame

// A thing that hurts the player, but not in a knight's armour
struct PocketHazard : ArenaHazard {
  KIND(PocketHazard, ArenaHazard)
  void create() override { leave_copies(); }
  void touch(obj_player& player) override;
};

// The television. It bounces through the arena, and the player can throw it back.
struct obj_zadivadazportrait : obj_junk {
  KIND(obj_zadivadazportrait, obj_junk)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  int dir = 1;     // flies to the right (1) or to the left (-1)
  double spd = 6;  // pixels a frame
  obj_zadivadazportrait();
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry) { parry.parry(*this); }
  void draw() override;

 private:
  enum Alarms { next_copy };
  static constexpr int frames_to_copy = 10;
  int bounces = 3;  // left until it breaks
  void bounce();
};

// A bullet from the minigun
struct obj_zadivadazbullet : PocketHazard {
  KIND(obj_zadivadazbullet, PocketHazard)
  obj_zadivadazbullet();
  void step() override;
};

// The minigun once it is empty, and thrown away
struct obj_zadivadazminigun : PocketHazard {
  KIND(obj_zadivadazminigun, PocketHazard)
  obj_zadivadazminigun();
  void step() override;
};

// The rat as a ball. It bounces to the far wall of the arena, and flies back to the keeper.
struct obj_zadivadazbrickball : PocketHazard {
  KIND(obj_zadivadazbrickball, PocketHazard)
  obj_zadivadazbrickball();
  void be_thrown_at(const Instance& whom, double speed);  // `speed`: pixels a frame
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player) override;
  void touch(obj_parryhitbox& parry) override {
    if (state == bounces) parry.parry(*this);
  }

 private:
  enum Alarms { turns_home = copies + 1 };
  enum { bounces, drops, flies_home } state = bounces;
  double movespeed = 10;    // pixels a frame across the arena
  double return_speed = 1;  // pixels a frame on the way home
  void bounce_on();
  void fly_home();
};

// The rat as a thing that the player can throw at the keeper
struct obj_zerodizazbrick : obj_junk {
  KIND(obj_zerodizazbrick, obj_junk)
  obj_zerodizazbrick();
  void step() override;
};
