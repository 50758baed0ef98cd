/*
 * Checks the room checker in two ways: on the rooms that have files, which must bring no
 * complaint, and on rooms drawn here as rows of text with mistakes put in on purpose. For the
 * latter, things go into a RoomData through `put`, the room is registered with `add_room`, and the
 * sentences from `check_room` are compared with the wanted ones. Those sentences contain object
 * numbers, so the numbers that `put` hands out tie a complaint to its thing. One test also plays
 * its room, and holds the log to the same sentences as the checker.
 */
#include "tools/checker/check.h"

#include "enemies/monsters/monsters.h"
#include "engine/files.h"
#include "frame/utilities.h"
#include "level/objects/rides/shuttle.h"
#include "level/objects/rides/taxi.h"
#include "level/objects/toys/golf/course.h"
#include "tests/log_book.h"
#include "tests/stage.h"
#include "tools/checker/watch.h"

static PlacedField field(const char* name, const char* value) { return {name, {value, {}}}; }

// Returns the number of the new thing.
static int put(RoomData& room, const char* kind, Point at, const std::vector<PlacedField>& fields = {},
               double scale = 1) {
  // Numbers start at 1 and follow the order of placing: with two things already in the room, the
  // next one gets 3. Placing things in another order changes the sentences that name them.
  const int number = static_cast<int>(room.placed.size()) + 1;
  room.placed.push_back({.object = number, .kind = kind_named(kind), .kind_name = kind, .x = at.x, .y = at.y,
                         .scale_x = scale, .fields = fields});
  return number;
}

// Rooms whose map lies in "legacy" are left out. Each fault becomes a failure of its own that does
// not stop the test, so one run lists them for all rooms.
TEST(Rooms, HoldNoTraps) {
  for (Room room : rooms_with_files())
    if (!has_map_in(room, "legacy"))
      for (const std::string& fault : check_room(room)) ADD_FAILURE() << fault;
}

TEST(Rooms, TheTowerAndItsLevelsCanBePlayedThrough) {
  Faults faults;
  EXPECT_GE(check_tower(faults).size(), 2u) << "at least the tutorial and the first level should be found";
  EXPECT_EQ(faults, Faults{});
}

TEST(Rooms, TrapsAreFound) {
  // Row 3 is the ground and row 2 the space just above it, so most things below stand in row 2.
  // The wall in column 2 of that row is the step.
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
    // Left empty, this means that the thing must bring no complaint at all, as for the first door
    // A. Of two doors with the same letter, only the later one is blamed.
    std::vector<std::string> faults = {};
  } things[] = {  // the ground has a step at column 2, and ends after column 3, so that door C is above a pit
      {.kind = "obj_doorA", .column = 0, .row = 2},
      {.kind = "obj_doorA", .column = 1, .row = 2, .faults = {"has the letter of another one"}},
      {.kind = "obj_doorB", .column = 2, .row = 2, .faults = {"is in a wall"}},
      {.kind = "obj_doorC", .column = 5, .row = 2, .faults = {"is above a pit"}},
      // Four hallways: to door C, by the marker there; to a missing door; to nowhere; into the step beside door A
      {.kind = "obj_hallway", .column = 5, .row = 2, .fields = {to_trap, to_B},
       .faults = {"has the targetDoor B, but leads to door C, which its marker says", "comes out above a pit"}},
      {.kind = "obj_hallway", .column = 6, .row = 0, .fields = {to_trap, to_D},
       .faults = {"leads to letter D of trap, which has none. Its letter is that of the marker that it touches, or its "
                  "targetDoor"}},
      {.kind = "obj_hallway", .column = 6, .row = 0, .faults = {"leads nowhere"}},
      {.kind = "obj_hallway", .column = 6, .row = 0, .fields = {to_trap, speed, deep},
       .faults = {"has no field speed", "depth: \"deep\" is not a number", "comes out in a wall"}},
      {.kind = "obj_typo", .column = 0, .row = 0, .faults = {"is of no kind that there is"}},
      {.kind = "obj_baddie", .column = 0, .row = 0, .faults = {"has no picture"}},
      {.kind = "obj_ladder", .column = 4, .row = 3, .faults = {"ends in the air"}},
      {.kind = "obj_ladder", .column = 3, .row = 3},
  };
  std::vector<std::string> wanted;
  for (const auto& one : things) {
    // Columns and rows become coordinates here: column 5, row 2 is placed at 5 * cell, 2 * cell.
    const int number = put(data, one.kind, {one.column * cell, one.row * cell}, one.fields);
    for (const std::string& fault : one.faults)
      wanted.push_back("trap: object " + std::to_string(number) + " (" + one.kind + ") " + fault);
  }
  add_room(data);

  std::vector<std::string> faults = check_room(data.room);
  // Both lists are sorted because the order of the complaints does not matter here. Comparing
  // whole lists also catches a complaint that nobody wanted.
  std::ranges::sort(faults);
  std::ranges::sort(wanted);
  EXPECT_EQ(faults, wanted);
}

// ---- Mistakes in fields ------------------------------------------------------------------------

