/*
 * A ride from the parked rocket to the wreck of the used one. A touch ties the rocket to a player
 * and puts him in states::rocket, where scr_player_rocket() steers him until a jump or a crash; a
 * slide on the ground turns him round and leads back to flight through take_off(). The parked
 * rocket is not told of the end: its step() notices that the player no longer wears the trait,
 * lets go of him and shows itself again.
 */
#include "transformations/rides/rocket.h"

#include "frame/languages.h"
#include "frame/utilities.h"
#include "level/objects/blows/blasts.h"
#include "player/core/effects.h"
#include "player/core/obstacles.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_rocket)
DEFINE_KIND(obj_rocketdead)

obj_rocket::obj_rocket() {
  sprite = spr_rocketparked;
  frame_speed = 0.5;
  depth = -250;
}

void obj_rocket::step() {
  if (playerid && !wears(*playerid, traits::on_rocket)) {
    playerid.reset();
    create_particle(x, y, Puff::poof);
  }
  visible = !playerid;
}

void obj_rocket::touch(obj_player& player) {
  if (playerid || player.beyond_reach() || player.is(traits::on_rocket)) return;
  playerid = player;
  player.state = states::rocket;
  player.show(player.spr_rocketstart);
  player.xscale = sign(scale_x);
  // Speed on the rocket has no sign, since hsp multiplies it by xscale. A player who comes in at
  // -10 starts at 10, and one at 3 starts at 8.
  player.movespeed = std::max(std::abs(player.movespeed), 8.0);
  player.x = x;
  player.y = y + 4;
  create_transformation_tip(lang_get_value("rockettip"), "rocket");
}

// ---- The ride ------------------------------------------------------------------------------------

static constexpr double cruising_speed = 12, top_speed = 16;  // pixels a frame

static void take_off(obj_player& player) {
  player.state = states::rocket;
  player.show(player.spr_rocket);
  player.movespeed = cruising_speed;
}

static void steer_rocket(obj_player& player) {
  constexpr double climb = 6, gain = 0.15;
  // The climb is eased from rocketvsp by 1 a frame, so going from full descent at 6 to full climb
  // at -6 takes 12 frames. Up and down held together cancel out and level the flight.
  player.vsp = player.rocketvsp = Approach(player.rocketvsp, climb * (player.key_down - player.key_up), 1);
  if (player.move == player.xscale) player.movespeed = Approach(player.movespeed, top_speed, gain);
  else if (player.movespeed > cruising_speed) player.movespeed = Approach(player.movespeed, cruising_speed, gain);
  player.sprite = player.grounded && player.vsp >= 0 ? spr_player_rocketrun : player.spr_rocket;
}

static bool rocket_crashes(const obj_player& player) {
  if (player.character == "V") return false;  // "V", of earlier plans, stops at the wall and rides on
  return meets_wall(player, player.xscale,
                    {Gives::breakable, Gives::metal, Gives::hot_metal, Gives::rat, Gives::pillar});
}

static void crash_rocket(obj_player& player) {
  player.crash(3.5, 6);
  player.sprite = player.spr_rockethitwall;
  make<obj_playerexplosion>(player.x, player.y);
}

static void leave_exhaust(obj_player& player) {
  if (!tick_every(player.steppybuffer, 8)) return;
  create_particle(player.x, player.y + chance_of_looks.real(10, 20), Puff::step);
}

void obj_player::scr_player_rocket() {
  hsp = xscale * movespeed;
  move = key_left + key_right;
  frame_speed = 0.4;
  be_safe_on_ride();
  if (ended(spr_rocketstart)) take_off(*this);
  const bool starts = sprite == spr_rocketstart;
  // Until the start animation ends he flies level, and the keys neither steer him nor begin a
  // slide. A jump already works.
  if (starts) vsp = rocketvsp = 0;
  else steer_rocket(*this);

  if (input_buffer_jump > 0) {
    drop_spent(*this, spr_rocketdead);
    jump_off_ride(*this);
  } else if (grounded && move == -xscale && !starts) {
    state = states::rocketslide;
    show(spr_player_rocketslide);
    sound_event_one_shot_3d("event:/sfx/pep/machslideboost", x, y);
  }
  if (rocket_crashes(*this)) return crash_rocket(*this);  // at a wall, a jump comes too late

  leave_cloud(obj_superdashcloud::kind, spr_watereffect);
  if (!starts) keep_effect<obj_chargeeffect>(*this, chargeeffectid);
  if (!was_on_portal()) leave_exhaust(*this);
}

void obj_player::scr_player_rocketslide() {
  hsp = xscale * movespeed;
  vsp = 0;
  frame_speed = 0.4;
  // The slide reads no keys. From 16 it lasts 32 frames, then take_off() sets the speed to 12 and
  // the flip of xscale sends him back the other way.
  movespeed = Approach(movespeed, 0, 0.5);
  leave_exhaust(*this);
  if (movespeed > 0) return;
  take_off(*this);
  xscale = -xscale;
}

// ---- The used rocket -----------------------------------------------------------------------------

void drop_spent(const obj_player& player, Sprite look) {
  auto& spent = make<obj_rocketdead>(player.x, player.y + 12);
  spent.sprite = look;
  spent.scale_x = player.xscale;
  spent.hsp = 6 * player.xscale;
  spent.vsp = 5;
}

void obj_rocketdead::create() {
  sprite = spr_rocketdead;
  frame_speed = 0.35;
  depth = -4;
  angle = chance_of_looks.whole(0, 180);
}

// The sprite itself is the state: once it is the explosion, step() stands still and the end of the
// animation removes the object. While it tumbles, the animation just repeats.
bool obj_rocketdead::explodes() const { return sprite == spr_bombexplosion; }

void obj_rocketdead::step() {
  if (explodes()) return;
  if (vsp < 20) vsp += grav;
  x += hsp;
  y += vsp;
  angle += 10 * sign(hsp);
  if (outside_room()) {
    sound_event_one_shot_3d("event:/sfx/misc/explosion", x, room_height() - 100);
    remove(*this);
  } else if (scr_solid(x, y + 1)) {
    sound_event_one_shot_3d("event:/sfx/misc/explosion", x, y);
    sprite = spr_bombexplosion;
    // Clears the tilt and the picture of the tumble, so that the explosion starts upright and from
    // its beginning.
    frame = angle = 0;
  }
}

void obj_rocketdead::animation_end() {
  if (explodes()) remove(*this);
}
