// "Mini Golf": nine holes, each of which opens the way on. The ball is quicker than the golfer.

#include "enemies/roster/tricksters/catchers.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "menus/achievements/rules.h"
#include "player/core/player.h"
#include "sprites.h"

static void start_club() {
  if (!begin_secret_rules()) return;
  secret_open_always(0);
  secret_open_by_trigger(1);
}

// ---- Achievements -------------------------------------------------------------------------------

static bool burger_holes_out(achievement_record& self, const notification& news) {
  if (news.type == Notice::ball_struck) self.counter("g3_hit") = news.tells(0, obj_golfburger::kind);
  return news.type == Notice::ball_holed && self.counter("g3_hit");
}

static SheetOfDeeds minigolf_deeds() {
  using enum Notice;
  return {spr_achievement_golf,
          {{0, count_to(9, "g1_count", anywhere({ball_holed, tells(0, spr_pizzaball_rank1)}))},
           {1, count_in_a_row(3, "g2_count", anywhere({ball_killed}),
                              anywhere({ball_struck, tells(0, obj_player1::kind)}))},
           {2, {.counters = {"g3_hit"}, .hears = burger_holes_out}}}};
}

DEFINE_LEVEL(minigolf, .first_room = "minigolf_1", .srank = 23000, .television = 12,
             .music = {"event:/music/w3/golf", "event:/music/w3/golfsecret"},
             .pillars = {{"minigolf_8", 100}}, .deeds = minigolf_deeds,
             .scripts = {{"minigolf_1", start_club}, {"minigolf_lap", start_club}})
