// What two players do to each other when they touch: they grab, squash and strike.

#include "attic/player/second_player.h"
#include "frame/added_rows.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"

static void put_in_front(obj_player& front, obj_player& back) {
  front.depth = -7;
  back.depth = -6;
}

// The player is hurt for a second, and safe for another one.
static void reel(obj_player& player) {
  player.state = states::hurt;
  player.alarms[obj_player::hurt_ends] = 60;
  player.alarms[obj_player::safety_ends] = 120;
}

// ---- Grabbing ----------------------------------------------------------------------------------

static bool is_grabbing(const obj_player& player) { return player.is(traits::grabs); }

static bool can_be_grabbed(const obj_player& player) {
  const bool is_too_wild = player.in(states::hurt, states::knightpepslopes, states::knightpep, states::tumble,
                                     states::fireass, states::bombpep);
  return !is_too_wild && !player.cutscene && !is_grabbing(player);
}

static void grab(obj_player& by, obj_player& whom) {
  by.movespeed = 0;
  by.show(by.spr_haulingstart);
  by.state = states::grab;
  whom.state = states::grabbed;
  put_in_front(by, whom);
}

// The player hangs in the other one's hands, until he is let go.
static void scr_player_grabbed(obj_player& player) {
  const obj_player* holder = partner_of(player);
  const bool is_held = holder && holder->in(states::grab, states::finishingblow, states::superslam, states::mach3);
  if (!is_held) return reel(player);
  player.xscale = -holder->xscale;
  player.sprite = holder->state == states::mach3 ? player.spr_fightball : player.spr_hurt;
  constexpr double overhead = 40;  // pixels, until the other one strikes or throws
  player.x = holder->x;
  player.y = holder->y - (holder->state == states::grab ? overhead : 0);
}

static const AddedRows<StateRow> grabbed_by_partner = {
    {states::grabbed, scr_player_grabbed, traits::trailed | traits::led},
};

// ---- Squashing and striking --------------------------------------------------------------------

static void squash(obj_player& by, obj_player& whom) {
  whom.state = states::stunned;
  whom.show(whom.spr_squished);
  put_in_front(by, whom);
}

static void knock_away(obj_player& by, obj_player& whom) {
  for (int i = 0; i < 3; ++i) {
    make<obj_slapstar>(whom.x, whom.y);
    make<obj_baddiegibs>(whom.x, whom.y);
  }
  shake(3, 3);
  whom.xscale = -by.xscale;
  whom.thrown = true;
  reel(whom);
  whom.sprite = whom.spr_hurt;
  whom.x = by.x;
  whom.y = by.y;
  whom.movespeed = 15;
  whom.vsp = -6;
  by.scr_pummel();
  put_in_front(by, whom);
}

// ---- Touching ----------------------------------------------------------------------------------

static bool is_out_of_play(const obj_player& player) {
  return player.hurted || player.in(states::actor, states::gotoplayer);
}

// Runs for both players in turn, each as `me`. So either can grab, squash or strike the other one.
static void meet(obj_player& me, obj_player& other) {
  if (!coop || other.cutscene || is_out_of_play(me) || is_out_of_play(other)) return;
  if (other.state == states::handstandjump && can_be_grabbed(me)) return grab(other, me);
  if (other.state == states::freefall && !me.in(states::stunned, states::hurt)) return squash(other, me);
  if (me.state == states::punch && !is_grabbing(other)) knock_away(me, other);
}

// The game asks each kind once for rules of touch. The players' own kind knows nothing of two players, so the flag
// brings their rules along.
void obj_coopflag::add_touched_by() {
  const auto meet_as_players = [](Instance& me, Instance& other) {
    meet(static_cast<obj_player&>(me), static_cast<obj_player&>(other));
  };
  add_touched_row(obj_player1::kind, {&obj_player2::kind, meet_as_players});
  add_touched_row(obj_player2::kind, {&obj_player1::kind, meet_as_players});
}
