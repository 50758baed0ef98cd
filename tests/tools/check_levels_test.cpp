#include "tests/stage.h"
#include "tools/checker/check.h"

namespace {

// Terrain, and in it: A B markers, X exit gate, I pillar, o topping, * escape topping, e slime, m mini pillar,
// > < hallways by letter B to `next`.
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
      if (letter == '<') thing.scale_x = -1, thing.x += cell;
      if (letter == '<' || letter == '>') thing.fields = {{"targetRoom", {next, {}}}, {"targetDoor", {"B", {}}}};
      letter = '.';
    }
  RoomData data = room_of_terrain(room_named(name), rows);
  data.placed.insert(data.placed.end(), things.begin(), things.end());
  add_room(data);
  return data.room;
}

// Without the complaints about toppins, treasure, laps and secrets, which these small levels lack
Faults traps_of(const TerrainText& rows) {
  Faults faults;
  check_level("small", draw_room("small", rows), faults);
  std::erase_if(faults, [](const std::string& fault) { return fault.starts_with("small: has 0"); });
  return faults;
}

}  // namespace

TEST(LevelCheck, FindsWhatCannotBeReachedAndWhereOneCannotGetBack) {
  const struct {
    const char* why;
    TerrainText rows;
    const char* fault;
  } cases[] = {
      {"a gap that a run clears", {"..................", ".AX..............I", "####..........####"}, nullptr},
      {"one that it does not",
       {"........................................", ".AX....................................I",
        "####................................####"},
       "(obj_hungrypillar) cannot be reached from the gate"},
      {"a mini pillar shuts the way back",
       {"##############", ".AX...m......I", "##############"},
       "(obj_exitgate) cannot be reached from the pillar"},
      {"one gets up through a platform and never down again",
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

TEST(LevelCheck, MeasuresWaysAndHungerThroughSeveralRooms) {
  const std::string air(40, '.'), ground(60, '#');
  const Room first = draw_room("near", {"AX...o.........o..." + air + ">", "........." + air + ".........B.", ground}, "far");
  draw_room("far", {"<.........*........" + air + ".", ".B......." + air + "..........I", ground}, "near");
  Faults faults;
  const LevelFigures level = check_level("small", first, faults);
  EXPECT_NEAR(level.way_in, 116 * cell, 6 * cell);
  EXPECT_NEAR(level.way_back, 114 * cell, 6 * cell);
  EXPECT_NEAR(level.hungry_in, 100 * cell, 6 * cell) << "an escape topping is no food yet";
  EXPECT_NEAR(level.hungry_back, 64 * cell, 6 * cell) << "the others may have been eaten";
  EXPECT_EQ(level.points, 30);
  EXPECT_NE(std::ranges::find(faults, "small: has 0 boxes with obj_pizzakintomato, not 1"), faults.end());
}

TEST(LevelCheck, AHallwayNeedsItsPartnerAndRoomToComeOut) {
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
