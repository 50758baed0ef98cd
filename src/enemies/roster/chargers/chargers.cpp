/*
 * Drives three enemies that charge, on top of the states of obj_baddie. Their `decide` methods
 * watch the player and switch states, while handlers such as `charge`, `rage` and `punch` set the
 * speeds for the state they serve. Within a state, the current sprite often tells which stage has
 * been reached, so changing a sprite can also change the behaviour. The fencer goes from walking
 * to charging, the puncher from the ground to a chase broken by punches, and the demon from sleep
 * to a chase that it leaves when it is thrown back.
 */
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
  // `charge` keeps hsp at 0 in the air, so this hop goes straight up and the run begins on
  // landing.
  vsp = -7;
  sound_charge();
}

void obj_fencer::decide() {
  if (in(states::walk, states::stun)) movespeed = 0;
  const auto* player = first<obj_player1>();
  if (state == states::walk && grounded && player && sees(*player, breed->rage.sight)) start_charge();
  // The opening animation plays once and then gives way to that of the run; the state stays the
  // same.
  if (sprite == spr_fencer_chargestart && at_last_frame()) sprite = spr_fencer_charge;
  if (!hitboxcreate && in(states::walk, states::charge, states::rage)) strike_out(obj_forkhitbox::kind);
}

void obj_fencer::charge() {
  hsp = grounded ? movespeed * facing() : 0;
  if (at_wall(facing())) scale_x = -scale_x;
}

void obj_fencer::rage() {
  // It stands still up to frame 7 and lunges for the rest of the animation. The rage then leads
  // into a charge, whether or not a player is in sight.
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
  // Set anew from the state on each call, so a value given to `invincible` elsewhere does not
  // last.
  invincible = state == states::underground;
  tint = invincible ? Colour{128, 128, 128} : white;  // grey in the ground, where nothing can harm it
  if (rest_ > 0) --rest_;
  const bool may_punch = state == states::chase && rest_ <= 0 && !elite;  // an elite leaps: see `rage`
  const auto* player = first<obj_player1>();
  if (may_punch && player && sees(*player, breed->rage.sight)) start_punch(*player);
}

static constexpr int rest_after_punch = 100;  // frames

void obj_minijohn::start_punch(const obj_player& player) {
  face(player);
  state = states::punch;
  show(spr_minijohn_punchstart);
  rest_ = rest_after_punch;
}

void obj_minijohn::punch() {
  // The sprite divides the punch into winding up and striking. When the first ends, the code runs
  // on into the second within the same frame.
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
  // The speeds are 8, 7.75, 7.5 and so on, down to 0 after 32 frames: about 132 pixels if the
  // animation lasts that long and nothing stops it. Danger ahead sets the speed itself to 0, so
  // the puncher does not slide on afterwards.
  punchspd_ = Approach(punchspd_, 0, 0.25);
  smash_block(hsp);
  if (!at_last_frame()) return;
  // Set again because `decide` counts the rest down during the punch too. The value from
  // `start_punch` still serves if a punch is broken off.
  rest_ = rest_after_punch;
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

// Waits in the ground until a player comes near, digs itself out, jumps, and lands.
void obj_minijohn::wait_in_ground() {
  hsp = 0;
  // The stun picture marks the jump, since the state is still `underground`. Landing ends the wait
  // and starts the chase.
  if (sprite == spr_minijohn_stun) {  // it has jumped
    if (!stands()) return;
    state = states::chase;
    sprite = spr_minijohn_charge;
    return;
  }
  vsp = std::max(vsp, 0.0);
  sprite = spr_minijohn_ground;
  if (underground) listen();
  if (!underground && at_last_frame()) jump_out();
}

void obj_minijohn::listen() {
  // Holding the animation at its first frame keeps it from running out. Once `underground` is
  // false, the same animation plays on as the digging, and its last frame brings the jump.
  frame = 0;
  const auto* player = first<obj_player1>();
  if (!player || !sees(*player, {.width = 200, .height = 60, .plumb = true})) return;
  underground = false;
  turn_from(*player);
  sound_event_one_shot_3d("event:/sfx/enemies/comingoutground", x, y);
}

void obj_minijohn::jump_out() {
  show(spr_minijohn_stun);
  vsp = -4;
  for (int i = 0; i < 3; ++i) create_debris(x, y + feet_below, spr_minijohn_grounddebris);
}

// ---- The demon ---------------------------------------------------------------------------------

void obj_golfdemon::decide() {
  if (in(states::walk, states::idle)) doze();
  if (state != states::chase) {
    momentum = 0;
    sound_event_instance_stop(snd_);
    // In state `hit` the flag stays as it was; any other state outside the chase makes the demon
    // vulnerable.
    if (state != states::hit) invincible = false;
    return;
  }
  sprite = spr_golfdemon_charge;
  invincible = true;
  roar();
}

// Sits still until a player is near, and then wakes up, even if the player leaves.
void obj_golfdemon::doze() {
  hsp = 0;
  const auto* player = first<obj_player1>();
  // The second idle picture records that the demon has been roused, so the distance is no longer
  // checked. Before that, a player 199 pixels away both across and down rouses it, and one 200
  // away in either direction does not.
  if (sprite != spr_golfdemon_idle2) {
    sprite = spr_golfdemon_idle;
    constexpr double hears = 200;  // pixels
    if (!player || std::abs(player->x - x) >= hears || std::abs(player->y - y) >= hears) return;
    sound_event_one_shot_3d("event:/sfx/enemies/demonsuprise", x, y);
    show(spr_golfdemon_idle2);
  }
  if (!at_last_frame()) return;
  // Must come before `get_up`, which starts the chase only if `idle` is false.
  idle = false;
  get_up();
  if (player) face(*player);
  alarms[trail_alarm] = 30;
}

void obj_golfdemon::get_up() {
  obj_baddie::get_up();
  // A demon stunned in its sleep goes on sleeping, while one that has woken returns straight to
  // the chase.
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
  // The count includes this demon: with two roaring in view, each passes 2 to its own sound.
  for (auto& demon : all<obj_golfdemon>())
    heard += point_in_camera(demon.x, demon.y) && sound_event_instance_is_playing(demon.snd_);
  sound_event_instance_set_parameter(snd_, "count", heard);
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

// A player who rolls is safe from a demon. One in a grab dash is safe from a demon that he can grab.
static bool is_safe(const obj_player& player, const obj_golfdemon& demon) {
  // A chasing demon is invincible, so a grab dash gives no protection from it.
  if (player.state == states::handstandjump) return !demon.invincible;
  return player.state == states::tumble &&
         player.shows(player.spr_tumblestart, player.spr_tumble, player.spr_tumbleend);
}

// A demon that hurts a player is thrown back, and can be struck then.
void obj_golfdemon::touch(obj_player& player) {
  if (!in(states::chase, states::walk) || is_safe(player, *this)) return;
  // Comparing states shows whether the blow took effect. If the player's state is unchanged, or he
  // has parried, the demon is not thrown back here.
  const int before = player.state;
  player.flash = false;
  player.scr_hurtplayer(*this);
  if (player.state != before && player.state != states::parry) be_thrown_back(7, 6);
}

void obj_golfdemon::clean_up() { destroy_sounds({snd_}); }
