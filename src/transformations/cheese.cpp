// Covered in cheese, the player crawls, hops after a squat, and sticks to walls. As a ball he rolls into the next wall.

#include "frame/languages.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "level/objects/blocks/rat_blocks.h"
#include "player/core/obstacles.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/form.h"

static constexpr double speed_of_crawl = 6, speed_after_turn = 2, speed_in_air = 3;

static void shed_on_ground(const obj_player& player, int pieces) {
  for (int i = 0; i < pieces; ++i)
    create_debris(player.x + chance_of_looks.real(-8, 8), player.y + feet_below, spr_cheeseball_debris);
}

static void shed_on_wall(const obj_player& player) {
  for (int i = 0; i < 3; ++i)
    create_debris(player.x + 30 * player.xscale, player.y + chance_of_looks.real(-8, 8), spr_cheeseball_debris);
}

static bool crumbles(const obj_player& player) {
  return player.grounded && player.hsp != 0 && player.picture() % 4 == 0;
}

static void drop_crumb(const obj_player& player) {
  create_debris(player.x, player.y + feet_below, spr_cheese_debris);
}

// The press of the jump key stays remembered: a player who meets a wall right after it leaps off at once.
static void hop(obj_player& player) {
  hand_over(player, states::cheesepepjump);
  player.show(player.spr_cheesepepjump);
  player.vsp = player.jump_speed;
  player.jumpstop = false;
  create_particle(player.x, player.y, Puff::formjump);
  sound_event_one_shot_3d("event:/sfx/cheese/jump", player.x, player.y);
}

static void land(obj_player& player) {
  player.state = states::cheesepep;
  player.show(player.spr_cheesepepland);
  player.movespeed = std::abs(player.movespeed);
  sound_event_one_shot_3d("event:/sfx/cheese/step", player.x, player.y);
}

static void stick(obj_player& player, const char* sound) {
  player.state = states::cheesepepstick;
  player.show(player.spr_cheesepepstickside);
  player.hsp = player.vsp = player.movespeed = 0;
  shed_on_wall(player);
  sound_event_one_shot_3d(sound, player.x, player.y);
}

// ---- On the ground ------------------------------------------------------------------------------

// Begins the squat before a hop. A press during a landing is kept until that is over.
static void squat(obj_player& player) {
  const bool still_lands = player.sprite == player.spr_cheesepepland;
  constexpr int frames_of_landing = 8;
  player.input_buffer_jump = still_lands ? frames_of_landing : 0;
  if (!still_lands) player.show(player.spr_cheesepepjumpstart);
}

void obj_player::scr_player_cheesepep() {
  key_particles = false;
  frame_speed = 0.35;
  prolong_safety(*this);
  move = key_left + key_right;
  hsp = xscale * movespeed + conveyor_speed();
  if (move == -xscale) {
    movespeed = speed_after_turn;
    xscale = move;
  }
  const bool squats = sprite == spr_cheesepepjumpstart;
  if (move != 0 && !squats) movespeed = Approach(movespeed, speed_of_crawl, 0.25);
  else movespeed = Approach(movespeed, 0, 1);
  if (crumbles(*this)) {
    drop_crumb(*this);
    scr_sound_multiple("event:/sfx/cheese/ground", x, y);
  }

  if (!grounded) {
    hand_over(*this, states::cheesepepjump);
    sprite = spr_cheesepepfall;
    jumpstop = true;
  } else if (!squats) {
    const bool lands_or_changes = shows(spr_cheesepepland, spr_cheesepepintro);
    if (!lands_or_changes || at_last_frame()) sprite = move != 0 ? spr_cheesepepwalk : spr_cheesepepidle;
    if (input_buffer_jump > 0) squat(*this);
  } else if (at_last_frame()) {
    hop(*this);
  }
}

// ---- In the air ---------------------------------------------------------------------------------

