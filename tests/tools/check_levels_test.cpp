#include "engine/files.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/passages/hallways.h"
#include "tests/stage.h"
#include "tools/checker/check.h"
#include "tools/rooms/layout.h"

namespace {

// Makes a room from terrain and letters: A B markers, X exit gate, I pillar, o topping, * escape topping, e slime, m
// mini pillar, > < hallways to marker B of the room `next`.
Room draw_room(const char* name, TerrainText rows, const char* next = "") {
  static const std::map<char, const char*> kinds = {
      {'A', "obj_doorA"},   {'B', "obj_doorB"},         {'X', "obj_exitgate"},    {'I', "obj_hungrypillar"},
      {'o', "obj_collect"}, {'*', "obj_escapecollect"}, {'e', "obj_cheeseslime"}, {'m', "obj_minipillar"},
      {'>', "obj_hallway"}, {'<', "obj_hallway"}};
  std::vector<Placed> things;
  for (std::size_t row = 0; row < rows.size(); ++row)
    for (std::size_t column = 0; column < rows[row].size(); ++column) {
      char& letter = rows[row][column];
      if (!kinds.contains(letter)) continue;
      Placed& thing = things.emplace_back(Placed{static_cast<int>(things.size()) + 1, kind_named(kinds.at(letter)),
                                                 kinds.at(letter), column * 32.0, row * 32.0});
      if (letter == '<') {
        thing.scale_x = -1;
        thing.x += cell;
      }
      if (letter == '<' || letter == '>') thing.fields = {{"targetRoom", {next, {}}}, {"targetDoor", {"B", {}}}};
      letter = '.';
    }
  RoomData data = room_of_terrain(room_named(name), rows);
  data.placed.insert(data.placed.end(), things.begin(), things.end());
  add_room(data);
  return data.room;
}

const Level small_level = {
    .key = "small",
    .first_room = "small",
    .pillars = {{"small", 60}},
    .holds = {.toppins = false, .treasures = 0, .laps = 0, .secrets = 0, .pumpkins = 0, .first_enemy = false}};

Faults traps_of(const TerrainText& rows) {
  Faults faults;
  draw_room("small", rows);
  check_level(small_level, faults);
  return faults;
}

void lay_out_room(const char* name, const std::string& layout) {
  const std::string file = (files::data("rooms") / "test" / name).string();
  add_room(*parse_room(room_named(name), with_layout("", file, layout), file));
}

// Checks a corridor from the gate to the pillar, with more things in it.
LevelFigures check_corridor(const std::string& things, const Level& level, Faults& faults) {
  const std::string wall(40, '#'), air = "#" + std::string(38, '.') + "#\n";
  const std::string pillar = level.pillars.empty() ? "exitgate 36,4\n" : "exitgate 3,4\nhungrypillar 30,4\n";
  lay_out_room("small",
               wall + "\n" + air + air + air + air + wall + "\n" + wall + "\n\n" + things + "\ndoorA 3,4\n" + pillar);
  return check_level(level, faults);
}

}  // namespace

TEST(LevelCheck, FindsPlacesThatCannotBeReachedOrLeft) {
  const struct {
    const char* why;
    TerrainText rows;
    const char* fault;
  } cases[] = {
      {"a gap that a run clears", {"..................", ".AX..............I", "####..........####"}, nullptr},
      {"a gap that is too wide",
       {"........................................", ".AX....................................I",
        "####................................####"},
       "(obj_hungrypillar) cannot be reached from the gate"},
      {"a mini pillar shuts the way back",
       {"##############", ".AX...m......I", "##############"},
       "(obj_exitgate) cannot be reached from the pillar"},
      {"a platform that leads up but not down again",
       {"..............", "######==######", "..............", "..............", "..............", ".AX..........I",
        "##############"},
       "small: the floor at 0,32 has no way to the pillar"},
  };
  for (const auto& one : cases) {
    const Faults faults = traps_of(one.rows);
    if (!one.fault) EXPECT_EQ(faults, Faults{}) << one.why;
    else EXPECT_TRUE(!faults.empty() && faults[0].ends_with(one.fault)) << one.why << testing::PrintToString(faults);
  }
}

