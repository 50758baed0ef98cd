// Whether the room checker finds the places of a level that a player cannot reach, leave or run through

#include "tests/stage.h"
#include "tests/tools/small_level.h"
#include "tools/checker/check.h"

namespace {

// Characters that are not listed here stay terrain. Both arrows give the same kind; `thing_for`
// tells them apart by the letter.
const std::map<char, const char*> kinds = {
    {'A', "obj_doorA"},   {'B', "obj_doorB"},         {'X', "obj_exitgate"},    {'I', "obj_hungrypillar"},
    {'o', "obj_collect"}, {'*', "obj_escapecollect"}, {'e', "obj_cheeseslime"}, {'m', "obj_minipillar"},
    {'>', "obj_hallway"}, {'<', "obj_hallway"}};

// The thing for which a letter stands. Hallways lead to marker B of the room `next`.
Placed thing_for(char letter, std::size_t column, std::size_t row, const char* next) {
  // `at` throws for a letter that is not in the table, so callers check with `contains` first, as
  // `draw_room` does.
  const char* kind = kinds.at(letter);
  // Starting with 1.0 makes the product a double. A bare std::size_t would be a narrowing
  // conversion, which braces do not allow.
  Placed thing{.kind = kind_named(kind), .kind_name = kind, .x = 1.0 * column * cell, .y = 1.0 * row * cell};
  if (thing.kind_name == "obj_hallway") thing.fields = {{"targetRoom", {next, {}}}, {"targetDoor", {"B", {}}}};
  // The negative scale turns the hallway round, so that it extends to the left of its x. Moving x
  // by one cell puts it back over its own letter: a `<` in column 4 gets x = 5 * cell.
  if (letter == '<') {
    thing.scale_x = -1;
    thing.x += cell;
  }
  return thing;
}

// Makes a room of terrain, in which some letters stand for things.
Room draw_room(const char* name, TerrainText rows, const char* next = "") {
  std::vector<Placed> things;
  // Things are numbered from 1 in reading order, top row first. In a room with `>` in row 0 and A
  // and B in row 1, the hallway is object 1, which expected messages rely on.
  for (std::size_t row = 0; row < rows.size(); ++row)
    for (std::size_t column = 0; column < rows[row].size(); ++column) {
      // A reference, because the letter is overwritten below. `rows` is the function's own copy,
      // so the caller's drawing keeps its letters.
      char& letter = rows[row][column];
      if (!kinds.contains(letter)) continue;
      things.push_back(thing_for(letter, column, row, next));
      things.back().object = static_cast<int>(things.size());
      letter = '.';  // air, as far as the terrain goes
    }
  // Only possible after the loop, when all letters for things have become air.
  RoomData data = room_of_terrain(room_named(name), rows);
  data.placed.insert(data.placed.end(), things.begin(), things.end());
  add_room(data);
  return data.room;
}

std::string shown(const Faults& faults) { return testing::PrintToString(faults); }

// Draws the room "small" anew for every call, so the cases of a table can share one name and one
// level.
Faults faults_of(const TerrainText& rows) {
  Faults faults;
  draw_room("small", rows);
  check_level(small_level, faults);
  return faults;
}

}  // namespace

TEST(LevelCheck, FindsPlacesThatCannotBeReachedOrLeft) {
  // The first gap is 10 columns wide, the second 32. In the last case, the fault names the left
  // end of the upper platform, which starts in column 0 of row 1.
  const struct {
    const char* what;
    TerrainText rows;
    const char* fault = nullptr;  // the end of the first fault; null: there is none
  } cases[] = {
      {.what = "a gap that a run clears",
       .rows = {"..................",
                ".AX..............I",
                "####..........####"}},
      {.what = "a gap that is too wide",
       .rows = {"........................................",
                ".AX....................................I",
                "####................................####"},
       .fault = "(obj_hungrypillar) cannot be reached from the gate"},
      {.what = "a mini pillar shuts the way back",
       .rows = {"##############",
                ".AX...m......I",
                "##############"},
       .fault = "(obj_exitgate) cannot be reached from the pillar"},
      {.what = "a platform that leads up but not down again",
       .rows = {"..............",
                "######==######",
                "..............",
                "..............",
                "..............",
                ".AX..........I",
                "##############"},
       .fault = "small: the floor at 0,32 has no way to the pillar"},
  };
  for (const auto& one : cases) {
    const Faults faults = faults_of(one.rows);
    EXPECT_TRUE(first_fault_ends_with(faults, one.fault)) << one.what << ": " << shown(faults);
  }
}

