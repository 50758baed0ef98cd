#include "transformations/pepper.h"

#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/cycle/run/random_runs.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/rocks.h"
#include "player/core/obstacles.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/rocket.h"

DEFINE_KIND(obj_pizzapepper)

// ---- The flight, with a pepper or the jetpack ----------------------------------------------------

// The pose tells which of them carries the player: the jetpack has one of its own, a pepper three others.
static bool has_jetpack(const obj_player& player) { return player.sprite == spr_player_jetpackstart2; }

static void drop_empty_pepper(const obj_player& player) {
  if (player.state == states::jetpackjump && !has_jetpack(player)) drop_spent(player, spr_jetpackdebris);
}

// Called at the beginning and at the end of each frame. Every ninth call leaves an image: one in four or five frames.
static void glow_behind(obj_player& player) {
  --player.firemouth_afterimage;
  if (player.firemouth_afterimage < 0) leave_fiery_copy(player);
}

static void be_pushed_up(obj_player& player, double rumble) {
  GamepadSetVibration(0, rumble, rumble, 0.8);
  player.vsp = player.vsp < 0 ? -14 : -11;
}

using Reach = std::initializer_list<Point>;  // places relative to the player

static void jet_through_ice(obj_player& player, Reach reach) {
  for (const Point to : reach)
    for (auto& ice : player.all_touching<obj_iceblock_breakable>(player.x + to.x, player.y + to.y)) {
      destroy(ice);
      be_pushed_up(player, 0.5);
    }
}

static void jet_through_plain_blocks(obj_player& player, Reach reach) {
  for (const Point to : reach)
    if (break_all(player, to)) be_pushed_up(player, 0.4);
}

static void jet_through_tnt(obj_player& player, Reach reach) {
  for (const Point to : reach)
    if (auto* tnt = player.touching<obj_tntblock>(player.x + to.x, player.y + to.y)) {
      destroy(*tnt);
      player.vsp = std::min(player.vsp, -11.0);
    }
}

// Breaks the blocks that the player touches or is about to hit, each kind from its own sides. Each block pushes him up.
static void jet_through_blocks(obj_player& player) {
  const Point sideways{player.hsp, 0}, upright{0, player.vsp};  // where this frame's speed leads
  const Point next_to{player.xscale, 0}, overhead{0, -1}, underfoot{0, 1};
  jet_through_ice(player, {sideways, upright, next_to, overhead});
  jet_through_plain_blocks(player, {sideways, upright, next_to});
  jet_through_tnt(player, {next_to, underfoot});
}

static void steer_jetpack(obj_player& player) {
  if (player.move != player.xscale) player.movespeed = Approach(player.movespeed, 0, 0.7);
  else if (player.movespeed < 8) player.movespeed += 0.7;
  if (player.move != 0 && player.movespeed <= 0) player.xscale = player.move;
}

static void dash_off_jetpack(obj_player& player) {
  drop_empty_pepper(player);
  player.input_buffer_slap = 0;
  player.state = states::handstandjump;
  player.show(player.spr_suplexdashjumpstart);
  player.flash = true;
  player.movespeed = 5;
  player.puff(Puff::dash);
  scr_event_soundeffect(player.suplexdashsnd, player.x, player.y);
}

static void thrust(obj_player& player) {
  GamepadSetVibration(0, 0.3, 0.3, 0.65);
  player.vsp = Approach(player.vsp, player.key_down ? 0 : -11, 0.8);
  player.frame_speed = Approach(player.frame_speed, 0.6, 0.05);
}

static void leave_heat(obj_player& player) {
  --player.punch_afterimage;
  if (player.punch_afterimage >= 0) return;
  player.punch_afterimage = 8 + chance_of_looks.whole(-4, 2);
  create_heatpuff(player.x - 2 * player.xscale, player.y);
}

static void cut_rise_of_jetpack(obj_player& player) {
  player.cut_jump(20);
  const bool meets_ceiling = !player.jumpAnim && player.scr_solid(player.x, player.y - 1);
  if (player.jumpstop || !meets_ceiling) return;
  player.vsp = player.grav;
  player.jumpstop = true;
}

static void land_from_flight(obj_player& player) {
  drop_empty_pepper(player);
  player.state = states::normal;
}

static void show_flight(obj_player& player) {
  if (player.sprite == spr_player_jetpackstart && player.vsp > 0) player.show(spr_player_jetpackmid);
  if (player.ended(spr_player_jetpackmid)) player.sprite = spr_player_jetpackend;
}

void obj_player::scr_player_jetpackjump() {
  const bool by_jetpack = has_jetpack(*this);
  keep_up_form(*this);
  landAnim = false;
  glow_behind(*this);
  if (by_jetpack) cut_rise_of_jetpack(*this);
  // The rest of this frame goes on as in the air, also after a landing.
  if (stands() && !gives_way(*this, 0, vsp, {Gives::breakable, Gives::breakable_ice})) land_from_flight(*this);
  jet_through_blocks(*this);
  move = key_left + key_right;
  dir = xscale;

  if (by_jetpack && key_jump2) thrust(*this);
  else frame_speed = Approach(frame_speed, 0.4, 0.1);
  show_flight(*this);
  steer_jetpack(*this);
  if (input_buffer_slap > 0) dash_off_jetpack(*this);
  if (meets_wall(*this, xscale, {Gives::breakable})) movespeed = 0;
  hsp = xscale * movespeed;

  glow_behind(*this);
  leave_heat(*this);
}

// ---- The pepper ----------------------------------------------------------------------------------

obj_pizzapepper::obj_pizzapepper() {
  sprite = spr_pizzapepper;
  frame_speed = 0.35;
  depth = 4;
}

// Pizza time takes the peppers away, but not in a run of random secrets.
void obj_pizzapepper::room_start() {
  if (global.panic && !exists<obj_randomsecret>()) remove(*this);
}

void obj_pizzapepper::alarm(int) {
  alarms[steams] = 10 + chance_of_looks.whole(-2, 5);
  if (!visible) return;
  for (int puffs = chance_of_looks.whole(1, 3); puffs > 0; --puffs)
    create_heatpuff(x + chance_of_looks.real(-24, 24), y + 40);
}

void obj_pizzapepper::step() {
  if (timetovisible_ > 0) --timetovisible_;
  visible = timetovisible_ == 0;
  alpha = visible ? Approach(alpha, 1, 0.1) : 0;
}

void obj_pizzapepper::touch(obj_player& player) {
  if (timetovisible_ > 0 || player.beyond_reach()) return;
  timetovisible_ = 100;
  visible = false;
  GamepadSetVibration(0, 0.9, 0.9, 0.8);
  sound_event_one_shot_3d("event:/sfx/pep/jetpackjump", x, y);
  for (int i = 0; i < 6; ++i) {
    const Point at{x + chance_of_looks.real(-40, 40), y + chance_of_looks.real(-40, 40)};
    make<obj_parryeffect>(at.x, at.y).sprite = spr_heatpuff;
  }
  drop_empty_pepper(player);
  hand_over(player, states::jetpackjump);
  player.sprite = spr_player_jetpackstart;
  player.vsp = -14;
  player.doublejump = false;
  make<obj_highjumpcloud2>(player.x, player.y).sprite = spr_player_firemouthjumpdust;
  // The leap also breaks the ice that it would reach within two frames.
  if (auto* ice = player.touching<obj_iceblock_breakable>(player.x, player.y + 2 * player.vsp)) destroy(*ice);
}
