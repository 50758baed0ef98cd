// How the player leaves a lost level. After a lost escape, he waits for the sign that time is up, which strikes him out
// of the room. A small boss whose time has run out throws him back to the room before.

#include "frame/solids.h"
#include "global.h"
#include "level/cycle/run/timesup.h"
#include "level/objects/passages/fade.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// The player blinks no more, and nothing can hurt him.
static void be_past_harm(obj_player& player) {
  player.hurted = player.inv_frames = false;
  for (int blinking : {obj_player::blink_off, obj_player::safety_ends, obj_player::hurt_ends})
    player.alarms[blinking].stop();
}

static void pass_through_floors(obj_player& player) {
  player.x += player.hsp;
  player.y += std::floor(player.vsp);
}

// ---- Time is up --------------------------------------------------------------------------------

// Keeps the player in the middle of the picture, whose size is an option, with a floor under his feet.
static void stand_in_middle(obj_player& player) {
  player.x = draw::width() / 2.0;
  player.y = draw::height() / 2.0;
  for (auto& floor : all<obj_solid>()) {
    floor.x = player.x - 16;
    floor.y = player.box().bottom;
  }
}

// The sign throws the player into the air. He falls out of the room then.
static void be_struck_by_sign(obj_player& player) {
  player.state = states::gameover;
  const bool rides = player.sprite == spr_player_ratmounttimesup;
  player.sprite = rides ? spr_player_ratmountgameover : player.spr_deathend;
  if (rides) {
    auto& rat = create_debris(player.x, player.y, spr_lonebrick_hurt);
    rat.hsp = 4;
    rat.vsp = -8;
  }
  player.hsp = -4;
  player.vsp = -8;
  player.alarms[obj_player::next_sparkle] = 5;
}

void obj_player::scr_player_timesup() {
  be_past_harm(*this);
  xscale = 1;
  movespeed = 0;
  if (sprite != spr_player_ratmounttimesup) sprite = spr_Timesup;
  if (current_room() == "timesuproom") stand_in_middle(*this);
  constexpr int stands_still = 9;  // the picture
  frame_speed = picture() >= stands_still ? 0 : 0.35;
  if (touching<obj_timesup>()) be_struck_by_sign(*this);
}

void obj_player::scr_player_gameover() {
  be_past_harm(*this);
  frame_speed = 0.35;
  scale_xs = scale_ys = 1;
  flash = false;
  for (int effect : {flash_ends, inv_frames_end, blink_on}) alarms[effect].stop();
  pass_through_floors(*this);
  constexpr double top_speed = 30;  // pixels a frame
  if (vsp < top_speed) vsp += grav;
}

// ---- Thrown back -------------------------------------------------------------------------------

static Room way_out(const obj_player& player) {
  if (player.lastroom) return player.lastroom;
  if (global.leveltorestart) return global.leveltorestart;
  return room_named("tower_entrancehall");
}

void obj_player::scr_player_ejected() {
  be_past_harm(*this);
  sprite = spr_deathend;
  gain_fall_speed();
  pass_through_floors(*this);
  const bool is_out_of_sight = y > room_height() + 100;
  if (!is_out_of_sight || exists<obj_fadeout>()) return;
  state = states::normal;
  vsp = 0;  // begins the fall anew: it must last until the screen is dark
  landAnim = false;
  targetRoom = way_out(*this);
  begin_fade({x, y});
  global.seconds = 20;  // the clock that has run out shows time again
  for (auto& camera : all<obj_camera>()) camera.ded = false;
}
