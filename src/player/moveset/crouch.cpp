// Ducking, crawling, and the slide on the belly. In these states the player's box is low, and fits under ceilings.

#include "frame/solids.h"
#include "player/moveset/shared.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static constexpr double speed_of_crawl = 4, slowest_slide = 5, speed_after_slide = 8;  // pixels a frame

// Goes over to another state. `crouchAnim` and `jumpAnim` say that the player is still going down, or taking off: both
// are set, so that the next crouch and the next jump show their beginning.
static void enter_state(obj_player& player, int state) {
  player.state = state;
  player.crouchAnim = player.jumpAnim = true;
  player.frame = 0;
}

// ---- Ducked ------------------------------------------------------------------------------------

static void show_crouch(obj_player& player) {
  const bool armed = player.shotgunAnim;
  if (player.crouchAnim) {
    player.sprite = armed ? player.spr_shotgungoduck : player.spr_couchstart;
    if (player.at_last_frame()) player.crouchAnim = false;
  } else if (player.move != 0) {
    player.sprite = armed ? player.spr_shotguncrawl : player.spr_crawl;
  } else {
    player.sprite = armed ? player.spr_shotgunduck : player.spr_crouch;
  }
}

static void crawl_off_edge(obj_player& player) {
  enter_state(player, states::crouchjump);
  player.jumpAnim = false;  // the player falls without taking off
}

static void stand_up(obj_player& player) {
  enter_state(player, states::normal);
  player.movespeed = 0;
}

static void jump_low(obj_player& player) {
  enter_state(player, states::crouchjump);
  scr_event_soundeffect(player.jumpsnd, player.x, player.y);
  player.vsp = -8;  // a plain jump has `jump_speed`
  player.movespeed = speed_of_crawl;
}

void obj_player::scr_player_crouch() {
  move = key_left + key_right;
  hsp = move * movespeed + conveyor_speed();  // in the first frame at the speed that the player has brought along
  movespeed = speed_of_crawl;
  if (!grounded && !key_jump) crawl_off_edge(*this);
  if (grounded && !key_down && !key_jump && has_headroom()) stand_up(*this);

  // The crouch is shown once more in the frame in which the player leaves it.
  if (move != 0) {
    xscale = move;
    crouchAnim = false;
  }
  show_crouch(*this);

  if (key_jump && grounded && has_headroom()) jump_low(*this);
  frame_speed = 0.45;
}

// ---- A low jump, or a fall off an edge ---------------------------------------------------------

// While the player takes off, letting go of the key halves his speed, and a ceiling ends the rise.
static void cut_low_jump(obj_player& player) {
  if (!player.jumpAnim || player.jumpstop) return;
  if (player.key_jump2) return stop_at_ceiling(player);
  player.vsp /= 2;
  player.jumpstop = true;
}

static void land_ducked(obj_player& player) {
  enter_state(player, states::crouch);
  player.jumpstop = false;
  sound_event_one_shot_3d("event:/sfx/pep/step", player.x, player.y);
}

void obj_player::scr_player_crouchjump() {
  move = key_left + key_right;
  hsp = move * movespeed;
  movespeed = speed_of_crawl;
  cut_low_jump(*this);
  if (grounded) land_ducked(*this);
  if (ended(spr_crouchjump)) jumpAnim = false;
  sprite = jumpAnim ? spr_crouchjump : spr_crouchfall;
  if (move != 0) xscale = move;
  frame_speed = 0.35;
}

// ---- The slide ---------------------------------------------------------------------------------

// A dive is a part of the slide, which goes on after it.
static void dive_from_slide(obj_player& player) {
  player.input_buffer_jump = 0;
  player.show(spr_player_jumpdive1);
  player.vsp = player.jump_speed;
  auto& cloud = make<obj_superdashcloud>(player.x, player.y);
  cloud.scale_x = player.xscale;
  player.dashcloudid = cloud;
}

static void show_dive(obj_player& player) {
  if (player.stands() && player.shows(spr_player_jumpdive1, spr_player_jumpdive2)) {
    player.sprite = player.spr_crouchslip;
    player.jumpstop = false;
  }
  if (player.ended(spr_player_jumpdive1)) player.sprite = spr_player_jumpdive2;
}

static void run_out_of_slide(obj_player& player) {
  player.state = states::mach2;
  player.movespeed = speed_after_slide;
  player.show(player.spr_rollgetup);
}

// The slide ends when the player is slow or meets a wall. Before a slope that he could slide up, only a standstill or
// the slope's back ends it.
static bool slide_is_over(const obj_player& player) {
  if (sunk_to(player.movespeed, 0)) return true;
  const double beside = player.x + player.xscale;
  const bool is_blocked = player.scr_solid(beside, player.y);
  if (is_blocked && player.scr_solid_slope(beside, player.y)) return true;
  const bool slope_ahead = player.touching<obj_slope>(player.x + sign(player.hsp), player.y);
  return !slope_ahead && (is_blocked || sunk_to(player.movespeed, slowest_slide));
}

void obj_player::scr_player_crouchslide() {
  hsp = xscale * movespeed + conveyor_speed();
  move = key_left + key_right;
  if (grounded && movespeed >= 0) movespeed -= 0.2;
  cut_jump(20);
  if (can_jump && input_buffer_jump > 0 && has_room_to_run()) dive_from_slide(*this);
  show_dive(*this);
  if (grounded && key_attack && has_room_to_run()) run_out_of_slide(*this);
  if (slide_is_over(*this)) state = states::crouch;  // a run that has just begun before a wall ends here, too
  if (grounded && movespeed > slowest_slide && !exists<obj_slidecloud>()) make<obj_slidecloud>(x, y).scale_x = xscale;
  frame_speed = movespeed / 24;  // the picture slows down with the player
}
