#include "tools/checker/odd_enemies.h"

#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/movers/water.h"
#include "level/objects/toys/golf/golf.h"
#include "player/core/player.h"

WatchedEnemy::WatchedEnemy(const obj_baddie& enemy)
    : self_(enemy), id_(enemy.id()), at_{enemy.x, enemy.y}, facing_(enemy.facing()) {
  const std::string name =
      enemy.placed() ? placed_name(enemy) : concat(current_room(), ": a new ", enemy.own_kind().name);
  name_ = concat(name, " at ", pixel(enemy.x), ",", pixel(enemy.y));
}

// The place where the enemy was last seen, with a cell around it
Box WatchedEnemy::last_place() const {
  constexpr int legs = 30;  // pixels below its origin
  const int x = pixel(at_.x), y = pixel(at_.y);
  return Box{x, y, x, y + legs}.grown(cell);
}

// True if the enemy is gone, and what can have beaten it is where it was: a player, his explosion or a ball.
bool WatchedEnemy::is_beaten() const {
  const Box there = last_place();
  return is_gone() &&
         (first_in<obj_player>(there) || first_in<obj_pizzaball>(there) || first_in<obj_playerexplosion>(there));
}

// ---- What is counted after every frame ----------------------------------------------------------

static bool is_in_wall(const obj_baddie& enemy) {
  return enemy.state != states::secrethide && enemy.scr_solid(enemy.x, enemy.y);
}

static bool is_in_another(const obj_baddie& enemy) {
  constexpr int same_place = 4;  // pixels
  for (const auto& other : enemy.all_touching<obj_baddie>())
    if (std::abs(other.x - enemy.x) < same_place && std::abs(other.y - enemy.y) < same_place) return true;
  return false;
}

void WatchedEnemy::count_frame() {
  ++frames_;
  if (frames_ % second == 0) turns_ = 0;
  if (self_.exists() && self_->in(states::chase, states::charge, states::rage)) last_chase_ = frames_;

  const bool is_awake = static_cast<bool>(self_);  // a Ref to a sleeping enemy tests false
  in_wall_ = is_awake && is_in_wall(*self_) ? in_wall_ + 1 : 0;
  in_another_ = is_awake && is_in_another(*self_) ? in_another_ + 1 : 0;
  if (!is_awake || self_->facing() == facing_) return;
  facing_ = self_->facing();
  ++turns_;
}

// ---- Oddities ------------------------------------------------------------------------------------

// How the enemy has gone, or nullptr if it had a reason: it has run after the player, was beaten, or was in a blast.
const char* WatchedEnemy::odd_end() const {
  const Box there = last_place();
  const bool has_just_run = last_chase_ && frames_ - *last_chase_ < 2 * second;
  if (has_just_run || is_beaten() || first_in<Blast>(there)) return nullptr;
  if (!global.baddieroom.holds(id_)) return "is suddenly gone";
  if (at_.y > room_height()) return "falls out of the room";
  return first_in<Stream>(there) ? "drowns" : "dies by itself";
}

// An enemy that was placed above a floor falls down to it as the player comes in.
bool WatchedEnemy::falls_at_first() const {
  constexpr int settled = 8;     // frames after which an enemy on a floor stands still
  constexpr double in_fall = 3;  // pixels a frame
  if (frames_ != settled || !self_ || !self_->placed() || self_->escape) return false;
  return !self_->grounded && self_->vsp > in_fall;
}

const char* WatchedEnemy::oddity() const {
  constexpr int most_turns = 20;                                          // in a second
  constexpr int most_in_wall = second / 2, most_in_another = 2 * second;  // frames
  if (is_gone()) return odd_end();
  if (turns_ > most_turns) return "trembles";
  if (in_wall_ > most_in_wall) return "stands in a wall";
  if (in_another_ > most_in_another) return "stands in another enemy";
  return falls_at_first() ? "hangs in the air, and falls" : nullptr;
}

std::string WatchedEnemy::watch() {
  count_frame();
  const char* what_is_odd = oddity();
  if (const obj_baddie* self = self_.get()) at_ = {self->x, self->y};
  if (is_reported_ || !what_is_odd) return "";
  is_reported_ = true;
  return concat(name_, " ", what_is_odd);
}
