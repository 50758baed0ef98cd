/*
 * Checks the tower in three ways: key scripts lead a player through its rooms and are often
 * watched frame by frame, room files are read as plain data, and a search finds out which exits
 * can be reached. The playing tests share TowerVisit. What they change in the save, the globals or
 * the escape comes before they enter a room, since the room is set up from it. Keys that wait in
 * vain throw, so the waits in a script are checks too. Some loops count what they have seen,
 * because an empty loop would pass.
 */
#include <map>
#include <set>

#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "level/cycle/escape/exit_followers.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/finds/treasures.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/hub/progress_displays.h"
#include "level/cycle/hub/props.h"
#include "level/cycle/hub/seller.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/objects/passages/hallways.h"
#include "presentation/watchers/collapse.h"
#include "story/tutorialbook.h"
#include "tests/rooms/tower_visit.h"
#include "tools/checker/reach.h"
#include "tools/rooms/runs.h"
#include "transformations/swordstone.h"

// ---- The floors --------------------------------------------------------------------------------

// The gates before which the player stands within ten seconds of entering their room
static std::vector<std::string> gates_on_the_way(const char* room, const char* entrance, const char* keys) {
  constexpr int ten_seconds = 600;  // frames
  TowerVisit s;
  s.enter(room, entrance);
  std::vector<std::string> gates;
  Room here = current_room();
  int frames = 0;  // since the player came into this room
  s.play(keys, [&](const obj_player& player) {
    // The count starts again at 0 in each new room, so the limit holds for every room of a walk
    // and not for the walk as a whole.
    frames = current_room() == here ? frames + 1 : 0;
    here = current_room();
    const auto* gate = player.touching<obj_startgate>();
    const bool stands_there_in_time = gate && player.grounded && frames < ten_seconds;
    // Keeps each gate once, in the order in which the player first stands before it. Gates that he
    // passes in the air do not count.
    if (stands_there_in_time && std::ranges::count(gates, gate->level) == 0) gates.push_back(gate->level);
  });
  return gates;
}

TEST(Tower, EveryGateIsLessThanTenSecondsFromTheEntrance) {
  // On the first floor the walk starts in the entrance hall, on the others at the lift. Keys are held until the player
  // has reached an x ("<700", ">3100"), a height ("^576"), a room ("@tower_1") or the ground ("?ground").
  const struct {
    const char *room, *entrance, *keys;
    std::vector<std::string> gates;
  } walks[] = {
      {.room = "tower_entrancehall", .entrance = "A",
       .keys = "right+attack@tower_johngutterhall right+attack@tower_1 right+attack>3100",
       .gates = {"tutorial", "entrance", "medieval", "ruin", "dungeon"}},
      {.room = "tower_2", .entrance = "E", .keys = "left+attack<700", .gates = {"badland", "graveyard"}},
      {.room = "tower_2", .entrance = "E", .keys = "right+attack>4100", .gates = {"farm", "saloon"}},
      {.room = "tower_3", .entrance = "C", .keys = "left+attack<560", .gates = {"forest"}},
      {.room = "tower_3", .entrance = "C", .keys = "right+attack>3680", .gates = {"plage", "minigolf"}},
      {.room = "tower_3", .entrance = "C", .keys = "right>2528 right+jump*10 right?Sjump none?ground right>3150",
       .gates = {"plage", "space"}},
      {.room = "tower_4", .entrance = "B", .keys = "left+attack<480", .gates = {"freezer"}},
      {.room = "tower_4", .entrance = "B", .keys = "right+attack>2432 right+attack?ground left+attack<1950",
       .gates = {"street", "sewer"}},
      {.room = "tower_4", .entrance = "B",
       .keys = "right+attack>2368 right+attack+jump*30 right+attack^576 left+attack<2650",
       .gates = {"street", "industrial"}},
      {.room = "tower_5", .entrance = "E", .keys = "left+attack<740", .gates = {"war"}},
      {.room = "tower_5", .entrance = "E", .keys = "right+attack>3320", .gates = {"kidsparty", "chateau"}},
  };
  std::set<std::string> listed;
  for (const auto& walk : walks) {
    EXPECT_EQ(gates_on_the_way(walk.room, walk.entrance, walk.keys), walk.gates) << walk.room << ": " << walk.keys;
    listed.insert(walk.gates.begin(), walk.gates.end());
  }
  // The walks above check only their own lists. This finds a level that has been added to the
  // tower without a walk to its gate.
  for (const char* level : tower_levels) EXPECT_TRUE(listed.contains(level)) << "no walk leads to " << level;
}

