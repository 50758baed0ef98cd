/*
 * Explosions, and what they do to enemies. A blast counts its pictures, and loses its mask once
 * the fire is over. `blow_up` turns a player who is a bomb into an explosion and a hurt player.
 */
#include "level/objects/blows/blasts.h"

#include "global.h"
#include "input/devices.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(Blast)
DEFINE_KIND(obj_bombexplosion)
DEFINE_KIND(obj_playerexplosion)
DEFINE_KIND(obj_canonexplosion)

void Blast::create() {
  sprite = spr_bombexplosion;
  frame_speed = 0.5;
  depth = -1;
  if (is_heard()) scr_event_soundeffect(global.snd_explosion, x, y);
}
void obj_playerexplosion::create() {
  Blast::create();
  // Has to follow `Blast::create`, which sets the common picture.
  sprite = spr_playerexplosion;
}

// Call it after `create`, which would overwrite the picture and speed. The fire ends after about 4
// / 0.35 = 11 frames instead of 9 / 0.5 = 18.
void Blast::burn_like_dynamite() {
  sprite = spr_dynamiteexplosion;
  frame_speed = 0.35;
  last_picture_with_fire = 4;
}

void Blast::step() {
  if (frame > last_picture_with_fire) mask = spr_masknull;
}

// Some enemies survive one kind of explosion, and some the other.
void obj_bombexplosion::touch(obj_baddiecollisionbox& box) {
  if (box.baddieID && !box.baddieID->breed->bomb_proof) box.baddieID->be_killed();
}
void obj_canonexplosion::touch(obj_baddiecollisionbox& box) {
  if (box.baddieID && !box.baddieID->breed->blast_proof) box.baddieID->be_killed();
}
void obj_playerexplosion::touch(obj_baddiecollisionbox& box) {
  if (!box.open()) return;
  obj_baddie& enemy = *box.baddieID;
  enemy.pay_for_blow();
  // The enemy flies to the side that the explosion faces, and upwards, as `down` is negative.
  enemy.be_blown_away({.frames = 2, .direction = scale_x < 0 ? -1 : 1, .across = 22, .down = -4});
  enemy.mach3destroy = true;  // it dies of this, however many hit points it has
  enemy.invtime = 30;
}

void blow_up(obj_player& player) {
  make<obj_bombexplosion>(player.x, player.y);
  GamepadSetVibration(0, 1, 1, 0.9);
  player.hurted = true;
  player.vsp = -4;
  player.show(player.spr_bombpepend);
  player.state = states::bombpep;
  player.bombpeptimer = 0;
}
