// The first level, played from its gate in the tower to the rank screen. Each line of keys ends in the next room.
// To look at one, give it to `./play --shot room=... keys="..." out.txt`.

#include <set>

#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/blocks/blocks.h"
#include "tests/stage.h"
#include "tools/checker/check.h"

namespace {

struct Line {
  const char *room, *keys;
};
using Lines = std::vector<Line>;

// ---- The fast line -----------------------------------------------------------------------------

const Lines yard = {
    {"entrance_1", "right+attack@entrance_2"},
    {"entrance_2", "right+attack@entrance_3"},
};
const Lines wine_cellar = {{"entrance_3", "right+attack@entrance_4"}};
const Lines to_the_pantry = {
    {"entrance_4", "right+attack>480 right+attack+down>704 right+attack>928 right+attack+down>1408 right+attack>1760 "
                   "right+attack+down>2208 right+attack@entrance_5"},
    {"entrance_5", "right+attack>704 right+attack+down>800 right+attack+down+jump right+attack@entrance_6"},
    {"entrance_6", "right+attack>768 right+attack+jump?climbwall right+attack>1920 right+attack+jump?climbwall "
                   "right+attack>3008 right+attack+jump*20 right+attack@entrance_7"},
};
const Lines to_the_pillar_hall = {
    {"entrance_7", "right+attack^1042 right+attack>1216 left+attack^690 left+attack<416 right+attack@entrance_8"},
    {"entrance_8", "right+attack^658 right+attack>736 right+attack+down>1184 right+attack>1344 right+attack+down>1440 "
                   "right+attack+down+jump right+attack@entrance_9"},
    {"entrance_9", "right+attack>832 right+attack+jump*30 right+attack>2048 right+attack+down>2496 right+attack>2752 "
                   "right+attack+down>2848 right+attack+down+jump right+attack@entrance_10"},
};
const Lines pillar = {{"entrance_10", "right+attack>864 left+attack@entrance_9"}};
const Lines back_to_the_cellar = {
    {"entrance_9", "left+attack^338 left+attack<2592 left+attack+down<2144 left+attack@entrance_8"},
    {"entrance_8", "left+attack@entrance_7"},
    // The pads turn him
    {"entrance_7", "left+attack<256 attack?ground attack>1280 attack<960 attack@entrance_6c"},
    {"entrance_6c", "left+attack@entrance_5"},
    {"entrance_5", "left+attack@entrance_4"},
    {"entrance_4", "left+attack@entrance_3"},
};
const Lines back_to_the_yard = {
    {"entrance_3", "left+attack<1120 left+attack+down<1056 left+attack+down+jump left+attack@entrance_2"},
    {"entrance_2", "left+attack@entrance_1"},
};
const Lines way_out = {{"entrance_1", "left+attack<256 left+attack+up none@rank_room"}};

// ---- Where the whole run leaves it -------------------------------------------------------------

const Lines wine_cellar_by_its_secret = {
    {"entrance_3", "right+attack^1042 right+attack>1152 right+attack+jump@entrance_secret3"},
    {"entrance_secret3", "none?normal right+attack^1938 right+attack+jump left+attack+jump*14 left+attack^1554 "
                         "left+attack^1298 left+attack+jump right+attack+jump*14 right+attack^914 right+attack^658 "
                         "right+attack+jump left+attack+jump*14 left+attack@entrance_3"},
    {"entrance_3", "none?normal right+attack@entrance_4"},
};
const Lines pantry_by_its_secret = {
    // Back over the gap to the mill by the door, then far into each turn for the other two
    {"entrance_7", "right+attack>640 left+attack>896 left+attack<768 left+attack+jump*8 left+attack?ground "
                   "right+attack<224 right+attack>256 right+attack+jump*20 right+attack^1042 right+attack>1312 "
                   "left+attack^690 left+attack<384 right+attack>288 none?normal right>288 right+jump*24 "
                   "none@entrance_secret4"},
    {"entrance_secret4", "none?normal right?mach3 attack>1536 attack<1120 attack+jump*10 attack<256 attack>1536 "
                         "attack<1120 attack+jump*10 attack<256 attack>1536 attack<1120 attack+jump*10 attack<256 "
                         "attack>1536 attack<1120 attack+jump*10 attack<256 attack@entrance_7"},
    {"entrance_7", "none?normal right+attack@entrance_8"},
};
const Lines bakery_by_its_secret_and_treasure = {
    {"entrance_8", "right+attack?bump none?normal right>784 right+jump*24 right>912 left<880 left+jump*24 "
                   "left@entrance_secret5"},
    {"entrance_secret5", "none?normal right+attack?Sjump none?jump none?ground left+attack?Sjump none?jump "
                         "none?ground right+attack?Sjump none?jump none?ground left+attack@entrance_8"},
    {"entrance_8", "none?normal right+attack>1312 right+attack?ground right+attack+jump?climbwall right+attack^530 "
                   "right+attack+jump left+attack+jump*14 left+attack?ground none?normal right>1235 none "
                   "up@entrance_treasure"},
    {"entrance_treasure", "none?normal right+attack?gottreasure none?normal left+attack<288 none?normal right>147 "
                          "none up@entrance_8"},
    {"entrance_8", "none?normal right+attack>1440 right+attack+down>1504 right+attack+down+jump "
                   "right+attack@entrance_9"},
};
const Lines gallery_over_the_goblin = {
    {"entrance_9", "right+attack>832 right+attack+jump*30 right+attack^338 right+attack>2080 "
                   "right+attack+jump?climbwall right+attack>2752 right+attack+down>2848 right+attack+down+jump "
                   "right+attack@entrance_10"},
};
const Lines into_the_lap = {
    {"entrance_1", "left+attack<704 left+attack?ground right+attack@entrance_lap"},
    {"entrance_lap", "right+attack>704 right+attack+jump@entrance_10"},
    {"entrance_10", "none?normal left+attack@entrance_9"},
};
const Lines back_to_the_yard_over_the_goblin = {
    {"entrance_3", "left+attack<1120 left+attack+down<1056 left+attack+down+jump left+attack?mach3 left+attack<736 "
                   "left+attack+jump*14 left+attack@entrance_2"},
    {"entrance_2", "left+attack@entrance_1"},
};

// ---- To the four dead pillars that stand off the fast line -------------------------------------

const Lines cellars_by_their_dead_pillars = {
    {"entrance_3", "right+attack>400 none?normal left<420 none*5 jump*24 none?ground none*3 right+jump*24 none?ground "
                   "none*3 left+jump*24 left<400 none?ground none*3 left+jump*24 none?ground none*3 left+slap none*40 "
                   "right>400 none?ground right+attack@entrance_4"},
    to_the_pantry[0],
    {"entrance_5", "right+attack?bump none?normal right>968 none*3 jump*18 down_1250 none?normal left<330 left+slap "
                   "none*40 right+attack@entrance_6"},
    {"entrance_6", "right+attack>768 right+attack+jump?climbwall right+attack>3700 right+attack+jump*5 "
                   "right+attack@entrance_7"},
};
const Lines past_the_pillar = {{"entrance_10", "right+attack>1250 left+attack@entrance_9"}};

struct Entrance : testing::Test {
  Stage s{room_named("tower_johngutterhall")};
  Ini& saved = savesystem().ini_str;
  int frames = 0, stops = 0, wounds = 0, best_combo = 0;
  std::set<Sprite> seen;