// A field that is not written in the room reads as "0", so a stand without a treasureindex agrees
// with a treasure without a frame.
static std::string written_in(const Placed& thing, std::string_view field) {
  const auto written = std::ranges::find(thing.fields, field, &PlacedField::name);
  return written == thing.fields.end() ? "0" : written->text.text;
}

TEST(Tower, EachStandShowsTheTreasureOfItsLevel) {
  std::map<std::string, std::string> on_stands, in_levels;  // the frame of each level's treasure
  for (Room room : rooms_with_files()) {
    for (const Placed& thing : load_room(room)->placed) {
      if (thing.kind == &obj_startgate_treasure::kind)
        on_stands[written_in(thing, "level")] = written_in(thing, "treasureindex");
      // The level is the part of the room's name before the first underscore: a treasure in
      // plage_ship3 belongs to plage.
      if (thing.kind == &obj_treasure::kind)
        in_levels[room.name().substr(0, room.name().find('_'))] = written_in(thing, "frame");
    }
  }
  // Comparing the whole maps also finds a stand without a treasure and a treasure without a stand.
  // The frames are compared as text, so both must be written alike.
  EXPECT_EQ(in_levels, on_stands);
  EXPECT_EQ(in_levels.size(), std::size(tower_levels)) << "the loop should have seen all treasures";
}

TEST(Tower, LiftsConnectTheFloorsAndOnlyTheFirstRideStopsInBetween) {
  const struct {
    int floor;
    const char *door, *climb;  // the door to the way up, and the keys that climb it
  } floors[] = {{1, "E", "right+attack>1900"},
                {2, "C", "right?Sjump none?ground right>1000"},
                {3, "B", "right+attack>544 right+attack+jump*30 right+attack>1600"},
                {4, "E", "right+attack>1400"}};
  for (const auto& [floor, door, climb] : floors) {
    const std::string here = concat("tower_", floor), above = concat("tower_", floor + 1), way_up = here + "up";
    SCOPED_TRACE(here);
    TowerVisit s;
    savesystem().ini_str.set(concat("w", floor, "radav"), "bosskey", 1);
    s.enter(here, door);
    // For floor 1 this becomes "none*5 up@tower_1up none?normal right+attack>1900 none?normal
    // none?ground".
    s.play(concat("none*5 up@", way_up, " none?normal ", climb, " none?normal none?ground"));
    // A call of its own, because the side on which the door lies is known only after the climb has
    // ended.
    s.play(s.player().x < s.find<obj_door>().x ? "right+up?door" : "left+up?door");
    // The first ride stops in a room between the floors. Down, and up again: this ride has no stop.
    s.play(concat("none@", above, " none?normal up@", here, " none?normal up@", above));
  }
}

TEST(Tower, EachUpperFloorHasItsOwnDoorsItsSellersPriceAndOneBook) {
  const std::pair<int, const char*> floors[] = {{2, "C"}, {3, "B"}, {4, "E"}, {5, "E"}};  // and a door of each
  for (const auto& [floor, door] : floors) {
    const std::string room = concat("tower_", floor);
    SCOPED_TRACE(room);
    TowerVisit s;
    s.enter(room, door);
    // Floors are numbered from 1 but indexed from 0: tower_2 has the door_index 1, and its price
    // is in stickreq[1].
    EXPECT_EQ(global.door_index, floor - 1);
    EXPECT_EQ(s.find<obj_radav_forsale>().maxscore, global.stickreq[floor - 1]);
    EXPECT_EQ(count<obj_tutorialbook>(), 1);
  }
}

