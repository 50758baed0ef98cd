// Characters whom nobody can choose, and what one player does to the other. The console can.

#include "frame/utilities.h"
#include "input/read.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/dynamite.h"
#include "player/moveset/taunt.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// ---- "M" charges with his shoulder -------------------------------------------------------------

void obj_player::move_as_m(double gain, double loss) {
  constexpr double top = 6;
  move = key_left + key_right;
  if (movespeed == 0 && move != 0) xscale = move;
  if (movespeed > top)
    movespeed = std::max(movespeed - 0.3, top);
  else
    movespeed = move == xscale ? std::min(movespeed + gain, top) : std::max(movespeed - loss, 0.0);
  hsp = xscale * movespeed;
  frame_speed = 0.35;
  if (!key_attack || faces_wall()) return;
  if (move != 0) xscale = move;
  state = states::shoulderbash;
  show(spr_dizirozad_shoulderstart);
}

void obj_player::walk_as_m() {
  sprite = movespeed > 0 ? spr_move : spr_idle;
  if (sprite == spr_move && (picture() == 4 || picture() == 11)) instance_create_unique<obj_cloudeffect>(x, y + 38);
  if (!grounded) {
    state = states::jump;
    sprite = spr_fall;
  }
  if (input_buffer_jump > 0 && can_jump) {
    state = states::jump;
    jump_off();
    make<obj_highjumpcloud2>(x, y);
  }
  move_as_m(0.25, 0.5);
}

void obj_player::fly_as_m() {
  cut_jump(20);
  if (stands()) {
    state = states::normal;
    make<obj_landcloud>(x, y);
  }
  if (scr_check_groundpound(*this)) {
    state = states::freefall;
    freefallsmash = 12;
    vsp = 14;
    sprite = spr_bodyslamfall;
  }
  move_as_m(0.15, 0.25);
  scr_dotaunt(*this);
}

void obj_player::scr_player_shoulderbash() {
  const bool winds_up = sprite == spr_dizirozad_shoulderstart;
  movespeed = winds_up ? 12 : Approach(movespeed, 10, 0.5);
  hsp = xscale * movespeed;
  frame_speed = 0.35;
  if (ended(spr_dizirozad_shoulderstart)) sprite = spr_dizirozad_shoulderloop;
  if ((!winds_up && !key_attack) || faces_wall()) state = states::normal;
  cut_jump(20);
  if (input_buffer_jump > 0 && can_jump) {
    input_buffer_jump = 0;
    jumpstop = false;
    vsp = jump_speed;
    scr_event_soundeffect(jumpsnd, x, y);
  }
  leave_cloud(obj_dashcloud::kind);
}

// ---- "V" shoots and throws dynamite ------------------------------------------------------------

static bool has_thrown_dynamite(const obj_player& player) {
  for (const auto& stick : all<obj_dynamite>())
    if (stick.playerid == AnyRef(player)) return true;
  return false;
}

void obj_player::draw_weapon() {
  const bool runs = in(states::mach1, states::mach2, states::mach3);
  if (!runs && !in(states::normal, states::jump, states::crouch)) return;
  if (key_shoot2 && !has_thrown_dynamite(*this)) {
    auto& stick = make<obj_dynamite>(x, y);
    stick.playerid = this;
    stick.scale_x = xscale;
    stick.vsp = -6;
    stick.movespeed = runs ? movespeed + 4 : state == states::crouch ? 0 : 6;
    if (runs) vsp = -5;
    state = states::dynamite;
    show(spr_playerV_dynamitethrow);
  } else if (key_slap2) {
    input_buffer_slap = 0;
    state = states::revolver;
    show(spr_playerV_revolverstart);
  }
}

void obj_player::scr_player_dynamite() {
  if (grounded) movespeed = std::max(movespeed - 0.1, 0.0);
  hsp = grounded ? 0 : xscale * movespeed;
  frame_speed = 0.4;
  if (at_last_frame()) state = key_attack && hsp != 0 ? states::mach2 : states::normal;
}

void obj_player::scr_player_revolver() {
  if (grounded) movespeed = std::max(movespeed - 0.1, 0.0);
  hsp = xscale * movespeed;
  frame_speed = 0.4;
  if (ended(spr_playerV_revolverstart)) sprite = spr_playerV_revolverhold;
  if (!key_slap && shows(spr_playerV_revolverstart, spr_playerV_revolverhold)) {
    show(grounded ? spr_playerV_revolvershoot : spr_playerV_airrevolver);
    make<obj_shotgunbullet>(x + 20 * xscale, y + 20).scale_x = xscale;
  } else if (ended(spr_playerV_revolvershoot)) {
    state = states::normal;
    sprite = spr_playerV_revolverend;
    movespeed = 2;
  } else if (sprite == spr_playerV_airrevolver && (grounded || at_last_frame())) {
    state = key_attack && reached(movespeed, 6) ? states::mach2 : states::normal;
  }
}

// ---- Held by the other player ------------------------------------------------------------------

void obj_player::scr_player_grabbed() {
  const obj_player* holder = is<obj_player1>() ? static_cast<obj_player*>(first<obj_player2>()) : first<obj_player1>();
  if (!holder || !holder->in(states::grab, states::finishingblow, states::superslam, states::mach3)) {
    state = states::hurt;
    alarms[hurt_ends] = 60;
    alarms[safety_ends] = 120;
    return;
  }
  xscale = -holder->xscale;
  sprite = holder->state == states::mach3 ? spr_fightball : spr_hurt;
  x = holder->x;
  y = holder->y - (holder->state == states::grab ? 40 : 0);
}
