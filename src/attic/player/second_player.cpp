// How one of two players flies to the other, and stays with him, unseen, until jump is held.

#include "attic/player/second_player.h"

#include "frame/added_rows.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"

const obj_player* partner_of(const obj_player& player) {
  if (player.is<obj_player2>()) return first<obj_player1>();
  return first<obj_player2>();
}

static void fly_to(obj_player& player, const obj_player& partner) {
  constexpr double speed = 16, arrives_within = 16;  // pixels
  const double gap = std::max(distance(player, partner), 1.0);
  player.hsp = speed * (partner.x - player.x) / gap;
  player.vsp = speed * (partner.y - player.y) / gap;
  for (int i = 0; i < 8; ++i) create_particle(player.x, player.y, Puff::step, 16);
  if (box_distance(player, partner) >= arrives_within) return;
  create_particle(player.x, player.y, Puff::poof);
  make<obj_coopplayerfollow>(partner.x, partner.y);
}

// Puts the player beside his partner again, safe for a second.
static void reappear(obj_player& player, const obj_player& partner) {
  player.xscale = partner.xscale;
  player.state = states::normal;
  player.input_buffer_jump = 0;
  player.hurted = player.visible = true;
  player.alarms[obj_player::blink_off] = 2;
  player.alarms[obj_player::safety_ends] = 60;
  create_particle(player.x, player.y, Puff::poof);
}

// The follower is seen in the player's place, until jump is held.
static void stay_with(obj_player& player, const obj_player& partner, obj_coopplayerfollow& follower) {
  player.x = partner.x;
  player.y = partner.y;
  player.hsp = player.vsp = 0;
  if (!player.key_jump2) return;
  reappear(player, partner);
  destroy(follower);
}

static void scr_player_gotoplayer(obj_player& player) {
  player.pogochargeactive = false;
  player.movespeed = 0;
  player.visible = false;
  const obj_player* partner = partner_of(player);
  if (!partner) return;
  if (auto* follower = first<obj_coopplayerfollow>()) stay_with(player, *partner, *follower);
  else fly_to(player, *partner);
}

static const AddedRows<StateRow> flight_to_partner = {
    {states::gotoplayer, scr_player_gotoplayer, traits::changed | traits::passing},
};
