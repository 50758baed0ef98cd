#include "level/objects/passages/tubes.h"

#include <numbers>

#include "frame/solids.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_tuberight)
DEFINE_KIND(obj_tubeleft)
DEFINE_KIND(obj_tubeup)
DEFINE_KIND(obj_tubedown)
DEFINE_KIND(obj_tubeexitmach)
DEFINE_KIND(obj_tubeexitdownexit)
DEFINE_KIND(obj_tubeexitSjump)
DEFINE_KIND(obj_tubeenter)

static constexpr double travel_speed = 15;  // pixels a frame

// Draws the player to a place and holds him there. True once he has arrived.
static bool draw_in(obj_player& player, Point to, double speed) {
  player.hsp = player.vsp = player.movespeed = player.tube_vsp = 0;
  player.state = states::tube;
  player.x = Approach(player.x, to.x, speed);
  player.y = Approach(player.y, to.y, speed);
  return player.x == to.x && player.y == to.y;
}

static void shoot(obj_player& player, const Instance& piece, double hsp, double vsp) {
  player.tube_id = piece;
  player.hsp = hsp * travel_speed;
  player.vsp = player.tube_vsp = vsp * travel_speed;
}

// ---- Pieces of the tube ------------------------------------------------------------------------

obj_tuberight::obj_tuberight() {
  sprite = spr_tuberight;
  visible = false;
}
obj_tuberight::obj_tuberight(double hsp, double vsp) : obj_tuberight() {
  this->hsp = hsp;
  this->vsp = vsp;
}

void obj_tuberight::touch(obj_player& player) {
  if (player.tube_id == AnyRef(this) || player.in(states::hurt, states::gotoplayer)) return;
  if (!draw_in(player, {x + 32 * scale_x, y + 14 * scale_y}, approach_spd)) return;
  GamepadSetVibration(0, 0.8, 0.8, 0.65);
  sound_event_one_shot_3d("event:/sfx/pipe/bump", x, y);
  shoot(player, *this, hsp, vsp);
}

// ---- Mouths ------------------------------------------------------------------------------------

obj_tubeexitmach::obj_tubeexitmach() {
  sprite = spr_tubeexitmach;
  frame_speed = 0;
}

// A map places the mouth by its corner, but it turns about its middle.
void obj_tubeexitmach::room_start() {
  x += 32 * scale_x;
  y += 32 * scale_y;
}

static void throw_pieces(const obj_player& player) {
  for (int i = 0; i < 6; ++i) create_debris(player.x, player.y, spr_tube_debris);
}

void obj_tubeexitmach::touch(obj_player& player) {
  if (playerid || !takes(player) ||
      player.in(states::hurt, states::gotoplayer, states::stringfall, states::stringjump, states::stringfling))
    return;
  if (player.state != states::tube) throw_pieces(player);
  if (!draw_in(player, {start_x + 32 * scale_x, start_y + 14 * scale_y}, approach_spd)) return;
  playerid = player;
  player.tube_id.reset();
  frame = 0;
  frame_speed = 0.5;
  GamepadSetVibration(0, 0.8, 0.8, 0.65);
  sound_event_one_shot_3d(sound(), x, y);
}

void obj_tubeexitmach::step() {
  if (!playerid) return;
  serve(*playerid);
  if (overlaps(*playerid)) return;
  see_off(*playerid);
  playerid.reset();
}

void obj_tubeexitmach::end_step() {
  if (frame_speed > 0 && at_last_frame()) frame = frame_speed = 0;
}

// ---- Ways out ----------------------------------------------------------------------------------

static constexpr int open_picture = 6;  // from this frame of its animation on, a mouth lets the player go

static void come_out(obj_player& player, int state, Sprite look) {
  player.visible = true;
  player.state = state;
  player.sprite = look;
  player.frame = 0;
  player.vsp = 0;
  player.grounded = false;
  GamepadSetVibration(0, 1, 1, 0.9);
}

void obj_tubeexitmach::serve(obj_player& player) {
  if (picture() < open_picture || player.state != states::tube) return;
  come_out(player, states::mach3, player.spr_dashpadmach);
  make<obj_jumpdust>(player.x, player.y);
  const int outwards = sign(scale_x);
  player.xscale = outwards;
  player.movespeed = std::max(player.movespeed, 14.0);
  while (overlaps(player)) player.x += outwards;
}

void obj_tubeexitmach::see_off(const obj_player& player) { throw_pieces(player); }

static void lift_out_of_walls(obj_player& player) {
  const int free = player.touching<obj_solid>() ? player.try_solid(0, -1, 128) : 0;
  if (free > 0) player.y -= free;
}

void obj_tubeexitdownexit::serve(obj_player& player) {
  if (picture() < open_picture || player.state != states::tube) return;
  come_out(player, states::freefall, player.spr_rockethitwall);
  player.vsp = 10;
  lift_out_of_walls(player);
}

void obj_tubeexitdownexit::see_off(const obj_player&) { GamepadSetVibration(0, 1, 1, 0.65); }

void obj_tubeexitSjump::serve(obj_player& player) {
  if (picture() < open_picture || player.state != states::tube) return;
  come_out(player, states::Sjump, player.spr_superspringplayer);
  player.vsp = -10;
  lift_out_of_walls(player);
}
void obj_tubeexitSjump::see_off(const obj_player&) { GamepadSetVibration(0, 1, 1, 0.65); }

// ---- The way in --------------------------------------------------------------------------------

obj_tubeenter::obj_tubeenter() {
  sprite = spr_tubeenter;
  approach_spd = 15;
}

// Turns the mouth towards the side from which the player comes.
void obj_tubeenter::room_start() {
  obj_tubeexitmach::room_start();
  angle = std::atan2(vsp, -hsp) * 180 / std::numbers::pi;
}

bool obj_tubeenter::takes(const obj_player& player) const {
  return player.state != states::tube || player.tube_id != AnyRef(this);
}

void obj_tubeenter::serve(obj_player& player) {
  constexpr int shoots = 11;  // the frame of its animation in which the mouth has shut behind the player
  if (picture() >= shoots && player.tube_id != AnyRef(this)) shoot(player, *this, hsp, vsp);
}
