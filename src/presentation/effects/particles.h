#pragma once
// Particles: dust, pieces of broken things, and points on their way to the score. They are records, not instances.
//
//   create_particle(x, y + feet_below, Puff::step);   a puff of that kind, which ends with its animation
//   create_debris(x, y, spr_barrel_debris).vsp = -8;  one piece that flies and falls

#include "engine/world.h"

enum class Puff {
  step, grab, formjump, jumpcloud, dash, pop, explosion, impact, poof, keysparkle, teleport, landing, deflate,
  groundpound, bubblepop,
  count  // of the kinds above
};
inline constexpr int puff_count = static_cast<int>(Puff::count);
// The puff appears at a random place, up to `radius` pixels away on each axis.
void create_particle(double x, double y, Puff kind, double radius = 0);
// Sets the scale of all later puffs of this kind. Call it before each puff that faces the way of its maker.
void particle_set_scale(Puff kind, double xscale, double yscale);
void make_puffs();  // makes the instance that holds them; only for obj_particlesystem

struct debris_record {
  double x = 0, y = 0;
  Sprite sprite;
  double frame = 0, frame_speed = 0.35;
  bool animated = false;            // otherwise the piece keeps its frame
  bool destroyonanimation = false;  // an animated piece vanishes after its last frame
  double angle = 0, alpha = 1;
  double hsp = 0, vsp = 0, grav = 0.4;
  enum { falls, fades } type = falls;
};
// The returned references are valid until the next piece is made.
debris_record& create_debris(double x, double y, Sprite sprite, bool animated = false);
debris_record& scatter_debris(double x, double y, Sprite sprite);  // flies off in any direction
debris_record& create_heatpuff(double x, double y);                // rises, and ends with its animation

// The icon of something that was collected, on its way to the score.
struct collect_record {
  double x = 0, y = 0;  // from the upper left corner of the view
  Sprite sprite;
  double frame = 0;
  int value = 0;  // points that the score shows once the icon has landed
};
collect_record& create_collect(double x, double y, Sprite sprite, int value = 0);

// A cloud behind a body that flies off. obj_drawcontroller ages and draws `global.cloud_list`, so that they lie right
// behind the bodies.
struct cloud_record {
  double x, y;
  Sprite sprite;
  double frame = 0, frame_speed = 0.35;
};

// Ages and draws `global.debris_list`, `global.collect_list` and the puffs.
struct obj_particlesystem : Instance {
  KIND(obj_particlesystem, Instance)
  void create() override;
  void step() override;
  void room_start() override;
  void room_end() override;
  void draw() override;
};
