#include "tools/checker/check.h"

#include "enemies/framework/baddie.h"
#include "enemies/monsters/monsters.h"
#include "engine/files.h"
#include "frame/utilities.h"
#include "level/objects/movers/ladders.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/rides/shuttle.h"
#include "level/objects/rides/taxi.h"
#include "level/objects/toys/golf_course.h"
#include "tests/stage.h"

static PlacedField field(const char* name, const char* value) { return {name, {value, {}}}; }

TEST(Rooms, HoldNoTraps) {
  for (Room room : rooms_with_files())
    if (room_file(room).find("/legacy/") == std::string::npos)
      for (const std::string& fault : check_room(room)) ADD_FAILURE() << fault;
}

TEST(Rooms, TheTowerAndItsLevelsCanBePlayedThrough) {
  Faults faults;
  EXPECT_GE(check_tower(faults).size(), 2u) << "at least the tutorial and the first level should be found";
  EXPECT_EQ(faults, Faults{});
}

TEST(Rooms, TrapsAreFound) {
  RoomData data = room_of_terrain(room_named("trap"), {".......",
                                                       ".......",
                                                       "..#....",
                                                       "####..."});
  const PlacedField to_trap = field("targetRoom", "trap"), to_B = field("targetDoor", "B"),
                    to_D = field("targetDoor", "D"), speed = field("speed", "1"), deep = field("depth", "deep");
  const struct {
    const char* kind;
    double column, row;
    std::vector<PlacedField> fields = {};
    std::vector<std::string> faults = {};
  } things[] = {
      {.kind = "obj_doorA", .column = 0, .row = 2},
      {.kind = "obj_doorA", .column = 1, .row = 2, .faults = {"has the letter of another one"}},
      {.kind = "obj_doorB", .column = 2, .row = 2, .faults = {"is in a wall"}},
      {.kind = "obj_doorC", .column = 5, .row = 2, .faults = {"is above a pit"}},
      {.kind = "obj_hallway",
       .column = 5,
       .row = 2,
       .fields = {to_trap, to_B},
       .faults = {"has the targetDoor B, but leads to door C, which its marker says", "comes out above a pit"}},
      {.kind = "obj_hallway",
       .column = 6,
       .row = 0,
       .fields = {to_trap, to_D},
       .faults = {"leads to letter D of trap, which has none"}},
      {.kind = "obj_hallway", .column = 6, .row = 0, .faults = {"leads nowhere"}},
      {.kind = "obj_hallway",
       .column = 6,
       .row = 0,
       .fields = {to_trap, speed, deep},
       .faults = {"has no field speed", "depth: \"deep\" is not a number", "comes out in a wall"}},
      {.kind = "obj_typo", .column = 0, .row = 0, .faults = {"is of no kind that there is"}},
      {.kind = "obj_baddie", .column = 0, .row = 0, .faults = {"has no picture"}},
      {.kind = "obj_ladder", .column = 4, .row = 3, .faults = {"ends in the air"}},
      {.kind = "obj_ladder", .column = 3, .row = 3},
  };
  std::vector<std::string> wanted;
  for (const auto& one : things) {
    const int number = static_cast<int>(data.placed.size()) + 1;
    data.placed.push_back({.object = number,
                           .kind = kind_named(one.kind),
                           .kind_name = one.kind,
                           .x = one.column * cell,
                           .y = one.row * cell,
                           .fields = one.fields});
    for (const std::string& fault : one.faults)
      wanted.push_back("trap: object " + std::to_string(number) + " (" + one.kind + ") " + fault);
  }
  add_room(data);

  std::vector<std::string> faults = check_room(data.room);
  std::ranges::sort(faults);
  std::ranges::sort(wanted);
  EXPECT_EQ(faults, wanted);
}

// The lines about the object with this number in the room "mistakes"
static std::vector<std::string> reports_about(int number, const std::vector<std::string>& lines) {
  std::vector<std::string> found;
  const std::string begin = "mistakes: object " + std::to_string(number) + " ";
  std::ranges::copy_if(lines, std::back_inserter(found),
                       [&](const std::string& line) { return line.starts_with(begin); });
  return found;
}

