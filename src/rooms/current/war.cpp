// "Tin Cans": two armies of peas, and one shotgun that starts a kitchen timer: the whole level is the escape.

#include "level/cycle/levels.h"
#include "menus/achievements/rules.h"
#include "sprites.h"
#include "transformations/weapons/shotgun.h"

// ---- Achievements -------------------------------------------------------------------------------

static bool three_misses_at_most(achievement_record& self, const notification& news) {
  if (ends_level(self, news)) return self.counter("war2_missed") <= 3;
  if (!in_level(self)) return false;
  switch (news.type) {
    case Notice::shotgun_fired:  // counts as a miss until something breaks in its blast
      ++self.counter("war2_missed");
      self.counter("war2_hit") = false;
      break;
    case Notice::enemy_died:
    case Notice::watched_enemy_gone:
    case Notice::block_broken:
    case Notice::shell_exploded:
      if (!exists<obj_shotgunblast>() || self.counter("war2_hit")) break;
      self.counter("war2_hit") = true;
      --self.counter("war2_missed");
      break;
    default: break;
  }
  return false;
}

static SheetOfDeeds war_deeds() {
  using enum Notice;
  return {spr_achievement_war,
          {{0, end_with(0, 3, "war1hurt", {player_hurt})},
           {1, {.counters = {"war2_hit", "war2_missed"}, .hears = three_misses_at_most}},
           {2, at_once(anywhere({war_clock_stopped, tells_at_least(0, 1)}))}}};
}

// The secret portals are always open, and hidden by blocks.
DEFINE_LEVEL(war, .first_room = "war_1", .srank = 21500, .television = 19,
             .music = {"event:/music/w5/war", "event:/music/w5/warsecret"},
             .deeds = war_deeds)
