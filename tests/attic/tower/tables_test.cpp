// How the tables of rooms/legacy are read.

#include "attic/tower/tables.h"
#include "frame/utilities.h"
#include "global.h"
#include "tests/stage.h"

// A line is a room and its things, between semicolons: their numbers, their kind (">good_2" is a door to that room),
// and their fields. `if` says when a thing is there. The README in rooms/legacy explains the rest.
TEST(LegacyTables, ATableTellsTheThingsOfARoom) {
  global = {};
  const std::string table = R"(theme mesas
# a remark: "this" is nothing
good_1 "A MESSAGE: TWO":
  0 >good_2 targetDoor=C;
  1,4 obj_cheeseslime left if=ruin,panic;
  5-6 obj_text text="A;B";
  + obj_hungrypillar;
  + obj_exitgate
)";
  std::vector<std::string> faults;
  const auto rooms = read_table(table, "t.txt", faults);
  EXPECT_EQ(faults, std::vector<std::string>());
  ASSERT_EQ(rooms.size(), 1u);
  const TableRoom& good = rooms[0];
  EXPECT_EQ(good.message, "A MESSAGE: TWO");
  std::vector<int> numbers;
  for (const TableThing& thing : good.things) numbers.push_back(thing.number);
  ASSERT_EQ(numbers, (std::vector{0, 1, 4, 5, 6, 100, 101})) << "things with a \"+\" are counted from 100";
  const TableThing &slime = good.things[1], &text = good.things[3];
  EXPECT_TRUE(slime.mirrored);
  EXPECT_FALSE(slime.exists_when.holds()) << "neither story nor panic";
  EXPECT_EQ(text.field("text"), "A;B");
}

TEST(LegacyTables, AFaultyLineIsNamedAndTheOthersLoad) {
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
  int number = 1;  // of the line
  for (const auto& [line, fault] : faulty) {
    table += concat(line, "\n");
    expected.push_back(concat("t.txt:", ++number, ": ", fault));
  }
  table += "good_2: 0 >good_1\n";

  std::vector<std::string> faults;
  const auto rooms = read_table(table, "t.txt", faults);
  EXPECT_EQ(faults, expected);
  EXPECT_EQ(rooms.size(), 2u) << "the first and the last line";
}
