// The cheese monster of earlier editions creeps along floors, walls and ceilings, and round their corners.
//
//          ##   At an inner corner, he goes on up the wall that is in his way.
//      M-> ##
//   #########
//
//      M->      At an outer corner, he goes round the end of the floor, and on down its side.
//   ####
//   ####
//
// A face is the side of a block that he sticks to, in both pictures the top of the floor. `onto` points from him to the
// face (here down), and `along` the way that he creeps on it (here to the right). Both are a pixel long, and `along` is
// 0 while he rests.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "player/core/player.h"

static struct {
  double stickdir = 1;  // 1: he sticks to a floor, -1: to a ceiling
  int turn_buffer = 0;  // frames until he can creep round the next corner
} creeping;

// Runs before the script of every state, and forgets this in all others.
static const AddedRows<StandIn> forgets_creeping = {[](obj_player& player) {
  if (!player.within(states::cheesepepstickside) && !player.within(states::cheesepepstickup)) creeping = {};
  return false;  // the state's own script runs, too
}};

static bool is_solid_beside(const obj_player& player, Point way) {
  return player.scr_solid(player.x + way.x, player.y + way.y);
}

static void stick_to_next_face(obj_player& player, Point onto) {
  const bool is_wall = onto.x != 0;
  player.state = is_wall ? states::cheesepepstickside : states::cheesepepstickup;
  if (is_wall) player.xscale = onto.x;
  else creeping.stickdir = onto.y;
  player.hsp = player.vsp = 0;
  creeping.turn_buffer = 10;
}

// The next face is the side of the block whose end he has passed. It lies where he has come from.
static void go_round_outer_corner(obj_player& player, Point onto, Point back) {
  constexpr int half_width = 16, farthest = 64;  // pixels
  player.x += half_width * onto.x;
  player.y += half_width * onto.y;
  for (int i = 0; i < farthest && !is_solid_beside(player, back); ++i) {
    player.x += back.x;
    player.y += back.y;
  }
  stick_to_next_face(player, back);
}

static void creep(obj_player& player, Point onto, Point along) {
  const bool rests = along.x == 0 && along.y == 0;
  player.hurted = true;  // fires and outlets spare him, enemies do not
  player.movespeed = rests ? 0 : Approach(player.movespeed, 6, 0.5);
  player.hsp = along.x * player.movespeed;
  player.vsp = along.y * player.movespeed;

  if (creeping.turn_buffer > 0) --creeping.turn_buffer;
  const bool may_turn = !rests && creeping.turn_buffer == 0;
  const bool has_face = is_solid_beside(player, onto);
  const bool lets_go = player.key_jump || (!has_face && !may_turn);
  if (lets_go) return go_into(player, states::cheesepep, player.spr_cheesepepidle);
  if (!may_turn) return;
  if (!has_face) go_round_outer_corner(player, onto, /*back=*/{-along.x, -along.y});
  else if (is_solid_beside(player, along)) stick_to_next_face(player, along);
}

static void scr_player_cheesepepstickside(obj_player& player) {
  player.sprite = player.spr_cheesepepstickside;
  const double way = (player.key_down != 0) - (player.key_up != 0);
  creep(player, /*onto=*/{player.xscale, 0}, /*along=*/{0, way});
}

static void scr_player_cheesepepstickup(obj_player& player) {
  player.sprite = creeping.stickdir < 0 ? player.spr_cheesepepstickceiling : player.spr_cheesepepstickfloor;
  face_keys(player);
  creep(player, /*onto=*/{0, creeping.stickdir}, /*along=*/{player.move, 0});
}

static const AddedRows<StateRow> cheese_creeping = {
    {states::cheesepepstickside, scr_player_cheesepepstickside, traits::cheesed | traits::low},
    {states::cheesepepstickup, scr_player_cheesepepstickup, traits::cheesed | traits::low},
};
