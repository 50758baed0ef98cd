// The first player: the chef, or the prankster in his place, takes turns with the rider.

#include "player/core/who_is_played.h"

#include "player/core/player.h"
#include "sprites.h"

bool prankster_is_played() {
  const auto& players = obj_player1::kind.members;  // first<obj_player1>() would miss a frozen player
  if (players.empty()) return false;
  const auto& player = static_cast<const obj_player1&>(*players.front());
  return player.is_prankster() || !player.isvavazuz;  // by his moves, or only by his looks
}

// Both players get the chef's moves (character "P"). `isvavazuz` says which of them looks like the chef.
void cast_chefs(bool chef_leads) {
  for (auto& player : all<obj_player>()) {
    player.character = "P";
    player.isvavazuz = player.is<obj_player1>() == chef_leads;
    player.scr_characterspr();
  }
}

struct Turn {
  bool rides;
  int state;
  Sprite pose;
  const char* voice;
};

static void play_as(const Turn& turn) {
  auto* player = first<obj_player1>();
  if (!player) return;
  player->visible = true;
  player->isvavevar = player->vedir = turn.rides;  // the rider begins on his rat
  player->state = turn.state;
  player->jumpAnim = false;
  player->sprite = turn.pose;
  sound_event_instance_release(player->snd_voiceok);
  player->snd_voiceok = sound_event_create_instance(turn.voice);
}

void scr_switchvavevar() {
  play_as({.rides = true, .state = states::ratmount, .pose = spr_player_ratmountidle,
           .voice = "event:/sfx/voice/gusok"});
}
void scr_switchvavazuz() {
  play_as({.rides = false, .state = states::normal, .pose = spr_player_idle, .voice = "event:/sfx/voice/ok"});
}
