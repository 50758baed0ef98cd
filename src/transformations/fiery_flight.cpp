// The state `jetpackjump`: a flight with a pepper or with the jetpack.

#include "frame/utilities.h"
#include "input/devices.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/rocks.h"
#include "player/core/obstacles.h"
#include "player/moveset/shared.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/pepper.h"
#include "transformations/rides/rocket.h"

// The pose tells what carries the player: the jetpack has one of its own, a pepper three others.
static bool flies_by_jetpack(const obj_player& player) { return player.sprite == spr_player_jetpackstart2; }

void drop_empty_pepper(const obj_player& player) {
  if (player.state == states::jetpackjump && !flies_by_jetpack(player)) drop_spent(player, spr_jetpackdebris);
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

// Breaks the blocks that the player touches or is about to hit, each kind from its own sides. Each block pushes him up.
static void burst_through_blocks(obj_player& player) {
  const Point sideways{player.hsp, 0}, upright{0, player.vsp};  // where this frame's speed leads
  const Point next_to{player.xscale, 0}, overhead{0, -1}, underfoot{0, 1};
  for (const Point to : {sideways, upright, next_to, overhead})
    for (auto& ice : player.all_touching<obj_iceblock_breakable>(player.x + to.x, player.y + to.y)) {
      destroy(ice);
      be_pushed_up(player, 0.5);
    }
  for (const Point to : {sideways, upright, next_to})
    for (auto& block : player.all_touching<obj_destructibles>(player.x + to.x, player.y + to.y)) {
      if (!block.open_to(player)) continue;
      destroy(block);
      be_pushed_up(player, 0.4);
    }
  for (const Point to : {next_to, underfoot})
    if (auto* tnt = player.touching<obj_tntblock>(player.x + to.x, player.y + to.y)) {
      destroy(*tnt);
      player.vsp = std::min(player.vsp, -11.0);
    }
}

static void rise_or_hover(obj_player& player) {
  GamepadSetVibration(0, 0.3, 0.3, 0.65);
  player.vsp = Approach(player.vsp, player.key_down ? 0 : -11, 0.8);
  player.frame_speed = Approach(player.frame_speed, 0.6, 0.05);
}

static void show_pepper_flight(obj_player& player) {
  if (player.sprite == spr_player_jetpackstart && player.vsp > 0) player.show(spr_player_jetpackmid);
  if (player.ended(spr_player_jetpackmid)) player.sprite = spr_player_jetpackend;
}

static void steer_flight(obj_player& player) {
  constexpr double fastest = 8, gain = 0.7;
  if (player.move != player.xscale) player.movespeed = Approach(player.movespeed, 0, gain);
  else if (player.movespeed < fastest) player.movespeed += gain;
  if (player.move != 0 && player.movespeed <= 0) player.xscale = player.move;
}

static void dash_out_of_flight(obj_player& player) {
  drop_empty_pepper(player);
  player.input_buffer_slap = 0;
  player.state = states::handstandjump;
  player.show(player.spr_suplexdashjumpstart);
  player.flash = true;
  player.movespeed = 5;
  player.puff(Puff::dash);
  scr_event_soundeffect(player.suplexdashsnd, player.x, player.y);
}

static void leave_heat(obj_player& player) {
  player.punch_afterimage += chance_of_looks.whole(-4, 2);
  create_heatpuff(player.x - 2 * player.xscale, player.y);
}

void obj_player::scr_player_jetpackjump() {
  const bool by_jetpack = flies_by_jetpack(*this);
  prolong_safety(*this);
  landAnim = false;
  glow_behind(*this);
  if (by_jetpack) cut_jump(20);
  const bool took_off_late = !jumpAnim;  // late in a jump, or in a fall
  if (by_jetpack && took_off_late) stop_at_ceiling(*this);
  if (stands() && !gives_way(*this, 0, vsp, {Gives::breakable, Gives::breakable_ice})) {
    drop_empty_pepper(*this);
    state = states::normal;  // but the rest of this frame goes on as in the air
  }
  burst_through_blocks(*this);
  move = key_left + key_right;
  dir = xscale;

  if (by_jetpack && key_jump2) rise_or_hover(*this);
  else frame_speed = Approach(frame_speed, 0.4, 0.1);
  show_pepper_flight(*this);
  steer_flight(*this);
  if (input_buffer_slap > 0) dash_out_of_flight(*this);
  if (meets_wall(*this, xscale, {Gives::breakable})) movespeed = 0;
  hsp = xscale * movespeed;

  glow_behind(*this);
  if (wait_out(punch_afterimage, 8)) leave_heat(*this);
}
