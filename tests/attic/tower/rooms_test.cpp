// The rooms of earlier plans: no traps, and every door leads where it should.

#include <set>

#include "attic/tower/door_letters.h"
#include "attic/tower/flags.h"
#include "attic/tower/tables.h"
#include "frame/utilities.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/doors.h"
#include "startup.h"
#include "tests/stage.h"
#include "tools/checker/watch.h"

TEST(Legacy, NoRoomHoldsATrap) {
  for (Room room : all_rooms()) {
    const bool is_legacy = room_file(room).empty() || has_map_in(room, "legacy");  // most are described by a table
    if (!is_legacy) continue;
    for (const std::string& fault : check_room(room)) ADD_FAILURE() << fault;
  }
}

TEST(Legacy, NoDoorOfTheGameLeadsThere) {
  for (Room room : rooms_with_files()) {
    if (room == "rm_testing") continue;  // belongs to the earlier plans, too
    for (const Placed& thing : load_room(room)->placed)
      for (const PlacedField& field : thing.fields)
        EXPECT_FALSE(table_room(room_named(field.text.text))) << room.name() << " " << thing.object;
  }
}

// Sets the story so that the condition holds, or does not hold.
static void settle(const When& condition, bool holds) {
  for (const std::string& flag : condition.any)
    if (StoryFlag* story = story_flag(flag)) *story = holds;
  for (const std::string& flag : condition.none)
    if (StoryFlag* story = story_flag(flag)) *story = !holds;
}

// Sets the story so that this door is there, and open, and that nobody bars the way to it.
static void clear_way_to(const TableThing& door) {
  // The queue of hens, the slug and the prankster let the player pass after these.
  for (const char* story : {"farm", "exitfee", "noise2"}) *story_flag(story) = true;
  settle(door.exists_when, true);
  for (const auto& [field, condition] : door.switches) settle(condition, field != "locked");
}

// Walks by keys from the marker beside a door through it, to the marker that the door names.
static void walk_through(Stage& s, const TableRoom& room, const TableThing& door) {
  SCOPED_TRACE(concat(room.room, " ", door.number));
  start_game_in(room_named("cross_roads"), "A");
  clear_way_to(door);
  s.player().targetDoor = letter_of(room, door);
  go_to_room(room.room);
  s.run(60);
  for (auto& barricade : all<obj_doorblocked>()) remove(barricade);  // a won fight would do it
  constexpr int from_marker_to_door = 70;  // pixels
  const std::string enter = concat("right>", s.player().x + from_marker_to_door, " up");
  if (door.unbuilt) {
    s.play(enter + "*30");
    EXPECT_EQ(s.player().state, states::normal);
    return;
  }
  ASSERT_NO_THROW(s.play(enter + "@" + door.leads_to().name()));
  const bool comes_out_of_portal = door.field("targetDoor") == "S";  // a portal has no marker beside it
  EXPECT_TRUE(comes_out_of_portal || s.player().touching<DoorMarker>());
}

TEST(Legacy, EveryDoorLeadsWhereItsTableSays) {
  Stage s({"P", "#"});
  add_room(room_of_terrain(room_named("cross_roads"), {"P..", "###"}));  // each walk begins here
  // Scenes take the player on from these before he can walk to a door.
  const std::set<std::string> rooms_on_the_way = {"hub_room1", "hub_room2", "hub_superpinball2"};
  for (const TableRoom& room : table_rooms()) {
    if (rooms_on_the_way.contains(room.room.name())) continue;
    for (const TableThing& thing : room.things)
      if (thing.is_door()) walk_through(s, room, thing);
  }
}
