#include "enemies/roster/chargers/golfdemon.h"

#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "sprites.h"

DEFINE_KIND(obj_golfdemon)

void obj_golfdemon::decide() {
  if (in(states::walk, states::idle)) doze();
  const bool chases = state == states::chase;
  if (chases) sprite = spr_golfdemon_charge;
  else momentum = 0;
  if (state != states::hit) invincible = chases;  // the hit-stop of a blow changes nothing
  snd.sound_while(chases, x, y);
  if (chases) sound_event_instance_set_parameter(snd.event, "count", count_heard());
}

// How many demons in view are heard. The more there are, the quieter is each of them.
int obj_golfdemon::count_heard() {
  int heard = 0;
  for (auto& demon : all<obj_golfdemon>())
    if (point_in_camera(demon.x, demon.y) && sound_event_instance_is_playing(demon.snd.event)) ++heard;
  return heard;
}

// Sits still until a player is near, and then wakes up, even if the player leaves. Only its picture says that it is
// waking up: a stun, which changes the picture, sends it back to sleep.
void obj_golfdemon::doze() {
  hsp = 0;
  const bool is_waking_up = sprite == spr_golfdemon_idle2;
  if (is_waking_up && at_last_frame()) return wake_up();
  if (is_waking_up) return;
  sprite = spr_golfdemon_idle;
  if (!seen_player(breed->sight)) return;
  sound_event_one_shot_3d("event:/sfx/enemies/demonsuprise", x, y);
  show(spr_golfdemon_idle2);
}

void obj_golfdemon::wake_up() {
  idle = false;
  get_up();
  if (const auto* player = first<obj_player1>()) face(*player);
  alarms[trail_alarm] = 30;
}

// A demon that has woken up runs instead of walking.
void obj_golfdemon::get_up() {
  obj_baddie::get_up();
  if (idle) return;
  state = states::chase;
  movespeed = breed->chases;
}

void obj_golfdemon::alarm(int which) {
  if (which != trail_alarm) return obj_baddie::alarm(which);
  if (state != states::chase) return;
  create_red_afterimage(x, y, sprite, frame - 1, scale_x).playerid = this;
  alarms[trail_alarm] = 10;
}

void obj_golfdemon::touch(obj_parryhitbox& parry) {
  if (!in(states::grabbed, states::stun)) parry.parry(*this, obj_parryhitbox::faces_it);
}

// A player who tumbles head over heels is safe from a demon. One in a grab dash is safe from a demon that he can grab.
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