// The same door is used with kestrune at 0 and at 1, and the script waits for a different room
// each time. On the way back the player must stand at a door again.
TEST(Tower, QuickTravelChangesWhereTheRuinsDoorLeads) {
  for (const auto& [quick, room] : {std::pair{0, "tower_ruinsecret"}, {1, "tower_ruinsecretlvlselect"}}) {
    TowerVisit s;
    global.kestrune = quick;
    s.enter("tower_1", "F");
    s.play(concat("none*5 up@", room, " none?normal up@tower_1"));
    EXPECT_TRUE(s.player().touching<obj_door>());
  }
}

TEST(Tower, TheJukeboxRoomLeadsBackToTheFloorOfItsPortal) {
  TowerVisit s;
  s.enter("tower_3", "C");
  EXPECT_FALSE(exists<obj_secretportal>());
  // The portal opens once all secrets are found and the game is finished.
  for (const char* level : tower_levels) savesystem().ini_str.set("Secret", level, 3);
  savesystem().ini_str.set("Game", "finalrank", "wow");
  // The save has changed since the first visit, but the portal appears only when the room is
  // entered anew.
  s.enter("tower_3", "C");
  // Keeps the place as plain numbers, because the player leaves the room of this portal before the
  // place is compared.
  const Point portal{s.find<obj_secretportal>().x, s.find<obj_secretportal>().y};
  s.player().x = portal.x;
  s.player().y = portal.y;
  s.play("none@tower_soundtestlevel none?normal left@tower_3 none?normal");
  EXPECT_NEAR(s.player().x, portal.x, cell);
}

// ---- The escape --------------------------------------------------------------------------------

// Otherwise the player could walk round every boss.
TEST(Tower, TheEscapeRouteIsShutUntilPizzaTime) {
  const Room hall = room_named("tower_entrancehall");
  Reach tower({hall}, RunPhase::calm);
  tower.start_at(tower.arrival(hall, "A"));
  int shut = 0;
  // Goes through all hallways that were found, whether they can be reached or not. Those that
  // start within the escape are left out, since only the ways into it have to be shut.
  for (const Spot* exit : tower.spots(obj_hallway::kind)) {
    const Room next = exit->way.leads_to;
    const bool leaves = next.name().starts_with("tower_escape") || next == "tower_finalhallway";
    if (!leaves || exit->room.name().starts_with("tower_escape")) continue;
    EXPECT_FALSE(tower.reaches(*exit)) << exit->name;
    ++shut;
  }
  // Floor 1 has one, floors 2 to 4 have two each, floor 5 has one, and the last hallway adds one:
  // 1 + 6 + 1 + 1 = 9.
  constexpr int exits = 9;  // one on the first floor and on the last, two on each other, and the last hallway
  EXPECT_EQ(shut, exits) << "the loop should have seen all exits to the escape's route";
}

TEST(Tower, TheLastHallwayIsShutUntilTheLastFight) {
  // Alone, without the last fight, which also leads there
  Reach top(survey_room(room_named("tower_zerodizazhall"), RunPhase::calm));
  top.start_at(top.arrival(room_named("tower_zerodizazhall"), "A"));
  int doors = 0;
  for (const Spot* door : top.spots(obj_door::kind)) {
    if (door->way.leads_to != "tower_finalhallwaytitlecard") continue;
    EXPECT_FALSE(top.reaches(*door));
    ++doors;
  }
  EXPECT_EQ(doors, 1) << "the loop should have seen the door to the last hallway";
}

TEST(Tower, CollapsesOnlyInPizzaTimeAndFasterOnEachLowerFloor) {
  enum Time { peace, pizza_time };
  // Counts the different slabs of a whole run. A slab is seen on many frames and may be gone
  // before the end, so the births are gathered in a set instead of counting the slabs that are
  // left.
  auto slabs_behind = [](const char* room, const char* door, const char* run, Time time) {
    TowerVisit s;
    if (time == pizza_time) s.begin_escape();
    s.enter(room, door);
    std::set<std::uint64_t> slabs;
    s.play(run, [&](const obj_player&) {
      for (const auto& slab : all<obj_slab>()) slabs.insert(slab.birth());
    });
    return slabs.size();
  };
  EXPECT_EQ(slabs_behind("tower_1", "C", "left+attack*200", peace), 0U);
  const std::size_t on_top = slabs_behind("tower_5", "B", "right+attack*200", pizza_time);
  // Both runs in pizza time last 200 frames, so that their numbers can be compared. With 5 slabs
  // on top, there must be at least 11 at the bottom.
  const std::size_t at_the_bottom = slabs_behind("tower_1", "C", "left+attack*200", pizza_time);
  EXPECT_GT(on_top, 0U);
  EXPECT_GT(at_the_bottom, 2 * on_top);
}

