/*
 * Moves two attacks that kill enemies through their collision boxes. The projectile speeds up
 * until it is out of view, while the warrior runs at an even pace until its alarm removes it and
 * shows its attacker.
 */
#include "level/objects/blows/strikes.h"

#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

DEFINE_KIND(obj_firemouth_projectile)
DEFINE_KIND(obj_toppinwarriorattack)

void obj_firemouth_projectile::create() { sprite = spr_firemouth_projectile, depth = -99; }

void obj_firemouth_projectile::step() {
  x += hsp * sign(scale_x);
  // Added after the move, so a start at 0 gives moves of 0, 0.5 and 1 pixels.
  hsp += 0.5;
  if (outside_view()) destroy(*this);
}
void obj_firemouth_projectile::touch(obj_baddiecollisionbox& box) {
  if (box.baddieID && !box.baddieID->instantkillable) box.baddieID->be_killed();
}

obj_toppinwarriorattack::obj_toppinwarriorattack() {
  sprite = spr_toppinwarrior1_run;
  mask = spr_player_mask;
  frame_speed = 0.35;
}

void obj_toppinwarriorattack::step() {
  x += movespeed * scale_x;
  // The running alarm serves as a clock: an afterimage at 30, 20 and 10 frames left.
  if (alarms[0].left() % 10 == 0) create_afterimage(x, y, sprite, frame).scale_x = scale_x;
}

void obj_toppinwarriorattack::touch(obj_baddiecollisionbox& box) {
  if (box.baddieID) box.baddieID->be_killed();
}

void obj_toppinwarriorattack::alarm(int) {
  if (attackerID) attackerID.get()->visible = true;
  remove(*this);
}
