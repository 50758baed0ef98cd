// The rooms of earlier plans: no traps, and every door leads where it should.

#include "attic/tower/flags.h"
#include "attic/tower/tables.h"
#include "frame/utilities.h"
#include "level/cycle/story_flags.h"
#include "level/objects/passages/door_markers.h"
#include "level/objects/passages/doors.h"
#include "startup.h"
#include "tests/stage.h"
#include "tools/checker/check.h"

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
  const auto make_hold = [](const When& when, bool hold) {
    for (const std::string& flag : when.any)
      if (StoryFlag* story = story_flag(flag)) *story = hold;
    for (const std::string& flag : when.none)
      if (StoryFlag* story = story_flag(flag)) *story = !hold;
  };
  // The queue of hens, the slug and the prankster let the player pass after these.
  for (const char* story : {"farm", "exitfee", "noise2"}) *story_flag(story) = true;
  make_hold(door.exists_when, true);
  for (const auto& [field, when] : door.switches) make_hold(when, field != "locked");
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
  const bool comes_out_of_portal = door.field("targetDoor") == "S";  // which has no marker beside it
  EXPECT_TRUE(comes_out_of_portal || s.player().touching<DoorMarker>());
}

TEST(Legacy, EveryDoorLeadsWhereItsTableSays) {
  Stage s({"P", "#"});
  add_room(room_of_terrain(room_named("cross_roads"), {"P..", "###"}));  // each walk begins here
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
