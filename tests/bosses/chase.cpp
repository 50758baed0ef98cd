#include "tests/bosses/chase.h"

#include "frame/solids.h"
#include "level/objects/blocks/blocks.h"
#include "tests/bosses/fighter.h"

static constexpr int column = 16;  // pixels: the width in which the bot searches the hallway step by step

// A wall in the upper half of the hallway, which hangs from the ceiling or stands on the floor.
static bool has_wall_at(int x) {
  constexpr int upper_end = 110, lower_end = 250;  // y
  return first_in<obj_solid>(Box{x, upper_end, x + column - 1, lower_end});
}

// Nothing stands on the floor there, or only what a run breaks.
static bool has_passage_at(int x) {
  constexpr int floor = 440, step = 20;  // y, and the height of a step
  const obj_solid* on_floor = first_in<obj_solid>(Box{x, floor - step, x + column - 1, floor});
  return !on_floor || first_in<obj_destructibles>(on_floor->box());
}

// The chef passes below a wall that hangs from the ceiling. The prankster would cling to it, so he has to land first.
static bool must_land_before_wall(const obj_player& player) {
  if (player.character != "N" || player.grounded) return false;
  constexpr int reach = 560;  // pixels ahead
  // A wall without a passage below it is open above: the prankster climbs over it.
  for (int x = pixel(player.x); x < player.x + reach; x += column)
    if (has_wall_at(x)) return has_passage_at(x + column);
  return false;
}

struct Ahead {
  bool wall = false;         // at the height of the player's head, and his run does not break it
  bool low_passage = false;  // begins here, or the player is still in it
};

// The player runs to the right. A low passage begins where something is before his head, but nothing before his feet.
// The passage ends where nothing is behind his head any more.
//
//                 +------+----------------+
//     behind_head |      | before_head    |
//                 +------o----------------+
//                        | before_feet    |
//                        +----------------+
static Ahead look_ahead(const obj_player& player) {
  constexpr int reach = 140, behind = 40;  // pixels in front of the player, and behind him
  const int x = pixel(player.x), y = pixel(player.y);
  const int head = y - 16, waist = y + 10, knees = y + 16, feet = y + 40;
  const Box before_head{x, head, x + reach, waist}, before_feet{x, knees, x + reach, feet};
  const Box behind_head{x - behind, head, x, waist};
  const obj_solid* solid = first_in<obj_solid>(before_head);
  const bool wall = solid && !first_in<obj_destructibles>(solid->box());
  const bool has_gap_below = !first_in<obj_solid>(before_feet);
  return {.wall = wall, .low_passage = (wall && has_gap_below) || first_in<obj_solid>(behind_head)};
}

void run_from_giant_head(Fighter& bot) {
  const obj_player& player = bot.stage.player();
  const Ahead ahead = look_ahead(player);
  const bool must_land = must_land_before_wall(player);
  bot.stage.hold(Key::right);
  if (must_land && player.vsp >= 0) {
    bot.stage.hold(Key::attack, Key::down);
    return;
  }

  const bool runs = !player.in(states::normal, states::crouch, states::pogo);
  const bool can_start_run = !ahead.low_passage && !must_land && player.state == states::normal;
  if (runs || can_start_run) bot.stage.hold(Key::attack);
  if (can_start_run) bot.stage.tap(Key::slap);  // a dash, which becomes a run

  const bool must_climb = ahead.wall || !player.grounded;
  if (ahead.low_passage) bot.stage.hold(Key::down);
  else if (must_climb) bot.stage.hold(Key::jump);
}
