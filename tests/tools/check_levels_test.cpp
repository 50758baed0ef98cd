// The rules that the room checker has for a level, beside those for its ways (check_ways_test.cpp)

#include "engine/files.h"
#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "tests/stage.h"
#include "tests/tools/small_level.h"
#include "tools/checker/check.h"
#include "tools/rooms/layout.h"

namespace {

// Makes a room from text and adds it under this name. The parser's result is used at once, so the
// layout must be one that can be parsed.
void lay_out_room(const char* name, const std::string& layout) {
  const std::string file = (files::data("rooms") / "test" / name).string();
  add_room(*parse_room(room_named(name), with_layout({.path = file}, layout), file));
}

// The free cells lie in columns 1 to 38. Row 4 is above the floor.
constexpr const char* empty_corridor = R"(########################################
#......................................#
#......................................#
#......................................#
#......................................#
########################################
########################################

)";

// Checks a corridor from the gate to the pillar, with more things in it.
LevelFigures check_corridor(const std::string& things, const Level& level, Faults& faults) {
  // With a pillar, the gate is beside the door on the left, and the player must go right to column
  // 30 and come back. Without one, the gate is at column 36 and the way leads in one direction.
  // `things` come before these ends in the layout, so the first of them is "object 1" in a fault.
  const std::string ends = level.pillars.empty() ? "exitgate 36,4\n" : "exitgate 3,4\nhungrypillar 30,4\n";
  lay_out_room("small", empty_corridor + things + "\ndoorA 3,4\n" + ends);
  return check_level(level, faults);
}

struct Corridor {
  const char* what;
  const char* things;           // as in tools/room: "hotmetalblock 16,1..16,4" is a wall from the ceiling to the floor
  const char* fault = nullptr;  // the end of the first fault; null: the corridor is sound
  // A plain function pointer, so a lambda in a row must not capture anything.
  void (*change)(Level&) = nullptr;
};

// Just the ends of the messages are compared, since a fault begins with its room and the object's
// number, and the number shifts with the things laid out before.
constexpr const char* no_pillar = "(obj_hungrypillar) cannot be reached from the gate";
constexpr const char* no_way_back = "(obj_exitgate) cannot be reached from the pillar";
constexpr const char* no_lap = "(obj_lapportal) leads";  // of "cannot be reached from where (obj_lapportal) leads"
// These fit `Corridor::change`. The checker also compares the record with what the rooms hold, so
// a row that adds a treasure, a secret or a lap announces it here.
void one_lap(Level& level) { level.holds.laps = 1; }
void one_treasure(Level& level) { level.holds.treasures = 1; }
void one_secret(Level& level) { level.holds.secrets = 1; }
// An empty list also makes `check_corridor` put the gate at the far end.
void no_escape(Level& level) { level.pillars = {}; }
void two_counted(Level& level) { level.counted = {{&obj_deadjohnparent::kind, 2}}; }

void expect_reports(std::initializer_list<Corridor> corridors) {
  for (const Corridor& one : corridors) {
    SCOPED_TRACE(one.what);
    // Each row gets a fresh copy, so its change cannot reach the next one. The change has to come
    // before `check_corridor`, which looks at the pillars to choose the ends.
    Level level = small_level;
    if (one.change) one.change(level);
    Faults faults;
    check_corridor(one.things, level, faults);
    EXPECT_TRUE(first_fault_ends_with(faults, one.fault)) << testing::PrintToString(faults);
  }
}

}  // namespace

// The corridor has four free rows, so a wall over rows 1 to 4 closes it. The walls at column 16
// part the gate at 3 from the pillar at 30: a sword at 10 is within reach, one at 22 is not. An
// alert is needed on both sides of a monster gate, because the player who returns from the pillar
// finds it closed again and cannot reach a trap at column 10.
TEST(LevelCheck, ALockedWayNeedsItsKeyWithinReach) {
  expect_reports({
      {.what = "hot metal without a sword", .things = "hotmetalblock 16,1..16,4", .fault = no_pillar},
      {.what = "a sword behind the hot metal", .things = "hotmetalblock 16,1..16,4\nswordstone 22,4",
       .fault = no_pillar},
      {.what = "a sword before the hot metal", .things = "hotmetalblock 16,1..16,4\nswordstone 10,4"},
      {.what = "rats, and a goblin with bombs",
       .things = "ratblock [16,1..17,4]\nbaddiespawner 10,4 content=obj_pizzagoblin"},
      {.what = "a sword for the first wall, a bomb for the second",
       .things = "hotmetalblock 12,1..12,4\nbombblock 22,1..22,4\nswordstone 8,4\nbombdelete 17,4"},
      {.what = "an alert only behind its gate", .things = "monstergate [16,1..16,4]\nsoundtrap 22,4",
       .fault = no_pillar},
      {.what = "an alert only before its gate", .things = "monstergate [16,1..16,4]\nsoundtrap 10,4",
       .fault = no_way_back},
      {.what = "an alert on both sides of its gate", .things = "monstergate [16,1..16,4]\nsoundtrap 10,4 22,4"},
      {.what = "a loop that leads only one way",
       .things = "solid [16,1..16,4]\nloophallway [14,1..14,4] [18,1..18,4]\nloophallway [20,1..20,4] start=false",
       .fault = no_way_back},
  });
}

