#include "bosses/floor/fakepep.h"
#include "sprites.h"
#include "tests/bosses/manners.h"

// A row that rises leaves one place free.
static void find_gap(Fighter& chef) {
  std::vector<double> row;
  for (auto& clone : all<obj_fakepepclone>())
    if (clone.sprite == spr_fakevavazuz_reform || clone.sprite == spr_fakevavazuz_superjumpstart) row.push_back(clone.x);
  if (row.size() < 4) return;
  const double from = chef.stage.player().x;
  double gap = -1000;
  for (double x = 100; x <= 850; x += 75) {
    const bool taken = std::ranges::any_of(row, [x](double other) { return std::abs(other - x) < 20; });
    if (!taken && std::abs(x - from) < std::abs(gap - from)) gap = x;
  }
  if (gap > 0) chef.wants = gap;
}

// He runs from the head, and jumps where he is stopped.
static void run_away(Fighter& chef) {
  const obj_player& player = chef.stage.player();
  chef.wants = player.x + 200;
  chef.stage.hold(Key::attack);
  if (player.grounded && chef.frames % 8 == 0 && std::abs(player.hsp) < 3) chef.stage.hold(Key::jump);
}

static void think(Fighter& chef) {
  const auto* copy = first<obj_fakepepboss>();
  copy && copy->visible ? find_gap(chef) : run_away(chef);
}

const Manners copycat = {
    .harms = {{.picture = spr_fakevavazuz_grabdashstart, .hsp = 12, .wider = 10}, {spr_fakevavazuz_grabdash},
              {spr_fakevavazuz_bodyslamjump}, {.picture = spr_fakevavazuz_bodyslamfall, .wider = 10},
              {spr_fakevavazuz_mach}, {spr_fakevavazuz_machdown}, {spr_fakevavazuz_machceiling}, {spr_fakevavazuz_machup},
              {spr_fakevavazuz_superjump}, {spr_fakevavazuz_superjumpdown}, {spr_fakevavazuz_flailing},
              {spr_headprojectile}, {.picture = spr_word_projectile, .wider = 6}},
    .open = {spr_fakevavazuz_walk, spr_fakevavazuz_idle, spr_fakevavazuz_bodyslamstart, spr_fakevavazuz_bodyslamland,
             spr_fakevavazuz_superjumpstart, spr_fakevavazuz_throwhead, spr_fakevavazuz_vulnerable},
    .leaps_at = 22,
    .thinks = think,
};
