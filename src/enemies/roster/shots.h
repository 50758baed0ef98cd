#pragma once
// Shots of enemies that fly until something solid stops them. A parry sends them back.

#include "enemies/framework/hurtboxes.h"

// How each kind flies, looks and sounds, and what it leaves behind, stands in its row in shots.cpp.
struct Shot : obj_baddiehurtbox {
  KIND(Shot, obj_baddiehurtbox)
  void create() override;
  void step() override;
  void destroyed() override;
  bool turn_back(const Instance& parry) override;

 private:
  const struct Flight* flight = nullptr;
};

struct obj_pizzard_bolt : Shot { KIND(obj_pizzard_bolt, Shot) };              // the lightning of a wizard
struct obj_rancher_bullet : Shot { KIND(obj_rancher_bullet, Shot) };          // from a rancher
struct obj_ufobullet : Shot { KIND(obj_ufobullet, Shot) };                    // from a visitor from space
struct obj_slugbullet : Shot { KIND(obj_slugbullet, Shot) };                  // from an eel
struct obj_enemybullet : Shot { KIND(obj_enemybullet, Shot) };                // from ninjas, soldiers and turrets
struct obj_robotknife : Shot { KIND(obj_robotknife, Shot) };                  // from robots and thugs
struct obj_spitcheesespike : Shot { KIND(obj_spitcheesespike, Shot) };        // from a blue cheese
struct obj_bigspitcheesespike : Shot { KIND(obj_bigspitcheesespike, Shot) };  // bursts into two small ones

// Fires a bullet to the right (1) or to the left (-1).
template <class Bullet>
Bullet& fire(double x, double y, int direction) {
  auto& bullet = make<Bullet>(x, y);
  bullet.scale_x = direction;
  constexpr double speed = 8;  // pixels a frame
  bullet.hsp = speed * direction;
  return bullet;
}

// An empty cartridge, which falls through everything
struct obj_rancherbullet_debris : Thing {
  KIND(obj_rancherbullet_debris, Thing)
  void create() override;
  void step() override;
};
