#include "transformations/pepper.h"

#include "frame/utilities.h"
#include "global.h"
#include "input/devices.h"
#include "level/cycle/run/random_runs.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/special_blocks.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/rocket.h"

DEFINE_KIND(obj_pizzapepper)

// ---- The flight, with a pepper or the jetpack ----------------------------------------------------

static void lose_pepper(const obj_player& player) {
  if (player.state == states::jetpackjump && player.sprite != spr_player_jetpackstart2)
    drop_spent(player, spr_jetpackdebris);
}

// Called twice a frame, so that an image follows every four or five frames.
static void glow_behind(obj_player& player) {
  --player.firemouth_afterimage;
  if (player.firemouth_afterimage >= 0 || player.collision_flags & obj_player::on_portal) return;
  player.firemouth_afterimage = 8;
  create_firemouth_afterimage(player.x, player.y, player.sprite, player.frame, player.xscale).playerid = player;
}

// Breaks the blocks in the way. Each one pushes the player up.
static void jet_through_blocks(obj_player& player) {
  const Point ahead{player.xscale, 0}, across{player.hsp, 0}, along{0, player.vsp};
  auto push = [&](double rumble) {
    GamepadSetVibration(0, rumble, rumble, 0.8);
    player.vsp = player.vsp < 0 ? -14 : -11;
  };
  for (const Point to : {across, along, ahead, Point{0, -1}})
    for (auto& ice : player.all_touching<obj_iceblock_breakable>(player.x + to.x, player.y + to.y)) {
      destroy(ice);
      push(0.5);
    }
  for (const Point to : {across, along, ahead})
    if (break_all(player, to)) push(0.4);
  for (const Point to : {ahead, Point{0, 1}})
    if (auto* tnt = player.touching<obj_tntblock>(player.x + to.x, player.y + to.y)) {
      destroy(*tnt);
      player.vsp = std::min(player.vsp, -11.0);
    }
}

static void steer_jetpack(obj_player& player) {
  if (player.move != player.xscale) player.movespeed = Approach(player.movespeed, 0, 0.7);
  else if (player.movespeed < 8) player.movespeed += 0.7;
  if (player.move != 0 && player.movespeed <= 0) player.xscale = player.move;
}

static void dash_off_jetpack(obj_player& player) {
  lose_pepper(player);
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

void obj_player::scr_player_jetpackjump() {
  const bool powered = sprite == spr_player_jetpackstart2;  // by the jetpack
  keep_up_form(*this);
  landAnim = false;
  glow_behind(*this);
  if (powered) cut_jump(20);
  if (powered && !jumpstop && !jumpAnim && scr_solid(x, y - 1)) {
    vsp = grav;
    jumpstop = true;
  }
  if (stands() && !gives_way(*this, 0, vsp, {Gives::breakable, Gives::breakable_ice})) {
    lose_pepper(*this);
    state = states::normal;
  }
  jet_through_blocks(*this);
  move = key_left + key_right;
  dir = xscale;

  if (powered && key_jump2) thrust(*this);
  else frame_speed = Approach(frame_speed, 0.4, 0.1);
  if (sprite == spr_player_jetpackstart && vsp > 0) show(spr_player_jetpackmid);
  if (ended(spr_player_jetpackmid)) sprite = spr_player_jetpackend;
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
  if (timetovisible > 0) --timetovisible;
  visible = timetovisible == 0;
  alpha = visible ? Approach(alpha, 1, 0.1) : 0;
}

void obj_pizzapepper::touch(obj_player& player) {
  if (timetovisible > 0 || player.beyond_reach()) return;
  timetovisible = 100;
  visible = false;
  GamepadSetVibration(0, 0.9, 0.9, 0.8);
  sound_event_one_shot_3d("event:/sfx/pep/jetpackjump", x, y);
  for (int i = 0; i < 6; ++i) {
    const Point at{x + chance_of_looks.real(-40, 40), y + chance_of_looks.real(-40, 40)};
    make<obj_parryeffect>(at.x, at.y).sprite = spr_heatpuff;
  }
  lose_pepper(player);
  hand_over(player, states::jetpackjump);
  player.sprite = spr_player_jetpackstart;
  player.vsp = -14;
  player.doublejump = false;
  make<obj_highjumpcloud2>(player.x, player.y).sprite = spr_player_firemouthjumpdust;
  if (auto* ice = player.touching<obj_iceblock_breakable>(player.x, player.y + 2 * player.vsp)) destroy(*ice);
}
