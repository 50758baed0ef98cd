// What the keeper does with the things that he finds in his pockets

#include "bosses/fight/out_of_wall.h"
#include "bosses/final/castle.h"
#include "bosses/final/pockets.h"
#include "bosses/final/rat.h"
#include "bosses/final/showman.h"
#include "bosses/final/television.h"
#include "bosses/floor/pickleyard.h"
#include "frame/utilities.h"
#include "sprites.h"

// ---- A castle ----------------------------------------------------------------------------------

// The keeper hauls up a castle by its sword, and pushes it down again once its knights are gone.
void obj_zerodizazboss_p2::boss_zadivadaz_pullinglevel() {
  hsp = 0;
  if (sprite == spr_zadivadaz_pullinglevel1) haul_up_castle();
  else push_down_castle();
}

static void send_knights() {
  constexpr int from_wall = 100;  // pixels
  for (int knights = 7 + chance.whole(0, 5); knights > 0; --knights)
    send_knight(chance.whole(from_wall, room_width() - from_wall));
}

// The keeper's hands move the castle during six drawings. Before and after these it stands still.
struct HandsOnCastle {
  int first;     // of the six drawings
  int below[6];  // pixels from the keeper down to the castle, in each of them
  int in_drawing(int drawing) const { return below[std::clamp(drawing - first, 0, 5)]; }
};
static constexpr HandsOnCastle hauls_up{21, {90, 56, 26, 30, 32, 33}}, pushes_down{7, {33, 64, 99, 118, 141, 159}};

void obj_zerodizazboss_p2::haul_up_castle() {
  auto* castle = first<obj_zadivadazswordstone>();
  if (castle && picture() >= hauls_up.first) castle->y = y + hauls_up.in_drawing(picture());
  if (picture() > hauls_up.first && !shot) {
    shot = true;
    send_knights();
  }
  if (!at_last_frame()) return;
  repeat_last(*this);
  if (exists<obj_forknight_zadivadaz>() || exists<obj_medievalprojectile>()) return;
  sound_event_one_shot_3d("event:/sfx/zadivadaz/medievalbringup", x, y);
  show(spr_zadivadaz_pullinglevel2);
}

void obj_zerodizazboss_p2::push_down_castle() {
  auto* castle = first<obj_zadivadazswordstone>();
  if (castle) castle->y = y + pushes_down.in_drawing(picture());
  if (!at_last_frame()) return;
  destroy_all<obj_zadivadazswordstone>();
  skip_away(-facing());
}

// ---- A television ------------------------------------------------------------------------------

void obj_zerodizazboss_p2::boss_zadivadaz_portraitthrow() {
  hsp = 0;
  constexpr int lets_go = 44;  // drawing
  if (picture() >= lets_go && !shot) {
    shot = true;
    auto& television = make<obj_zadivadazportrait>(x, y - 32);
    television.dir = -facing();
    television.spd = 6 + wastedhits / 4.0;
    move_out_of_wall(television);
  }
  if (at_last_frame()) skip_away(-facing());
}

// ---- A minigun, dynamite, or a revolver for the player -----------------------------------------

static void fling(Thing& thing, int way) {
  thing.hsp = way * chance.whole(5, 10);
  thing.vsp = -chance.whole(7, 14);
}

// One picture follows the other: the keeper takes something out of his pocket, fires it if it is the minigun, and
// throws it away.
void obj_zerodizazboss_p2::boss_zadivadaz_shotgun() {
  hsp = 0;
  if (sprite == spr_zadivadaz_machinegun) return fire_minigun();
  if (!at_last_frame()) return;
  if (sprite == spr_zadivadaz_grabgun) return show(spr_zadivadaz_machinegun);
  if (sprite == spr_zadivadaz_throwaway) return skip_away(saveddir);
  sound_event_one_shot_3d("event:/sfx/zadivadaz/throw", x, y);
  const int into_arena = -facing();
  if (sprite == spr_zadivadaz_grabbox) {
    fling(make<obj_pistolpickup>(x, y - 15), into_arena);
  } else {
    for (int i = 0; i < 5; ++i) fling(make<obj_vigilantedynamite>(x + 5 * into_arena, y - 15), into_arena);
  }
  show(spr_zadivadaz_throwaway);
}

