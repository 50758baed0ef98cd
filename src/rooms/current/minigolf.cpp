// "Mini Golf": nine holes that open the way on, and two more in secrets. The ball is quicker than the golfer.

#include "enemies/roster/tricksters/catchers.h"
#include "level/cycle/levels.h"
#include "menus/achievements/rules.h"
#include "player/core/player.h"
#include "sprites.h"

static constexpr const char* struck_by_burger = "g3_hit";  // 1 if the golf burger was the last to strike the ball

// Earned when the ball drops into a hole after a stroke of the golf burger's.
static bool watch_ball(achievement_record& self, const notification& news) {
  if (news.type == Notice::ball_struck) self.counter(struck_by_burger) = news.has_at(first_value, obj_golfburger::kind);
  return news.type == Notice::ball_holed && self.counter(struck_by_burger);
}

static SheetOfDeeds minigolf_deeds() {
  using enum Notice;
  const Event holed_with_best_result = anywhere({ball_holed, tells(first_value, spr_pizzaball_rank1)});
  const Event struck_by_player = anywhere({ball_struck, tells(first_value, obj_player1::kind)});
  return {spr_achievement_golf,
          {{.medal = 0, .rule = count_to(9, "g1_count", holed_with_best_result)},
           {.medal = 1, .rule = count_in_a_row(3, "g2_count", anywhere({ball_killed}), struck_by_player)},
           {.medal = 2, .rule = {.counters = {struck_by_burger}, .hears = watch_ball}}}};
}

DEFINE_LEVEL(minigolf, .first_room = "minigolf_1", .srank = 23000, .television = 12,
             .music = {.event = "event:/music/w3/golf", .in_secrets = "event:/music/w3/golfsecret"},
             .pillars = {{.room = "minigolf_8", .seconds = 100}},
             .secrets = {{.portal = 0}, {.portal = 1, .needs_trigger = true}},  // today's maps have no portal 1
             .deeds = minigolf_deeds)
