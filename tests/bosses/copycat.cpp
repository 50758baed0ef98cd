/*
 * Steers the bot through the fight with the copy. While the copy is visible, `think` only moves
 * `wanted_x` to the gap in a row of clones; otherwise the chase takes over, until the room is
 * boss_fakepepkey. The table at the end tells Fighter which pictures hurt and which show an
 * opening.
 */
#include "bosses/copy/clones.h"
#include "bosses/copy/fakepep.h"
#include "sprites.h"
#include "tests/bosses/chase.h"
#include "tests/bosses/fighter.h"

// Ten clones rise one after the other, in a row of eleven places. Returns the x of the free place, or of the middle as
// long as none shows. `row`: the clones' x, from left to right.
static double gap_in(const std::vector<double>& row) {
  constexpr double left_end = 100, middle = 480, right_end = 850;
  constexpr std::size_t too_few = 3, all_clones = 10;
  // With so few clones up, a wide gap may only be a place where one has yet to rise.
  if (row.size() <= too_few) return middle;

  constexpr double near = 20;  // pixels
  const bool is_whole = row.size() == all_clones;
  // An end counts as free only once all ten stand. A last clone at 775 is left of 830, so the
  // answer is 850.
  if (is_whole && row.back() < right_end - near) return right_end;
  if (is_whole && row.front() > left_end + near) return left_end;

  constexpr double widest = 140;  // pixels between two clones without a gap; usually it is 75
  // Neighbours at 325 and 475 are 150 apart, which gives 400. The search starts at the right, so
  // the rightmost of several gaps wins.
  for (std::size_t i = row.size() - 1; i > 0; --i)
    if (row[i] - row[i - 1] > widest) return (row[i] + row[i - 1]) / 2;
  return middle;
}

static void stand_in_gap(Fighter& bot) {
  // Without this picture, `wanted_x` stays as look() left it.
  if (!bot.sees(spr_fakevavazuz_deform)) return;
  std::vector<double> row;
  for (auto& clone : all<obj_fakepepclone>()) row.push_back(clone.x);
  // gap_in compares neighbours and both ends, so it needs this order.
  std::ranges::sort(row);
  bot.wanted_x = gap_in(row);
}

static void think(Fighter& bot) {
  const auto* copy = first<obj_fakepepboss>();
  const bool has_escaped = current_room() == "boss_fakepepkey";
  if (copy && copy->visible) stand_in_gap(bot);
  else if (!has_escaped) run_from_giant_head(bot);
}

// The first matching row counts, so the clones' superjumpstart must precede the general one.
const Manners against::copycat = {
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
