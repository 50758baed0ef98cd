/*
 * Moves a player who wears a barrel through four states. Dropping into a barrel makes him walk
 * upright; a hop or a missing floor leads to the airborne state, the attack key to the roll, and a
 * wall met on a slope to the climb. In the first three, `movespeed` is signed, negative to the
 * left, and goes into `hsp` before it is changed, so a change moves the player one frame later.
 * The roll and the climb share one test for their end and return to the upright or airborne state.
 */
#include "transformations/packed/barrel.h"

#include "frame/languages.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "level/objects/blocks/breaking.h"
#include "level/objects/movers/water.h"
#include "player/core/effects.h"
#include "player/core/obstacles.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/tips.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_barrel)
DEFINE_KIND(obj_barrelspawner)

obj_barrel::obj_barrel() {
  sprite = spr_barrel;
  frame_speed = 0.2;
  depth = 2;
}

void obj_barrel::step() {
  if (touching<obj_water>(x, y + 1)) sprite = spr_barrelfloat;
  scr_collide();
  if (y > room_height() + 100) remove(*this);
}

void obj_barrel::touch(obj_player& player) {
  // Only a falling player gets in: one who stands or walks against the barrel has no `vsp` above
  // 1.
  const bool drops_in = player.vsp > 1 && overlaps(player, x, y - 1);
  // A worn barrel stays in the room, merely hidden, so it has to refuse players until its alarm
  // shows it again.
  if (!visible || !drops_in || player.is(traits::out_of_reach | traits::in_barrel)) return;
  make<obj_genericpoofeffect>(player.x, player.y);
  player.state = states::barrel;
  player.show(spr_player_barrelfall);
  // Takes over the signed speed, since the barrel states read a direction from `movespeed`.
  player.movespeed = player.hsp;
  create_transformation_tip(lang_get_value("barreltip"), "barrel");
  visible = false;
  alarms[comes_back] = 150;
}

void obj_barrel::alarm(int) {
  visible = true;
  create_particle(x, y, Puff::poof);
}

obj_barrelspawner::obj_barrelspawner() {
  sprite = spr_barrelspawner;
  frame_speed = 0.1;
  depth = 10;
}

void obj_barrelspawner::touch(obj_player& player) {
  if (player.state != states::freefallland || alarms[slam_is_over].running()) return;
  alarms[slam_is_over] = 10;
  // The old barrels go before the new one is made, or it would be destroyed with them.
  destroy_all<obj_barrel>();
  make<obj_barrel>(x + 50, y - 50);
}

// ---- Upright -------------------------------------------------------------------------------------

static void leap_with_barrel(obj_player& player) {
  // Uses up the press, so that one press gives one leap.
  player.input_buffer_jump = 0;
  player.vsp = -8.5;
  player.jumpstop = false;
  create_particle(player.x, player.y, Puff::formjump);
}

static void hop_upright(obj_player& player) {
  if (player.input_buffer_jump <= 0 || player.key_down || !player.can_jump) return;
  leap_with_barrel(player);
  scr_event_soundeffect(player.jumpsnd, player.x, player.y);
  if (player.move != 0 && player.movespeed > 0) player.xscale = player.move;
  player.state = states::barreljump;
  player.show(spr_player_barreljump);
}

static void tip_over(obj_player& player) {
  player.state = states::barrelslide;
  player.show(spr_player_barrelslipnslide);
  player.movespeed = 7 * player.xscale;
  make<obj_jumpdust>(player.x, player.y).scale_x = player.xscale;
  sound_event_one_shot_3d("event:/sfx/barrel/start", player.x, player.y);
}

static void move_upright(obj_player& player, bool at_wall) {
  // The landing picture plays to its end before the walking or idle one may replace it.
  const bool has_landed = player.sprite != spr_player_barrelland || player.at_last_frame();
  if (has_landed) player.sprite = player.hsp != 0 && !at_wall ? spr_player_barrelmove : spr_player_barrelidle;
  const bool goes_downhill = player.hsp != 0 && downhill(player) == player.xscale;
  // Downhill the speed climbs by 0.5 a frame towards 12 in the direction he faces, so towards -12
  // on the left.
  if (goes_downhill) player.movespeed = Approach(player.movespeed, 12 * player.xscale, 0.5);
  hop_upright(player);
  // Comes after the hop: if both keys count in one frame, he rolls, but keeps the upward speed of
  // the leap.
  if (player.key_attack) tip_over(player);
}

void obj_player::scr_player_barrel() {
  frame_speed = std::clamp(std::abs(movespeed) / 4, 0.35, 0.85);
  hsp = movespeed;
  steer_signed(*this, 0.5, 0.5);
  const bool at_wall = meets_wall(*this, sign(hsp));
  if (grounded) {
    move_upright(*this, at_wall);
  } else {
    state = states::barreljump;
    show(vsp < 0 ? spr_player_barreljump : spr_player_barrelfall);
  }
  // Stands after the moves above, so that it also cancels the speed that tipping over sets. A roll
  // begun against a wall starts from 0.
  if (at_wall) movespeed = 0;
  if (sprite == spr_player_barrelmove) step_every(*this, 14);
}

