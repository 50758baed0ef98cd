// What keeps an enemy in its place: doorways, walls, spikes and water.

#include "enemies/roster/walkers/slime.h"
#include "level/objects/blows/spikes.h"
#include "level/objects/movers/water.h"
#include "level/objects/passages/hallways.h"
#include "tests/stage.h"

namespace {

// A stage whose drawing has two more letters: S are spikes, and E is where `put` makes an enemy.
struct Ground : Stage {
  explicit Ground(const TerrainText& rows) : Stage(rows) {
    for (std::size_t row = 0; row < rows.size(); ++row)
      for (std::size_t column = 0; column < rows[row].size(); ++column) {
        const double left = column * cell, top = row * cell;
        if (rows[row][column] == 'S') make<obj_spike>(left, top);
        if (rows[row][column] == 'E') post = {left + cell / 2, top + cell - floor_below};
      }
  }
  obj_baddie& put(const char* kind) const { return static_cast<obj_baddie&>(make(*kind_named(kind), post.x, post.y)); }
  void protect_player() { player().invtime = 100000; }  // enemies attack him, but cannot hurt him
  Point post;
};

// At the B each test puts something that no enemy may pass. The player stands near it.
const TerrainText corridor = {"##########################",
                              "#........................#",
                              "#........................#",
                              "#........................#",
                              "#.B..P......E............#",
                              "##########################"};
constexpr double bound = 2 * cell, floor_y = 5 * cell;

void put_doorway() {
  auto& hallway = make<obj_hallway>(bound, 0);
  hallway.scale_x = -1;
  hallway.scale_y = 2;
}

// How an enemy has walked about
struct Walk {
  double nearest;         // x: the nearest to the bound
  double farthest_since;  // x: the farthest from the bound after that
  int faces;
  int turns = 0;