namespace {

struct Mistake {
  const char* kind;
  std::vector<PlacedField> fields = {};
  double scale = 1;
  std::string complaint;
  // Filled in by `room_with`, so it is 0 until then, and `reports_about` would find nothing for
  // it.
  int number = 0;  // in its room, see `room_with`
};
// Wide enough to keep neighbours apart, yet ten things must fit the corridor of 40 cells: the
// first stands at 3 cells, the tenth at 30.
constexpr int spacing = 3 * cell;

// A corridor with these things side by side. Each is told its number.
Room room_with(std::vector<Mistake>& mistakes) {
  const std::string air(40, '.'), floor(40, '#');
  RoomData data = room_of_terrain(room_named("mistakes"), {air, air, air, floor});
  // The floor is row 3, so things in row 2 stand directly on it.
  constexpr double above_floor = 2 * cell;
  double x = 0;
  for (Mistake& one : mistakes) {
    x += spacing;
    one.number = put(data, one.kind, {x, above_floor}, one.fields, one.scale);
  }
  // Placed last, so that the mistakes keep the numbers from 1 on. It stands at column 0, left of
  // them all, which makes the player pass every one on the way right.
  put(data, "obj_doorA", {0, above_floor});  // by which the player comes in
  add_room(data);
  return data.room;
}

// Walks past all things of the room, and returns what the log has said.
std::vector<std::string> walk_through(Room room, int things) {
  // The player starts on a tiny stage and changes rooms from there. The log book is opened before
  // the change, so that lines written on entering the room are caught too.
  Stage s({"P", "#"});
  const LogBook log;
  go_to_room(room);
  // Two spacings beyond the last thing. With ten things that is 3 * 12 = 36 cells, past the last
  // one at 30 and still inside the corridor of 40.
  const int past_last = spacing * (things + 2);
  s.run(1).play(concat("right>", past_last));
  EXPECT_TRUE(s.player().visible);
  EXPECT_FALSE(s.player().hurted);
  return log.lines;
}

std::vector<std::string> reports_about(int number, const std::vector<std::string>& lines) {
  std::vector<std::string> found;
  // The space at the end matters: without it, object 1 would also collect the lines about object
  // 10.
  const std::string begin = "mistakes: object " + std::to_string(number) + " ";
  std::ranges::copy_if(lines, std::back_inserter(found),
                       [&](const std::string& line) { return line.starts_with(begin); });
  return found;
}

}  // namespace

// Log and checker report each mistake once, and the player walks through all of them unharmed.
TEST(Rooms, MistakesInFieldsAreReportedAndHarmNobody) {
  std::vector<Mistake> mistakes = {
      {.kind = "obj_hallway", .complaint = "leads nowhere"},
      {.kind = "obj_baddiespawner", .fields = {field("content", "obj_typo")},
       .complaint = "there is no kind \"obj_typo\""},
      {.kind = "obj_conveyorspawner", .fields = {field("objectlist", "")}, .complaint = "has an empty objectlist"},
      {.kind = "obj_conveyorspawner", .fields = {field("objectlist", "obj_dashpad,obj_typo")},
       .complaint = "there is no kind \"obj_typo\""},
      {.kind = "obj_conveyorspawner", .scale = 0, .complaint = "has a scale of 0"},
      {.kind = "obj_teleporter", .fields = {field("start", "true")}, .complaint = "has no way out with trigger 0"},
      {.kind = "obj_toxicbutton", .fields = {field("trigger", "3")},
       .complaint = "has no obj_toxicspray with trigger 3"},
      {.kind = "obj_hiddenobject", .complaint = "has no obj_hiddenobjecttrigger with trigger 0"},
      {.kind = "obj_baddiebutton", .complaint = "has no obj_baddiegate with trigger 1"},
      {.kind = "obj_electricwall", .complaint = "has no obj_wirewall with trigger 1"},
  };
  // Must come before any look at `one.number`, since this call sets the numbers in `mistakes`.
  const Room room = room_with(mistakes);
  // The checker reads the room first, then the walk plays the same room. Both must give exactly
  // one line per mistake.
  const std::pair<const char*, std::vector<std::string>> reporters[] = {
      {"checker", check_room(room)}, {"log", walk_through(room, std::ssize(mistakes))}};
  for (const auto& [reporter, lines] : reporters)
    for (const Mistake& one : mistakes) {
      const std::vector<std::string> reports = reports_about(one.number, lines);
      // An assertion that ends the test, because the next line reads `reports[0]`, which does not
      // exist when nothing was reported.
      ASSERT_EQ(reports.size(), 1u) << reporter << ": " << one.kind << " " << one.complaint;
      EXPECT_TRUE(reports[0].ends_with(one.complaint)) << reports[0];
    }
}

// The puppet monster is the counterpart to the blob monster: placed in the same spot, it must
// bring no complaint.
TEST(Rooms, ReportToysWithoutTheThingsThatTheyNeed) {
  const struct {
    Kind& kind;
    std::vector<std::string> faults;
    std::vector<PlacedField> fields = {};
  } toys[] = {
      {.kind = obj_taxi::kind, .faults = {"leads to ferry, which has no obj_stopsign"},
       .fields = {field("targetRoom", "ferry")}},
      {.kind = obj_spaceshuttle::kind, .faults = {"leads to toy_trap, which has no obj_spaceshuttlestop"}},
      {.kind = obj_pizzaballblock::kind, .faults = {"has no ball", "has no goal"}},
      {.kind = obj_blobmonster::kind, .faults = {"has no monster ground below it"}},
      {.kind = obj_puppetmonster::kind, .faults = {}},
  };
  RoomData data = room_of_terrain(room_named("toy_trap"), {"..........", "..........", "##########"});
  Faults wanted;
  for (const auto& toy : toys) {
    // All toys share the point 0, 0, as these faults concern what is missing elsewhere and not
    // where the toy stands.
    const int number = put(data, toy.kind.name, {}, toy.fields);
    for (const std::string& fault : toy.faults)
      wanted.push_back(concat("toy_trap: object ", number, " (", toy.kind.name, ") ", fault));
  }
  add_room(data);
  // Unlike in TrapsAreFound, nothing is sorted: complaints must come in the order of the toys, and
  // for the pizza ball block first the ball, then the goal.
  EXPECT_EQ(check_room(data.room), wanted);
}
