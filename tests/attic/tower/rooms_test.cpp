#include <map>

#include "attic/tower/flags.h"
#include "attic/tower/tables.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/story_flags.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/doors.h"
#include "level/objects/toys/visitors.h"
#include "startup.h"
#include "tests/stage.h"
#include "tools/checker/check.h"

// A line is a room and its things, between semicolons: their numbers, their kind (">good_2" is a door to that room), and
// their fields. `if` says when a thing is there. The README in rooms/legacy explains the rest.
TEST(Legacy, ATableTellsTheThingsOfARoom) {
  global = {};
  const std::string table = R"(theme mesas
# a remark: "this" is nothing
good_1 "A MESSAGE: TWO": 0 >good_2 targetDoor=C; 1,4 obj_cheeseslime left if=ruin,panic;
  5-6 obj_text text="A;B"; + obj_hungrypillar; + obj_exitgate
)";
  std::vector<std::string> faults;
  const auto rooms = read_table(table, "t.txt", faults);
  EXPECT_EQ(faults, std::vector<std::string>());
  ASSERT_EQ(rooms.size(), 1u);
  const TableRoom& good = rooms[0];
  EXPECT_EQ(good.message, "A MESSAGE: TWO");
  std::map<int, TableThing> things;
  std::vector<int> numbers;
  for (const TableThing& thing : good.things) {
    things[thing.number] = thing;
    numbers.push_back(thing.number);
  }
  EXPECT_EQ(numbers, (std::vector{0, 1, 4, 5, 6, 100, 101})) << "things with a \"+\" are counted from 100";
  const TableThing &slime = things[1], &text = things[5];
  EXPECT_TRUE(slime.left);
  EXPECT_FALSE(slime.there.holds()) << "neither story nor panic";
  EXPECT_EQ(text.field("text"), "A;B");
}

TEST(Legacy, AFaultyLineIsNamedAndTheOthersLoad) {
  std::string table = "good_1: 0 >good_2\n";
  const struct {
    const char *line, *fault;
  } faulty[] = {{"a: 0 obj_typo", "there is no kind obj_typo"},
                {"b: 0 obj_door targetRom=a", "obj_door has no field targetRom"},
                {"c: 0 >a; 0 >b", "number 0 stands there twice"},
                {"d: 0 >a if=tomorrow", "there is no flag \"tomorrow\""},
                {"entrance_1: 0 >a", "entrance_1 has a map"},
                {"e theme=nowhere: 0 >a", "there is no theme \"nowhere\""},
                {"f 0 >a", "has no colon behind its name"},
                {"g: 0 obj_timedgateclock time_max=soon", "\"soon\" is not a number"},
                {"h: 1-2000000000 obj_cheeseslime", "no things have the numbers 1-2000000000"},
                {": 0 >a", "has no name"}};
  std::vector<std::string> expected;
  for (const auto& [line, fault] : faulty) {
    const auto number = std::ranges::count(table, '\n') + 1;
    table += concat(line, "\n");
    expected.push_back(concat("t.txt:", number, ": ", fault));
  }
  table += "good_2: 0 >good_1\n";

  std::vector<std::string> faults;
  const auto rooms = read_table(table, "t.txt", faults);
  EXPECT_EQ(faults, expected);
  EXPECT_EQ(rooms.size(), 2u) << "the first and the last line";
}

TEST(Legacy, NoRoomHoldsATrap) {
  for (Room room : all_rooms())
    if (room_file(room).empty() || room_file(room).find("/legacy/") != std::string::npos)
      for (const std::string& fault : check_room(room)) ADD_FAILURE() << fault;
}

TEST(Legacy, NoDoorOfTheGameLeadsThere) {
  for (Room room : rooms_with_files()) {
    if (room == "rm_testing") continue;  // belongs to the earlier plans, too
    for (const Placed& thing : load_room(room)->placed)
      for (const PlacedField& field : thing.fields)
        EXPECT_FALSE(table_room(room_named(field.text.text))) << room.name() << " " << thing.object;
  }
}

