// The robot, and what the blob and the sausage have from it: how it walks, and breaks through what is in its way.

#include "enemies/monsters/monsters.h"
#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/monster_ground.h"
#include "level/objects/blows/spikes.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_robotmonster)

obj_robotmonster::obj_robotmonster() {
  // The sausage's constructor runs after this one and replaces all of these but `idlespr`.
  sprite = spr_introidle = spr_robotmonster_introidle;
  spr_intro = spr_robotmonster_intro;
  idlespr = spr_robotmonster_idle;
  chasespr = spr_monstershroom_chase;
  spr_dead = spr_robotmonster_dead;
  footfall = {.sound = "event:/sfx/monsters/robotstep", .left = 2, .right = 7};
}

void obj_robotmonster::step() {
  // Comes first, so that dust and footfalls go by the state, sprite and `hsp` that this frame's
  // base step leaves.
  obj_monster::step();
  raise_dust();
  sound_footfall();
  scr_monster_collide(*this);
}

// Without footing, `hsp` and the side it faces stay as they were. With it, the turn comes first,
// because `facing()` gives `hsp` its sign. Within 50 pixels it brakes: from 8, at 0.5 a frame, it
// stands after 16 frames.
void obj_robotmonster::walk_at(const obj_player& target, bool has_footing) {
  if (has_footing) {
    constexpr double brakes_within = 50, brake = 0.5;  // pixels, and pixels a frame
    if (const int side = sign(target.x - x)) scale_x = side;
    hsp = std::abs(target.x - x) > brakes_within ? movespeed * facing() : Approach(hsp, 0, brake);
  }
  sprite = hsp == 0 ? idlespr : chasespr;
}

bool obj_robotmonster::wall_ahead(double by) const {
  return touching<obj_monstersolid>(x + by, y) && !touching<obj_monsterslope>(x + by, y);
}

void obj_robotmonster::break_through() {
  // Looks where `hsp` leads in one frame, and breaks at most one block and one spike a call.
  if (auto* block = touching<obj_destructibles>(x + hsp, y)) destroy(*block);
  if (auto* spike = touching<obj_spike>(x + hsp, y)) destroy(*spike);
}

void obj_robotmonster::chase(const obj_player& target) {
  walk_at(target, grounded);
  if (wall_ahead(hsp)) {
    hsp = 0;
    sprite = idlespr;
  }
  // Set last, so in the air it wins over the walking and standing sprites.
  if (!grounded) sprite = spr_monstershroom_fall;
  break_through();
}

void obj_robotmonster::raise_dust() {
  const bool stride_ends = state == states::monsterchase && at_last_frame() && hsp != 0;
  // The last picture can stay for several frames. Only the first of them raises dust.
  if (stride_ends && !stride_had_ended) create_particle(x, y + dust_below(), Puff::step);
  stride_had_ended = stride_ends;
}

void obj_robotmonster::sound_footfall() {
  if (!footfall.sound) return;
  // At 0.35 pictures a frame, a picture lasts about three frames, so the sound waits for the
  // change from foot up to foot down.
  const bool foot_is_down = sprite == chasespr && (picture() == footfall.left || picture() == footfall.right);
  if (foot_is_down && !foot_was_down) sound_event_one_shot_3d(footfall.sound, x, y);
  foot_was_down = foot_is_down;
}
