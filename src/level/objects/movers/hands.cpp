/*
 * Moves a hand between three states: at home, carrying, and floating home. A touch stores the
 * player's move and takes hold of him, or takes a lit bomb; `step` then drags the captive along
 * until something is in the way. `let_go` gives a player his stored move back, and the hand
 * returns to its start before it can grab again. The false spring makes a hand that grabs at once
 * and is destroyed on letting go.
 */
#include "level/objects/movers/hands.h"

#include "frame/utilities.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/piece.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_grabbiehand)
DEFINE_KIND(obj_fakesuperspring)

void hold_at(const Instance& hand, Thing& held) {
  held.x = hand.x;
  held.y = hand.y;
  held.hsp = held.vsp = 0;
}

// ---- The hand that lifts -----------------------------------------------------------------------

obj_grabbiehand::obj_grabbiehand() {
  sprite = spr_grabbiehand;
  frame_speed = 0.35;
  depth = -8;
}
void obj_grabbiehand::touch(obj_player& player) {
  const bool holds_bomb = player.state == states::bombgrab;  // the hand takes the bomb, and not him
  if (state == at_home && !holds_bomb) take(player);
}

void obj_grabbiehand::touch(obj_pizzagoblinbomb& bomb) {
  if (state != at_home || !bomb.is_lit()) return;
  // A bomb in a player's hands is taken from him by clearing his reference to it, so that only the
  // hand holds it.
  const bool is_held = bomb.state == states::grabbed && bomb.playerid;
  if (is_held) bomb.playerid->bombgrabID.reset();
  bomb.state = states::normal;
  playerid = bomb;
  state = carries;
}

// Shows the player dangling from the hand. A runner's legs go on running.
static void dangle(obj_player& player) {
  // Chooses the picture by the stored move, since the state itself is now `bump`. `keep_move` must
  // therefore have run first.
  player.state = states::bump;
  if (player.tauntstoredstate == states::mach2) player.sprite = player.spr_mach;
  else if (player.tauntstoredstate == states::mach3) player.sprite = player.spr_mach4;
  else player.sprite = player.boxxed ? spr_boxxedpep_air : spr_player_catched;
}

// Stores the move that goes on when the hand lets go: a runner runs on, and everybody else jumps.
void obj_grabbiehand::keep_move(obj_player& player) {
  const bool is_stored = player.in(states::chainsaw, states::backbreaker);  // a hit-stop or a taunt has done it
  // Storing again here would put the hit-stop or taunt in place of the move that it interrupted.
  if (!is_stored) player.store_move();
  player.tauntstoredvsp = 0;
  stored_frame = player.frame;
  const bool runs = player.tauntstoredstate == states::mach2 || player.tauntstoredstate == states::mach3;
  if (runs) return;
  player.tauntstoredstate = states::jump;
  player.tauntstoredsprite = player.spr_jump;
  player.tauntstoredmovespeed = stored_frame = 0;
}

void obj_grabbiehand::take(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", player.x, player.y);
  scr_event_soundeffect(snd.event, x, y);
  auto& spark = make<obj_parryeffect>(player.x, player.y - 5);
  spark.sprite = spr_grabhangeffect;
  spark.scale_y = -1;

  keep_move(player);
  dangle(player);
  playerid = player;
  state = carries;
}

void obj_grabbiehand::step() {
  if (state == at_home) return;
  sound_event_instance_set_3d_attributes(snd.event, x, y);
  if (state == carries) carry();
  else float_home();
}

void obj_grabbiehand::carry() {
  // The captive may have ceased to exist on the way.
  if (!playerid) return let_go();
  sprite = spr_grabbiehand_catch;
  // Places the captive before the hand moves, so he trails it by one step.
  hold_at(*this, *playerid);
  if (auto* player = playerid->as<obj_player>()) {
    player->xscale = facing();
    dangle(*player);
  }
  const int way = reverse ? 1 : -1;  // down or up
  // Looks one pixel ahead before moving, so a hand that already rests against a wall lets go at
  // once.
  if (scr_solid(x, y + way) || touching<Hallway>() || outside_room()) return let_go();
  vsp = 14 * way;
  scr_collide();
}

void obj_grabbiehand::let_go() {
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", x, y);
  if (auto* player = playerid ? playerid->as<obj_player>() : nullptr) {
    player->resume_move();
    // Puts the run animation back where it was when he was taken; for a jump the stored frame is
    // 0.
    player->frame = stored_frame;
    if (player->state == states::mach3) player->sprite = player->spr_mach4;
  }
  playerid.reset();
  sprite = spr_grabbiehand;
  state = floats_home;
  if (fake) destroy(*this);
}

void obj_grabbiehand::float_home() {
  constexpr int speed = 8;  // pixels a frame
  const double distance_home = distance_between_points(x, y, start_x, start_y);
  // Within 8 pixels the hand snaps home, which avoids overshooting and a division by zero.
  if (distance_home > speed) {
    // Covers 8 pixels along the straight line: with home 30 across and 40 down, the distance is 50
    // and the step is 4.8 and 6.4.
    x += (start_x - x) * speed / distance_home;
    y += (start_y - y) * speed / distance_home;
    return;
  }
  x = start_x;
  y = start_y;
  state = at_home;
  sound_event_instance_stop(snd.event);
}

// ---- The false spring --------------------------------------------------------------------------

obj_fakesuperspring::obj_fakesuperspring() {
  sprite = spr_superspring;
  frame_speed = 0.35;
}
void obj_fakesuperspring::step() {
  scr_rail_phy(*this);
  scr_collide();
  if (has_left_room(*this)) remove(*this);
}

void obj_fakesuperspring::touch(obj_player& player) {
  // Goes past the checks in `touch`, so the hand grabs him 60 pixels above the spring whatever
  // state he is in.
  make<obj_grabbiehand>(x, y - 60).take_once(player);
  make<obj_bangeffect>(x, y - 20);
  destroy(*this);
}
