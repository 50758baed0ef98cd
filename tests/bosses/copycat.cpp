#include "bosses/copy/clones.h"
#include "bosses/copy/fakepep.h"
#include "frame/solids.h"
#include "level/objects/blocks/blocks.h"
#include "sprites.h"
#include "tests/bosses/manners.h"

// The place of the gap in a row of clones, given by their x from left to right. Until the gap shows, it is the middle.
static double gap_in(const std::vector<double>& row) {
  constexpr std::size_t too_few = 3, whole_row = 10;  // clones
  constexpr double widest = 140;                      // pixels between two clones without a gap; usually it is 75
  constexpr double left_end = 100, middle = 480, right_end = 850, near_end = 20;
  double gap = middle;
  if (row.size() <= too_few) return gap;  // others are still to come between them
  for (std::size_t i = 1; i < row.size(); ++i)
    if (row[i] - row[i - 1] > widest) gap = (row[i] + row[i - 1]) / 2;
  if (row.size() != whole_row) return gap;
  if (row.front() > left_end + near_end) gap = left_end;
  if (row.back() < right_end - near_end) gap = right_end;
  return gap;
}

// Clones rise in a row that leaves one gap, where the bot waits.
static void stand_in_gap(Fighter& bot) {
  if (!bot.sees(spr_fakevavazuz_deform)) return;
  std::vector<double> row;
  for (auto& clone : all<obj_fakepepclone>()) row.push_back(clone.x);
  std::ranges::sort(row);
  bot.wanted_x = gap_in(row);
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
    const bool passage_below = !on_floor || first_in<obj_destructibles>(on_floor->box());
    return passage_below;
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
  if (copy && copy->visible) stand_in_gap(bot);
  else if (current_room() != "boss_fakepepkey") run_away(bot);
}

// `Manners::Harm` says what the fields mean.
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