// Uses the keys of rooms/exit/fast.run, but with everybody there to be saved.
TEST(Tower, TheFinalEscapeIsOneRunAtFullSpeed) {
  TowerVisit s;
  s.begin_escape();
  s.enter_from_the_top();
  // Holds the names of rooms, so that a failure shows where the player was stopped, hurt or landed
  // hard.
  std::set<std::string> stumbles;
  for (const RunLine& line : run_named("exit", "fast").lines) {
    // The test begins after the hallway, and leaves the hall by keys of its own.
    if (line.room == "tower_finalhallway" || line.room == "tower_entrancehall") continue;
    s.play(line.keys, [&](const obj_player& player) {
      if (player.in(states::bump, states::hurt, states::Sjumpland)) stumbles.insert(current_room().name());
    });
  }
  EXPECT_EQ(stumbles, std::set<std::string>{});
  EXPECT_FALSE(global.combodropped);
  EXPECT_GT(global.fill, s.whole_time / 6) << "a sixth should be left for the last hallway and mistakes";
  EXPECT_EQ(count<obj_exitfollower>(), 9) << "everybody should be met on the way";
  EXPECT_GT(global.collect, level_named("exit")->srank) << "a clean run should be worth an S";

  // Comes after the checks of time, combo and score, so that these see the values from before the
  // player leaves through the gate.
  s.play("left+attack<896 none?normal up*2");
  EXPECT_TRUE(exists<obj_endlevelfade>());
}

// The exit gate lets nobody out in armour.
TEST(Tower, AKnightFromTheEscapeLosesHisArmourOnTheFirstFloor) {
  TowerVisit s;
  s.begin_escape();
  s.enter("tower_escape12", "C");  // at the way out, behind the dash pad that a knight can jump over
  make<obj_swordstone>(s.player().x, s.player().y);
  // The last wait is the real check: it throws if the player is still a knight after he has come
  // to tower_1. The line below only makes sure that he has not left that room again.
  s.play("slap*2 none?knightpep none*60 left@tower_1 left?normal");
  EXPECT_EQ(current_room(), "tower_1");
}

TEST(Tower, AGhostInTheEscapeCannotFlyOverHisTombstone) {
  TowerVisit s;
  s.begin_escape();
  s.enter("tower_escape2", "A");
  s.play("right+attack?ghost right>2250 right+up>2750 right>3000 right+down>3450 right>4060");
  // Flies up for 60 frames, sinks until he is below a height of 768, and then climbs until he is
  // normal again. The room is checked afterwards, because he could also have turned normal beyond
  // it.
  s.play("right+up*60 right+down_768 right+up?normal");  // leaves the last ghost wall as high as he can
  EXPECT_EQ(current_room(), "tower_escape2");
}

TEST(Tower, InPizzaTimeEachDoorIsAHeapOfRubble) {
  for (const auto& [room, letter] : {std::pair{"tower_5", "E"}, {"tower_mansion", "F"}}) {
    TowerVisit s;
    s.enter(room, letter);
    // Counted in peace, as the number to expect later. The room has to be entered a second time
    // for the escape to change it. Doors and gates both turn into rubble, while the hallways must
    // stay as they were.
    const int ways_in = count<obj_door>() + count<obj_startgate>(), hallways = count<obj_hallway>();
    EXPECT_EQ(count<obj_rubble>(), 0);
    s.begin_escape();
    s.enter(room, letter);
    EXPECT_EQ(count<obj_rubble>(), ways_in) << room;
    EXPECT_EQ(count<obj_door>(), 0);
    EXPECT_EQ(count<obj_hallway>(), hallways);
  }
}
