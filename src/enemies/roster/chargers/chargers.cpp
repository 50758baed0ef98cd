#include "enemies/roster/chargers/chargers.h"

#include "enemies/framework/hurtboxes.h"
#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_fencer)
DEFINE_KIND(obj_minijohn)
DEFINE_KIND(obj_golfdemon)

// ---- The fencer --------------------------------------------------------------------------------

// The fencer charges the way it faces, even if the player is behind it.
void obj_fencer::start_charge() {
  state = states::charge;
  show(spr_fencer_chargestart);
  movespeed = 5;
  vsp = -7;
  sound_charge();
}

void obj_fencer::decide() {
  if (in(states::walk, states::stun)) movespeed = 0;
  const auto* player = first<obj_player1>();
  if (state == states::walk && grounded && player && sees(*player, breed->rage.sight)) start_charge();
  if (sprite == spr_fencer_chargestart && at_last_frame()) sprite = spr_fencer_charge;
  if (!hitboxcreate && in(states::walk, states::charge, states::rage)) strike_out(obj_forkhitbox::kind);
}

void obj_fencer::charge() {
  hsp = grounded ? movespeed * facing() : 0;
  if (at_wall(facing())) scale_x = -scale_x;
}

void obj_fencer::rage() {
  hsp = frame > lunges_after ? 12 * facing() : 0;
  if (at_last_frame()) start_charge();
}

// ---- The puncher -------------------------------------------------------------------------------

void obj_minijohn::create() {
  obj_baddie::create();
  momentum = 5;
}

void obj_minijohn::run_state() {
  if (state == states::underground) return wait_in_ground();
  if (state == states::punch) return punch();
  obj_baddie::run_state();
}

void obj_minijohn::run_on() {
  movespeed = 4;
  if (const auto* player = first<obj_player1>()) face(*player);
  state = states::chase;
  sprite = spr_minijohn_charge;
}

void obj_minijohn::decide() {
  if (in(states::walk, states::idle)) run_on();
  if (state != states::chase) momentum = 0;
  invincible = state == states::underground;
  tint = invincible ? Colour{128, 128, 128} : white;
  if (rest_ > 0) --rest_;
  const auto* player = first<obj_player1>();
  if (elite || state != states::chase || rest_ > 0 || !player || !sees(*player, breed->rage.sight)) return;
  face(*player);
  state = states::punch;
  show(spr_minijohn_punchstart);
  rest_ = 100;
}

void obj_minijohn::punch() {
  if (sprite == spr_minijohn_punchstart) {
    hsp = Approach(hsp, 0, 1);
    if (!at_last_frame()) return;
    sound_event_one_shot_3d("event:/sfx/enemies/minijohnpunch", x, y);
    punchspd_ = 8;
    show(spr_minijohn_punch);
    strike_out(obj_forkhitbox::kind).sprite = spr_bighitbox;
  }
  hsp = punchspd_ * facing();
  if (danger_ahead()) hsp = punchspd_ = 0;
  punchspd_ = Approach(punchspd_, 0, 0.25);
  smash_block(hsp);
  if (!at_last_frame()) return;
  rest_ = 100;
  state = states::chase;
  sprite = spr_minijohn_charge;
}

// An elite's rage: a leap at the player.
void obj_minijohn::rage() {
  if (!hitboxcreate) {
    vsp = -8;
    strike_out(obj_forkhitbox::kind).sprite = spr_bighitbox;
  }
  hsp = movespeed * facing();
  if (sprite == spr_minijohn_rage1 && at_last_frame()) show(spr_minijohn_rage2);
  if (stands()) run_on();
}

void obj_minijohn::wait_in_ground() {
  hsp = 0;
  if (sprite == spr_minijohn_stun) {  // it has jumped out of the ground
    if (!stands()) return;
    state = states::chase;
    sprite = spr_minijohn_charge;
    return;
  }
  vsp = std::max(vsp, 0.0);
  sprite = spr_minijohn_ground;
  const auto* player = first<obj_player1>();
  if (underground) {
    frame = 0;
    if (!player || !sees(*player, {.width = 200, .height = 60, .plumb = true})) return;
    underground = false;
    turn_from(*player);
    sound_event_one_shot_3d("event:/sfx/enemies/comingoutground", x, y);
  }
  if (!at_last_frame()) return;
  show(spr_minijohn_stun);
  vsp = -4;
  for (int i = 0; i < 3; ++i) create_debris(x, y + feet_below, spr_minijohn_grounddebris);
}

// ---- The demon ---------------------------------------------------------------------------------

void obj_golfdemon::step() {
  obj_baddie::step();
  if (!alive()) return;
  if (state != states::chase) {
    momentum = 0;
    sound_event_instance_stop(snd_);
    if (state != states::hit) invincible = false;
  }
  if (in(states::walk, states::idle)) wake_up();
  if (state != states::chase) return;
  sprite = spr_golfdemon_charge;
  invincible = true;
  roar();
}

void obj_golfdemon::wake_up() {
  hsp = 0;
  const auto* player = first<obj_player1>();
  if (sprite != spr_golfdemon_idle2) {
    sprite = spr_golfdemon_idle;
    if (!player || std::abs(player->x - x) >= 200 || std::abs(player->y - y) >= 200) return;
    sound_event_one_shot_3d("event:/sfx/enemies/demonsuprise", x, y);
    show(spr_golfdemon_idle2);
  }
  if (!at_last_frame()) return;
  idle = false;
  get_up();
  if (player) face(*player);
  alarms[own_alarm] = 30;
}

void obj_golfdemon::get_up() {
  obj_baddie::get_up();
  if (idle) return;
  state = states::chase;
  movespeed = breed->chases;
}

// The more demons are in view, the quieter is each of them.
void obj_golfdemon::roar() {
  if (!snd_) snd_ = sound_event_create_instance("event:/sfx/enemies/demoncharge");
  if (!sound_event_instance_is_playing(snd_)) sound_event_instance_play(snd_);
  sound_event_instance_set_3d_attributes(snd_, x, y);
  int heard = 0;
  for (auto& demon : all<obj_golfdemon>())
    heard += point_in_camera(demon.x, demon.y) && sound_event_instance_is_playing(demon.snd_);
  sound_event_instance_set_parameter(snd_, "count", heard);
}

void obj_golfdemon::alarm(int which) {
  if (which != own_alarm) return obj_baddie::alarm(which);
  if (state != states::chase) return;
  create_red_afterimage(x, y, sprite, frame - 1, scale_x).playerid = this;
  alarms[own_alarm] = 10;
}

void obj_golfdemon::touch(obj_parryhitbox& parry) {
  if (!in(states::grabbed, states::stun)) parry.parry(*this, obj_parryhitbox::faces_it);
}
// A demon that hurts a player is thrown back, and can be struck then.
void obj_golfdemon::touch(obj_player& player) {
  const bool tumbles =
      player.state == states::tumble && player.shows(player.spr_tumblestart, player.spr_tumble, player.spr_tumbleend);
  if (!in(states::chase, states::walk) || tumbles || (player.state == states::handstandjump && !invincible)) return;
  const int before = player.state;
  player.flash = false;
  player.scr_hurtplayer(*this);
  if (player.state != before && player.state != states::parry) be_thrown_back(7, 6);
}

void obj_golfdemon::clean_up() { destroy_sounds({snd_}); }
