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

bool is_beaten(const Dweller& enemy) {
  const Box there = last_place_of(enemy);
  return !enemy.self.exists() &&
         (first_in<obj_player>(there) || first_in<obj_pizzaball>(there) || first_in<obj_playerexplosion>(there));
}

static void note_chase(Dweller& enemy) {
  if (enemy.self.exists() && enemy.self->in(states::chase, states::charge, states::rage))
    enemy.last_chase = enemy.frames;
}

// ---- Oddities: each function counts on after every frame, and returns nullptr if all is well ------

// An enemy may go after it has run after the player, when it is beaten, or in a blast.
static const char* goes_without_reason(Dweller& enemy) {
  if (enemy.self.exists()) return nullptr;
  const Box there = last_place_of(enemy);
  const bool has_just_run = enemy.frames - enemy.last_chase < 2 * second;
  if (has_just_run || is_beaten(enemy) || first_in<Blast>(there)) return nullptr;
  if (!global.baddieroom.holds(enemy.id)) return "is suddenly gone";
  if (enemy.at.y > room_height()) return "falls out of the room";
  return first_in<Stream>(there) ? "drowns" : "dies by himself";
}

static const char* trembles(Dweller& enemy) {
  if (enemy.frames % second == 0) enemy.turns = 0;
  if (enemy.self && enemy.self->facing() != enemy.facing) {
    ++enemy.turns;
    enemy.facing = enemy.self->facing();
  }
  return enemy.turns > second / 3 ? "trembles" : nullptr;
}

static const char* stands_in_a_wall(Dweller& enemy) {
  const bool is_away = !enemy.self || enemy.self->state == states::secrethide;
  enemy.in_wall = !is_away && enemy.self->touching<obj_solid>() ? enemy.in_wall + 1 : 0;
  return enemy.in_wall > second / 2 ? "stands in a wall" : nullptr;
}

static const char* stands_in_another(Dweller& enemy) {
  constexpr int same_place = 4;  // pixels
  bool shared = false;
  if (enemy.self)
    for (const auto& other : enemy.self->all_touching<obj_baddie>())
      shared |= std::abs(other.x - enemy.self->x) < same_place && std::abs(other.y - enemy.self->y) < same_place;
  enemy.in_another = shared ? enemy.in_another + 1 : 0;
  return enemy.in_another > 2 * second ? "stands in another enemy" : nullptr;
}

static const char* hangs_in_the_air(Dweller& enemy) {
  constexpr int settled = 8;     // frames after which an enemy on a floor stands still
  constexpr double in_fall = 3;  // pixels a frame
  const bool falls = enemy.frames == settled && enemy.self && !enemy.self->grounded && enemy.self->vsp > in_fall;
  return falls && enemy.self->placed() && !enemy.self->escape ? "hangs in the air, and falls" : nullptr;
}

const char* watch_enemy(Dweller& enemy) {
  ++enemy.frames;
  note_chase(enemy);
  const char* oddity = nullptr;
  for (const auto ask : {goes_without_reason, trembles, stands_in_a_wall, stands_in_another, hangs_in_the_air}) {
    const char* answer = ask(enemy);  // also once an oddity is found: the functions count frames
    if (!oddity) oddity = answer;
  }
  if (const obj_baddie* self = enemy.self.get()) enemy.at = {self->x, self->y};
  if (enemy.told || !oddity) return nullptr;
  enemy.told = true;
  return oddity;
}
