#include "bosses/copy/clones.h"
#include "bosses/copy/fakepep.h"
#include "frame/solids.h"
#include "level/objects/blocks/blocks.h"
#include "sprites.h"
#include "tests/bosses/manners.h"

// A row of clones that rises leaves one gap. Until it can be seen, the bot waits in the middle.
static void find_gap(Fighter& bot) {
  constexpr std::size_t whole_row = 10;  // clones; with this many in sight, a gap at either end shows
  constexpr double gap = 140;            // pixels between two clones beside the gap; others are 75 apart
  constexpr double left_end = 100, middle = 480, right_end = 850;
  if (!bot.sees(spr_fakevavazuz_deform)) return;
  bot.wanted_x = middle;
  std::vector<double> row;
  for (auto& clone : all<obj_fakepepclone>()) row.push_back(clone.x);
  constexpr std::size_t too_few = 3;  // clones: others are still to come between them
  if (row.size() <= too_few) return;
  std::ranges::sort(row);
  for (std::size_t i = 1; i < row.size(); ++i)
    if (row[i] - row[i - 1] > gap) bot.wanted_x = (row[i] + row[i - 1]) / 2;
  if (row.size() != whole_row) return;
  if (row.front() > left_end + 20) bot.wanted_x = left_end;
  if (row.back() < right_end - 20) bot.wanted_x = right_end;
}

// The chef passes below a wall that hangs from the ceiling. The prankster would cling to it, so he has to land first.
static bool flies_at_hanging_wall(const obj_player& player) {
  if (player.character != "N" || player.grounded) return false;
  constexpr int reach = 560, column = 16;    // pixels ahead that the bot searches, and the width of a step
  constexpr int ceiling = 110, floor = 440;  // heights in the hallway
  for (int x = pixel(player.x); x < player.x + reach; x += column) {
    const int next = x + column;
    const Box under_ceiling{x, ceiling, next - 1, ceiling + 140};
    const Box above_floor{next, floor - 20, next + column - 1, floor};
    const bool wall_hangs_here = first_in<obj_solid>(under_ceiling);
    if (!wall_hangs_here) continue;
    const obj_solid* on_floor = first_in<obj_solid>(above_floor);
    return !on_floor || first_in<obj_destructibles>(on_floor->box());
  }
  return false;
}

struct Ahead {
  bool wall = false;         // at the height of the player's head, and his run does not break it
  bool low_passage = false;  // begins here, or the player is still in it
};

static Ahead look_ahead(const obj_player& player) {
  constexpr int reach = 140, behind = 40;  // pixels in front of the player, and behind him
  const int x = pixel(player.x), y = pixel(player.y);
  const Box before_head{x, y - 16, x + reach, y + 10}, before_feet{x, y + 16, x + reach, y + 40};
  const Box behind_head{x - behind, y - 16, x, y + 10};
  const obj_solid* solid = first_in<obj_solid>(before_head);
  const bool wall = solid && !first_in<obj_destructibles>(solid->box());
  const bool has_gap_below = !first_in<obj_solid>(before_feet);
  return {.wall = wall, .low_passage = (wall && has_gap_below) || first_in<obj_solid>(behind_head)};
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

  const bool stands = player.in(states::normal, states::crouch, states::pogo);
  const bool can_start_run = !ahead.low_passage && !comes_down && player.state == states::normal;
  if (!stands || can_start_run) bot.stage.hold(Key::attack);
  if (can_start_run) bot.stage.tap(Key::slap);  // a dash becomes a run

  const bool must_climb = ahead.wall || !player.grounded;
  if (ahead.low_passage) bot.stage.hold(Key::down);
  else if (must_climb) bot.stage.hold(Key::jump);
}

static void think(Fighter& bot) {
  const auto* copy = first<obj_fakepepboss>();
  if (copy && copy->visible) find_gap(bot);
  else if (current_room() != "boss_fakepepkey") run_away(bot);
}

// `Manners::Harm` says what the fields mean.
const Manners copycat = {
    .harms = {{.picture = spr_fakevavazuz_grabdashstart, .hsp = 12, .wider = 10, .from = 4},
              {spr_fakevavazuz_grabdash},
              {spr_fakevavazuz_bodyslamjump},
              {.picture = spr_fakevavazuz_bodyslamfall, .wider = 10},
              {spr_fakevavazuz_mach},
              {spr_fakevavazuz_machdown},
              {spr_fakevavazuz_machceiling},
              {spr_fakevavazuz_machup},
              {.picture = spr_fakevavazuz_superjumpstart, .vsp = -18, .from = 14, .of = &obj_fakepepclone::kind},
              {.picture = spr_fakevavazuz_superjumpstart, .hsp = 11, .vsp = -22, .from = 14},
              {.picture = spr_fakevavazuz_superjumpdownstart, .hsp = 11, .vsp = 22, .from = 14},
              {spr_fakevavazuz_superjump},
              {spr_fakevavazuz_superjumpdown},
              {spr_fakevavazuz_flailing},
              {spr_headprojectile},
              {.picture = spr_word_projectile, .wider = 6}},
    .open = {spr_fakevavazuz_walk, spr_fakevavazuz_idle, spr_fakevavazuz_bodyslamstart, spr_fakevavazuz_bodyslamland,
             spr_fakevavazuz_superjumpstart, spr_fakevavazuz_throwhead, spr_fakevavazuz_vulnerable},
    .leaps_at = 22,
    .parries_at = 4,
    .thinks = think,
};
