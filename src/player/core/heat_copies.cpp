// The copies that tremble around a player who is furious in a fight. Each drifts off him for a moment, and then begins
// anew. It appears with the first drift in his fury, and vanishes as soon as the fury ends.

#include "player/core/heat_copies.h"

#include "frame/marks.h"
#include "level/cycle/finds/secrets.h"
#include "player/core/player.h"

DEFINE_KIND(obj_heatafterimage)

static bool player_is_furious() {
  const auto* fight = first<Fight>();
  return fight && fight->mood == Fight::furious;
}

static constexpr int frames_of_drift = 10;

void obj_heatafterimage::create() {
  persistent = true;
  alpha = 0.2;
  alarms[drifts_anew] = frames_of_drift + 3 * count<obj_heatafterimage>();  // so that no two copies move together
}

// Puts the copy back on the player, and lets it drift off in another direction.
void obj_heatafterimage::alarm(int) {
  alarms[drifts_anew] = frames_of_drift;
  Hspeed = chance_of_looks.real(-1, 1);
  Vspeed = chance_of_looks.real(-1, 1);
  const auto* player = first<obj_player1>();
  is_visible = player && player_is_furious();
  if (!player) return;
  x = player->x;
  y = player->y;
}

void obj_heatafterimage::end_step() {
  const auto* player = first<obj_player1>();
  const bool can_be_seen = player && player->visible && !on_secret_portal(*player);
  visible = is_visible && can_be_seen && player_is_furious();
  if (!player) return;
  constexpr double rises = 1;  // pixels a frame
  x += Hspeed + player->hsp;
  y += Vspeed + player->vsp - rises;
}
