#include "player/core/obstacles.h"

#include <algorithm>

#include "level/cycle/escape/pillar.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/ice.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blocks/rocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "player/core/player.h"

static bool is_of_sort(obj_solid& solid, Gives sort, const obj_player& player) {
  const auto* breakable = solid.as<obj_destructibles>();
  const auto* rat = solid.as<obj_ratblock>();
  switch (sort) {
    case Gives::breakable: return breakable && breakable->open_to(player);
    case Gives::rat: return rat && !rat->stands_like_pins();
    case Gives::tumbling_rat: return rat && rat->stands_like_pins();
    case Gives::metal: return solid.is<obj_metalblock>();
    case Gives::hot_metal: return solid.is<obj_hotmetalblock>();
    case Gives::pillar: return solid.is<obj_hungrypillar>();
    case Gives::ice: return solid.is<obj_iceblock>();
    case Gives::breakable_ice: return solid.is<obj_iceblock_breakable>();
    case Gives::tnt: return solid.is<obj_tntblock>();
  }
  return false;
}

bool gives_way(const obj_player& player, double dx, double dy, std::initializer_list<Gives> blocks) {
  for (auto& solid : player.all_touching<obj_solid>(player.x + dx, player.y + dy))
    if (std::ranges::any_of(blocks, [&](Gives sort) { return is_of_sort(solid, sort, player); })) return true;
  return false;
}

bool meets_wall(const obj_player& player, double dx, std::initializer_list<Gives> except) {
  const double there = player.x + dx;
  if (dx == 0 || !player.scr_solid_player(there, player.y)) return false;
  const bool by_slope = player.touching<obj_slope>(there, player.y) || player.scr_slope();
  constexpr double usual_step = 4, rise_of_slope = 2;  // pixels: a steep slope rises by 2 in each pixel of the way
  const double highest_step = by_slope ? usual_step + rise_of_slope * (std::abs(dx) - 1) : usual_step;
  for (int rise = 1; rise <= highest_step; ++rise)
    if (!player.scr_solid_player(there, player.y - rise)) return false;
  return !gives_way(player, dx, 0, except);
}
