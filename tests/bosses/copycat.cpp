#include "bosses/copy/clones.h"
#include "bosses/copy/fakepep.h"
#include "frame/solids.h"
#include "level/objects/blocks/blocks.h"
#include "sprites.h"
#include "tests/bosses/manners.h"

// Where the gap in a row of clones is, or the middle as long as no gap shows. `row`: the clones' x, from left to right.
static double gap_in(const std::vector<double>& row) {
  constexpr double left_end = 100, middle = 480, right_end = 850;
  constexpr std::size_t too_few = 3, all_clones = 10;
  if (row.size() <= too_few) return middle;

  // The row has eleven places for ten clones. If no clone stands at one end, that is the gap.
  constexpr double near = 20;  // pixels
  const bool is_whole = row.size() == all_clones;
  if (is_whole && row.back() < right_end - near) return right_end;
  if (is_whole && row.front() > left_end + near) return left_end;

  constexpr double widest = 140;  // pixels between two clones without a gap; usually it is 75
  for (std::size_t i = row.size() - 1; i > 0; --i)
    if (row[i] - row[i - 1] > widest) return (row[i] + row[i - 1]) / 2;
  return middle;
}

// Clones rise in a row that leaves one gap, where the bot waits.
static void stand_in_gap(Fighter& bot) {
  if (!bot.sees(spr_fakevavazuz_deform)) return;
  std::vector<double> row;
  for (auto& clone : all<obj_fakepepclone>()) row.push_back(clone.x);
  std::ranges::sort(row);
  bot.wanted_x = gap_in(row);
}

static constexpr int column = 16;  // pixels: the width in which the bot searches the hallway step by step

static bool wall_hangs_at(int x) {
  constexpr int ceiling = 110, lower_end = 250;  // y
  return first_in<obj_solid>(Box{x, ceiling, x + column - 1, lower_end});
}

// Nothing stands on the floor there, or only what a run breaks.
static bool has_passage_at(int x) {
  constexpr int floor = 440, step = 20;  // y, and the height of a step
  const obj_solid* on_floor = first_in<obj_solid>(Box{x, floor - step, x + column - 1, floor});
  return !on_floor || first_in<obj_destructibles>(on_floor->box());
}

// The chef passes below a wall that hangs from the ceiling. The prankster would cling to it, so he has to land first.
static bool flies_at_hanging_wall(const obj_player& player) {
  if (player.character != "N" || player.grounded) return false;
  constexpr int reach = 560;  // pixels ahead
  for (int x = pixel(player.x); x < player.x + reach; x += column)
    if (wall_hangs_at(x)) return has_passage_at(x + column);
  return false;
}

struct Ahead {
  bool wall = false;         // at the height of the player's head, and his run does not break it
  bool low_passage = false;  // begins here, or the player is still in it
};

// The player runs to the right. A low passage begins where something is before his head, but nothing before his feet.
// It ends where nothing is behind his head any more.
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

// A dash becomes a run if the key for running is down.
static void start_run(Fighter& bot) {
  bot.stage.hold(Key::attack);
  bot.stage.tap(Key::slap);
}

// Runs from the giant head: up the walls, and rolling or crouching through low passages.
static void run_away(Fighter& bot) {
  const obj_player& player = bot.stage.player();
  const Ahead ahead = look_ahead(player);
  const bool comes_down = flies_at_hanging_wall(player);
  bot.stage.hold(Key::right);
  if (comes_down && player.vsp >= 0) {
    bot.stage.hold(Key::attack, Key::down);
    return;
  }

  const bool runs = !player.in(states::normal, states::crouch, states::pogo);
  const bool can_start_run = !ahead.low_passage && !comes_down && player.state == states::normal;
  if (runs) bot.stage.hold(Key::attack);
  if (can_start_run) start_run(bot);

  const bool must_climb = ahead.wall || !player.grounded;
  if (ahead.low_passage) bot.stage.hold(Key::down);
  else if (must_climb) bot.stage.hold(Key::jump);
}

static void think(Fighter& bot) {
  const auto* copy = first<obj_fakepepboss>();
  if (copy && copy->visible) stand_in_gap(bot);
  else if (current_room() != "boss_fakepepkey") run_away(bot);
}

// `Manners` in fighter.h says what the fields mean.
const Manners copycat = {
    .harms = {{.picture = spr_fakevavazuz_grabdashstart, .hsp = 12, .wider = 10, .from = 4},
              {.picture = spr_fakevavazuz_grabdash},
              {.picture = spr_fakevavazuz_bodyslamjump},
              {.picture = spr_fakevavazuz_bodyslamfall, .wider = 10},
              {.picture = spr_fakevavazuz_mach},
              {.picture = spr_fakevavazuz_machdown},
              {.picture = spr_fakevavazuz_machceiling},
              {.picture = spr_fakevavazuz_machup},
              {.picture = spr_fakevavazuz_superjumpstart, .vsp = -18, .from = 14, .of = &obj_fakepepclone::kind},
              {.picture = spr_fakevavazuz_superjumpstart, .hsp = 11, .vsp = -22, .from = 14},
              {.picture = spr_fakevavazuz_superjumpdownstart, .hsp = 11, .vsp = 22, .from = 14},
              {.picture = spr_fakevavazuz_superjump},
              {.picture = spr_fakevavazuz_superjumpdown},
              {.picture = spr_fakevavazuz_flailing},
              {.picture = spr_headprojectile},
              {.picture = spr_word_projectile, .wider = 6}},
    .open = {spr_fakevavazuz_walk, spr_fakevavazuz_idle, spr_fakevavazuz_bodyslamstart, spr_fakevavazuz_bodyslamland,
             spr_fakevavazuz_superjumpstart, spr_fakevavazuz_throwhead, spr_fakevavazuz_vulnerable},
    .leaps_at = 22,
    .parries_at = 4,
    .thinks = think,
};
