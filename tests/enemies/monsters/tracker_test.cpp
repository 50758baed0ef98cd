// Monsters that follow the player through the rooms of the practice floor

#include "enemies/monsters/tracker.h"

#include <set>

#include "enemies/monsters/pineapple_monster.h"
#include "level/objects/blocks/monster_ground.h"
#include "tests/level/objects/visit.h"

namespace {

constexpr int room_takes = 300;                // frames until a monster walks on to the next room
constexpr int way_to_player = 4 * room_takes;  // from the last room to the first, and a turn before that

double beside_hallway() { return room_width() - 180; }  // x: a monster that comes in by the hallway is further right
double monsters_door(Visit& s) { return s.find<obj_doorMonster>().x + 32; }
void refill_the_clock() { global.fill = 4000; }  // over five minutes

// Puts empty rows before this floor on the map, so that it is the monster's own.
void give_floor_to(int monster) {
  auto& tracker = *first<obj_monstertrackingrooms>();
  tracker.room_grid.insert(tracker.room_grid.begin(), monster * tracker.map_width, Room());
}

// Plays a minute, and returns how many instances there were at most.
int most_in_a_minute(Stage& s) {
  int most = 0;
  for (int second = 0; second < 60; ++second) {
    refill_the_clock();
    most = std::max(most, count<Instance>());
    s.run(60);
  }
  return most;
}

TEST(MonsterFloor, TheRobotWalksFromRoomToRoomAndEntersByTheHallway) {
  Visit s("monsterfloor_1");
  constexpr int first_room = 0, second_room = 1, last_room = obj_monstertrackingrooms::map_width - 1;
  const auto& walker = s.find<obj_monstertrackingrooms>().slots[obj_monster::robot];
  constexpr int shortly = 10;  // before the robot takes a step on its map
  s.run(2 * room_takes - shortly);
  EXPECT_EQ(walker.column, last_room) << "the robot should only have turned round";
  s.run(way_to_player - 2 * room_takes);
  EXPECT_EQ(walker.column, second_room);
  EXPECT_FALSE(exists<obj_monster>());
  const auto& robot = s.run(30).find<obj_robotmonster>();
  EXPECT_GT(robot.x, beside_hallway()) << "the robot should come from the right";
  EXPECT_TRUE(robot.grounded);
  EXPECT_LT(robot.facing(), 0);
  EXPECT_EQ(robot.state, states::monsteridle);
  s.run(2 * room_takes + 100);
  EXPECT_EQ(walker.column, first_room) << "the robot should stay with the player";
}

TEST(MonsterFloor, TheRobotIsAtTheDoorWhenThePlayerComesBack) {
  Visit s("monsterfloor_1");
  const auto& robot = s.run(way_to_player + 20).find<obj_robotmonster>();
  const double hallway = robot.x;
  s.play("right?fireass none?actor");  // runs into the robot
  EXPECT_EQ(robot.x, hallway) << "a catch should send the robot back to the hallway";
  s.run(130).play("none?normal");
  s.come_again();
  EXPECT_EQ(s.find<obj_robotmonster>().x, monsters_door(s));
  EXPECT_EQ(count<obj_monstertrackingrooms>(), 1);
}

TEST(MonsterFloor, BlobAndSausageHaveTheirOwnRowsOfRooms) {
  for (const int row : {obj_monster::blob, obj_monster::hillbilly}) {
    Visit s("monsterfloor_1");
    SCOPED_TRACE(s.find<obj_monstertrackingrooms>().slots[row].kind->name);
    give_floor_to(row);
    s.run(way_to_player + 30);
    ASSERT_EQ(count<obj_monster>(), 1);
    const auto& comer = s.find<obj_monster>();
    EXPECT_EQ(comer.monsterid, row);
    EXPECT_GT(comer.x, beside_hallway());
    EXPECT_TRUE(comer.grounded);
    EXPECT_LT(comer.facing(), 0);
    s.come_again();
    const auto& waiter = s.run(20).find<obj_monster>();
    EXPECT_EQ(waiter.monsterid, row);
    EXPECT_EQ(waiter.x, monsters_door(s));
    EXPECT_TRUE(waiter.grounded);
  }
}

TEST(MonsterFloor, InPizzaTimeThePineappleBringsAllFourInTurn) {
  Visit s("monsterfloor_1");
  global.panic = true;
  std::set<int> came;
  s.run(5);
  for (int turn = 0; turn < 40 && came.size() < 4; ++turn) {
    refill_the_clock();
    s.run(obj_monstertrackingrooms::pineapple_period);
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
  const int in_first_minute = most_in_a_minute(s);
  EXPECT_FALSE(global.scarerooms.empty());
  constexpr int passing_effects = 12;  // their number changes by so much
  for (int minute = 2; minute <= 10; ++minute)
    EXPECT_LE(most_in_a_minute(s), in_first_minute + passing_effects) << minute;
}

}  // namespace