// A treasure counts as found if either phase reaches it, before the pillar or in pizza time. A
// range in square brackets is one object, so the treasure behind the wall is object 2. A lap is
// judged from where it begins: at column 37 the sword at 10 is of no use, as the hot metal at 34
// lies between.
TEST(LevelCheck, FindsAndExitsCanBeReached) {
  expect_reports({
      {.what = "a treasure that can be reached in pizza time", .things = "reverseminipillar 33,1..33,4\ntreasure 37,4",
       .change = one_treasure},
      {.what = "a treasure behind a wall", .things = "solid [33,1..33,4]\ntreasure 37,4",
       .fault = "object 2 (obj_treasure) cannot be reached in either phase", .change = one_treasure},
      {.what = "a wall before the exit of a level without an escape", .things = "solid [16,1..16,4]",
       .fault = "(obj_exitgate) cannot be reached from the gate", .change = no_escape},
      {.what = "a level without an escape", .things = "", .change = no_escape},
      {.what = "a lap that begins behind hot metal, with the sword on the other side",
       .things = "reverseminipillar 32,1..32,4\nhotmetalblock 34,1..34,4\nswordstone 10,4\nlapportalentrance 37,4\n"
                 "lapportal 6,4 targetRoom=small",
       .fault = no_lap,
       .change = one_lap},
      {.what = "a lap that begins behind a wall for bullets",
       .things = "reverseminipillar 32,1..32,4\nshotgunblock 34,1..34,4\nlapportalentrance 37,4\n"
                 "lapportal 6,4 targetRoom=small",
       .fault = no_lap,
       .change = one_lap},
      {.what = "a misspelt room", .things = "door 10,4 targetRoom=smal",
       .fault = "object 1 (obj_door) leads to smal, which is not there"},
  });
}

// Row 2 has two free rows beneath it, while things in row 4 stand on the floor. The spike at 18,1
// is right below the ceiling and is accepted there too, although the message speaks of what is
// under it.
TEST(LevelCheck, WaterSauceAndSpikesNeedGround) {
  expect_reports({
      {.what = "water in the air", .things = "water 10,2", .fault = "small: object 1 (obj_water) has nothing under it"},
      {.what = "sauce in the air", .things = "boilingsauce 10,2",
       .fault = "object 1 (obj_boilingsauce) has nothing under it"},
      {.what = "a spike in the air", .things = "spike 10,2.5", .fault = "object 1 (obj_spike) has nothing under it"},
      {.what = "water, sauce and spikes at floor and ceiling",
       .things = "water 10,4\nboilingsauce 14,4\nspike 18,4 18,1"},
  });
}

// Record and room disagree in the rows with a fault. The slime with `escape=true` appears in pizza
// time and the golf ball is no enemy for this purpose, so neither can begin the combo. The houses
// show that five of them satisfy a record that asks for toppins.
TEST(LevelCheck, ALevelHoldsWhatItsRecordSays) {
  expect_reports({
      {.what = "five gnomes' houses in place of the toppins' boxes",
       .things = "gnomehouse1 6,4\ngnomehouse2 10,4\ngnomehouse3 14,4\ngnomehouse4 18,4\ngnomehouse5 22,4",
       .change = [](Level& level) { level.holds.toppins = true; }},
      {.what = "a pillar in a room without a time", .things = "",
       .fault = "(obj_hungrypillar) has no time in the level's record",
       .change = [](Level& level) { level.pillars[0].room = "other"; }},
      {.what = "a first enemy that comes in pizza time, and a golf ball",
       .things = "cheeseslime 10,4 escape=true\npizzaball 14,4", .fault = "small: has no enemy to begin the combo with",
       .change = [](Level& level) { level.holds.first_enemy = true; }},
      {.what = "a missing pumpkin", .things = "", .fault = "small: has 0 pumpkins, not 1",
       .change = [](Level& level) { level.holds.pumpkins = 1; }},
      {.what = "fewer things than an achievement counts", .things = "deadjohnparent 10,4",
       .fault = "small: has 1 obj_deadjohnparent, and an achievement counts 2", .change = two_counted},
  });
}