// In the air `movespeed` is negative to the left.
void obj_player::scr_player_cheesepepjump() {
  frame_speed = 0.35;
  if (ended(spr_cheesepep_walljump)) sprite = spr_cheesepepjump;
  else if (ended(spr_cheesepepjump) && vsp > 0) sprite = spr_cheesepepfall;
  hsp = movespeed;
  if (vsp < 0) cut_jump(10);
  move = key_left + key_right;
  movespeed = Approach(movespeed, speed_in_air * move, move != 0 ? 0.5 : 0.25);

  const int side = sign(movespeed);
  const bool hits_wall = side != 0 && touching<obj_solid>(x + side, y) && !touching<obj_ratblock>(x + side, y);
  if (hits_wall && !scr_slope()) {
    xscale = side;
    stick(*this, "event:/sfx/cheese/step");
  } else if (stands()) {
    shed_on_ground(*this, 3);
    land(*this);
  } else if (input_buffer_jump > 0 && can_jump) {
    hop(*this);
  }
}

// ---- On a wall ----------------------------------------------------------------------------------

static void leap_off_wall(obj_player& player) {
  player.input_buffer_jump = 0;
  sound_event_one_shot_3d("event:/sfx/cheese/jump", player.x, player.y);
  scr_event_soundeffect(player.jumpsnd, player.x, player.y);
  player.state = states::cheesepepjump;
  player.show(spr_cheesepep_walljump);
  player.dir = player.xscale = -player.xscale;
  player.movespeed = speed_in_air * player.xscale;
  player.jumpstop = false;
  if (!player.key_down) player.vsp = player.jump_speed;  // with down held, he only lets go of the wall
}

void obj_player::scr_player_cheesepepstick() {
  hsp = vsp = 0;
  const bool has_lost_wall = !touching<obj_solid>(x - 1, y) && !touching<obj_solid>(x + 1, y);
  if (grounded) land(*this);
  if (input_buffer_jump > 0) {  // also in the frame in which the player lands
    leap_off_wall(*this);
  } else if (!grounded && has_lost_wall) {
    state = states::cheesepepjump;
    sprite = spr_cheesepepfall;
    jumpAnim = false;
  }
}

// ---- As a ball ----------------------------------------------------------------------------------

static void throw_ball_up(obj_player& player, double speed) {
  player.vsp = -speed;
  sound_event_one_shot_3d("event:/sfx/cheese/jump", player.x, player.y);
}

// Remembers where a slope that rises ahead will throw the ball up: at its top.
static void look_for_slope(obj_player& player) {
  const auto* slope = player.touching<obj_slope>(player.x, player.y + 1);
  if (!slope || sign(slope->scale_x) != player.facing()) return;
  player.slopejump = true;
  player.slopejumpx = slope->x + cell * slope->scale_x;
}

// The ball leaps off the top of a slope, and bounces once.
void obj_player::scr_player_cheeseball() {
  sprite = spr_cheeseballplayer;
  frame_speed = 0.35;
  GamepadSetVibration(0, 0.4, 0.4, 0.65);
  constexpr double off_slope = 12, off_ground = 6, top_speed = 12;
  if (vsp < 0) vsp += 0.25;  // the ball is heavy, and rises less high
  hsp = xscale * movespeed;
  look_for_slope(*this);
  const bool is_at_top_of_slope = slopejump && std::abs(x - slopejumpx) < 10;
  if (is_at_top_of_slope && !cheeseballbounce) {
    throw_ball_up(*this, off_slope);
    cheeseballbounce = true;
    slopejump = false;
  } else if (cheeseballbounce && stands()) {
    throw_ball_up(*this, off_ground);
    cheeseballbounce = false;
    shed_on_ground(*this, 2);
  }
  if (grounded) movespeed = Approach(movespeed, top_speed, 0.25);
  if (crumbles(*this)) drop_crumb(*this);

  if (!meets_wall(*this, xscale, {Gives::rat})) return;
  create_transformation_tip(lang_get_value("cheesedtip"), "cheesed");
  stick(*this, "event:/sfx/pep/groundpound");
}
