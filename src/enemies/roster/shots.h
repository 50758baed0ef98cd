#pragma once
// What the throwers' hands let go of, but for bombs.

#include "enemies/framework/hurtboxes.h"

// ---- Shots that a parry sends back -------------------------------------------------------------

// Flies by its speeds until something solid stops it. How each is seen and heard: a row in shots.cpp.
struct Shot : obj_baddiehurtbox {
  KIND(Shot, obj_baddiehurtbox)
  void create() override;
  void step() override;
  void alarm(int which) override;
  bool turn_back(const Instance& parry) override;

 private:
  const struct Flight* how_ = nullptr;
};
#define SHOTS(S)                                                                                       \
  S(obj_pizzard_bolt) S(obj_rancher_bullet) S(obj_ufobullet) S(obj_slugbullet) S(obj_robotknife) \
  S(obj_spitcheesespike) S(obj_bigspitcheesespike)
#define S(name) struct name : Shot { KIND(name, Shot) void destroyed() override; };
SHOTS(S)
#undef S
struct obj_enemybullet : Shot {
  KIND(obj_enemybullet, Shot)
};

// A bullet on its way, to the right (1) or to the left
template <class Bullet>
Bullet& fire(double x, double y, int way) {
  auto& bullet = make<Bullet>(x, y);
  bullet.scale_x = way;
  bullet.hsp = 8 * way;
  return bullet;
}

// Aims by itself, and flies through walls.
struct obj_noisegoblin_arrow : obj_baddiehurtbox {
  KIND(obj_noisegoblin_arrow, obj_baddiehurtbox)
  void create() override;
  void alarm(int which) override;
  void step() override;
  bool turn_back(const Instance& parry) override;
};

// Falls through everything.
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

// A cough, or what a car leaves behind
struct obj_smokingprojectile : Instance {
  KIND(obj_smokingprojectile, Instance)
  TOUCHES(obj_player)
  bool chokes = false;  // a cough does, until it has thinned out
  obj_smokingprojectile();
  void touch(obj_player& player);
  void step() override { x += sign(scale_x); }
  void animation_end() override { remove(*this); }
};

// ---- Fires and kicks ---------------------------------------------------------------------------

// Who touches the first breathes fire himself. The second only hurts.
struct obj_kentukykenny_projectile : Thing {
  KIND(obj_kentukykenny_projectile, Thing)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry);
};
struct obj_kentukylenny_projectile : Thing {
  KIND(obj_kentukylenny_projectile, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
};

// Lobbed up, it sets whom it meets on fire.
struct obj_farmerbaddie3_projectile : Thing {
  KIND(obj_farmerbaddie3_projectile, Thing)
  TOUCHES(obj_player)
  void create() override;
  void step() override;
  void touch(obj_player& player);
  void destroyed() override;
};

// Sends the player tumbling.
struct obj_pepgoblin_kickhitbox : Instance {
  KIND(obj_pepgoblin_kickhitbox, Instance)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  Ref<obj_baddie> baddieID;
  double ahead = 50;  // of him
  void create() override;
  void begin_step() override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry);
  void draw() override {}
};
