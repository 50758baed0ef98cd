// A run through a room full of enemies, twice.

#include <set>

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "global.h"
#include "tests/stage.h"

namespace {

struct Outcome {
  std::string all;  // who is where
  std::set<const Kind*> met;
};

Outcome fight() {
  Stage stage(room_named("enemies"));
  Outcome outcome;
  std::string keys;
  for (int i = 0; i < 14; ++i) keys += "right+attack*70 right+attack+jump*20 right+slap*20 right*15 slap*3 right+C*2 ";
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
  const Outcome first = fight();
  EXPECT_GE(first.met.size(), 10u);
  EXPECT_GT(global.enemykilled, 5);
  EXPECT_EQ(fight().all, first.all);
}

}  // namespace
