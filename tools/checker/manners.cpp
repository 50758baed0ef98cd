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

static void note_chase(Dweller& enemy) {
  if (enemy.self.exists() && enemy.self->in(states::chase, states::charge, states::rage))
    enemy.last_chase = enemy.frames;
}

static void count_turns(Dweller& enemy) {
  if (enemy.frames % second == 0) enemy.turns = 0;
  if (!enemy.self || enemy.self->facing() == enemy.facing) return;
  ++enemy.turns;
  enemy.facing = enemy.self->facing();
}

static void count_frames_in_wall(Dweller& enemy) {
  const bool is_away = !enemy.self || enemy.self->state == states::secrethide;
  enemy.in_wall = !is_away && enemy.self->touching<obj_solid>() ? enemy.in_wall + 1 : 0;
}

static void count_frames_in_another(Dweller& enemy) {
  constexpr int same_place = 4;  // pixels
  bool shared = false;
  if (enemy.self)
    for (const auto& other : enemy.self->all_touching<obj_baddie>())
      shared |= std::abs(other.x - enemy.self->x) < same_place && std::abs(other.y - enemy.self->y) < same_place;
  enemy.in_another = shared ? enemy.in_another + 1 : 0;
}

// ---- Oddities ------------------------------------------------------------------------------------

// How an enemy has gone, unless it had a reason: it has run after the player, was beaten, or was in a blast.
static const char* odd_end_of(const Dweller& enemy) {
  if (enemy.self.exists()) return nullptr;
  const Box there = last_place_of(enemy);
  const bool has_just_run = enemy.last_chase && enemy.frames - *enemy.last_chase < 2 * second;
  if (has_just_run || is_beaten(enemy) || first_in<Blast>(there)) return nullptr;
  if (!global.baddieroom.holds(enemy.id)) return "is suddenly gone";
  if (enemy.at.y > room_height()) return "falls out of the room";
  return first_in<Stream>(there) ? "drowns" : "dies by itself";
}

static bool falls_at_first(const Dweller& enemy) {
  constexpr int settled = 8;     // frames after which an enemy on a floor stands still
  constexpr double in_fall = 3;  // pixels a frame
  const bool falls = enemy.frames == settled && enemy.self && !enemy.self->grounded && enemy.self->vsp > in_fall;
  return falls && enemy.self->placed() && !enemy.self->escape;
}

static const char* oddity_of(const Dweller& enemy) {  // nullptr: all is well
  if (const char* end = odd_end_of(enemy)) return end;
  if (enemy.turns > second / 3) return "trembles";
  if (enemy.in_wall > second / 2) return "stands in a wall";
  if (enemy.in_another > 2 * second) return "stands in another enemy";
  return falls_at_first(enemy) ? "hangs in the air, and falls" : nullptr;
}

const char* watch_enemy(Dweller& enemy) {
  ++enemy.frames;
  note_chase(enemy);
  count_turns(enemy);
  count_frames_in_wall(enemy);
  count_frames_in_another(enemy);
  const char* oddity = oddity_of(enemy);
  if (const obj_baddie* self = enemy.self.get()) enemy.at = {self->x, self->y};
  if (enemy.is_reported || !oddity) return nullptr;
  enemy.is_reported = true;
  return oddity;
}
