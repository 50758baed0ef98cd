// What lies ahead of an enemy: walls, doorways, ledges, and water or spikes that would kill it.

#include "enemies/framework/baddie.h"
#include "frame/solids.h"
#include "level/objects/blows/spikes.h"
#include "level/objects/movers/water.h"
#include "level/objects/passages/hallways.h"

// A doorway stops only enemies that leave the room, so that one that stands in it can come back.
bool obj_baddie::at_wall(double reach, Walls which) const {
  for (const auto& hallway : all_touching<obj_hallway>(x + reach, y))
    if (hallway.scale_x * reach > 0) return true;
  if (which == doorways) return false;
  if (which == solids) return touching<obj_solid>(x + reach, y);
  const bool can_walk_up = touching<obj_slope>(x + reach, y) && !scr_solid(x + sign(reach), y - 4);  // no wall is on it
  return scr_solid(x + reach, y) && !can_walk_up;
}

bool obj_baddie::ground_ends() const {
  constexpr double ahead = 15, deepest_step = 31;  // pixels
  return !scr_solid(x + ahead * facing(), y + deepest_step);
}

static bool dies_at(const obj_baddie& enemy, double x, double y) {
  return (!enemy.breed->spike_proof && enemy.touching<obj_spike>(x, y)) ||
         (!enemy.breed->swims && enemy.touching<Stream>(x, y + 1));
}

// Frames of a fall of so many pixels. With a gravity of 0.5, drop = 0.25 * frames * frames.
static int fall_time(double drop) { return static_cast<int>(std::ceil(std::sqrt(4 * drop))); }

// The `x` of an enemy after so many frames at this speed. Walls at the height `y` stop it.
static double drift(const obj_baddie& enemy, double x, double y, double speed, int frames) {
  for (int frame = 0; frame < frames; ++frame)
    if (!enemy.scr_solid(x + speed, y)) x += speed;
  return x;
}

// Follows the fall in small steps. Returns false for an enemy that is already in water or spikes, because turning would
// not help it.
bool obj_baddie::danger(double reach, double speed) const {
  if (!grounded || reach == 0 || dies_at(*this, x, y)) return false;
  constexpr double step = cell / 4, deepest = 10 * cell;  // pixels
  double there = x + reach, drop = 0;
  while (!dies_at(*this, there, y + drop)) {
    const bool lands = scr_solid(there, y + drop + 1);
    if (lands || drop >= deepest) return false;
    const int frames = fall_time(drop + step) - fall_time(drop);
    drop += step;
    there = drift(*this, there, y + drop, speed, frames);
  }
  return true;
}

// Looks straight down, so far ahead that the enemy can still turn with its middle on firm ground. Then looks where a
// leap off the edge would end at this speed.
bool obj_baddie::danger_ahead() const {
  const double next_steps = 2 * hsp;
  return danger(next_steps + cell * sign(hsp)) || danger(next_steps, hsp);
}

// Pixels that the enemy can go to the right before a doorway stops it, or to the left if negative. The search ends at
// its speed, because one more whole pixel can lead past a doorway's far end.
static double way_to_doorway(const obj_baddie& enemy) {
  const int direction = sign(enemy.hsp);
  double way = 0;
  while (std::abs(way) < std::abs(enemy.hsp) && !enemy.at_wall(way + direction, obj_baddie::doorways)) way += direction;
  return way;
}

void obj_baddie::scr_collide() {
  const bool is_taken_along = thrown || in(states::ghostpossess, states::ratgrabbed);
  if (is_taken_along || hsp == 0 || !at_wall(hsp, doorways)) return Thing::scr_collide();
  hsp = way_to_doorway(*this);
  Thing::scr_collide();
  hsp = 0;
}