TEST(LevelCheck, MeasuresWaysAndStretchesWithoutFoodForTheComboThroughSeveralRooms) {
  const std::string air(40, '.'), ground(60, '#');
  draw_room("near", {"AX...o.........o..." + air + ">", "........." + air + ".........B.", ground}, "far");
  draw_room("far", {"<.........*........" + air + ".", ".B......." + air + "..........I", ground}, "near");
  Faults faults;
  const LevelFigures level = check_level({.key = "small", .first_room = "near", .pillars = {{"far", 60}}}, faults);
  EXPECT_NEAR(level.way_in, 116 * cell, 6 * cell);
  EXPECT_NEAR(level.way_back, 114 * cell, 6 * cell);
  EXPECT_NEAR(level.hungry_in, 100 * cell, 6 * cell) << "an escape topping should not count yet";
  EXPECT_NEAR(level.hungry_back, 64 * cell, 6 * cell) << "toppings of the way in may be gone";
  EXPECT_EQ(level.points, 30);
  EXPECT_NE(std::ranges::find(faults, "small: has 0 boxes with obj_pizzakintomato, not 1"), faults.end());
}

TEST(LevelCheck, FindsWallsThatStopAFullRunHome) {
  const std::string air(40, '.'), ground(40, '#');
  const struct {
    const char* why;
    std::string upper, lower;  // the rows above the ground
    std::size_t stops;
  } cases[] = {
      {"a wall with a square foot",
       "...............######...................",
       ".AX............######..................I", 1},
      {"a wall with a slanted foot",
       "...............######...................",
       ".AX............######\\................I", 0},
      {"a post of two cells",
       "...............#........................",
       ".AX............#.......................I", 1},
      {"a step",
       air,
       ".AX............######..................I", 0},
      {"behind the exit gate",
       "##......................................",
       "##.AX..................................I", 0},
  };
  for (const auto& one : cases) {
    EXPECT_EQ(traps_of({air, air, air, air, one.upper, one.lower, ground}).size(), one.stops) << one.why;
  }
}

TEST(LevelCheck, FindsHighWallsThatCannotBeRunUp) {
  const std::string ground(40, '#'), air = "#......................................#";
  const std::string top = "#.....................................I#";
  const std::string ledge = "#...................####################";
  const std::string shaft = "####......##############################";
  const std::string hall = "####...................................#";
  const struct {
    const char* why;
    TerrainText wall;  // below the floor on which the pillar stands
    bool stops;
  } cases[] = {
      {"a wall with a square foot", {ledge, ledge, ledge, ledge, "#.XA................####################"}, true},
      {"a wall with a slanted foot", {ledge, ledge, ledge, ledge, "#.XA..............//####################"}, false},
      {"a wall that a jump clears", {ledge, ledge, ledge, "#.XA................####################"}, false},
      {"a wall with a step",
       {ledge, ledge, "#...............====####################", ledge, "#.XA................####################"},
       false},
      {"the far wall of a shaft",
       {shaft, shaft, shaft, shaft, shaft, hall, "####................................XA.#"},
       true},
      {"the far wall of a shaft, slanted",
       {shaft, shaft, shaft, shaft, shaft, hall, "####\\\\..............................XA.#"},
       false},
  };
  for (const auto& one : cases) {
    TerrainText rows{ground, air, air, air, top};
    rows.insert(rows.end(), one.wall.begin(), one.wall.end());
    rows.push_back(ground);
    const Faults faults = traps_of(rows);
    auto stops = [](const std::string& fault) { return fault.ends_with("stops a full run up it"); };
    EXPECT_EQ(std::ranges::any_of(faults, stops), one.stops) << one.why << testing::PrintToString(faults);
  }
}

