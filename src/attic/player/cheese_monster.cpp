// How the cheese monster of earlier editions flings himself, climbs, and creeps along walls and ceilings.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// Reset as soon as the player is in any other state than these three.
static struct {
  double fling = 0;     // speed that he has gathered for a leap
  int turn_buffer = 0;  // frames until he can creep round the next corner
  int stickdir = 1;     // 1: he sticks to a floor, -1: to a ceiling
} notes;
static const AddedRows<StandIn> forgets_notes = {[](obj_player& player) {
  const int state = player.doing();
  if (state != states::cheesepepfling && state != states::cheesepepstickside && state != states::cheesepepstickup)
    notes = {};
  return false;  // the state's own script runs, too
}};

static void scr_player_cheesepepfling(obj_player& player) {
  player.hsp = 0;
  player.sprite = player.spr_cheesepepintro;
  if (player.key_attack) {
    notes.fling = Approach(notes.fling, 30, 0.2);
    return;
  }
  player.movespeed = notes.fling;
  notes.fling = 0;
  if (player.movespeed <= 0.5) return go_into(player, states::cheesepep, player.spr_cheesepepintro);
  go_into(player, states::cheesepeplaunch, player.spr_cheesepepjumpstart);
  player.hsp = player.xscale * player.movespeed;
  player.vsp = -6;
}

static void scr_player_cheesepeplaunch(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  if (player.ended(player.spr_cheesepepjumpstart)) player.show(player.spr_cheesepepjump);
  if (player.ended(player.spr_cheesepepjump) && player.vsp > 0) player.sprite = player.spr_cheesepepfall;
  if (player.stands()) go_into(player, states::cheesepep, player.spr_cheesepepland);  // unless a wall holds him
  if (!meets_wall(player, player.xscale) || player.scr_slope()) return;
  go_into(player, states::cheesepepstick, player.spr_cheesepepstickside);
  player.movespeed = 0;
}

static void scr_player_cheeseballclimbwall(obj_player& player) {
  player.vsp = -player.wallspeed;
  player.wallspeed = Approach(player.wallspeed, 12, 1);
  if (player.scr_solid(player.x, player.y - 1) && !gives_way(player, 0, -1, {Gives::breakable})) {
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
    for (int i = 0; i < 8; ++i) create_debris(player.x, player.y, spr_cheesepep_chunk);
    go_into(player, states::cheesepepjump, player.spr_cheesepepfall);
  } else if (!player.scr_solid(player.x + player.xscale, player.y)) {
    player.state = states::cheeseball;
    player.movespeed = player.wallspeed;
    make<obj_jumpdust>(player.x, player.y);
  } else if (player.key_jump) {
    for (int i = 0; i < 4; ++i) create_debris(player.x, player.y, spr_cheese_debris);
    player.state = states::cheeseball;
    player.xscale = -player.xscale;
    player.movespeed = 6;
    player.vsp = -6;
  }
}

// The monster creeps along floors, walls and ceilings, and round their corners:
//
//          ##   At an inner corner, he goes on up the wall that is in his way.
//      M-> ##
//   #########
//
//      M->      At an outer corner, he goes round the end of the floor, and on down its side.
//   ####
//   ####
//
// `onto` points from him to the face that he sticks to, and `along` the way that he creeps.

// Puts him to the side of the block on whose end he has arrived.
static void go_round_outer_corner(obj_player& player, Point onto, Point along) {
  constexpr int half_width = 16, farthest = 64;  // pixels
  player.x += half_width * onto.x;
  player.y += half_width * onto.y;
  // He is beyond the end of the block now, so the next face lies the way that he has come from.
  for (int i = 0; i < farthest && !player.scr_solid(player.x - along.x, player.y - along.y); ++i) {
    player.x -= along.x;
    player.y -= along.y;
  }
}

// Lets him stick to the next face. At an inner corner that face is ahead of him, at an outer one behind him.
static void turn_corner(obj_player& player, double way, Point onto, Point along, bool is_outer) {
  if (is_outer) go_round_outer_corner(player, onto, along);
  const int side = sign(is_outer ? -way : way);
  if (onto.x != 0) notes.stickdir = side;  // from a wall to a floor or a ceiling
  else player.xscale = side;
  player.hsp = player.vsp = 0;
  notes.turn_buffer = 10;
}

// Moves him for a frame. True: he has reached a corner, and now sticks to the next face.
static bool creep(obj_player& player, double way, Point onto) {
  if (notes.turn_buffer > 0) --notes.turn_buffer;
  const Point along{std::abs(onto.y) * way, std::abs(onto.x) * way};
  player.hurted = true;  // nothing can hurt him
  player.movespeed = way != 0 ? Approach(player.movespeed, 6, 0.5) : 0;
  player.hsp = along.x * player.movespeed;
  player.vsp = along.y * player.movespeed;
  const bool sticks = player.scr_solid(player.x + onto.x, player.y + onto.y);
  const bool cornered = way != 0 && player.scr_solid(player.x + along.x, player.y + along.y);
  const bool may_turn = notes.turn_buffer <= 0 && way != 0;
  if (player.key_jump || (!sticks && !may_turn)) {
    go_into(player, states::cheesepep, player.spr_cheesepepidle);
    return false;
  }
  const bool goes_straight_on = sticks && !cornered;
  if (!may_turn || goes_straight_on) return false;
  turn_corner(player, way, onto, along, !sticks);
  return true;
}

static void scr_player_cheesepepstickside(obj_player& player) {
  player.sprite = player.spr_cheesepepstickside;
  const int way = (player.key_down != 0) - (player.key_up != 0);
  const bool turned = creep(player, way, {player.xscale, 0});
  if (turned) player.state = states::cheesepepstickup;
}

static void scr_player_cheesepepstickup(obj_player& player) {
  player.sprite = notes.stickdir < 0 ? player.spr_cheesepepstickceiling : player.spr_cheesepepstickfloor;
  face_keys(player);
  const bool turned = creep(player, player.move, {0, static_cast<double>(notes.stickdir)});
  if (turned) player.state = states::cheesepepstickside;
}

static const AddedRows<StateRow> cheese_moves = {
    {states::cheesepepfling, scr_player_cheesepepfling},
    {states::cheesepeplaunch, scr_player_cheesepeplaunch},
    {states::cheeseballclimbwall, scr_player_cheeseballclimbwall, traits::changed | traits::butts},
    {states::cheesepepstickside, scr_player_cheesepepstickside, traits::cheesed | traits::low},
    {states::cheesepepstickup, scr_player_cheesepepstickup, traits::cheesed | traits::low},
};
