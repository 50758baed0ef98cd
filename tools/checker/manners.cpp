// Finds enemies that behave oddly.

#include "global.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/movers/water.h"
#include "level/objects/toys/golf.h"
#include "player/core/player.h"
#include "tools/checker/watch.h"

static constexpr int second = 60;

static Box where_he_was(const Dweller& one) {
  return Box{pixel(one.at.x), pixel(one.at.y), pixel(one.at.x), pixel(one.at.y) + 30}.grown(cell);
}

bool is_beaten(const Dweller& one) {
  const Box there = where_he_was(one);
  return !one.self.exists() &&
         (first_in<obj_player>(there) || first_in<obj_pizzaball>(there) || first_in<obj_playerexplosion>(there));
}

// An enemy is odd if it is gone without having run after the player, been beaten, or come into a blast.
static const char* leaves_by_himself(Dweller& one) {
  if (one.self.exists()) {
    if (one.self->in(states::chase, states::charge, states::rage)) one.ran = one.frames;
    return nullptr;
  }
  const Box there = where_he_was(one);
  if (one.frames - one.ran < 2 * second || is_beaten(one) || first_in<Blast>(there)) return nullptr;
  if (!global.baddieroom.holds(one.id)) return "is suddenly gone";
  if (one.at.y > room_height()) return "falls out of the room";
  return first_in<Stream>(there) ? "drowns" : "dies by himself";
}

static const char* trembles(Dweller& one) {
  if (one.frames % second == 0) one.turns = 0;
  if (one.self && one.self->facing() != one.facing) ++one.turns, one.facing = one.self->facing();
  return one.turns > second / 3 ? "trembles" : nullptr;
}

static const char* stands_in_a_wall(Dweller& one) {
  const bool hides = !one.self || one.self->state == states::secrethide;
  one.in_wall = !hides && one.self->touching<obj_solid>() ? one.in_wall + 1 : 0;
  return one.in_wall > second / 2 ? "stands in a wall" : nullptr;
}

static const char* is_one_with_another(Dweller& one) {
  bool shared = false;
  if (one.self)
    for (const auto& other : one.self->all_touching<obj_baddie>())
      shared |= std::abs(other.x - one.self->x) < 4 && std::abs(other.y - one.self->y) < 4;
  one.in_another = shared ? one.in_another + 1 : 0;
  return one.in_another > 2 * second ? "is one with another" : nullptr;
}

static const char* hangs_in_the_air(Dweller& one) {
  const bool falls = one.frames == 8 && one.self && !one.self->grounded && one.self->vsp > 3;
  return falls && one.self->placed() && !one.self->escape ? "hangs in the air, and falls" : nullptr;
}

const char* oddity_of(Dweller& one) {
  static constexpr const char* (*manners[])(Dweller&) = {leaves_by_himself, trembles, stands_in_a_wall,
                                                         is_one_with_another, hangs_in_the_air};
  ++one.frames;
  const char* oddity = nullptr;
  for (const auto manner : manners)
    if (const char* odd = manner(one); odd && !oddity) oddity = odd;
  if (const obj_baddie* self = one.self.get()) one.at = {self->x, self->y};
  return std::exchange(one.told, one.told || oddity) ? nullptr : oddity;
}
