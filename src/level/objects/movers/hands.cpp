#include "level/objects/movers/hands.h"

#include "frame/utilities.h"
#include "level/objects/blows/bombs.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/passages/doors.h"
#include "level/objects/piece.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_grabbiehand)
DEFINE_KIND(obj_fakesuperspring)
DEFINE_KIND(obj_grabbiehandOLD)

static void hold_at(const Instance& hand, Thing& held) {
  held.x = hand.x;
  held.y = hand.y;
  held.hsp = held.vsp = 0;
}

// ---- The hand that lifts -----------------------------------------------------------------------

void obj_grabbiehand::add_touches(Kind& kind) { add_touch_rows<Self, obj_player, obj_pizzagoblinbomb>(kind); }

obj_grabbiehand::obj_grabbiehand() {
  sprite = spr_grabbiehand;
  frame_speed = 0.35;
  depth = -8;
}

void obj_grabbiehand::touch(obj_player& player) {
  if (state == at_home && player.state != states::bombgrab) take(player);
}

void obj_grabbiehand::touch(obj_pizzagoblinbomb& bomb) {
  if (state != at_home) return;
  if (bomb.state == states::grabbed && bomb.playerid) bomb.playerid->bombgrabID.reset();
  bomb.state = states::normal;
  playerid = bomb;
  state = carries;
}

// Shows the player dangling from the hand. A runner's legs go on running.
static void dangle(obj_player& player) {
  player.state = states::bump;
  if (player.tauntstoredstate == states::mach2) player.sprite = player.spr_mach;
  else if (player.tauntstoredstate == states::mach3) player.sprite = player.spr_mach4;
  else player.sprite = player.boxxed ? spr_boxxedpep_air : spr_player_catched;
}

void obj_grabbiehand::take(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", player.x, player.y);
  if (!snd) snd = sound_event_create_instance("event:/sfx/misc/mrstickhat");
  scr_event_soundeffect(snd, x, y);
  auto& spark = make<obj_parryeffect>(player.x, player.y - 5);
  spark.sprite = spr_grabhangeffect;
  spark.scale_y = -1;

  const bool has_stored_move = player.in(states::chainsaw, states::backbreaker);  // in a hit-stop or a taunt
  if (!has_stored_move) player.store_move();
  stored_frame_ = player.frame;
  if (player.tauntstoredstate != states::mach2 && player.tauntstoredstate != states::mach3) {
    player.tauntstoredstate = states::jump;
    player.tauntstoredsprite = player.spr_jump;
    player.tauntstoredmovespeed = stored_frame_ = 0;
  }
  player.tauntstoredvsp = 0;
  dangle(player);
  playerid = player;
  state = carries;
}

void obj_grabbiehand::step() {
  if (state == at_home) return;
  sound_event_instance_set_3d_attributes(snd, x, y);
  if (state == carries) carry();
  else float_home();
}

void obj_grabbiehand::carry() {
  if (!playerid) return let_go();
  sprite = spr_grabbiehand_catch;
  hold_at(*this, *playerid);
  if (auto* player = playerid->as<obj_player>()) {
    player->xscale = facing();
    dangle(*player);
  }
  const int vertically = reverse ? 1 : -1;
  if (scr_solid(x, y + vertically) || touching<Hallway>() || outside_room()) return let_go();
  vsp = 14 * vertically;
  scr_collide();
}

void obj_grabbiehand::let_go() {
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", x, y);
  if (auto* player = playerid ? playerid->as<obj_player>() : nullptr) {
    player->resume_move();
    player->frame = stored_frame_;
    if (player->state == states::mach3) player->sprite = player->spr_mach4;
  }
  playerid.reset();
  sprite = spr_grabbiehand;
  state = floats_home;
  if (fake) destroy(*this);
}

