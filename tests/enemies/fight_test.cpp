// Runs through rooms full of enemies, each played twice with the same keys.

#include <set>

#include "enemies/framework/arena.h"
#include "frame/utilities.h"
#include "global.h"
#include "tests/stage.h"

namespace {

struct Outcome {
  std::string all;  // kinds, places and states of all enemies, the player's place, points and chance
  std::set<const Kind*> met;
};

Outcome fight(const char* room, int rounds) {
  Stage stage(room_named(room));
  Outcome outcome;
  const std::string runs_leaps_grabs_throws_and_taunts =
      "right+attack*75 right+attack+jump*20 right+slap*20 right*15 slap*3 right+taunt*2 ";
  std::string keys;
  for (int i = 0; i < rounds; ++i) keys += runs_leaps_grabs_throws_and_taunts;
  stage.play(keys, [&](const obj_player& player) {
    for (auto& enemy : all<obj_baddie>())
      if (distance(enemy, player) < 300) outcome.met.insert(&enemy.own_kind());
  });
  for (auto& enemy : all<obj_baddie>())
    outcome.all += concat(enemy.own_kind().name, " ", enemy.x, " ", enemy.y, " ", enemy.state, "\n");
  outcome.all += concat(stage.player().x, " ", global.collect, " ", chance.whole(0, 1000000));
  return outcome;
}

TEST(Enemies, FightTheSameWithTheSameKeys) {
  const Outcome first = fight("enemies", 14);
  EXPECT_GE(first.met.size(), 10u);
  EXPECT_GT(global.enemykilled, 5);
  EXPECT_EQ(fight("enemies", 14).all, first.all);
}

TEST(Enemies, TwentyRareKindsFightTheSameWithTheSameKeys) {
  const Outcome first = fight("foes_all", 24);
  EXPECT_GE(first.met.size(), 20u);
  EXPECT_GT(global.enemykilled, 10);
  EXPECT_EQ(fight("foes_all", 24).all, first.all);
}

// Slams down on the nearest enemy, or strikes upwards at it.
std::string keys_against(const obj_baddie* enemy, const obj_player& player) {
  if (!enemy) return "left";
  const double gap = std::abs(enemy->x - player.x);
  const std::string way = enemy->x > player.x ? "right" : "left";
  const bool is_above = enemy->y < player.y - 60;
  if (is_above && gap < 30) return "none up+slap none*15";
  if (!player.grounded && gap < 20) return "none down*15";
  if (!is_above && player.grounded && gap < 140) return "none " + way + "+jump*12";
  return way;
}

TEST(Enemies, AnArenaIsWonWithKeysAloneAndStaysOpen) {
  Stage s(room_named("arena"));
  s.play("left<1200 none*60");
  obj_player& player = s.player();
  ASSERT_TRUE(player.scr_solid(s.find<obj_arenagate>().x, player.y));
  for (int turn = 0; turn < 6000 && exists<obj_arenaspawn>(); ++turn)
    s.play(keys_against(nearest<obj_baddie>(player.x, player.y), player));
  ASSERT_FALSE(exists<obj_arenaspawn>()) << "These keys no longer win the arena. If a new move begins with some, "
                                            "change `keys_against`, or let the move begin with others";
  s.play("none*60 right>1500");
  restart_room();
  s.play("none*30 left<1100 none*60 right>1500");
  EXPECT_FALSE(exists<obj_baddie>());
}

}  // namespace
