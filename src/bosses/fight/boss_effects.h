#pragma once
// What is only for show around a boss: pictures that repeat, a spotlight, and the burst of a bullet.

#include "engine/draw.h"
#include "engine/world.h"

struct Boss;
struct obj_pistolbullet;

// Shows the last drawings of a picture again and again. With 1, the last one stays.
void repeat_last(Instance& who, int drawings = 1);

// Leaves a red copy of the thing, as it looks now, behind it.
void leave_red_copy(const Instance& thing);

// The burst of a blow, in one of four pictures. `pace`: pictures a frame
void show_blow_burst(Point at, double pace, double depth);
// Scatters blurred copies of a fighter as he strikes. They wear the clothes of `wearer`.
void scatter_copies(const Instance& fighter, double xscale, const Instance* wearer);

draw::Effect players_clothes();  // plain without a player

// A circle of light on a boss during its entrance. `expand` opens it.
struct obj_bossspotlight : Instance {
  KIND(obj_bossspotlight, Instance)
  Ref<Boss> objectID;
  bool expand = false;
  obj_bossspotlight() { depth = -599; }
  void step() override;
  void end_step() override;
  void draw() override;

 private:
  double radius = 130;
  draw::Picture surface;  // the darkness around the light, as large as the view
};

// ---- Bullets of the revolver -------------------------------------------------------------------

void show_bullet_hit(Boss& boss, const obj_pistolbullet& bullet);
// For the last of the bullets that make up a hit. Also holds the game for a moment.
void show_full_hit(const Boss& boss, const obj_pistolbullet& last);