void obj_grabbiehand::float_home() {
  constexpr int speed = 8;  // pixels a frame
  const double far = distance_between_points(x, y, start_x, start_y);
  if (far > speed) {
    x += (start_x - x) * speed / far;
    y += (start_y - y) * speed / far;
    return;
  }
  x = start_x;
  y = start_y;
  state = at_home;
  sound_event_instance_stop(snd);
}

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
  auto& hand = make<obj_grabbiehand>(x, y - 60);
  hand.fake = true;
  hand.take(player);
  make<obj_bangeffect>(x, y - 20);
  destroy(*this);
}

// ---- The older hand ----------------------------------------------------------------------------

obj_grabbiehandOLD::obj_grabbiehandOLD() {
  sprite = spr_grabbiehand;
  frame_speed = 0.35;
  depth = -8;
  grav = 0.35;
}

void obj_grabbiehandOLD::step() {
  sprite = phase == grabbing || phase == thumbingup ? spr_grabbiehand_catch : spr_grabbiehand;
  if (phase == waits) {
    if (complaint().empty()) drop_onto_player();
  } else if (phase == falls) {
    scr_collide();
    if (grounded || outside_room()) phase = released;
  } else if (phase == grabbing) {
    carry();
  } else if (phase == released) {
    move_towards(start_x, start_y, 4);
    if (x == start_x && y == start_y) phase = waits;
  }
}

// Lets the hand fall once a player has been below it for a moment.
void obj_grabbiehandOLD::drop_onto_player() {
  for (auto& below : all<obj_player>()) {
    const bool in_reach = std::abs(below.x - x) < 50 && below.y > y && below.y < y + 200;
    if (!in_reach || below.sprite == spr_player_catched) continue;
    if (--delay > 0) continue;
    delay = 5;
    phase = falls;
    vsp = 10;
  }
}

// Throws off the pieces of a box, or the cheese, in which the player is caught.
static void break_form(const obj_player& player) {
  if (player.is(traits::boxed)) {
    for (int i = 0; i < 4; ++i) {
      debris_record& piece = create_debris(player.x, player.y, spr_boxxeddebris);
      piece.frame = i;
      piece.hsp = -player.xscale * chance_of_looks.real(4, 8);
      piece.vsp = chance_of_looks.real(-10, -5);
    }
    for (int i = 0; i < 5; ++i) make<obj_boxxeddebris>(player.x, player.y).frame = i;
  }
  if (player.is(traits::cheesed))
    for (int i = 0; i < 8; ++i) create_debris(player.x, player.y, spr_cheese_debris);
}

void obj_grabbiehandOLD::touch(obj_player& caught) {
  if (phase != falls || caught.state == states::gotoplayer) return;
  break_form(caught);
  phase = grabbing;
  player = caught;
  caught_at_ = {x, y};
  accel = 0;
}

// Carries the player to the drop spot, speeding up at first and slowing down before it.
void obj_grabbiehandOLD::carry() {
  if (!player) {
    phase = released;
    return;
  }
  if (distance_to_pos(x, y, caught_at_.x, caught_at_.y, 78, 78)) accel += 0.8;
  else if (distance_to_pos(x, y, dropspotx, dropspoty, 70, 70)) accel -= 0.5;
  else accel = 10;
  accel = std::clamp(accel, 0.25, 10.0);
  move_towards(dropspotx, dropspoty, accel);
  hold_at(*this, *player);
  player->state = states::bump;
  player->sprite = spr_player_catched;
  if (!distance_to_pos(x, y, dropspotx, dropspoty, 5, 5)) return;
  player->x = dropspotx;
  player->y = dropspoty;
  player->state = states::freefall;
  player->sprite = player->spr_bodyslamfall;
  player.reset();
  phase = released;
}

void obj_grabbiehandOLD::move_towards(double to_x, double to_y, double speed) {
  x = Approach(x, to_x, speed);
  y = Approach(y, to_y, speed);
}

void obj_grabbiehandOLD::animation_end() {
  if (phase == thumbingup) {
    phase = waits;
    scale_x = 1;
  }
}
