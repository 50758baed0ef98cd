// Ducking, crawling, and the slide on the belly. In these states, core/step.cpp gives the player a low box, which fits
// under ceilings.

#include "frame/solids.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

static constexpr double speed_of_crawl = 4;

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
  player.state = states::crouchjump;
  player.jumpAnim = false;
  player.crouchAnim = true;
  player.frame = 0;
}

static void stand_up(obj_player& player) {
  player.state = states::normal;
  player.movespeed = 0;
  player.crouchAnim = player.jumpAnim = true;
  player.frame = 0;
}

static void jump_low(obj_player& player) {
  player.state = states::crouchjump;
  scr_event_soundeffect(player.jumpsnd, player.x, player.y);
  player.vsp = -8;
  player.movespeed = speed_of_crawl;
  player.frame = 0;
  player.crouchAnim = player.jumpAnim = true;
}

void obj_player::scr_player_crouch() {
  move = key_left + key_right;
  hsp = move * movespeed + conveyor_speed();  // in the first frame still at the speed of before
  movespeed = speed_of_crawl;
  if (!grounded && !key_jump) crawl_off_edge(*this);
  if (grounded && !key_down && !key_jump && has_headroom()) stand_up(*this);

  if (move != 0) {
    xscale = move;
    crouchAnim = false;
  }
  show_crouch(*this);

  if (key_jump && grounded && has_headroom()) jump_low(*this);
  frame_speed = 0.45;
}

void obj_player::scr_player_crouchjump() {
  move = key_left + key_right;
  hsp = move * movespeed;
  movespeed = speed_of_crawl;
  if (jumpAnim && !jumpstop && !key_jump2) {  // a short press, a low jump
    vsp /= 2;
    jumpstop = true;
  }
  if (jumpAnim && !jumpstop && scr_solid(x, y - 1)) {  // at a ceiling
    vsp = grav;
    jumpstop = true;
  }
  if (grounded) {
    state = states::crouch;
    jumpAnim = crouchAnim = true;
    frame = 0;
    jumpstop = false;
    sound_event_one_shot_3d("event:/sfx/pep/step", x, y);
  }
  if (ended(spr_crouchjump)) jumpAnim = false;
  sprite = jumpAnim ? spr_crouchjump : spr_crouchfall;
  if (move != 0) xscale = move;
  frame_speed = 0.35;
}

void obj_player::scr_player_crouchslide() {
  hsp = xscale * movespeed + conveyor_speed();
  move = key_left + key_right;
  if (grounded && movespeed >= 0) movespeed -= 0.2;
  cut_jump(20);
  if (can_jump && input_buffer_jump > 0 && has_room_to_run()) {  // a dive, after which the slide goes on
    input_buffer_jump = 0;
    show(spr_player_jumpdive1);
    vsp = jump_speed;
    auto& cloud = make<obj_superdashcloud>(x, y);
    cloud.scale_x = xscale;
    dashcloudid = cloud;
  }
  if (stands() && (sprite == spr_player_jumpdive1 || sprite == spr_player_jumpdive2)) {
    sprite = spr_crouchslip;
    jumpstop = false;
  }
  if (ended(spr_player_jumpdive1)) sprite = spr_player_jumpdive2;
  if (grounded && key_attack && has_room_to_run()) {
    state = states::mach2;
    movespeed = 8;
    show(spr_rollgetup);
  }

  const bool blocked = scr_solid(x + xscale, y);  // ends even a run that has just begun above
  const bool slope_ahead = touching<obj_slope>(x + sign(hsp), y);
  const bool stands_still = sunk_to(movespeed, 0);
  const bool runs_out = (sunk_to(movespeed, 5) || blocked) && !slope_ahead;  // up a slope, only a standstill ends it
  const bool at_back_of_slope = blocked && scr_solid_slope(x + xscale, y);
  if (stands_still || runs_out || at_back_of_slope) state = states::crouch;
  if (grounded && movespeed > 5 && !exists<obj_slidecloud>()) make<obj_slidecloud>(x, y).scale_x = xscale;
  frame_speed = movespeed / 24;
}