  void SetUp() override {
    s.player().x = s.find<obj_startgate>().x;
    s.player().y = s.find<obj_startgate>().y;
    s.play("none*30 up none@entrance_1 none?normal");
  }

  void play(const std::vector<Lines>& road) {
    for (const Lines& lines : road)
      for (const Line& line : lines) {
        ASSERT_EQ(current_room().name(), line.room);
        s.play(line.keys, [&](const obj_player1& player) {
          ++frames;
          stops += player.in(states::bump, states::Sjumpland);
          wounds += player.state == states::hurt;
          best_combo = std::max<int>(best_combo, global.combo);
          for (const Instance* one : everyone_to_draw()) seen.insert(one->sprite);
        });
      }
  }
};

TEST_F(Entrance, TheFastLineIsUnbrokenAndTakesLessThanTwoMinutes) {
  play({yard, wine_cellar, to_the_pantry, to_the_pillar_hall, pillar, back_to_the_cellar, back_to_the_yard});
  EXPECT_TRUE(global.prank_enemykilled);
  EXPECT_FALSE(global.combodropped);
  play({way_out});
  EXPECT_LT(frames, 2 * 60 * 60);
  EXPECT_EQ(stops, 0);
  EXPECT_EQ(wounds, 0);
  EXPECT_EQ(saved.text("Ranks", "entrance"), "a");
}

TEST_F(Entrance, EverythingAndALapInOneComboRanksP) {
  play({yard, wine_cellar_by_its_secret, to_the_pantry, pantry_by_its_secret, bakery_by_its_secret_and_treasure,
        gallery_over_the_goblin, pillar, back_to_the_cellar, back_to_the_yard, into_the_lap, back_to_the_cellar,
        back_to_the_yard_over_the_goblin, way_out});
  EXPECT_EQ(saved.text("Ranks", "entrance"), "p");
  EXPECT_EQ(saved.whole("Secret", "entrance"), 3);
  EXPECT_TRUE(saved.flag("Treasure", "entrance"));
  for (const char* toppin : {"entrance1", "entrance2", "entrance3", "entrance4", "entrance5"})
    EXPECT_TRUE(saved.flag("Toppin", toppin)) << toppin;
  EXPECT_GE(best_combo, 99) << "an achievement asks for it";

  const std::set<std::string> at_hand = {"", "playergroup", "hudgroup", "smallgroup", "baddiegroup",
                                         "levelstructuregroup", "entrancegroup"};
  for (Sprite sprite : seen)
    EXPECT_TRUE(at_hand.contains(sprite->group)) << sprite->name << " would be read from the disk in mid-run";
}

TEST_F(Entrance, TheShutSecretsStayShutForWhoOnlyRunsBy) {
  play({yard, wine_cellar, to_the_pantry});
  for (const Line& line : to_the_pillar_hall)
    s.play(line.keys, [](const obj_player1&) {
      for (const auto& portal : all<obj_secretportal>()) ASSERT_FALSE(portal.active) << placed_name(portal);
    });
  EXPECT_EQ(secretmanager().touchedtriggers, 3) << "the runner's turns greet all mills but one";
}

TEST_F(Entrance, EveryDeadPillarFallsOnTheWayIn) {
  for (const Lines& lines : {yard, cellars_by_their_dead_pillars, to_the_pillar_hall, past_the_pillar})
    for (const Line& line : lines) {
      bool one_stands = true;
      s.play(line.keys, [&](const obj_player1&) {
        if (current_room() == line.room) one_stands = exists<obj_deadjohnparent>();
      });
      EXPECT_FALSE(one_stands) << line.room;
    }
  EXPECT_TRUE(global.tomatofollow) << "a slam along the arrows opens its box";
}

TEST_F(Entrance, WhoCannotRollCrawlsThroughTheCheese) {
  play({yard, wine_cellar});
  s.play("none?normal right+down>768 none*6 right+slap none*40 right+down>2300");
}

TEST_F(Entrance, TheCellarsSecretWallShowsItsCracks) {
  play({yard});
  EXPECT_TRUE(s.find<obj_secretbigblock>().visible);
}

TEST(EntranceFigures, ItHoldsWhatItsRanksAndAchievementsAskFor) {
  Faults faults;
  const LevelFigures level = check_level("entrance", room_named("entrance_1"), faults);
  EXPECT_EQ(faults, Faults{});
  EXPECT_GE(level.kills + level.lap_kills, 104);
  EXPECT_GE(level.points, 18000);
  EXPECT_LE(level.points, 19000);
  EXPECT_LE(std::max({level.hungry_in, level.hungry_back, level.hungry_lap, level.hungry_secret}), 1500);

  int dead_pillars = 0;
  for (Room room : rooms_with_files())
    if (room.name().starts_with("entrance_"))
      dead_pillars += std::ranges::count(load_room(room)->placed, "obj_deadjohnparent", &Placed::kind_name);
  EXPECT_EQ(dead_pillars, 16);
}

}  // namespace