  explicit Walk(const obj_baddie& enemy) : nearest(enemy.x), farthest_since(enemy.x), faces(enemy.facing()) {}
  void note(const obj_baddie& enemy) {
    if (enemy.x < nearest) nearest = farthest_since = enemy.x;
    farthest_since = std::max<double>(farthest_since, enemy.x);
    if (enemy.facing() != faces) ++turns;
    faces = enemy.facing();
  }
};

Walk watch(Stage& s, const Ref<obj_baddie>& enemy) {
  Walk walk(*enemy);
  for (int frame = 0; frame < 1500 && enemy; ++frame) {
    s.player().state = states::actor;  // enemies see the player, but cannot hit him
    walk.note(*enemy);
    s.run(1);
  }
  return walk;
}

void expect_kept_in(const char* kind, const std::function<void()>& put_bound) {
  Ground s(corridor);
  put_bound();
  const Ref<obj_baddie> enemy = s.put(kind);
  enemy->scale_x = -1;
  const Walk walk = watch(s, enemy);
  EXPECT_TRUE(enemy) << kind << " is gone, last seen at " << walk.nearest;
  EXPECT_GE(walk.nearest, bound) << kind << " left";
  constexpr double near = 80, way_back = 100;  // pixels
  EXPECT_LT(walk.nearest, bound + near) << kind << " never came near";
  EXPECT_GT(walk.farthest_since, walk.nearest + way_back) << kind << " never came back";
  constexpr int most_turns = 40;
  EXPECT_LT(walk.turns, most_turns) << kind << " trembles";
}

TEST(Bounds, ADoorwayStopsAllWalkersAndChargers) {
  for (const char* kind : {"obj_cheeseslime", "obj_forknight", "obj_fencer", "obj_banditochicken", "obj_snowman",
                           "obj_badrat", "obj_farmerbaddie", "obj_peasanto", "obj_weeniesquire", "obj_ancho",
                           "obj_treasureguy"})
    expect_kept_in(kind, put_doorway);
}

TEST(Bounds, AnEnemyStoppedAtADoorwayStandsOnItsRamp) {
  const TerrainText rows = {"#.......",
                            "#.......",
                            "##\\.E.P.",
                            "########"};
  Ground s(rows);
  put_doorway();
  auto& enemy = s.put("obj_weeniesquire");
  for (int frame = 0; frame < 5; ++frame) {  // pushes it against the doorway
    enemy.hsp = -20;
    enemy.scr_collide();
  }
  EXPECT_EQ(enemy.box().left, bound);
  EXPECT_FALSE(enemy.scr_solid(enemy.x, enemy.y));
}

TEST(Bounds, AnEnemyCanCreepOutOfADoorwaysFarEnd) {
  Stage s(corridor);
  auto& hallway = make<obj_hallway>(500, floor_y - 32);  // in the middle of the hall, so that there is ground beyond it
  hallway.scale_x = -1;
  auto& enemy = make<obj_cheeseslime>(500, floor_y - floor_below);
  while (enemy.overlaps(hallway)) --enemy.x;
  ++enemy.x;  // back on the last pixel of the doorway
  enemy.hsp = -0.4;
  enemy.scr_collide();
  EXPECT_FALSE(enemy.overlaps(hallway));
}

TEST(Bounds, AWallWithASlopeOnItStopsARammingEnemy) {
  struct Rammer {
    const char* kind;
    bool elite = false;  // a tank rams only as an elite
  };
  for (const auto& [kind, elite] : {Rammer{.kind = "obj_ancho"}, Rammer{.kind = "obj_tank", .elite = true}}) {
    const TerrainText rows = {"#...................",
                              "#...................",
                              "#../................",
                              "#..#......P....E....",
                              "####################"};
    Ground s(rows);
    s.run(1);
    s.protect_player();
    auto& enemy = s.put(kind);
    enemy.elite = elite;
    constexpr double near_wall = 300;  // x
    int stuck = 0;                     // frames
    for (int frame = 0; frame < 600 && enemy.state != states::stun; ++frame) {
      const double before = enemy.x;
      s.run(1);
      if (enemy.x == before && enemy.x < near_wall) ++stuck;
    }
    EXPECT_EQ(enemy.state, states::stun) << kind;
    EXPECT_LT(stuck, 3) << kind;
  }
}

TEST(Bounds, AWalkerTurnsAtSpikesAndWater) {
  for (const char* kind : {"obj_cheeseslime", "obj_treasureguy"}) {
    expect_kept_in(kind, [] { make<obj_spike>(bound - cell / 2, floor_y - cell / 2); });  // stands half in the ground
    expect_kept_in(kind, [] { make<obj_water>(bound - cell, floor_y); });
  }
}

TEST(Bounds, AChasingEnemyStopsAboveAPitOfSpikes) {
  const TerrainText rows = {"#........................#",
                            "#..P.....................#",
                            "#####....................#",
                            "#####....................#",
                            "#####.............E......#",
                            "########...###############",
                            "########SSS###############",
                            "##########################"};
  Ground s(rows);
  const Ref<obj_baddie> enemy = s.put("obj_minijohn");
  s.run(300);
  ASSERT_TRUE(enemy);
  constexpr double near_pit = 460;  // x
  EXPECT_LT(enemy->x, near_pit) << "it should have come to the pit";
}

TEST(Bounds, APunchOrAHopCarriesNoEnemyIntoSpikes) {
  const TerrainText rows = {"#..................................#",
                            "#..................................#",
                            "#..................................#",
                            "#..................................#",
                            "#....P......E......................#",
                            "######......############......######",
                            "######SSSSSS############SSSSSS######",
                            "####################################"};
  for (const char* kind : {"obj_minijohn", "obj_banditochicken"}) {
    Ground s(rows);
    const Ref<obj_baddie> enemy = s.put(kind);
    bool has_attacked = false;
    for (int frame = 0; frame < 600; ++frame) {
      if (enemy) has_attacked |= enemy->in(states::punch, states::charge);
      s.run(1);
    }
    EXPECT_TRUE(has_attacked) << kind;
    EXPECT_TRUE(enemy) << kind;
  }
}

// There are no spikes right below the board. Only an enemy that runs off it at full speed would land on some.
TEST(Bounds, ARunnerStaysOnItsBoardWhenItsLeapWouldEndOnSpikes) {
  const TerrainText rows = {"#......................................#",
                            "#.................E....................#",
                            "#................===...................#",
                            "#......................................#",
                            "#......................................#",
                            "#......................................#",
                            "#........SSSS..........SSSS.....P......#",  // where a leap off the board ends
                            "########################################"};
  Ground s(rows);
  s.player().x = 760;  // in sight, but out of reach
  s.player().y = 40;
  s.protect_player();
  const Ref<obj_baddie> enemy = s.put("obj_farmerbaddie");
  const double on_board = enemy->y;
  bool ran = false;
  for (int frame = 0; frame < 300 && enemy; ++frame) {
    ran |= enemy->state == states::charge;
    s.run(1);
  }
  EXPECT_TRUE(ran);
  ASSERT_TRUE(enemy);
  EXPECT_EQ(enemy->y, on_board);
}

}  // namespace