TEST(LevelCheck, AHallwayNeedsAPartnerWithFreeSpace) {
  const Room here = draw_room("here", {"..........>", ".A.......B.", "###########"}, "there");
  const struct {
    TerrainText there;
    const char* fault;
  } cases[] = {
      {{"........", ".B......", "########"}, "has no partner in there"},
      {{"<...#...", ".B..#...", "########"}, "comes out in a wall"},
      {{"<.......", ".B......", "##......"}, "comes out above a pit"},
      {{"....<...", ".B......", "########"}, "comes out inside another way out"},
  };
  for (const auto& one : cases) {
    draw_room("there", one.there, "here");
    EXPECT_EQ(check_room(here), Faults{std::string("here: object 1 (obj_hallway) ") + one.fault});
  }
}

TEST(LevelCheck, EachRuleReportsItsMistakeAndAllowsSoundRooms) {
  const std::string cell = std::string(30, '#') + "\n", gap = "#" + std::string(28, '.') + "#\n";
  const std::string box = cell + gap + gap + gap + gap + cell + "\nsecretportal 25,4 secret=true\n";
  lay_out_room("plugged", box + "hotmetalblock 12,1..12,4\nsecretportalstart 3,3");
  lay_out_room("armed", box + "hotmetalblock 12,1..12,4\nsecretportalstart 3,3 form=knightpepslopes");
  const char* no_pillar = "(obj_hungrypillar) cannot be reached from the gate";
  const struct {
    const char* things;
    const char* fault;  // end of the first fault; null: the room is sound
    void (*asks)(Level&) = nullptr;
  } cases[] = {
      {"hotmetalblock 16,1..16,4", no_pillar},
      {"hotmetalblock 16,1..16,4\nswordstone 22,4", no_pillar},
      {"hotmetalblock 16,1..16,4\nswordstone 10,4", nullptr},
      {"ratblock [16,1..17,4]\nbaddiespawner 10,4 content=obj_pizzagoblin", nullptr},
      {"hotmetalblock 12,1..12,4\nbombblock 22,1..22,4\nswordstone 8,4\nbombdelete 17,4", nullptr},
      {"monstergate [16,1..16,4]\nsoundtrap 22,4", no_pillar},
      {"monstergate [16,1..16,4]\nsoundtrap 10,4", "(obj_exitgate) cannot be reached from the pillar"},
      {"monstergate [16,1..16,4]\nsoundtrap 10,4 22,4", nullptr},
      {"solid [16,1..16,4]\nloophallway [14,1..14,4] [18,1..18,4]\nloophallway [20,1..20,4] start=false",
       "(obj_exitgate) cannot be reached from the pillar"},
      {"reverseminipillar 32,1..32,4\nhotmetalblock 34,1..34,4\nswordstone 10,4\nlapportalentrance 37,4\n"
       "lapportal 6,4 targetRoom=small",
       "(obj_lapportal) leads", [](Level& level) { level.holds.laps = 1; }},
      {"reverseminipillar 32,1..32,4\nshotgunblock 34,1..34,4\nlapportalentrance 37,4\nlapportal 6,4 targetRoom=small",
       "(obj_lapportal) leads", [](Level& level) { level.holds.laps = 1; }},
      {"reverseminipillar 33,1..33,4\ntreasure 37,4", nullptr, [](Level& level) { level.holds.treasures = 1; }},
      {"solid [33,1..33,4]\ntreasure 37,4", "object 2 (obj_treasure) cannot be reached in either phase",
       [](Level& level) { level.holds.treasures = 1; }},
      {"gnomehouse1 6,4\ngnomehouse2 10,4\ngnomehouse3 14,4\ngnomehouse4 18,4\ngnomehouse5 22,4", nullptr,
       [](Level& level) { level.holds.toppins = true; }},
      {"solid [16,1..16,4]", "(obj_exitgate) cannot be reached from the gate",
       [](Level& level) { level.pillars = {}; }},
      {"", nullptr, [](Level& level) { level.pillars = {}; }},
      {"", "(obj_hungrypillar) has no time in the level's record",
       [](Level& level) {
         level.pillars = {{"other", 60}};
       }},
      {"water 10,2", "small: object 1 (obj_water) has nothing under it"},
      {"boilingsauce 10,2", "object 1 (obj_boilingsauce) has nothing under it"},
      {"spike 10,2.5", "object 1 (obj_spike) has nothing under it"},
      {"water 10,4\nboilingsauce 14,4\nspike 18,4 18,1", nullptr},
      {"door 10,4 targetRoom=smal", "object 1 (obj_door) leads to smal, which is not there"},
      {"cheeseslime 10,4 escape=true\npizzaball 14,4", "small: has no enemy to begin the combo with",
       [](Level& level) { level.holds.first_enemy = true; }},
      {"", "small: has 0 pumpkins, not 1", [](Level& level) { level.holds.pumpkins = 1; }},
      {"deadjohnparent 10,4", "small: has 1 obj_deadjohnparent, and an achievement counts 2",
       [](Level& level) {
         level.counted = {{&obj_deadjohnparent::kind, 2}};
       }},
      {"swordstone 6,4\nsecretportal 10,4 targetRoom=plugged",
       "plugged: object 1 (obj_secretportal) cannot be reached from its start in the secret world",
       [](Level& level) { level.holds.secrets = 1; }},
      {"swordstone 6,4\nsecretportal 10,4 targetRoom=armed", nullptr, [](Level& level) { level.holds.secrets = 1; }},
  };
  for (const auto& one : cases) {
    Level level = small_level;
    if (one.asks) one.asks(level);
    Faults faults;
    check_corridor(one.things, level, faults);
    if (!one.fault) EXPECT_EQ(faults, Faults{}) << one.things;
    else EXPECT_TRUE(!faults.empty() && faults[0].ends_with(one.fault)) << one.things << testing::PrintToString(faults);
  }
}