// The minigun sweeps clockwise from one angle to the other, and back: at the right wall up from the floor, at the left
// wall down to it.
struct Sweep {
  int from, to;  // degrees, counter-clockwise from the right. -315 is the same as 45
};
static constexpr Sweep at_right_wall{225, 120}, at_left_wall{-315, -405};
static const Sweep& sweep_of(const Instance& keeper) { return keeper.scale_x < 0 ? at_left_wall : at_right_wall; }

void obj_zerodizazboss_p2::load_minigun() {
  minigun = {.ammo = 20, .attackbuffer = 1, .angle = sweep_of(*this).from};
}

// Fires the minigun until it is empty, and throws it away.
void obj_zerodizazboss_p2::fire_minigun() {
  if (!wait_out(minigun.attackbuffer, 5)) return;
  --minigun.ammo;
  if (minigun.ammo <= 0) return throw_away_minigun();
  sound_event_one_shot_3d("event:/sfx/zadivadaz/uzi", x, y);
  make<obj_zadivadazbullet>(x, y).angle = minigun.angle;
  minigun.angle += 15 * minigun.dir;
  if (minigun.angle < sweep_of(*this).to) minigun.dir = 1;
  if (minigun.angle > sweep_of(*this).from) minigun.dir = -1;
}

void obj_zerodizazboss_p2::throw_away_minigun() {
  sound_event_one_shot_3d("event:/sfx/zadivadaz/throw", x, y);
  auto& gun = make<obj_zadivadazminigun>(x - 30 * facing(), y);
  gun.scale_x = facing();
  gun.hsp = -facing() * chance.whole(10, 14);
  gun.vsp = -chance.whole(7, 10);
  dynamite_is_next = true;
  show(spr_zadivadaz_throwaway);
}

// ---- A ball ------------------------------------------------------------------------------------

// The keeper spins the ball, turns around, throws it, and skips away once it is back in his hands.
void obj_zerodizazboss_p2::boss_zadivadaz_throwing() {
  hsp = 0;
  if (sprite == spr_zadivadaz_ratballidle) return wait_for_ball();
  constexpr int lets_go = 18;  // drawing
  if (sprite == spr_zadivadaz_ratballthrow && picture() >= lets_go && !shot) {
    shot = true;
    throw_ball();
  }
  if (!at_last_frame()) return;
  if (sprite == spr_zadivadaz_ratballend) return skip_away(facing());
  if (sprite == spr_zadivadaz_ratballstart) scale_x = -scale_x;
  show(spr_zadivadaz_ratballidle);
}

// The keeper waits until no ball flies, and throws the next one, or ends the move.
void obj_zerodizazboss_p2::wait_for_ball() {
  if (exists<obj_zadivadazbrickball>()) return;
  shot = false;
  const bool throws_next = brickcount > 0;
  --brickcount;
  show(throws_next ? spr_zadivadaz_ratballthrow : spr_zadivadaz_ratballend);
}

void obj_zerodizazboss_p2::throw_ball() {
  auto& ball = make<obj_zadivadazbrickball>(x + 46 * facing(), y - 64);
  ball.scale_x = facing();
  ball.grav = 0.5 + wastedhits / 10.0;
  ball.be_thrown_at(target(), 14 + wastedhits);
}

void obj_zerodizazboss_p2::catch_ball() {
  if (state == states::throwing) show(spr_zadivadaz_ratballcatch);
}

// ---- A pose ------------------------------------------------------------------------------------

// The keeper poses, and searches on.
void obj_zerodizazboss_p2::boss_zadivadaz_pinup() {
  hsp = 0;
  if (!at_last_frame()) return;
  state = states::fishing;
  constexpr int searches = 12;  // drawing: his hands are in his pockets already
  show(spr_zadivadaz_grabitem);
  frame = searches;
}