TEST(LevelCheck, ASecretCanBeLeftInTheSecretWorld) {
  // The secret is 30 cells wide: a wall, 28 cells of air and a wall.
  const std::string wall = std::string(30, '#') + "\n", air = "#" + std::string(28, '.') + "#\n";
  const std::string secret = wall + air + air + air + air + wall + "\nsecretportal 25,4 secret=true\n"
                             "hotmetalblock 12,1..12,4\nsecretportalstart 3,3";
  // Both secrets are laid out before any corridor leads to them, since a target that is not there
  // is a fault of its own.
  lay_out_room("unarmed_secret", secret);
  // `secret` ends without a line break, so this form is added to its last object, the start at
  // 3,3. The hot metal at column 12 stands between that start and the portal at 25, and the form
  // decides whether it can be passed.
  lay_out_room("knights_secret", secret + " form=knightpepslopes");
  expect_reports({
      {.what = "a secret with hot metal, which takes away the sword",
       .things = "swordstone 6,4\nsecretportal 10,4 targetRoom=unarmed_secret",
       .fault = "unarmed_secret: object 1 (obj_secretportal) cannot be reached from its start in the secret world",
       .change = one_secret},
      {.what = "a secret with hot metal, which gives a sword",
       .things = "swordstone 6,4\nsecretportal 10,4 targetRoom=knights_secret", .change = one_secret},
  });
}

TEST(LevelCheck, ItsPointsIncludeToysAndAGolfBallCountsAsNoKill) {
  Faults faults;
  const LevelFigures level = check_corridor("priest 6,4\npriest 9,4 collect=false\nflush 12,4 type=2\nbeer 15,4\n"
                                            "ballgoal 18,4\npizzaball 21,4\ntreasureguy 24,4", small_level, faults);
  EXPECT_EQ(level.kills, 1);
  // They add up to 1270. The priest with `collect=false` and the golf ball pay nothing, while the
  // treasure guy pays 200 and another 10 as the one kill.
  constexpr int priest = 500, flush = 150, beer = 10, ballgoal = 400, treasureguy = 200, kill = 10;
  EXPECT_EQ(level.points, priest + flush + beer + ballgoal + treasureguy + kill);
}

TEST(LevelCheck, AllowsAnEnemyInIceAndAHallwayThatLeadsOneWay) {
  const std::string yard = "..........\n..........\n..........\n##########\n\n";
  // The blank line at the end of `yard` parts the map from the objects. This room has no hallway
  // back, which is why the one in "here" says `oneway=true`.
  lay_out_room("there", yard + "doorB 1,2");
  lay_out_room(
      "here",
      yard + "iceblock [2,1..4,2]\ncheeseslime 3,2\ndoorB 9,2\nhallway [9,0..9,2] targetRoom=there oneway=true");
  EXPECT_EQ(check_room(room_named("here")), Faults{});
}

TEST(LevelCheck, EachScriptNeedsARoomOfItsOwn) {
  // Faults are compared in order. The room named twice is reported once, and tower_1 is refused
  // because this level's record does not include it.
  EXPECT_EQ(check_scripts({{"entrance_1"}, {"entrance_1"}, {"entrance_99"}, {"tower_1"}}, level_named("entrance")),
            (Faults{"entrance_1: has two scripts", "entrance_99: has a script, and is not there",
                    "tower_1: has a script outside its level's record"}));
}

TEST(LevelCheck, RankSNeedsNearlyAllPoints) {
  Level level = small_level;
  level.srank = 100;
  level.holds.toppins = true;
  // With an srank of 100, the points may be 110 to 120. Ten toppings pay 100, too few; 11 and 12
  // lie on the two limits and are accepted; 13 pay 130, too many.
  const struct {
    int toppings;  // 10 points each
    bool is_reported;
  } cases[] = {{.toppings = 10, .is_reported = true},
               {.toppings = 11, .is_reported = false},
               {.toppings = 12, .is_reported = false},
               {.toppings = 13, .is_reported = true}};
  for (const auto& one : cases) {
    Faults faults;
    // The number after `*` is how many toppings are spread over columns 5 to 20.
    check_corridor("collect 5,3..20,3*" + std::to_string(one.toppings), level, faults);
    const std::string fault = concat("small: everything in one combo pays ", 10 * one.toppings,
                                     " points. Its srank of 100 asks for 110 to 120: change its toppings or enemies, "
                                     "or srank in src/rooms/current/small.cpp");
    // Counts this one message, as the record claims toppins that the corridor lacks and the list
    // may hold other faults. The bool compares as 0 or 1, so a reported case must be reported
    // exactly once.
    EXPECT_EQ(std::ranges::count(faults, fault), one.is_reported) << one.toppings << " toppings";
  }
}
