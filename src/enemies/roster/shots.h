#pragma once
// What enemies throw and shoot, except for bombs.

#include "enemies/framework/hurtboxes.h"

// ---- Shots that a parry sends back (shots.cpp) -------------------------------------------------

// Flies until something solid stops it. How each kind flies, looks and sounds stands in its row in shots.cpp.
struct Shot : obj_baddiehurtbox {
  KIND(Shot, obj_baddiehurtbox)
  void create() override;
  void step() override;
  void alarm(int which) override;
  bool turn_back(const Instance& parry) override;

 private:
  const struct Flight* how_ = nullptr;
};

// The lightning of a wizard
struct obj_pizzard_bolt : Shot {
  KIND(obj_pizzard_bolt, Shot)
  void destroyed() override;
};
// The bullet of a rancher
struct obj_rancher_bullet : Shot {
  KIND(obj_rancher_bullet, Shot)
  void destroyed() override;
};
// The bullet of a visitor from space
struct obj_ufobullet : Shot {
  KIND(obj_ufobullet, Shot)
  void destroyed() override;
};
// The bullet of an eel
struct obj_slugbullet : Shot {
  KIND(obj_slugbullet, Shot)
  void destroyed() override;
};
// The knife of a robot or a thug
struct obj_robotknife : Shot {
  KIND(obj_robotknife, Shot)
  void destroyed() override;
};
// The spike of a blue cheese, and a big one that bursts into two
struct obj_spitcheesespike : Shot {
  KIND(obj_spitcheesespike, Shot)
  void destroyed() override;
};
struct obj_bigspitcheesespike : Shot {
  KIND(obj_bigspitcheesespike, Shot)
  void destroyed() override;
};
// The bullet of ninjas, soldiers and turrets, which leaves nothing behind
struct obj_enemybullet : Shot {
  KIND(obj_enemybullet, Shot)
};

// Fires a bullet to the right (1) or to the left (-1).
template <class Bullet>
Bullet& fire(double x, double y, int direction) {
  auto& bullet = make<Bullet>(x, y);
  bullet.scale_x = direction;
  constexpr double speed = 8;  // pixels a frame
  bullet.hsp = speed * direction;
  return bullet;
}

// ---- Other things that fly (arrows_and_smoke.cpp) ----------------------------------------------

// An arrow that flies to where the player is when it starts, through walls.
struct obj_noisegoblin_arrow : obj_baddiehurtbox {
  KIND(obj_noisegoblin_arrow, obj_baddiehurtbox)
  void create() override;
  void alarm(int which) override;
  void step() override;
  bool turn_back(const Instance& parry) override;

 private:
  void aim_at(const obj_player& player);
};

// What a chestnut throws down. It falls through everything.
struct obj_farmerbaddie2_projectile : obj_baddiehurtbox {
  KIND(obj_farmerbaddie2_projectile, obj_baddiehurtbox)
  void create() override;
  void alarm(int which) override;
  void step() override;
};

// An empty cartridge
struct obj_rancherbullet_debris : Thing {
  KIND(obj_rancherbullet_debris, Thing)
  void create() override;
  void step() override;
};

// A puff of smoke, from a cough or a car
struct obj_smokingprojectile : Instance {
  KIND(obj_smokingprojectile, Instance)
  TOUCHES(obj_player)
  bool chokes = false;  // hurts players until it has thinned out, as a cough does
  obj_smokingprojectile();
  void touch(obj_player& player);
  void step() override { x += sign(scale_x); }
  void animation_end() override { remove(*this); }
};
