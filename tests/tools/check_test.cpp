#include "tools/checker/check.h"

#include "enemies/framework/baddie.h"
#include "enemies/monsters/monsters.h"
#include "engine/files.h"
#include "level/objects/movers/ladders.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/hallways.h"
#include "level/objects/rides/shuttle.h"
#include "level/objects/rides/taxi.h"
#include "level/objects/toys/golf_course.h"
#include "tests/stage.h"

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
  const Room trap = room_named("trap");
  RoomData data = room_of_terrain(trap, {".......",
                                         ".......",
                                         "..#....",
                                         "####..."});
  int number = 0;
  auto put = [&](Kind& kind, int column, int row, std::vector<PlacedField> fields = {}) {
    Placed thing;
    thing.object = ++number;
    thing.kind = &kind;
    thing.kind_name = kind.name;
    thing.x = column * cell;
    thing.y = row * cell;
    thing.fields = std::move(fields);
    data.placed.push_back(thing);
  };
  const PlacedField to_trap{"targetRoom", {"trap", {}}};
  put(obj_doorA::kind, 0, 2);
  put(obj_doorA::kind, 1, 2);
  put(obj_doorB::kind, 2, 2);
  put(obj_doorC::kind, 5, 2);
  put(obj_hallway::kind, 5, 2, {to_trap, {"targetDoor", {"B", {}}}});
  put(obj_hallway::kind, 6, 0, {to_trap, {"targetDoor", {"D", {}}}});
  put(obj_hallway::kind, 6, 0);
  put(obj_hallway::kind, 6, 0, {to_trap, {"speed", {"1", {}}}, {"depth", {"deep", {}}}});
  data.placed.push_back({.object = ++number, .kind_name = "obj_typo"});
  put(obj_baddie::kind, 0, 0);
  put(obj_ladder::kind, 4, 3);
  put(obj_ladder::kind, 3, 3);
  add_room(data);

  const std::vector<std::string> wanted = {
      "object 8 (obj_hallway) has no field speed", "object 8 (obj_hallway) depth: \"deep\" is not a number",
      "object 9 (obj_typo) is of no kind that there is", "object 10 (obj_baddie) has no picture",
      "object 2 (obj_doorA) has the letter of another one",
      "object 3 (obj_doorB) is in a wall", "object 4 (obj_doorC) is above a pit",
      "object 6 (obj_hallway) leads to letter D of trap, which has none",
      "object 5 (obj_hallway) has the targetDoor B, but leads to door C, which its marker says",
      "object 7 (obj_hallway) leads nowhere",
      "object 11 (obj_ladder) ends in the air",
      "object 5 (obj_hallway) comes out above a pit", "object 8 (obj_hallway) comes out in a wall",
  };
  const std::vector<std::string> faults = check_room(trap);
  ASSERT_EQ(faults.size(), wanted.size());
  for (std::size_t i = 0; i < wanted.size(); ++i) EXPECT_EQ(faults[i], "trap: " + wanted[i]);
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
      {"obj_baddiespawner", {{"content", {"obj_typo", {}}}}, "there is no kind \"obj_typo\""},
      {"obj_conveyorspawner", {{"objectlist", {"", {}}}}, "has an empty objectlist"},
      {"obj_conveyorspawner", {{"objectlist", {"obj_dashpad,obj_typo", {}}}}, "there is no kind \"obj_typo\""},
      {"obj_conveyorspawner", {}, "has a scale of 0", 0},
      {"obj_teleporter", {{"start", {"true", {}}}}, "has no way out with trigger 0"},
      {"obj_toxicbutton", {{"trigger", {"3", {}}}}, "has no obj_toxicspray with trigger 3"},
      {"obj_hiddenobject", {}, "has no obj_hiddenobjecttrigger with trigger 0"},
      {"obj_baddiebutton", {}, "has no obj_baddiegate with trigger 1"},
      {"obj_electricwall", {}, "has no obj_wirewall with trigger 1"},
  };
  const Room room = room_named("mistakes");
  const std::string air(40, '.');
  RoomData data = room_of_terrain(room, {air, air, air, std::string(40, '#')});
  int number = 0;
  for (const auto& one : mistakes) {
    ++number;
    data.placed.push_back({.object = number,
                           .kind = kind_named(one.kind),
                           .kind_name = one.kind,
                           .x = 96.0 * number,
                           .y = 64,
                           .scale_x = one.scale,
                           .fields = one.fields});
  }
  data.placed.push_back({.object = 99, .kind = &obj_doorA::kind, .kind_name = "obj_doorA", .x = 0, .y = 64});
  add_room(data);

  static std::vector<std::string> logged;
  logged.clear();
  const std::vector<std::string> faults = check_room(room);
  Stage s({"P", "#"});
  s.player().persistent = true;
  set_log_listener([](std::string_view line) { logged.emplace_back(line); });
  go_to_room(room);
  s.run(1).play("right>1100");
  set_log_listener(nullptr);
  EXPECT_TRUE(s.player().visible);
  EXPECT_FALSE(s.player().hurted);

  for (const auto& lines : {faults, logged})
    for (std::size_t i = 0; i < std::size(mistakes); ++i) {
      std::vector<std::string> of_it;
      std::ranges::copy_if(lines, std::back_inserter(of_it), [&](const std::string& line) {
        return line.starts_with("mistakes: object " + std::to_string(i + 1) + " ");
      });
      ASSERT_EQ(of_it.size(), 1u) << mistakes[i].kind;
      EXPECT_TRUE(of_it[0].ends_with(mistakes[i].complaint)) << of_it[0];
    }
}

TEST(Rooms, ReportToysWithoutTheThingsThatTheyNeed) {
  const Room trap = room_named("toy_trap");
  RoomData data = room_of_terrain(trap, {"..........", "..........", "##########"});
  for (Kind* kind : {&obj_taxi::kind, &obj_spaceshuttle::kind, &obj_pizzaballblock::kind,
                     &obj_blobmonster::kind, &obj_puppetmonster::kind})
    data.placed.push_back({.object = static_cast<int>(data.placed.size()) + 10, .kind = kind, .kind_name = kind->name});
  data.placed.end()[-5].fields = {{"targetRoom", {"ferry", {}}}};  // those of the taxi
  add_room(data);

  const Faults faults = check_room(trap);
  ASSERT_EQ(faults.size(), 5u);
  EXPECT_TRUE(faults[0].ends_with("leads to ferry, which has no obj_stopsign"));
  EXPECT_TRUE(faults[1].ends_with("leads to toy_trap, which has no obj_spaceshuttlestop"));
  EXPECT_TRUE(faults[2].ends_with("has no ball"));
  EXPECT_TRUE(faults[3].ends_with("has no goal"));
  EXPECT_TRUE(faults[4].ends_with("has no monster ground below it"));
}