// Log and checker report each mistake once, and the player walks through all of them unharmed.
TEST(Rooms, MistakesInFieldsAreReportedAndHarmNobody) {
  const struct {
    const char* kind;
    std::vector<PlacedField> fields;
    std::string complaint;
    double scale = 1;
  } mistakes[] = {
      {"obj_hallway", {}, "leads nowhere"},
      {"obj_baddiespawner", {field("content", "obj_typo")}, "there is no kind \"obj_typo\""},
      {"obj_conveyorspawner", {field("objectlist", "")}, "has an empty objectlist"},
      {"obj_conveyorspawner", {field("objectlist", "obj_dashpad,obj_typo")}, "there is no kind \"obj_typo\""},
      {"obj_conveyorspawner", {}, "has a scale of 0", 0},
      {"obj_teleporter", {field("start", "true")}, "has no way out with trigger 0"},
      {"obj_toxicbutton", {field("trigger", "3")}, "has no obj_toxicspray with trigger 3"},
      {"obj_hiddenobject", {}, "has no obj_hiddenobjecttrigger with trigger 0"},
      {"obj_baddiebutton", {}, "has no obj_baddiegate with trigger 1"},
      {"obj_electricwall", {}, "has no obj_wirewall with trigger 1"},
  };
  const Room room = room_named("mistakes");
  const std::string air(40, '.');
  constexpr double apart = 3 * cell, end_of_mistakes = 1100;
  RoomData data = room_of_terrain(room, {air, air, air, std::string(40, '#')});
  int number = 0;
  for (const auto& one : mistakes) {
    ++number;
    data.placed.push_back({.object = number,
                           .kind = kind_named(one.kind),
                           .kind_name = one.kind,
                           .x = apart * number,
                           .y = 64,
                           .scale_x = one.scale,
                           .fields = one.fields});
  }
  data.placed.push_back({.object = 99, .kind = &obj_doorA::kind, .kind_name = "obj_doorA", .x = 0, .y = 64});
  add_room(data);

  static std::vector<std::string> logged;  // the listener is a plain function
  logged.clear();
  const std::vector<std::string> faults = check_room(room);
  Stage s({"P", "#"});
  s.player().persistent = true;
  set_log_listener([](std::string_view line) { logged.emplace_back(line); });
  go_to_room(room);
  s.run(1).play(concat("right>", end_of_mistakes));
  set_log_listener(nullptr);
  EXPECT_TRUE(s.player().visible);
  EXPECT_FALSE(s.player().hurted);

  for (const auto& lines : {faults, logged})
    for (std::size_t i = 0; i < std::size(mistakes); ++i) {
      const std::vector<std::string> reports = reports_about(static_cast<int>(i) + 1, lines);
      ASSERT_EQ(reports.size(), 1u) << mistakes[i].kind;
      EXPECT_TRUE(reports[0].ends_with(mistakes[i].complaint)) << reports[0];
    }
}

TEST(Rooms, ReportToysWithoutTheThingsThatTheyNeed) {
  const struct {
    Kind& kind;
    const char* fault;
    std::vector<PlacedField> fields = {};
  } toys[] = {
      {obj_taxi::kind, "leads to ferry, which has no obj_stopsign", {field("targetRoom", "ferry")}},
      {obj_spaceshuttle::kind, "leads to toy_trap, which has no obj_spaceshuttlestop"},
      {obj_pizzaballblock::kind, "has no ball"},
      {obj_blobmonster::kind, "has no goal"},
      {obj_puppetmonster::kind, "has no monster ground below it"},
  };
  RoomData data = room_of_terrain(room_named("toy_trap"), {"..........", "..........", "##########"});
  for (const auto& toy : toys)
    data.placed.push_back({.object = static_cast<int>(data.placed.size()) + 1,
                           .kind = &toy.kind,
                           .kind_name = toy.kind.name,
                           .fields = toy.fields});
  add_room(data);

  const Faults faults = check_room(data.room);
  ASSERT_EQ(faults.size(), std::size(toys));
  for (std::size_t i = 0; i < std::size(toys); ++i) EXPECT_TRUE(faults[i].ends_with(toys[i].fault)) << faults[i];
}