// On a hungry stretch, nothing keeps the combo going.
TEST(LevelCheck, MeasuresWaysAndHungryStretchesThroughSeveralRooms) {
  // Both rooms are 60 columns wide. Each has a hallway to marker B of the other, so the level can
  // be walked in both directions, and both must be drawn before the level is checked.
  const std::string air(40, '.'), ground(60, '#');
  draw_room("near", {"AX...o.........o..." + air + ">", "........." + air + ".........B.", ground}, "far");
  draw_room("far", {"<.........*........" + air + ".", ".B......." + air + "..........I", ground}, "near");
  Faults faults;
  const LevelFigures level =
      check_level({.key = "small", .first_room = "near", .pillars = {{.room = "far", .seconds = 60}}}, faults);
  // Columns on the way from the gate. The hallway leads from column 58 of the near room to column 2 of the far one.
  constexpr int exit_gate = 1, last_topping = 15, leaves_near = 58, enters_far = 2;
  // What to add to a column of the far room to continue the count of the near one: 58 - 2 = 56.
  // The pillar in column 59 thus counts as 115, and the escape topping in column 10 as 66.
  constexpr int far_room = leaves_near - enters_far;
  constexpr int escape_topping = far_room + 10, pillar = far_room + 59;
  // The figures need not be exact to the cell, as the player has a width and the passage between
  // the rooms is only roughly placed.
  constexpr int tolerated = 6 * cell;
  EXPECT_NEAR(level.way_in, pillar * cell, tolerated);
  EXPECT_NEAR(level.way_back, (pillar - exit_gate) * cell, tolerated);
  // From column 15 to 115, which makes 100 cells. If the escape topping at 66 counted, the longest
  // stretch would be only 51.
  EXPECT_NEAR(level.hungry_in, (pillar - last_topping) * cell, tolerated) << "an escape topping should not count yet";
  // From column 66 back to 1, which makes 65 cells and is longer than the 49 from the pillar to
  // the escape topping. Counting the toppings at 15 and 5 would shorten it.
  EXPECT_NEAR(level.hungry_back, (escape_topping - exit_gate) * cell, tolerated)
      << "toppings of the way in may be gone";
  EXPECT_EQ(level.points, 30) << "each of the three toppings gives 10";
}

TEST(LevelCheck, NamesWhatALevelLacks) {
  draw_room("small", {".AX....I", "########"});
  Faults faults;
  check_level({.key = "small", .first_room = "small", .pillars = {{.room = "small", .seconds = 60}}}, faults);
  // Searches the list instead of comparing all of it, since so bare a level may lack other things
  // too.
  EXPECT_TRUE(std::ranges::count(faults, "small: has 0 boxes with obj_pizzakintomato, not 1")) << shown(faults);
}

// The run home goes from the pillar on the right to the gate on the left, so it meets the right
// side of each wall. That is where the slanted foot has its slope.
TEST(LevelCheck, FindsWallsThatStopAFullRunHome) {
  const std::string air(40, '.'), ground(40, '#');
  const struct {
    const char* what;
    std::string upper, lower;  // the rows above the ground
    // The number of all faults of the level, so a fault of any other sort would also fail the
    // case.
    std::size_t reports;
  } cases[] = {
      {.what = "a wall with a square foot",
       .upper = "...............######...................",
       .lower = ".AX............######..................I",
       .reports = 1},
      {.what = "a wall with a slanted foot",
       .upper = "...............######...................",
       .lower = ".AX............######\\................I",
       .reports = 0},
      {.what = "a post of two cells",
       .upper = "...............#........................",
       .lower = ".AX............#.......................I",
       .reports = 1},
      {.what = "a step",
       .upper = air,
       .lower = ".AX............######..................I",
       .reports = 0},
      {.what = "behind the exit gate",
       .upper = "##......................................",
       .lower = "##.AX..................................I",
       .reports = 0},
  };
  for (const auto& one : cases)
    EXPECT_EQ(faults_of({air, air, air, air, one.upper, one.lower, ground}).size(), one.reports) << one.what;
}

