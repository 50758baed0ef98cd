// Two players at once: one flies to the other, and they grab, squash and strike each other.

#include "attic/player/second_player.h"

#include "frame/added_rows.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"

static const obj_player* partner_of(const obj_player& player) {
  if (player.is<obj_player2>()) return first<obj_player1>();
  return first<obj_player2>();
}

static void fly_to(obj_player& player, const obj_player& partner) {
  const double gap = std::max(distance(player, partner), 1.0);
  constexpr double speed = 16, near = 16;  // pixels
  player.hsp = speed * (partner.x - player.x) / gap;
  player.vsp = speed * (partner.y - player.y) / gap;
  for (int i = 0; i < 8; ++i) create_particle(player.x, player.y, Puff::step, 16);
  if (box_distance(player, partner) >= near) return;
  create_particle(player.x, player.y, Puff::poof);
  make<obj_coopplayerfollow>(partner.x, partner.y);
}

// The follower is seen in the player's place, until jump is held.
static void stay_with(obj_player& player, const obj_player& partner, obj_coopplayerfollow& follower) {
  player.x = partner.x;
  player.y = partner.y;
  player.hsp = player.vsp = 0;
  if (!player.key_jump2) return;
  player.xscale = partner.xscale;
  player.state = states::normal;
  player.input_buffer_jump = 0;
  player.hurted = player.visible = true;
  player.alarms[obj_player::blink_off] = 2;
  player.alarms[obj_player::safety_ends] = 60;
  create_particle(player.x, player.y, Puff::poof);
  destroy(follower);
}

// The player flies to the other one and stays with him, unseen, until jump is held.
static void scr_player_gotoplayer(obj_player& player) {
  player.pogochargeactive = false;
  player.movespeed = 0;
  player.visible = false;
  const obj_player* partner = partner_of(player);
  if (!partner) return;
  if (auto* follower = first<obj_coopplayerfollow>()) stay_with(player, *partner, *follower);
  else fly_to(player, *partner);
}

// The player is hurt for a second, and safe for another one.
static void reel(obj_player& player) {
  player.state = states::hurt;
  player.alarms[obj_player::hurt_ends] = 60;
  player.alarms[obj_player::safety_ends] = 120;
}

// The player hangs in the other one's hands, until he is let go.
static void scr_player_grabbed(obj_player& player) {
  const obj_player* holder = partner_of(player);
  if (!holder || !holder->in(states::grab, states::finishingblow, states::superslam, states::mach3))
    return reel(player);
  player.xscale = -holder->xscale;
  player.sprite = holder->state == states::mach3 ? player.spr_fightball : player.spr_hurt;
  constexpr double overhead = 40;  // pixels, until the other one strikes or throws
  player.x = holder->x;
  player.y = holder->y - (holder->state == states::grab ? overhead : 0);
}

static const AddedRows<StateRow> states_of_two = {
    {states::gotoplayer, scr_player_gotoplayer, traits::changed | traits::passing},
    {states::grabbed, scr_player_grabbed, traits::trailed | traits::led}};

// ---- Two players who touch each other ----------------------------------------------------------

static void put_in_front(obj_player& front, obj_player& back) {
  front.depth = -7;
  back.depth = -6;
}

static bool is_grabbing(const obj_player& player) { return player.is(traits::grabs); }

static void grab(obj_player& by, obj_player& whom) {
  by.movespeed = 0;
  by.sprite = by.spr_haulingstart;
  by.frame = 0;
  by.state = states::grab;
  whom.state = states::grabbed;
  put_in_front(by, whom);
}

static void squash(obj_player& by, obj_player& whom) {
  whom.state = states::stunned;
  whom.sprite = whom.spr_squished;
  whom.frame = 0;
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

static bool is_out_of_play(const obj_player& player) {
  return player.hurted || player.in(states::actor, states::gotoplayer);
}

static bool can_be_grabbed(const obj_player& player) {
  return !player.cutscene && !is_grabbing(player) &&
         !player.in(states::hurt, states::knightpepslopes, states::knightpep, states::tumble, states::fireass,
                    states::bombpep);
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
