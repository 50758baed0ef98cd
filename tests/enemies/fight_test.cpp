// Whole rooms of enemies, fought by keys alone.

#include <set>

#include "enemies/framework/arena.h"
#include "frame/utilities.h"
#include "global.h"
#include "tests/stage.h"

namespace {

// ---- The same fight twice ----------------------------------------------------------------------

struct Outcome {
  std::string end;            // kinds, places and states of all enemies, the player's place, points and chance
  std::set<const Kind*> met;  // the kinds that came near the player
};

// Runs, leaps, grabs, throws and taunts, so many times over.
Outcome fight(const char* room, int rounds) {
  Stage stage(room_named(room));
  std::string keys;
  for (int i = 0; i < rounds; ++i)
    keys += "right+attack*75 right+attack+jump*20 right+slap*20 right*15 slap*3 right+taunt*2 ";
  Outcome outcome;
  stage.play(keys, [&](const obj_player& player) {
    constexpr double near = 300;  // pixels
    for (auto& enemy : all<obj_baddie>())
      if (distance(enemy, player) < near) outcome.met.insert(&enemy.own_kind());
  });
  for (auto& enemy : all<obj_baddie>())
    outcome.end += concat(enemy.own_kind().name, " ", enemy.x, " ", enemy.y, " ", enemy.state, "\n");
  outcome.end += concat(stage.player().x, " ", global.collect, " ", chance.whole(0, 1'000'000));
  return outcome;
}

TEST(Enemies, FightTheSameWithTheSameKeys) {
  const Outcome first = fight("enemies", /*rounds=*/14);
  EXPECT_GE(first.met.size(), 10u);
  EXPECT_GT(global.enemykilled, 5);
  EXPECT_EQ(fight("enemies", /*rounds=*/14).end, first.end);
}

TEST(Enemies, TwentyRareKindsFightTheSameWithTheSameKeys) {
  const Outcome first = fight("foes_all", /*rounds=*/24);
  EXPECT_GE(first.met.size(), 20u);
  EXPECT_GT(global.enemykilled, 10);
  EXPECT_EQ(fight("foes_all", /*rounds=*/24).end, first.end);
}

// ---- An arena ----------------------------------------------------------------------------------

// Slams down on the nearest enemy, or strikes upwards at it.
std::string keys_against(const obj_baddie* enemy, const obj_player& player) {
  if (!enemy) return "left";
  constexpr double out_of_reach = 60, below_it = 30, over_it = 20, a_leap = 140;  // pixels
  const double gap = std::abs(enemy->x - player.x);
  const std::string towards_it = enemy->x > player.x ? "right" : "left";
  const bool is_above = enemy->y < player.y - out_of_reach;
  if (is_above && gap < below_it) return "none up+slap none*15";
  if (!player.grounded && gap < over_it) return "none down*15";
  if (!is_above && player.grounded && gap < a_leap) return "none " + towards_it + "+jump*12";
  return towards_it;
}

TEST(Enemies, AnArenaIsWonWithKeysAloneAndStaysOpen) {
  const std::string go_in = "left<1200 none*60", come_out = "none*60 right>1500";  // past the gate
  Stage s(room_named("arena"));
  s.play(go_in);
  obj_player& player = s.player();
  ASSERT_TRUE(player.scr_solid(s.find<obj_arenagate>().x, player.y)) << "the gate should be shut";
  constexpr int most_turns = 6000;
  for (int turn = 0; turn < most_turns && exists<obj_arenaspawn>(); ++turn)
    s.play(keys_against(nearest<obj_baddie>(player.x, player.y), player));
  ASSERT_FALSE(exists<obj_arenaspawn>()) << "These keys no longer win the arena. If a new move begins with some, "
                                            "change `keys_against`, or let the move begin with others";
  s.play(come_out);
  restart_room();
  s.play("none*30 left<1100 " + come_out);
  EXPECT_FALSE(exists<obj_baddie>());
}

}  // namespace
