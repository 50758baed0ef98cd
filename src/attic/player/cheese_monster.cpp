// How the cheese monster of earlier editions flings himself, climbs, and creeps along walls and ceilings.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// What the monster remembers while he flings himself, and creeps along a wall or a ceiling
static struct {
  double fling = 0;     // speed that he has gathered for a leap
  int turn_buffer = 0;  // frames until he can creep round the next corner
  int stickdir = 1;     // 1: he sticks to a floor, -1: to a ceiling
} notes;

// Runs before the script of every state, and forgets the notes in all others.
static const AddedRows<StandIn> forgets_notes = {[](obj_player& player) {
  const int state = player.doing();
  const bool needs_notes = state == states::cheesepepfling || state == states::cheesepepstickside ||
                           state == states::cheesepepstickup;
  if (!needs_notes) notes = {};
  return false;  // the state's own script runs, too
}};

// ---- He flings himself: the longer the key is held, the farther --------------------------------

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

// ---- The monster creeps along floors, walls and ceilings, and round their corners --------------
//
//          ##   At an inner corner, he goes on up the wall that is in his way.
//      M-> ##
//   #########
//
//      M->      At an outer corner, he goes round the end of the floor, and on down its side.
//   ####
//   ####
//
// The face is the side of a block that he sticks to, in both pictures the top of the floor. `onto` points from him to
// the face (here down), and `along` the way that he creeps on it (here to the right). Both are a pixel long, and
// `along` is 0 while he rests.

static bool is_solid_beside(const obj_player& player, Point way) {
  return player.scr_solid(player.x + way.x, player.y + way.y);
}

// The next face is a wall if he comes from a floor or a ceiling, else a floor or a ceiling. `side` tells on which side
// of him it lies: 1 to the right or below, -1 to the left or above.
static void stick_to_next_face(obj_player& player, int side) {
  const bool comes_from_wall = player.state == states::cheesepepstickside;
  player.state = comes_from_wall ? states::cheesepepstickup : states::cheesepepstickside;
  if (comes_from_wall) notes.stickdir = side;
  else player.xscale = side;
  player.hsp = player.vsp = 0;
  notes.turn_buffer = 10;
}

// Puts him to the side of the block whose end he has passed. That side lies where he has come from.
static void go_round_outer_corner(obj_player& player, Point onto, Point along) {
  constexpr int half_width = 16, farthest = 64;  // pixels
  const Point back{-along.x, -along.y};
  player.x += half_width * onto.x;
  player.y += half_width * onto.y;
  for (int i = 0; i < farthest && !is_solid_beside(player, back); ++i) {
    player.x += back.x;
    player.y += back.y;
  }
}

// Moves him for a frame. `way` is what the keys say: 1 right or down, -1 left or up, 0 nothing.
static void creep(obj_player& player, double way, Point onto) {
  const Point along{std::abs(onto.y) * way, std::abs(onto.x) * way};
  player.hurted = true;  // he counts as just hurt, so that nothing else hurts him
  player.movespeed = way != 0 ? Approach(player.movespeed, 6, 0.5) : 0;
  player.hsp = along.x * player.movespeed;
  player.vsp = along.y * player.movespeed;

  if (notes.turn_buffer > 0) --notes.turn_buffer;
  const bool may_turn = way != 0 && notes.turn_buffer == 0;
  const bool has_face = is_solid_beside(player, onto);
  const bool lets_go = player.key_jump || (!has_face && !may_turn);
  if (lets_go) return go_into(player, states::cheesepep, player.spr_cheesepepidle);
  if (!may_turn) return;
  if (!has_face) {
    const int where_he_came_from = sign(-way);
    go_round_outer_corner(player, onto, along);
    stick_to_next_face(player, where_he_came_from);
  } else if (is_solid_beside(player, along)) {
    const int ahead = sign(way);
    stick_to_next_face(player, ahead);
  }
}

static void scr_player_cheesepepstickside(obj_player& player) {
  player.sprite = player.spr_cheesepepstickside;
  const int way = (player.key_down != 0) - (player.key_up != 0);
  creep(player, way, {player.xscale, 0});
}

static void scr_player_cheesepepstickup(obj_player& player) {
  player.sprite = notes.stickdir < 0 ? player.spr_cheesepepstickceiling : player.spr_cheesepepstickfloor;
  face_keys(player);
  creep(player, player.move, {0, static_cast<double>(notes.stickdir)});
}

// ---- As a ball, he climbs walls ----------------------------------------------------------------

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

static const AddedRows<StateRow> cheese_moves = {
    {states::cheesepepfling, scr_player_cheesepepfling},
    {states::cheesepeplaunch, scr_player_cheesepeplaunch},
    {states::cheeseballclimbwall, scr_player_cheeseballclimbwall, traits::changed | traits::butts},
    {states::cheesepepstickside, scr_player_cheesepepstickside, traits::cheesed | traits::low},
    {states::cheesepepstickup, scr_player_cheesepepstickup, traits::cheesed | traits::low},
};
