// Ghosts, which carry the player back: see chasers.h

#include "frame/marks.h"
#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/escape.h"
#include "level/cycle/escape/portals.h"
#include "level/cycle/finds/pickup.h"
#include "level/cycle/run/losing.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"

DEFINE_KIND(CarryingGhost)
DEFINE_KIND(obj_lapghost)
DEFINE_KIND(obj_ghostfollow)

// ---- Ghosts that carry the player back ---------------------------------------------------------

void CarryingGhost::rest() {
  state = resting;
  alarms[rest_ends] = 120;  // frames
}

// The rest is the player's time to run away, so it does not pass while he cannot.
void CarryingGhost::step() {
  auto* player = first<obj_player1>();
  if (!player) return;
  visible = !exists<SecretRoom>();
  alpha = Approach(alpha, state == resting ? 0.3 : 1, 0.05);
  const bool can_run = !chasers_wait_for(player);
  if (state == carrying) carry(*player);
  else if (state == chasing && can_run) chase(*player);
  else if (state == resting && !can_run) alarms[rest_ends] = alarms[rest_ends].left() + 1;
}

void CarryingGhost::touch(obj_player& player) {
  const bool in_hit_stop = player.state == states::chainsaw;  // the ghost seizes him after it
  if (state == chasing && !in_hit_stop && !chasers_wait_for(&player)) seize(player);
}

void CarryingGhost::seize(obj_player& player) {
  state = carrying;
  player.state = states::ghostcaught;
  player.visible = true;  // also if the ghost has pulled him out of a tube
  player.hsp = player.vsp = player.movespeed = 0;
  player.sprite = player.isvavevar ? spr_player_ratmounthurt : player.spr_hurt;
  carried = 0;
  sound_event_one_shot("event:/QVMsfx/johnghostboo");
  notification_push(Notice::caught_by_ghost);
}

void CarryingGhost::carry(obj_player& player) {
  constexpr int fade = 20;  // frames until the player is gone, and again until he is back
  if (player.state != states::ghostcaught) return drop_player();
  ++carried;
  if (carried == fade) {
    player.x = player.roomstartx;
    player.y = player.roomstarty;
  }
  alpha = player.alpha = std::abs(carried - fade) / double{fade};
  x = player.x;
  y = player.y - 50;
  if (carried < 2 * fade) return;
  set_free(player);
  rest();
  after_carrying();
}

// Ends a carry early, so that the player does not stay transparent.
void CarryingGhost::drop_player() {
  auto* player = first<obj_player1>();
  if (state != carrying || !player) return;
  rest();
  player->alpha = 1;
  if (player->state == states::ghostcaught) set_free(*player);
}

// ---- The ghost of the third lap ----------------------------------------------------------------

obj_lapghost::obj_lapghost() {
  persistent = true;
  sprite = spr_lapghost;
}

void obj_lapghost::room_start() {
  drop_player();  // the ghost may have seized him in a doorway
  begin_trail();
  rest();
}

void obj_lapghost::begin_trail() {
  trail.clear();
  if (const auto* player = first<obj_player1>()) {
    x = player->x;
    y = player->y;
  }
}

// The ghost follows also while it rests, so that it wakes up right behind the player.
void obj_lapghost::step() {
  CarryingGhost::step();
  sprite = state == carrying ? spr_lapghost_carry : spr_lapghost;
  const auto* player = first<obj_player1>();
  if (state == carrying || chasers_wait_for(player)) return;
  trail.push_back({player->x, player->y});
  constexpr std::size_t frames_behind = 90;
  if (trail.size() > frames_behind) follow_trail();
}

void obj_lapghost::follow_trail() {
  if (trail.front().x != x) scale_x = sign(trail.front().x - x);
  x = trail.front().x;
  y = trail.front().y;
  trail.erase(trail.begin());
}

// ---- The ghost that flies through walls --------------------------------------------------------

obj_ghostfollow::obj_ghostfollow() { sprite = spr_ghostfollow; }

// Places the ghost of the last lap behind the player, so that he does not run into it blindly. With the option
// `cindermoor` it starts closer, and always to the right of him.
void obj_ghostfollow::room_start() {
  const auto* player = first<obj_player1>();
  if (!is_of_last_lap() || !player) return;
  constexpr double behind = 500, to_the_right = 300, above = 300;  // pixels
  start_x = x = player->x + (global.cindermoor ? to_the_right : -behind * player->facing());
  start_y = y = player->y - above;
  if (player->targetDoor == to_next_lap) rest();  // the player has time to look round after the portal
}

void obj_ghostfollow::step() {
  CarryingGhost::step();
  sprite = state == carrying ? spr_ghostfollow_carry : spr_ghostfollow;
}

void obj_ghostfollow::chase(const obj_player& player) {
  constexpr double wakes_within = 400;  // pixels
  const double apart = distance(*this, player);
  const double speed = global.panic ? 6 : 4;  // pixels a frame
  hunts |= is_of_last_lap() || apart <= wakes_within;
  if (!hunts || apart < 1) return;
  const double share = std::min(speed / apart, 1.0);  // of the way to the player
  scale_x = player.x < x ? -1 : 1;
  x += (player.x - x) * share;
  y += (player.y - y) * share;
  if (!pointer) show_pointer();
}

void obj_ghostfollow::show_pointer() {
  pointer = make<obj_objecticontracker>(x, y);
  pointer->objectID = this;
  pointer->sprite = room_facts().trick_or_treat ? spr_icon_ghostfollowpumpkin : spr_icon_ghostfollow;
}

void obj_ghostfollow::seize(obj_player& player) {
  const bool is_on_later_halloween_lap = room_facts().trick_or_treat && global.laps >= 1;
  const bool ends_run = is_of_last_lap() || is_on_later_halloween_lap;
  if (!ends_run) return CarryingGhost::seize(player);
  sound_event_one_shot("event:/QVMsfx/laughdistorted");
  lose_the_escape();
  if (player.state == states::timesup) player.state = states::gameover;  // the ghost takes him along
}

// Sends all ghosts home, or one might wait where the player is put down.
void obj_ghostfollow::after_carrying() {
  notification_push(Notice::pumpkin_run_left);  // also in the graveyard, which has no such run
  for (auto& ghost : all<obj_ghostfollow>())
    if (!ghost.is_of_last_lap()) ghost.go_home();  // that one never stops hunting
}

void obj_ghostfollow::go_home() {
  x = start_x;
  y = start_y;
  hunts = false;
  if (pointer) remove(*pointer);
}