// Sets the story so that this door is there, and open, and that nobody bars the way to it.
static void tell_stories(const TableThing& door) {
  auto set_flags = [](const When& when, bool hold) {
    for (const std::string& flag : when.any)
      if (StoryFlag* story = story_flag(flag)) *story = hold;
    for (const std::string& flag : when.none)
      if (StoryFlag* story = story_flag(flag)) *story = !hold;
  };
  for (const char* frees_way : {"farm", "exitfee", "noise2"}) *story_flag(frees_way) = true;
  set_flags(door.there, true);
  for (const auto& [field, when] : door.switches) set_flags(when, field != "locked");
}

// Walks by keys from the marker beside a door through it, to the marker that the door names.
static void walk_through(Stage& s, const TableRoom& room, const TableThing& door, char letter) {
  SCOPED_TRACE(concat(room.room, " ", door.number));
  start_game_in(room_named("cross_roads"), "A");
  tell_stories(door);
  s.player().targetDoor = letter;
  go_to_room(room.room);
  s.run(60);
  for (auto& barricade : all<obj_doorblocked>()) remove(barricade);  // a won fight would do it
  const std::string way = concat("right>", s.player().x + 70, " up");
  if (door.unbuilt) {
    s.play(way + "*30");
    EXPECT_EQ(s.player().state, states::normal);
    return;
  }
  ASSERT_NO_THROW(s.play(way + "@" + door.leads_to().name()));
  const bool comes_out_of_portal = door.field("targetDoor") == "S";
  EXPECT_TRUE(comes_out_of_portal || s.player().touching<DoorMarker>());
}

TEST(Legacy, EveryDoorLeadsWhereItsTableSays) {
  Stage s({"P", "#"});
  add_room(room_of_terrain(room_named("cross_roads"), {"P..", "###"}));
  for (const TableRoom& room : table_rooms()) {
    const std::string& name = room.room.name();
    const bool goes_on_by_itself = name == "hub_room1" || name == "hub_room2" || name == "hub_superpinball2";
    if (goes_on_by_itself) continue;
    char letter = 'A';
    for (const TableThing& thing : room.things) {
      if (!thing.is_door()) continue;
      walk_through(s, room, thing, letter);
      ++letter;
    }
  }
}

static void go(Stage& s, const char* room) {
  s.player().targetDoor = "A";
  go_to_room(room_named(room));
  s.run(2);
}

static void stand_at(Stage& s, const Instance& thing) {
  s.player().x = thing.x;
  s.player().y = thing.y;
}

static void taunt_at_each_trigger(Stage& s) {
  for (auto& trigger : all<obj_secrettrigger>()) {
    stand_at(s, trigger);
    s.run(20).tap(Key::taunt).run(60);
  }
}

// The taunts count in any order of rooms. The secret room lets the player out where he came in.
TEST(Legacy, SixTauntsOpenTheDesertsPortal) {
  Stage s({"P", "#"});
  start_game_in(room_named("desert_1"), "A");
  for (const char* room : {"desert_14", "desert_3", "desert_1"}) {
    go(s, room);
    taunt_at_each_trigger(s);
  }
  go(s, "desert_11");
  EXPECT_FALSE(s.find<obj_secretportal>().active);
  taunt_at_each_trigger(s);
  ASSERT_TRUE(s.find<obj_secretportal>().active);
  stand_at(s, s.find<obj_secretportal>());
  s.play("none@desert_secret2 none?normal");
  stand_at(s, s.find<obj_secretportal>());
  s.play("none@desert_11 none?normal");
  EXPECT_EQ(current_room(), "desert_11");
}

TEST(Legacy, TheAlienOpensAPortalOfTheDesert) {
  Stage s({"P", "#"});
  start_game_in(room_named("desert_1"), "A");
  go(s, "desert_15");
  stand_at(s, s.find<obj_secrettrigger>());
  s.run(5);
  EXPECT_FALSE(s.find<obj_secretportal>().active) << "the player has come alone";
  go(s, "desert_13");
  stand_at(s, s.find<obj_alienpickup>());
  s.run(5);
  go(s, "desert_15");
  stand_at(s, s.find<obj_secrettrigger>());
  s.run(5);
  EXPECT_TRUE(s.find<obj_secretportal>().active);
}
