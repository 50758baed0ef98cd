// Monsters that follow the player through the rooms of the practice floor, and a copy of the player that follows his
// trail.

#include "enemies/monsters/tracker.h"

#include <set>

#include "enemies/monsters/alert.h"
#include "enemies/monsters/fake_player.h"
#include "enemies/monsters/suit.h"
#include "tests/enemies/hall.h"
#include "tests/level/objects/visit.h"

namespace {

TEST(MonsterFloor, TheRobotWalksFromRoomToRoomAndEntersByTheHallway) {
  Visit s("monsterfloor_1");
  const auto& walker = s.find<obj_monstertrackingrooms>().slots[obj_monster::robot];
  s.run(590);
  EXPECT_EQ(walker.column, 3) << "the robot should only have turned round";
  s.run(600);
  EXPECT_EQ(walker.column, 1);
  EXPECT_FALSE(exists<obj_monster>());
  auto& robot = s.run(30).find<obj_robotmonster>();
  EXPECT_GT(robot.x, 1100);
  EXPECT_TRUE(robot.grounded);
  EXPECT_LT(robot.facing(), 0);
  EXPECT_EQ(robot.state, states::monsteridle);
  s.run(700);
  EXPECT_EQ(walker.column, 0) << "the robot should stay with the player";

  const double hallway = robot.x;
  s.play("right?fireass none?actor");
  EXPECT_EQ(robot.x, hallway);
  s.run(130).play("none?normal");
  s.come_again();
  EXPECT_EQ(s.find<obj_robotmonster>().x, 24 * 32 + 32) << "the robot should be at the door when the player comes back";
  EXPECT_EQ(count<obj_monstertrackingrooms>(), 1);
}

TEST(MonsterFloor, BlobAndSausageHaveTheirOwnRowsOfRooms) {
  for (const int row : {obj_monster::blob, obj_monster::hillbilly}) {
    Visit s("monsterfloor_1");
    auto& tracker = s.find<obj_monstertrackingrooms>();
    tracker.room_grid.insert(tracker.room_grid.begin(), row * tracker.map_width, Room());
    const Kind& kind = *tracker.slots[row].kind;
    s.run(1230);
    ASSERT_EQ(count<obj_monster>(), 1) << kind.name;
    const auto& comer = s.find<obj_monster>();
    EXPECT_TRUE(comer.monsterid == row && comer.x > 1100 && comer.grounded && comer.facing() < 0) << kind.name;
    s.come_again();
    const auto& waiter = s.run(20).find<obj_monster>();
    EXPECT_TRUE(waiter.monsterid == row && waiter.x == 24 * 32 + 32 && waiter.grounded) << kind.name;
  }
}

TEST(MonsterFloor, InPizzaTimeThePineappleBringsAllFourInTurn) {
  Visit s("monsterfloor_1");
  global.panic = true;
  std::set<int> came;
  for (int turn = 0; turn < 40 && came.size() < 4; ++turn) {
    global.fill = 4000;
    s.run(turn == 0 ? 365 : 360);
    EXPECT_EQ(count<obj_pineapplemonster>(), 1);
    for (auto& monster : all<obj_monster>()) {
      came.insert(monster.monsterid);
      remove(monster);
    }
  }
  EXPECT_EQ(came.size(), 4u);
}

TEST(MonsterFloor, NothingPilesUpInTenMinutesOfPizzaTime) {
  Visit s("monsterfloor_1");
  global.panic = true;
  auto most_in_a_minute = [&] {
    int most = 0;
    for (int second = 0; second < 60; ++second) {
      global.fill = 4000;
      most = std::max(most, count<Instance>());
      s.run(60);
    }
    return most;
  };
  const int at_first = most_in_a_minute();
  EXPECT_FALSE(global.scarerooms.empty());
  for (int minute = 2; minute <= 10; ++minute) EXPECT_LE(most_in_a_minute(), at_first + 12) << minute;
}

TEST(MonsterFloor, TheSuitMeasuresHowFastThePlayerRuns) {
  Stage s{{"P" + std::string(200, '.'), std::string(201, '#')}};
  make<obj_pepanimatronicfollow>(s.player().x, s.player().y);
  s.play("right*60");
  EXPECT_EQ(global.monsterspeed, 0);
  s.play("right+attack>6000");
  EXPECT_EQ(global.monsterspeed, 2);
}

TEST(FakePlayer, AppearsWithTheKeyRepeatsThePlayersPathAndHurts) {
  Stage s{hall};
  obj_player1& player = s.run(2).player();
  make<obj_fakevavazuzspawner>(100, 96);
  s.run(10);
  EXPECT_FALSE(exists<obj_fakevavazuz>());
  global.key_inv = true;
  auto& fake = s.run(3).find<obj_fakevavazuz>();
  std::vector<Point> path;
  s.play("right*20 right+jump*20 right*45", [&](const obj_player1& now) {
    path.push_back({now.x, now.y});
    const Point then = path.size() > 50 ? path.end()[-51] : Point{100, 114};
    EXPECT_TRUE(fake.x == then.x && fake.y == then.y) << path.size();
  });
  EXPECT_EQ(fake.state, fake.flies);
  s.play("none?hurt");
  EXPECT_TRUE(fake.overlaps(player));
}

TEST(FakePlayer, AppearsAtOnceInPizzaTime) {
  Stage s{hall};
  s.run(2);
  global.panic = true;
  global.fill = 4000;
  make<obj_fakevavazuzspawner>(100, 96);
  s.run(3);
  EXPECT_TRUE(exists<obj_fakevavazuz>());
}

}  // namespace
