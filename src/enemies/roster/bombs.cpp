/*
 * Runs the goblins' bomb from its fuse to its blast. In each frame the fuse burns first; then the
 * bomb either follows the player who holds it or rolls on by itself. A spent fuse, a rat block or
 * a holder's slam all end in `destroy`, and `destroyed` turns that into the explosion.
 */
#include "enemies/roster/bombs.h"

#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks.h"
#include "level/objects/rails.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_pizzagoblinbomb)
DEFINE_KIND(obj_canongoblinbomb)
DEFINE_KIND(obj_canonexplosion)

// ---- The bomb of the goblins -------------------------------------------------------------------

void obj_pizzagoblinbomb::create() {
  sprite = spr_pizzagoblinbomb_plain;
  frame_speed = 0.35;
}

void obj_pizzagoblinbomb::end_step() {
  if (!touching<obj_player>()) kickbuffer = 0;
  burn();
  // The fuse may just have destroyed the bomb, which must then neither move nor be destroyed
  // again.
  if (!alive()) return;
  state == states::grabbed ? be_carried() : roll();
}

void obj_pizzagoblinbomb::burn() {
  if (defused) countdown -= 0.5;
  if (countdown < 50) {
    sprite = spr_pizzagoblinbomb_lit;
    if (!fuse_) fuse_ = sound_event_create_instance("event:/sfx/pep/bombfuse");
    if (!sound_event_instance_is_playing(fuse_)) sound_event_instance_play(fuse_);
    sound_event_instance_set_3d_attributes(fuse_, x, y);
  } else if (picture() == 5 && frame - 5 < frame_speed) {
    // Sounds once per round of the animation: at 0.35 a frame, 5.1 passes the test and the next
    // value, 5.45, does not.
    sound_event_one_shot_3d("event:/sfx/pep/bombbounce", x, y);
  }
  if (!sunk_to(countdown, 0)) return;
  if (state == states::grabbed && playerid) playerid->scr_hurtplayer(*this);
  destroy(*this);
}

// It falls fast: by its own weight, and by that of everything that moves.
void obj_pizzagoblinbomb::roll() {
  hsp = movespeed * scale_x;
  if (touching<obj_ratblock>(x + hsp, y) || touching<obj_ratblock>(x, y + vsp)) return destroy(*this);
  if (scr_solid(x + hsp, y)) scale_x = -scale_x;
  if (grounded) movespeed = std::max(movespeed - 0.5, 0.0);
  if (const auto* rail = touching<obj_railparent>(x, y + 1)) hsp = rail->movespeed * rail->dir;
  if (vsp < 12) vsp += grav;
  scr_collide();
}

void obj_pizzagoblinbomb::be_carried() {
  // A holder who is gone or has changed to another state drops the bomb, which rolls from the next
  // frame on.
  if (!playerid || !playerid->in(states::bombgrab, states::superslam)) {
    state = states::normal;
    return;
  }
  const obj_player& holder = *playerid;
  grounded = false;
  scale_x = holder.xscale;
  x = holder.x - 6 * holder.xscale;
  y = holder.y - 55;
  if (holder.state == states::superslam && holder.grounded) destroy(*this);
}

void obj_pizzagoblinbomb::destroyed() {
  auto& blast = make<obj_canonexplosion>(x, y);
  blast.rat = grabbable;
  blast.baddie = baddie;
}
void obj_pizzagoblinbomb::clean_up() { destroy_sounds({fuse_}); }
