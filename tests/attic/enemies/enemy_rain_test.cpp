// The rain of enemies of earlier editions (src/attic/enemies/enemy_rain.cpp)

#include <set>

#include "enemies/framework/baddie.h"
#include "tests/stage.h"

// A hall under thick rock, lower than the height from which enemies fall
struct EnemyRain : testing::Test {
  static constexpr int rows_of_rock = 8, rows_of_air = 5;
  static TerrainText low_hall() {
    const std::string rock(64, '#'), air = "#" + std::string(62, '.') + "#";
    TerrainText rows(rows_of_rock, rock);
    rows.insert(rows.end(), rows_of_air, air);
    rows.back()[32] = 'P';
    rows.push_back(rock);
    return rows;
  }
  Stage stage{low_hall()};
  // Declared after the stage, as members are made in this order and the rain belongs in the
  // stage's room.
  Instance& rain = make(*kind_named("obj_enemyrain"), 0, 0);
  void drop_enemy() { rain.alarm(0); }
};

TEST_F(EnemyRain, BringsSevenKindsOfEnemies) {
  std::set<const Kind*> seen;
  // If all seven kinds were equally likely, 200 drops would miss a given one with a chance of
  // (6/7)^200, which is practically zero.
  for (int i = 0; i < 200; ++i) {
    drop_enemy();
    // Each enemy is removed before the next one falls, so this finds the one just dropped.
    auto& enemy = stage.find<obj_baddie>();
    seen.insert(&enemy.own_kind());
    remove(enemy);
  }
  EXPECT_EQ(seen.size(), 7);
  EXPECT_TRUE(seen.contains(kind_named("obj_minijohn")));
}

TEST_F(EnemyRain, FallsBelowALowCeiling) {
  for (int enemies = 1; enemies <= 5; ++enemies) {
    drop_enemy();
    // Gives an enemy inside the rock time to die, which would leave the count behind.
    stage.run(2);
    EXPECT_EQ(count<obj_baddie>(), enemies) << "an enemy would die inside the rock";
  }
  for (const auto& enemy : all<obj_baddie>()) EXPECT_GT(enemy.y, rows_of_rock * cell);
}
