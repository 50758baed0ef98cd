#include "level/cycle/escape/chasers.h"

#include <numbers>

#include "enemies/framework/hurtboxes.h"
#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/escape.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/run/losing.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"

DEFINE_KIND(CarryingGhost)
DEFINE_KIND(obj_lapghost)
DEFINE_KIND(obj_ghostfollow)
DEFINE_KIND(obj_skorvexe)

static bool fair_game(const obj_player& player) { return !chasers_wait_for(&player); }

// ---- Being carried back ------------------------------------------------------------------------

void CarryingGhost::rest(int frames) {
  state = resting;
  alarms[0] = frames;
}

void CarryingGhost::step() {
  auto* player = first<obj_player1>();
  if (!player) return;
  visible = !exists<obj_ghostcollectibles>();
  alpha = Approach(alpha, state == resting ? 0.3 : 1, 0.05);
  if (state == carrying) carry(*player);
  else if (state == chasing && fair_game(*player)) chase(*player);
  // A rest counts down only while the player can run away.
  else if (state == resting && !fair_game(*player)) alarms[0] = alarms[0].left() + 1;
}

void CarryingGhost::touch(obj_player& player) {
  if (state == chasing && fair_game(player) && player.state != states::chainsaw) seize(player);
}

void CarryingGhost::seize(obj_player& player) {
  state = player.state = carrying;
  player.hsp = player.vsp = player.movespeed = 0;
  player.sprite = player.isvavevar ? spr_player_ratmounthurt : player.spr_hurt;
  carried_ = 0;
  sound_event_one_shot("event:/QVMsfx/johnghostboo");
  notification_push(Notice::caught_by_ghost, {current_room()});
}

void CarryingGhost::carry(obj_player& player) {
  constexpr int fade = 20;
  if (player.state != states::ghostcaught) return clean_up();
  if (++carried_ == fade) player.x = player.roomstartx, player.y = player.roomstarty;
  alpha = player.alpha = std::abs(carried_ - fade) / double{fade};
  x = player.x;
  y = player.y - 50;
  if (carried_ < 2 * fade) return;
  let_go(player);
  rest(120);
  has_carried();
}

// Lets go of a player who is still being carried, so that he does not stay transparent.
void CarryingGhost::clean_up() {
  auto* player = first<obj_player1>();
  if (state != carrying || !player) return;
  rest(120);
  player->alpha = 1;
  if (player->state == states::ghostcaught) let_go(*player);
}

// ---- The third lap -----------------------------------------------------------------------------

obj_lapghost::obj_lapghost() {
  persistent = true;
  sprite = spr_lapghost;
}

void obj_lapghost::room_start() {
  clean_up();  // it may have seized the player in a doorway
  has_carried();
  rest(120);
}

void obj_lapghost::has_carried() {
  trail_.clear();
  if (const auto* player = first<obj_player1>()) x = player->x, y = player->y;
}

// Records the player's path also while it rests, so that the ghost wakes up right behind him.
void obj_lapghost::step() {
  CarryingGhost::step();
  sprite = state == carrying ? spr_lapghost_carry : spr_lapghost;
  const auto* player = first<obj_player1>();
  if (player && state == resting && fair_game(*player)) chase(*player);
}

void obj_lapghost::chase(const obj_player& player) {
  trail_.push_back({player.x, player.y});
  if (trail_.size() <= 90) return;
  if (trail_.front().x != x) scale_x = sign(trail_.front().x - x);
  x = trail_.front().x;
  y = trail_.front().y;
  trail_.erase(trail_.begin());
}

// ---- Through the walls -------------------------------------------------------------------------

obj_ghostfollow::obj_ghostfollow() { sprite = spr_ghostfollow; }

void obj_ghostfollow::create() { start_x = x, start_y = y; }

// Places the ghost behind the player, so that he does not run into it blindly. With `cindermoor` it starts closer.
void obj_ghostfollow::room_start() {
  const auto* player = first<obj_player1>();
  if (!persistent || !player) return;
  x = player->x + (global.cindermoor ? 300 : -500 * player->facing());
  y = player->y - 300;
  start_x = x;
  start_y = y;
  if (player->targetDoor == "LAP") rest(120);  // gives the player time to look round after the portal
}

void obj_ghostfollow::step() {
  CarryingGhost::step();
  sprite = state == carrying ? spr_ghostfollow_carry : spr_ghostfollow;
}

void obj_ghostfollow::chase(const obj_player& player) {
  const double way = distance(*this, player);
  hunts |= persistent || way <= 400;
  if (!hunts || way < 1) return;
  const double share = std::min((global.panic ? 6 : 4) / way, 1.0);
  scale_x = player.x < x ? -1 : 1;
  x += (player.x - x) * share;
  y += (player.y - y) * share;
  if (pointer_) return;
  pointer_ = make<obj_objecticontracker>(x, y);
  pointer_->objectID = this;
  pointer_->sprite = room_facts().trick_or_treat ? spr_icon_ghostfollowpumpkin : spr_icon_ghostfollow;
}

void obj_ghostfollow::seize(obj_player& player) {
  const bool for_good = persistent || (room_facts().trick_or_treat && global.laps >= 1);
  if (!for_good) return CarryingGhost::seize(player);
  sound_event_one_shot("event:/QVMsfx/laughdistorted");
  lose_the_escape();
}

// Sends all ghosts back to sleep, or one might wait where the player is put down.
void obj_ghostfollow::has_carried() {
  notification_push(Notice::pumpkin_run_left, {current_room()});
  for (auto& each : all<obj_ghostfollow>())
    if (!each.persistent) each.go_back_to_sleep();
}

void obj_ghostfollow::go_back_to_sleep() {
  x = start_x;
  y = start_y;
  hunts = false;
  if (pointer_) remove(*pointer_);
}

// ---- The last laps -----------------------------------------------------------------------------

obj_skorvexe::obj_skorvexe() {
  persistent = true;
  sprite = spr_skorvexe;
  frame_speed = 0.35;
  depth = -20;
}

void obj_skorvexe::room_start() {
  if (const auto* player = first<obj_player1>()) x = player->x, y = player->y - 400;
  speed = 0;
  direction = 90;
}

void obj_skorvexe::step() {
  const auto* player = first<obj_player1>();
  visible = !exists<obj_ghostcollectibles>();
  if (!player || !fair_game(*player)) return;
  constexpr double degree = std::numbers::pi / 180;
  direction = angle_rotate(direction, std::atan2(player->y - y, player->x - x) / degree, 3);
  speed = Approach(speed, 7, 0.05);
  x += speed * std::cos(direction * degree);
  y += speed * std::sin(direction * degree);
  scale_x = player->x < x ? -1 : 1;
}

void obj_skorvexe::be_driven_off() {
  for (int i = 0; i < 6; ++i) {
    const Point at{x + chance_of_looks.real(-100, 100), y + chance_of_looks.real(-100, 100)};
    make<obj_balloonpop>(at.x, at.y).sprite = spr_shotgunimpact;
  }
  x = room_width() / 2;
  y = -350;
}

void obj_skorvexe::touch(obj_player& player) {
  if (player.state == states::mortattack) be_driven_off();
  else if (fair_game(player) && !player.instakillmove && player.state != states::handstandjump)
    hurt_with_flash(*this, player);
}
