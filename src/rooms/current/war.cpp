// "Tin Cans": two armies of peas, and one shotgun that starts a kitchen timer: the whole level is the escape.

#include "level/cycle/levels.h"
#include "menus/achievements/rules.h"
#include "sprites.h"
#include "transformations/weapons/shotgun.h"

// Counters. The second is 1 once the latest shot has hit something.
static constexpr const char *missed_shots = "war2_missed", *shot_has_hit = "war2_hit";

// Each shot counts as a miss until something breaks in its blast.
static void count_misses(achievement_record& self, const notification& news) {
  switch (news.type) {
    case Notice::shotgun_fired:
      ++self.counter(missed_shots);
      self.counter(shot_has_hit) = false;
      break;
    case Notice::enemy_died:
    case Notice::watched_enemy_gone:
    case Notice::block_broken:
    case Notice::shell_exploded:
      if (!exists<obj_shotgunblast>() || self.counter(shot_has_hit)) break;
      self.counter(shot_has_hit) = true;
      --self.counter(missed_shots);
      break;
    default: break;
  }
}

// Earned at the level's end by a player who has hardly missed.
static bool judge_aim(achievement_record& self, const notification& news) {
  constexpr int most_misses = 3;
  if (ends_level(self, news)) return self.counter(missed_shots) <= most_misses;
  if (in_level(self)) count_misses(self, news);
  return false;
}

static SheetOfDeeds war_deeds() {
  using enum Notice;
  const EventTest a_minute_is_left = tells_at_least(first_value, 1);  // the value is in minutes
  constexpr int most_wounds = 3;
  return {spr_achievement_war,
          {{.medal = 0, .rule = end_with({.most = most_wounds}, "war1hurt", {player_hurt})},
           {.medal = 1, .rule = {.counters = {shot_has_hit, missed_shots}, .hears = judge_aim}},
           {.medal = 2, .rule = at_once(anywhere({war_clock_stopped, a_minute_is_left}))}}};
}

// The secret portals are always open, and hidden by blocks.
DEFINE_LEVEL(war, .first_room = "war_1", .srank = 21500, .television = 19,
             .music = {.event = "event:/music/w5/war", .in_secrets = "event:/music/w5/warsecret", .waits = true},
             .deeds = war_deeds, .one_clock = true)