TEST(LevelCheck, ItsPointsIncludeToysAndAGolfBallCountsAsNoKill) {
  Faults faults;
  const LevelFigures level = check_corridor("priest 6,4\npriest 9,4 collect=false\nflush 12,4 type=2\nbeer 15,4\n"
                                            "ballgoal 18,4\npizzaball 21,4\ntreasureguy 24,4", small_level, faults);
  EXPECT_EQ(level.kills, 1);
  EXPECT_EQ(level.points, 500 + 150 + 10 + 400 + 200 + 10);
}

TEST(LevelCheck, AllowsAnEnemyInIceAndAHallwayThatLeadsOneWay) {
  const std::string yard = "..........\n..........\n..........\n##########\n\n";
  lay_out_room("there", yard + "doorB 1,2");
  lay_out_room(
      "here",
      yard + "iceblock [2,1..4,2]\ncheeseslime 3,2\ndoorB 9,2\nhallway [9,0..9,2] targetRoom=there oneway=true");
  EXPECT_EQ(check_room(room_named("here")), Faults{});
}

TEST(LevelCheck, EachScriptNeedsARoomOfItsOwn) {
  EXPECT_EQ(check_scripts({{"entrance_1"}, {"entrance_1"}, {"entrance_99"}, {"tower_1"}}, level_named("entrance")),
            (Faults{"entrance_1: has two scripts", "entrance_99: has a script, and is not there",
                    "tower_1: has a script outside its level's record"}));
}

TEST(LevelCheck, RankSNeedsNearlyAllPoints) {
  Level level = small_level;
  level.srank = 100;
  level.holds.toppins = true;
  for (const auto& [toppings, fits] : {std::pair{10, false}, {11, true}, {12, true}, {13, false}}) {
    Faults faults;
    check_corridor("collect 5,3..20,3*" + std::to_string(toppings), level, faults);
    const std::string points = std::to_string(10 * toppings) + " points. Its srank of 100 wants 110 to 120";
    EXPECT_EQ(std::ranges::count(faults, "small: all in one combo is " + points), !fits) << toppings;
  }
}
