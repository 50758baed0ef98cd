#include "enemies/roster/chargers/golfdemon.h"

#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

DEFINE_KIND(obj_golfdemon)

void obj_golfdemon::decide() {
  if (in(states::walk, states::idle)) doze_or_wake_up();
  if (state != states::chase) return calm_down();
  sprite = spr_golfdemon_charge;
  invincible = true;
  roar();
}

void obj_golfdemon::calm_down() {
  momentum = 0;
  sound_event_instance_stop(snd_);
  if (state != states::hit) invincible = false;
}

static bool hears(const obj_golfdemon& demon, const obj_player& player) {
  constexpr double reach = 200;  // pixels
  return std::abs(player.x - demon.x) < reach && std::abs(player.y - demon.y) < reach;
}

// Sits still until a player is near, and then wakes up, even if the player leaves. Only its picture says that it is
// waking up: a stun, which changes the picture, sends it back to sleep.
void obj_golfdemon::doze_or_wake_up() {
  hsp = 0;
  const auto* player = first<obj_player1>();
  const bool is_waking_up = sprite == spr_golfdemon_idle2;
  if (!is_waking_up) {
    sprite = spr_golfdemon_idle;
    if (!player || !hears(*this, *player)) return;
    sound_event_one_shot_3d("event:/sfx/enemies/demonsuprise", x, y);
    show(spr_golfdemon_idle2);
  } else if (at_last_frame()) {
    idle = false;  // for good
    begin_chase();
    if (player) face(*player);
    alarms[trail_alarm] = 30;
  }
}

// Gets up as every enemy does, but runs instead of walking.
void obj_golfdemon::begin_chase() {
  obj_baddie::get_up();
  state = states::chase;
  movespeed = breed->chases;
}

// The end of a stun. A demon that has never woken up (`idle`) sleeps on.
void obj_golfdemon::get_up() {
  if (idle) obj_baddie::get_up();
  else begin_chase();
}

// The more demons are in view, the quieter is each of them.
void obj_golfdemon::roar() {
  if (!snd_) snd_ = sound_event_create_instance("event:/sfx/enemies/demoncharge");
  if (!sound_event_instance_is_playing(snd_)) sound_event_instance_play(snd_);
  sound_event_instance_set_3d_attributes(snd_, x, y);
  int heard = 0;
  for (auto& demon : all<obj_golfdemon>())
    if (point_in_camera(demon.x, demon.y) && sound_event_instance_is_playing(demon.snd_)) ++heard;
  sound_event_instance_set_parameter(snd_, "count", heard);
}

void obj_golfdemon::alarm(int which) {
  if (which != trail_alarm) return obj_baddie::alarm(which);
  if (state != states::chase) return;
  const double picture_before = frame - 1;
  create_red_afterimage(x, y, sprite, picture_before, scale_x).playerid = this;
  alarms[trail_alarm] = 10;
}

void obj_golfdemon::touch(obj_parryhitbox& parry) {
  if (!in(states::grabbed, states::stun)) parry.parry(*this, obj_parryhitbox::faces_it);
}

// A player who rolls is safe from a demon. One in a grab dash is safe from a demon that he can grab.
static bool is_safe(const obj_player& player, const obj_golfdemon& demon) {
  if (player.state == states::handstandjump) return !demon.invincible;
  return player.state == states::tumble &&
         player.shows(player.spr_tumblestart, player.spr_tumble, player.spr_tumbleend);
}

// A demon that hurts a player is thrown back, and can be struck then.
void obj_golfdemon::touch(obj_player& player) {
  if (!in(states::chase, states::walk) || is_safe(player, *this)) return;
  const int state_before = player.state;
  player.flash = false;  // any flash ends with the touch
  player.scr_hurtplayer(*this);
  const bool has_hurt_him = player.state != state_before && player.state != states::parry;
  if (has_hurt_him) be_thrown_back(/*back=*/7, /*up=*/6);
}

void obj_golfdemon::clean_up() { destroy_sounds({snd_}); }
