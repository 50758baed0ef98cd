// The way out of a level

#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/run/random_runs.h"
#include "level/cycle/run/rank.h"
#include "level/cycle/run/run.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_exitgate)

obj_exitgate::obj_exitgate() {
  sprite = spr_exitgate;
  frame_speed = 0.35;
  depth = 103;
}

void obj_exitgate::room_start() {
  if (!drop || !global.panic) return;
  if (drop_y == 0) drop_y = y;
  constexpr double held_above = 400;  // pixels
  y = drop_y - held_above;
  hand_y = y;
  state = held;
}

void obj_exitgate::step() {
  const bool is_open = sprite == spr_exitgate_open;  // and stays so
  if (!is_open && (in_escape() || exit_is_rush_door())) {
    sprite = spr_exitgate_open;
    scr_create_uparrowhitbox(*this);
  }
  auto* player = first<obj_player1>();
  if (!player) return;
  if (state != standing) return come_down(*player);
  if (exit_is_rush_door() && asked_to_enter(*this)) return enter_rush_door(*player);
  if (!lets_out()) return;
  global.noisejetpack = false;  // lasts no longer than the level
  player->x = x;
  scr_do_rank();
}

// The gate in the entrance hall ends the game, and is open only on the way out of the tower.
bool obj_exitgate::lets_out() const {
  const bool out_of_tower = current_room() == "tower_entrancehall";
  const bool ends_a_run = out_of_tower ? global.leveltosave == "exit" : !global.leveltosave.empty();
  return ends_a_run && in_escape() && asked_to_enter(*this);
}

void obj_exitgate::come_down(const obj_player& player) {
  constexpr double falls_within = 300;  // pixels to either side of the player
  if (state == held && std::abs(player.x - x) > falls_within) return;
  state = falling;
  vsp += 0.5;
  y = std::min(y + vsp, drop_y);
  hand_y -= vsp;  // the hand has let go, and goes up
  if (y < drop_y) return;
  state = standing;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  shake(3, 3);
}

bool obj_exitgate::bars_pause() const { return has_player_in(*this, states::door); }

void obj_exitgate::draw() {
  draw_self();
  constexpr double hand_above = 112;  // pixels
  if (state != standing) draw::sprite(spr_exitgate_hand, 0, x, hand_y - hand_above);
}
