/*
 * Runs the room checker over all rooms that have files, and then over one small room built to
 * contain known mistakes. The second test shows that the checker does find faults, so that silence
 * in the first one means something.
 */
#include "rooms/check.h"

#include "level/objects/door_markers.h"
#include "level/objects/doors.h"
#include "tests/stage.h"

TEST(Rooms, HoldNoTraps) {
  // ADD_FAILURE does not end the test, so one run lists the faults of every room.
  for (Room room : rooms_with_files())
    for (const std::string& fault : check_room(room)) ADD_FAILURE() << fault;
}

TEST(Rooms, TrapsAreFound) {
  const Room trap = room_named("trap");
  // Column 2 of row 2 is wall, and columns 4 to 6 have no floor: the doors below are placed by
  // this.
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
  // The room leads to itself, so the letters that can be reached are those of its own doors: A, B
  // and C, but no D.
  const PlacedField to_trap{"targetRoom", {"trap", {}}};
  put(obj_doorA::kind, 0, 2);
  put(obj_doorA::kind, 1, 2);
  put(obj_doorB::kind, 2, 2);
  put(obj_doorC::kind, 5, 2);
  put(obj_hallway::kind, 5, 2, {to_trap});
  put(obj_hallway::kind, 6, 0, {to_trap, {"targetDoor", {"D", {}}}});
  put(obj_hallway::kind, 6, 0);
  put(obj_hallway::kind, 6, 0, {to_trap, {"speed", {"1", {}}}, {"depth", {"deep", {}}}});
  data.placed.push_back({.object = ++number, .kind_name = "obj_typo"});
  add_room(data);

  // The order counts: faults in fields and kinds come before those of places and targets. Objects
  // 1 and 5 are correct and must not appear.
  const std::vector<std::string> wanted = {
      "object 8 (obj_hallway) has no field speed", "object 8 (obj_hallway) depth: \"deep\" is not a number",
      "object 9 (obj_typo) is of no kind that there is", "object 2 (obj_doorA) has the letter of another one",
      "object 3 (obj_doorB) is in a wall", "object 4 (obj_doorC) is above a pit",
      "object 6 (obj_hallway) leads to letter D of trap, which has none", "object 7 (obj_hallway) leads nowhere",
  };
  const std::vector<std::string> faults = check_room(trap);
  // A different number of faults ends the test here, before the loop could read past the end.
  ASSERT_EQ(faults.size(), wanted.size());
  for (std::size_t i = 0; i < wanted.size(); ++i) EXPECT_EQ(faults[i], "trap: " + wanted[i]);
}
