// "Mini Golf": nine holes, each of which opens the way on. The ball is quicker than the golfer.

#include "enemies/roster/tricksters/catchers.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "menus/achievements/rules.h"
#include "player/core/player.h"
#include "sprites.h"

// All three secret portals have the number 0, and are shut at first. Each opens as soon as no wall covers it.
static void start_club() {
  if (!begin_secret_rules()) return;
  secret_open_always(0);
  secret_open_by_trigger(1);  // for portals with the number 1, which a map may also have
}

// ---- Achievements -------------------------------------------------------------------------------

static constexpr const char* struck_by_burger = "g3_hit";  // 1 if the golf burger was the last to strike the ball

// Earned when the ball drops into a hole after a stroke of the golf burger's.
static bool watch_ball(achievement_record& self, const notification& news) {
  if (news.type == Notice::ball_struck) {
    const bool by_burger = news.tells(0, obj_golfburger::kind);
    self.counter(struck_by_burger) = by_burger;
  }
  return news.type == Notice::ball_holed && self.counter(struck_by_burger);
}

static SheetOfDeeds minigolf_deeds() {
  using enum Notice;
  return {spr_achievement_golf,
          {{.medal = 0, .rule = count_to(9, "g1_count", anywhere({ball_holed, tells(0, spr_pizzaball_rank1)}))},
           {.medal = 1, .rule = count_in_a_row(3, "g2_count", anywhere({ball_killed}),
                              anywhere({ball_struck, tells(0, obj_player1::kind)}))},
           {.medal = 2, .rule = {.counters = {struck_by_burger}, .hears = watch_ball}}}};
}

DEFINE_LEVEL(minigolf, .first_room = "minigolf_1", .srank = 23000, .television = 12,
             .music = {.event = "event:/music/w3/golf", .in_secrets = "event:/music/w3/golfsecret"},
             .pillars = {{.room = "minigolf_8", .seconds = 100}},
             .deeds = minigolf_deeds,
             .scripts = {{"minigolf_1", start_club}, {"minigolf_lap", start_club}})
