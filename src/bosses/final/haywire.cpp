/*
 * Runs the wrecked clock and the cogs it drops. Two alarms that set themselves again drive the
 * clock: one puffs smoke, the other starts an attack, during which it stops drifting sideways. A
 * cog falls until it stands, picks its direction once, and then rolls straight on until it leaves
 * the room or is destroyed.
 */
#include "bosses/final/haywire.h"

#include "bosses/fight/boss_effects.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_zadivadaz_haywire)
DEFINE_KIND(obj_zadivadaz_cog)

obj_zadivadaz_haywire::obj_zadivadaz_haywire() {
  sprite = spr_zadivadaz_haywire;
  frame_speed = 0.35;
}

void obj_zadivadaz_haywire::create() {
  alarms[attacks] = 160;
  alarms[smokes] = 10;
}

void obj_zadivadaz_haywire::alarm(int which) {
  if (which == smokes) smoke();
  else begin_attack();
}

void obj_zadivadaz_haywire::smoke() {
  constexpr int around = 50;  // pixels
  for (int puffs = chance_of_looks.whole(2, 4); puffs > 0; --puffs) {
    const int below = chance_of_looks.whole(-around, around), beside = chance_of_looks.whole(-around, around);
    create_heatpuff(x + beside, y + below);
  }
  alarms[smokes] = 10 + chance_of_looks.whole(0, 10);
}

void obj_zadivadaz_haywire::begin_attack() {
  alarms[attacks] = 420 + chance.whole(-10, 30);
  phase = opens;
  show(spr_zadivadaz_haywireattack);
}

void obj_zadivadaz_haywire::step() {
  y = Approach(y, room_height() * 0.25, 2);
  if (phase == floats) return drift();
  constexpr int is_open = 11;  // drawing of the attack
  // The phase changes along with the drop, so each attack lets go of a single cog, although later
  // steps still find the drawing at 11 or beyond.
  if (phase == opens && picture() >= is_open) {
    phase = closes;
    make<obj_zadivadaz_cog>(x, y + 38);
  }
  if (!at_last_frame()) return;
  phase = floats;
  sprite = spr_zadivadaz_haywire;
}

void obj_zadivadaz_haywire::drift() {
  constexpr int speed = 5;  // pixels a frame
  // Looks one move ahead and turns before moving, so the clock heads back from a wall instead of
  // entering it.
  if (touching<obj_solid>(x + speed * floatdir, y)) floatdir = -floatdir;
  x += speed * floatdir;
}

// ---- A cog -------------------------------------------------------------------------------------

obj_zadivadaz_cog::obj_zadivadaz_cog() {
  sprite = spr_cog;
  frame_speed = 0;
  depth = -1;
}

void obj_zadivadaz_cog::create() {
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", x, y);
  alarms[next_copy] = frames_to_copy;
}

void obj_zadivadaz_cog::alarm(int) {
  leave_red_copy(*this);
  alarms[next_copy] = frames_to_copy;
}

void obj_zadivadaz_cog::step() {
  BulletCatcher::step();
  snd.sound_while(rolls, x, y);
  if (rolls) {
    x += 4 * facing();
    if (outside_room()) destroy(*this);
    return;
  }
  scr_collide();
  if (!stands()) return;
  rolls = true;
  frame_speed = 0.35;
  // With the player exactly above or below, the cog keeps the direction it has, because a sign of
  // 0 would leave it with no width.
  if (const auto* player = first<obj_player1>(); player && player->x != x) scale_x = sign(player->x - x);
}

void obj_zadivadaz_cog::destroyed() { create_debris(x, y, spr_boss_hit_debris); }
