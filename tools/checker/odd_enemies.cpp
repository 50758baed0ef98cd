// Finds enemies that behave oddly.

#include "frame/solids.h"
#include "global.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/movers/water.h"
#include "level/objects/toys/golf.h"
#include "player/core/player.h"
#include "tools/checker/watch.h"

static constexpr int second = 60;

// An enemy's last seen place, with a cell around it
static Box last_place_of(const Dweller& enemy) {
  constexpr int legs = 30;  // pixels below its origin
  const int x = pixel(enemy.at.x), y = pixel(enemy.at.y);
  return Box{x, y, x, y + legs}.grown(cell);
}

// A player, his explosion or a ball has beaten an enemy that is gone, if one of them is where it was.
bool is_beaten(const Dweller& enemy) {
  const Box there = last_place_of(enemy);
  return !enemy.self.exists() &&
         (first_in<obj_player>(there) || first_in<obj_pizzaball>(there) || first_in<obj_playerexplosion>(there));
}

// ---- What is counted after every frame ----------------------------------------------------------

static bool is_in_wall(const obj_baddie& enemy) {
  return enemy.state != states::secrethide && enemy.touching<obj_solid>();
}

static bool is_in_another(const obj_baddie& enemy) {
  constexpr int same_place = 4;  // pixels
  for (const auto& other : enemy.all_touching<obj_baddie>())
    if (std::abs(other.x - enemy.x) < same_place && std::abs(other.y - enemy.y) < same_place) return true;
  return false;
}

static void count_frame(Dweller& enemy) {
  ++enemy.frames;
  if (enemy.frames % second == 0) enemy.turns = 0;
  if (enemy.self.exists() && enemy.self->in(states::chase, states::charge, states::rage))
    enemy.last_chase = enemy.frames;

  const bool is_awake = static_cast<bool>(enemy.self);
  enemy.in_wall = is_awake && is_in_wall(*enemy.self) ? enemy.in_wall + 1 : 0;
  enemy.in_another = is_awake && is_in_another(*enemy.self) ? enemy.in_another + 1 : 0;
  if (!is_awake || enemy.self->facing() == enemy.facing) return;
  enemy.facing = enemy.self->facing();
  ++enemy.turns;
}

// ---- Oddities ------------------------------------------------------------------------------------

// How an enemy has gone, or nullptr if it had a reason: it has run after the player, was beaten, or was in a blast.
static const char* odd_end_of(const Dweller& enemy) {
  const Box there = last_place_of(enemy);
  const bool has_just_run = enemy.last_chase && enemy.frames - *enemy.last_chase < 2 * second;
  if (has_just_run || is_beaten(enemy) || first_in<Blast>(there)) return nullptr;
  if (!global.baddieroom.holds(enemy.id)) return "is suddenly gone";
  if (enemy.at.y > room_height()) return "falls out of the room";
  return first_in<Stream>(there) ? "drowns" : "dies by itself";
}

// An enemy that was placed above a floor falls down to it as the player comes in.
static bool falls_at_first(const Dweller& enemy) {
  constexpr int settled = 8;     // frames after which an enemy on a floor stands still
  constexpr double in_fall = 3;  // pixels a frame
  if (enemy.frames != settled || !enemy.self || !enemy.self->placed() || enemy.self->escape) return false;
  return !enemy.self->grounded && enemy.self->vsp > in_fall;
}

static const char* oddity_of(const Dweller& enemy) {  // nullptr: all is well
  constexpr int most_turns = 20;                                          // in a second
  constexpr int most_in_wall = second / 2, most_in_another = 2 * second;  // frames
  if (!enemy.self.exists()) return odd_end_of(enemy);
  if (enemy.turns > most_turns) return "trembles";
  if (enemy.in_wall > most_in_wall) return "stands in a wall";
  if (enemy.in_another > most_in_another) return "stands in another enemy";
  return falls_at_first(enemy) ? "hangs in the air, and falls" : nullptr;
}

const char* watch_enemy(Dweller& enemy) {
  count_frame(enemy);
  const char* oddity = oddity_of(enemy);
  if (const obj_baddie* self = enemy.self.get()) enemy.at = {self->x, self->y};
  if (enemy.is_reported || !oddity) return nullptr;
  enemy.is_reported = true;
  return oddity;
}
