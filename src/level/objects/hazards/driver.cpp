/*
 * Drives a car to and fro, leaps off ramps and ends in pieces at the first contact. Each step sets
 * the speed, then decides on a leap, a turn, the blocks to break and the picture, and only then
 * lets scr_collide() move the car. Each touch() settles what happens to the other side and then
 * destroys the car, which scatters its debris.
 */
#include "level/objects/hazards/driver.h"

#include "enemies/roster/smoke.h"
#include "level/cycle/escape/escape.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/piece.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_motodude)

obj_motodude::obj_motodude() {
  sprite = spr_pizzacar_move;
  mask = spr_player_mask;
  frame_speed = 0.35;
}

void obj_motodude::room_start() {
  if (escape) keep_until_escape(*this);
}

bool obj_motodude::is_at_end_of_ramp() const {
  const auto* ramp = touching<obj_slope>(x, y + 16);
  // The slope's origin must lie at least 20 pixels below the car's: with the car at y = 100, a
  // ramp at 120 counts and one at 110 does not.
  const bool is_near_top = ramp && ramp->y >= y + 20;
  if (!is_near_top || ramp->facing() != facing()) return false;
  // Moves the ramp one pixel onward in thought: a solid there means that the ground continues, and
  // the car drives on without a leap.
  const bool ground_goes_on = ramp->touching<obj_solid>(ramp->x + facing(), ramp->y);
  return !ground_goes_on;
}

// Slopes do not stop the car, and it breaks the blocks in its way.
bool obj_motodude::has_wall_ahead() const {
  const double ahead = x + sign(hsp);
  if (touching<obj_destructibles>(ahead, y) || touching<obj_slope>(ahead, y)) return false;
  return touching<obj_solid>(ahead, y) || scr_solid_slope(ahead, y);
}

void obj_motodude::step() {
  const bool drives = !stationned;
  if (drives) {
    hsp = 6 * facing();
    smoke();
  }
  if (stands() && is_at_end_of_ramp()) {
    vsp = -11;
    show(spr_pizzacar_jump);
  }
  // The turn changes scale_x alone. hsp keeps its old sign for the rest of this step, and the next
  // one sets it from facing().
  if (hsp != 0 && has_wall_ahead()) scale_x = -scale_x;
  scr_destroy_destructibles(*this, hsp, 0);
  choose_look();
  scr_collide();
  if (has_left_room(*this)) remove(*this);
}

void obj_motodude::smoke() {
  // Counts only while the car drives, so a parked one makes no smoke.
  --frames_to_smoke;
  if (frames_to_smoke > 0) return;
  frames_to_smoke = 100;
  make<obj_smokingprojectile>(x, y);
}

// Shows each part of a leap: up, down, the landing, and on.
void obj_motodude::choose_look() {
  const bool has_shown_it = at_last_frame(), falls = !grounded && vsp > 0;
  if (sprite == spr_pizzacar_jump && has_shown_it) sprite = spr_pizzacar_fall;
  else if (sprite == spr_pizzacar_fall && stands()) show(spr_pizzacar_land);
  else if (sprite == spr_pizzacar_land && has_shown_it) sprite = spr_pizzacar_move;
  else if (sprite == spr_pizzacar_move && falls) sprite = spr_pizzacar_fall;
}

// Check the body slam first: it is as deadly as other moves, but also wins the car.
void obj_motodude::touch(obj_player& player) {
  if (player.state == states::freefall) {
    player.xscale = facing();
    player.state = states::motorcycle;
    // He goes on at the car's own pace, 6 if it was driving, whichever way it went.
    player.movespeed = std::abs(hsp);
    player.sprite = spr_player_pizzacar;
  } else if (!player.instakillmove) {
    player.scr_hurtplayer(*this);
  }
  destroy(*this);
}

void obj_motodude::touch(obj_baddiecollisionbox& contact_box) {
  if (contact_box.baddieID) destroy(*contact_box.baddieID);
  destroy(contact_box);  // or it would strike on until the next frame
  destroy(*this);
}

void obj_motodude::touch(FlungRat& rat) {
  destroy(rat);
  destroy(*this);
}

void obj_motodude::destroyed() {
  sound_event_one_shot_3d("event:/sfx/misc/breakmetal", x, y);
  constexpr int driver = 4;  // his picture among the pieces
  for (int piece = 0; piece < spr_pizzacar_debris->frames; ++piece) {
    auto& part = create_debris(x, y, spr_pizzacar_debris);
    part.frame = piece;
    part.vsp = chance_of_looks.whole(-11, -7);
    // The driver flies higher than the rest: -14 to -10 instead of -11 to -7.
    if (piece == driver) part.vsp -= 3;
  }
}