// Height counts the rows of `wall`, to which the rows of `foot` add. The square foot makes a wall
// of 4 + 1 = 5 cells, the one that a jump clears has 3 + 1 = 4. With the step, 5 cells remain, but
// the platform is 3 above the ground and leaves only 2.
TEST(LevelCheck, FindsHighWallsThatCannotBeRunUp) {
  const std::string ground(40, '#'), air = "#......................................#";
  const std::string top = "#.....................................I#";
  const std::string ledge = "#...................####################";
  // Open in columns 4 to 9 only. The run starts at the gate on the right, crosses the hall and
  // meets the left wall, which it must climb to reach the ledge with the pillar.
  const std::string shaft = "####......##############################";
  const std::string hall = "####...................................#";
  const struct {
    const char* what;
    std::string wall;  // repeated so often below the floor on which the pillar stands
    int height;
    TerrainText foot;
    bool is_reported = false;
  } cases[] = {
      {.what = "a wall with a square foot",
       .wall = ledge,
       .height = 4,
       .foot = {"#.XA................####################"},
       .is_reported = true},
      {.what = "a wall with a slanted foot",
       .wall = ledge,
       .height = 4,
       .foot = {"#.XA..............//####################"}},
      {.what = "a wall that a jump clears",
       .wall = ledge,
       .height = 3,
       .foot = {"#.XA................####################"}},
      {.what = "a wall with a step",
       .wall = ledge,
       .height = 2,
       .foot = {"#...............====####################", ledge, "#.XA................####################"}},
      {.what = "the far wall of a shaft",
       .wall = shaft,
       .height = 5,
       .foot = {hall, "####................................XA.#"},
       .is_reported = true},
      {.what = "the far wall of a shaft, slanted",
       .wall = shaft,
       .height = 5,
       .foot = {hall, "####\\\\..............................XA.#"}},
  };
  for (const auto& one : cases) {
    // Built from top to bottom: ceiling, three rows of air, the row of the pillar, the wall, its
    // foot with the gate, and the ground.
    TerrainText rows{ground, air, air, air, top};
    rows.insert(rows.end(), one.height, one.wall);
    rows.insert(rows.end(), one.foot.begin(), one.foot.end());
    rows.push_back(ground);
    const Faults faults = faults_of(rows);
    // Other faults are ignored here, so a case only says whether the wall itself is reported.
    const auto is_about_wall = [](const std::string& fault) { return fault.ends_with("stops a full run up it"); };
    EXPECT_EQ(std::ranges::any_of(faults, is_about_wall), one.is_reported) << one.what << ": " << shown(faults);
  }
}

TEST(LevelCheck, AHallwayNeedsAPartnerWithFreeSpace) {
  // Drawn once, while its partner room is redrawn for each case. Its marker B is where the hallway
  // of "there" leads back to.
  const Room here = draw_room("here", {"..........>", ".A.......B.", "###########"}, "there");
  const struct {
    TerrainText there;
    const char* fault;
  } cases[] = {
      {.there = {"........", ".B......", "########"}, .fault = "has no partner in there"},
      {.there = {"<...#...", ".B..#...", "########"}, .fault = "comes out in a wall"},
      {.there = {"<.......", ".B......", "##......"}, .fault = "comes out above a pit"},
      {.there = {"....<...", ".B......", "########"}, .fault = "comes out inside another way out"},
  };
  for (const auto& one : cases) {
    draw_room("there", one.there, "here");
    // The comparison with a list of one demands that the hallway has this fault and that the room
    // has no other.
    EXPECT_EQ(check_room(here), Faults{std::string("here: object 1 (obj_hallway) ") + one.fault});
  }
}
