#include "level/objects/passages/tubes.h"

#include <numbers>

#include "frame/solids.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(TubePiece)
DEFINE_KIND(obj_tuberight)
DEFINE_KIND(obj_tubeleft)
DEFINE_KIND(obj_tubeup)
DEFINE_KIND(obj_tubedown)
DEFINE_KIND(obj_tubeexitmach)
DEFINE_KIND(obj_tubeexitdownexit)
DEFINE_KIND(obj_tubeexitSjump)
DEFINE_KIND(obj_tubeenter)

static constexpr double travel_speed = 15;  // pixels a frame

// The place of a player whose body fills the piece. The piece's corner is at (left, top).
static Point inside(const Instance& piece, double left, double top) {
  constexpr Point place{32, 14};  // pixels from the corner of a piece of usual size
  return {left + place.x * piece.scale_x, top + place.y * piece.scale_y};
}

// Moves the player towards a place and holds him there. Returns true once he has arrived.
static bool pull_in(obj_player& player, Point to, double speed) {
  player.hsp = player.vsp = player.movespeed = player.tube_vsp = 0;
  player.state = states::tube;
  player.x = Approach(player.x, to.x, speed);
  player.y = Approach(player.y, to.y, speed);
  return player.x == to.x && player.y == to.y;
}

static void shoot(obj_player& player, const Instance& piece, double across, double down) {
  player.tube_id = piece;
  player.hsp = across * travel_speed;
  player.vsp = player.tube_vsp = down * travel_speed;
}

void obj_player::scr_player_tube() {
  visible = false;
  sprite = spr_idle;
  vsp = tube_vsp;
}

// ---- Pieces of the tube ------------------------------------------------------------------------

TubePiece::TubePiece(double across, double down) : hsp(across), vsp(down) {
  sprite = spr_tuberight;
  visible = false;
}

void TubePiece::touch(obj_player& player) {
  if (player.tube_id == AnyRef(this) || player.in(states::hurt, states::gotoplayer)) return;
  const bool has_arrived = pull_in(player, inside(*this, x, y), approach_spd);
  if (!has_arrived) return;
  GamepadSetVibration(0, 0.8, 0.8, 0.65);
  sound_event_one_shot_3d("event:/sfx/pipe/bump", x, y);
  shoot(player, *this, hsp, vsp);
}

// ---- All mouths --------------------------------------------------------------------------------

obj_tubeexitmach::obj_tubeexitmach() {
  sprite = spr_tubeexitmach;
  frame_speed = 0;
}

// A map places the mouth by its corner, but it turns about its middle.
void obj_tubeexitmach::room_start() {
  x += cell * scale_x;
  y += cell * scale_y;
}

static void throw_pieces(const obj_player& player) {
  for (int i = 0; i < 6; ++i) create_debris(player.x, player.y, spr_tube_debris);
}

// Some moves carry the player past all mouths.
static bool flies_past(const obj_player& player) {
  return player.in(states::hurt, states::gotoplayer, states::stringfall, states::stringjump, states::stringfling);
}

void obj_tubeexitmach::touch(obj_player& player) {
  if (playerid || !takes(player) || flies_past(player)) return;
  if (player.state != states::tube) {
    throw_pieces(player);
    player.tube_id.reset();  // of a tube that he has not left by a mouth
  }
  const bool has_arrived = pull_in(player, inside(*this, start_x, start_y), approach_spd);
  if (!has_arrived) {
    const bool comes_from_below = player.y > inside(*this, x, y).y;
    if (comes_from_below) player.tube_vsp = -approach_spd;  // the player rises in his own step, too
    return;
  }
  playerid = player;
  frame = 0;
  frame_speed = 0.5;
  GamepadSetVibration(0, 0.8, 0.8, 0.65);
  sound_event_one_shot_3d(sound(), x, y);
}

void obj_tubeexitmach::step() {
  if (!playerid) return;
  if (may_send_on(*playerid)) send_on(*playerid);
  if (overlaps(*playerid)) return;
  after_exit(*playerid);
  playerid.reset();
}

void obj_tubeexitmach::end_step() {
  if (frame_speed > 0 && at_last_frame()) frame = frame_speed = 0;
}

// ---- Ways out ----------------------------------------------------------------------------------

// A player who falls out gains no speed before he has left the mouth.
bool obj_tubeexitmach::may_send_on(const obj_player& player) const {
  constexpr int is_open = 6;  // the first picture in which the player fits through
  return picture() >= is_open && player.in(states::tube, states::freefall);
}

static void come_out(obj_player& player, int state, Sprite look) {
  player.tube_id.reset();
  player.visible = true;
  player.state = state;
  if (player.sprite != look) player.show(look);
  player.vsp = 0;
  player.grounded = false;
  GamepadSetVibration(0, 1, 1, 0.9);
}

void obj_tubeexitmach::send_on(obj_player& player) {
  come_out(player, states::mach3, player.spr_dashpadmach);
  make<obj_jumpdust>(player.x, player.y);
  const int outwards = sign(scale_x);
  player.xscale = outwards;
  player.movespeed = std::max(player.movespeed, 14.0);
  while (overlaps(player)) player.x += outwards;
}

void obj_tubeexitmach::after_exit(const obj_player& player) { throw_pieces(player); }

// Lets the player out of a mouth in the floor or ceiling.
static void come_out_upright(obj_player& player, int state, Sprite look, double vsp) {
  come_out(player, state, look);
  player.vsp = vsp;
  const int pixels_to_free_place = player.touching<obj_solid>() ? player.try_solid(0, -1, 128) : 0;
  if (pixels_to_free_place > 0) player.y -= pixels_to_free_place;
}

void obj_tubeexitdownexit::send_on(obj_player& player) {
  come_out_upright(player, states::freefall, player.spr_rockethitwall, 10);
}

void obj_tubeexitdownexit::after_exit(const obj_player&) { GamepadSetVibration(0, 1, 1, 0.65); }

void obj_tubeexitSjump::send_on(obj_player& player) {
  come_out_upright(player, states::Sjump, player.spr_superspringplayer, -10);
}
void obj_tubeexitSjump::after_exit(const obj_player&) { GamepadSetVibration(0, 1, 1, 0.65); }

// ---- The way in --------------------------------------------------------------------------------

obj_tubeenter::obj_tubeenter() {
  sprite = spr_tubeenter;
  approach_spd = 15;
}

// Turns the mouth towards the side from which the player comes.
void obj_tubeenter::room_start() {
  obj_tubeexitmach::room_start();
  const double from_right = -hsp, from_above = vsp;
  angle = std::atan2(from_above, from_right) * 180 / std::numbers::pi;
}

bool obj_tubeenter::takes(const obj_player& player) const {
  return player.state != states::tube || player.tube_id != AnyRef(this);
}

bool obj_tubeenter::may_send_on(const obj_player& player) const {
  constexpr int is_shut = 11;  // the first picture in which the mouth has shut behind the player
  return picture() >= is_shut && player.tube_id != AnyRef(this);
}

void obj_tubeenter::send_on(obj_player& player) { shoot(player, *this, hsp, vsp); }