void obj_player::scr_player_barreljump() {
  frame_speed = 0.35;
  hsp = movespeed;
  if (ended(spr_player_barreljump)) sprite = spr_player_barrelfall;
  if (vsp < 0) cut_jump(20);
  steer_signed(*this, 0.5, 0.5);
  hop_upright(*this);
  if (stands()) {
    state = states::barrel;
    show(spr_player_barrelland);
    create_particle(x, y, Puff::landing);
  }
  if (meets_wall(*this, sign(hsp))) movespeed = 0;
}

// ---- Rolling -------------------------------------------------------------------------------------

// The roll ends when the attack key is let go, but not under a low ceiling or in a current.
static bool stops_rolling(const obj_player& player) {
  const bool has_room = player.has_headroom() && !player.is_stuck();
  return !player.key_attack && has_room && !player.touching<obj_current>(player.x, player.y + 1);
}

// Leaves `movespeed` alone, so a roll passes its speed on to the walk or the fall.
static void stand_barrel_up(obj_player& player) {
  player.mask = spr_player_mask;
  player.state = player.grounded ? states::barrel : states::barreljump;
  player.sprite = player.grounded ? spr_player_barrelmove : spr_player_barrelfall;
}

static void roll_up_wall(obj_player& player) {
  player.state = states::barrelclimbwall;
  player.sprite = player.spr_barrelroll;
  // Turns the speed of the roll into upward speed: 14 gives -12, -9 gives -9, and 3 gives -5. It
  // must be read before the next line clears it.
  player.vsp = -std::clamp(std::abs(player.movespeed), 5.0, 12.0);
  player.movespeed = 0;
  make<obj_speedlinesup>(player.x, player.y).playerid = player;
  sound_event_one_shot_3d("event:/sfx/barrel/slope", player.x, player.y);
}

static void roll_back(obj_player& player) {
  player.state = states::barrelslide;
  player.xscale = -player.xscale;
  // Uses the direction just turned: a player who faced right now has -8.
  player.movespeed = 8 * player.xscale;
}

static void bounce_off_wall(obj_player& player) {
  roll_back(player);
  GamepadSetVibration(0, 0.6, 0.6, 0.3);
  scr_event_soundeffect(player.barrelbumpsnd, player.x, player.y);
  make<obj_bumpeffect>(player.x + 10 * player.xscale, player.y + 10);
  if (!player.touching<obj_current>(player.x, player.y + 1)) return;
  leap_with_barrel(player);
  // Has to follow the leap, which clears this flag.
  player.jumpstop = true;
}

void obj_player::scr_player_barrelslide() {
  constexpr double fastest_roll = 14;
  hsp = movespeed;
  // Gains 0.1 a frame, so a roll that starts at 7 needs 70 frames to reach 14. A roll that is
  // already faster is not slowed down.
  if (std::abs(movespeed) < fastest_roll) movespeed = Approach(movespeed, fastest_roll * xscale, 0.1);
  const bool raises_dust = grounded && std::abs(movespeed) > 8;
  if (raises_dust && tick_every(dashcloudtimer, 15)) make<obj_dashcloud2>(x, y).scale_x = xscale;
  if (ended(spr_player_barrelslipnslide)) sprite = spr_barrelroll;
  if (vsp < 0) cut_jump(20);
  if (input_buffer_jump > 0 && can_jump) {
    leap_with_barrel(*this);
    scr_event_soundeffect(jumpsnd, x, y);
  }
  if (stops_rolling(*this)) stand_barrel_up(*this);
  // Breaks what lies ahead before the wall test, so that only what still stands can turn the roll.
  break_all(*this, {hsp, 0});
  // A wall makes the player roll on even if he has just stood up.
  if (meets_wall(*this, sign(hsp))) {
    if (scr_slope()) roll_up_wall(*this);
    else bounce_off_wall(*this);
  }
  frame_speed = std::clamp(std::abs(movespeed) / 10, 0.25, 0.85);
}

// The climb lives on the upward speed that roll_up_wall gave it once; nothing here renews it. Back
// on the floor with the key still held, the player rolls away from the wall.
void obj_player::scr_player_barrelclimbwall() {
  hsp = 0;
  frame_speed = 0.25;
  if (stops_rolling(*this)) stand_barrel_up(*this);
  else if (stands()) roll_back(*this);
  // Breaks blocks above him as he rises and below him as he falls, but none while he rests on the
  // floor.
  if (vsp < 0 || !grounded) break_all(*this, {0, vsp});
}
