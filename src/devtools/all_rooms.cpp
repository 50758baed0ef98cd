/*
 * Builds a list of rooms from a table written into the code. Each row of the table holds a shared
 * beginning and a string of endings, and scr_getallrooms joins the two for every ending and looks
 * the name up with room_named. The result is built anew on each call and belongs to the caller.
 * Nothing here checks that a room exists or that a name is listed once, so a mistyped ending goes
 * straight into the list.
 */
#include "devtools/all_rooms.h"

#include <sstream>
#include <string>

// The names of a level's rooms: how all of them begin, then how each ends. They don't come from the folder of rooms, so
// that `roomcheck` also finds a room whose file is missing.
struct RoomGroup {
  // Put in front of each ending as it stands. No separator is added, so the underscore has to be
  // part of it.
  const char* begin;
  // The endings, with whitespace between them.
  const char* ends;
};

// The order here is the order of the result. Neighbouring string literals are joined without
// anything between them, so each line of endings that continues on the next needs its space at the
// end: without it, "mansion " and "laundryroom" would become the single room
// tower_mansionlaundryroom.
static constexpr RoomGroup groups[] = {
    {"tower_",
     "entrancehall johngutterhall 1 2 3 4 5 ruinsecret ravine radovevacafe pizzaland graffiti mansion "
     "laundryroom soundtestlevel soundtest tutorial1 tutorial2 tutorial3 tutorial4 tutorial5 tutorial6 "
     "tutorial7 tutorial8 tutorial9 tutorial10 1up 2up 3up 4up zerodizazhall outside finalhallway "
     "finalhallwaytitlecard escape1 escape2 escape3 escape4 escape5 escape6 escape7 escape8 escape9 escape10 "
     "escape11 escape12 cheftask1 cheftask2 cheftask3 cheftask4 cheftask5"},
    {"trickytreat_", "1 2 2b 3 3b 4 4b 5 6 6b 7"},
    {"entrance_", "1 2 3 4 5 6 6c 7 8 9 10 secret3 secret4 secret5 lap treasure"},
    {"medieval_", "1 2 3 3b 4 5 6 7 8 9 9b 10 secret4 secret5 secret6 treasure"},
    {"ruin_", "1 2 3 3b 4 5 6 7 8 9 10 11 12 13 secret1 secret4 secret6 treasure"},
    {"dungeon_", "1 2 3 4 5 6 7 8 9 10 secret1 secret2 secret3 treasure"},
    {"badland_",
     "1 2 3 4 5 5a 5b 6 7 8 8b 9 10 mart1 mart2 mart3 mart4 mart5 secret3 secret1 secret2 treasure"},
    {"graveyard_", "1 2 3 4 5 5b 5c 6 6b 7 8 9 9b 10 secret1 secret2 secret3 treasure"},
    {"farm_", "1 2 3 4 4b 5 6 7 8 9 9b 10 11 12 12b cube secret1 secret2 secret3 treasure"},
    {"saloon_", "1 2 2b 3 3b 4 4b 5 5b 6 6b lap secret1 secret2 secret3 treasure"},
    {"plage_", "entrance beach1 beach2 cavern1 cavern2 cavern3 lap ship1 ship2 ship3 shipmain shiptop treasure"},
    {"beach_", "secret1 secret2 secret3"},
    {"forest_",
     "1 2 3 secret1 5 6 7 8 9 10 12 14 15 16 17 escape1 escape2 dara lap 4 secret2 secret3 treasure G1 G1b G2 "
     "G3 G4 G5"},
    {"minigolf_", "1 2 3 4 5 6 7 8 9 10 11 lap secret1 secret3 secret2 treasure"},
    {"space_", "1 2 3 4 5 6 7 8 9 10 11 11b 12 lap secret1 secret3 secret4 treasure"},
    {"street_",
     "1 2 3 4 5 house1 house2 house3 house4 house5 bacon jail dara secret1 secret2 secret3 treasure"},
    {"sewer_", "1 2 3 4 5 6 7 8 9 10 11 12 secret1 secret2 secret3 treasure"},
    {"industrial_", "1 2 3 4 5 lap secret1 secret2 secret3 treasure"},
    {"freezer_",
     "1 2 3 4 5 6 7 9 10 11 12 13 15 16 17 18 escape1 lap secret3 secret1 secret4 upgrade treasure"},
    {"chateau_", "1 2 2b 3 4 5 6 7 8 9 secret1 secret2 secret3 treasure"},
    {"kidsparty_",
     "1 basementsecret escape1 escape2 floor1_1 floor1_2 floor1_3 floor2_1 floor2_2 floor2_3 floor3_1 floor3_2 "
     "floor3_3 floor4_1 floor4_2 floor4_3 dara secret2 secret3 secret1 treasure"},
    {"war_", "1 2 3 4 5 6 7 8 9 10 11 12 12b 13 lap secret1 secret2 secret3 treasure"},
    {"boss_", "dizirozad vigilante noise fakepep fakepephallway zerodizaz zerodizazfinale zerodizazhub"},
    {"", "Endingroom Johnresurrectionroom Finalintro Creditsroom"},
};

std::vector<Room> scr_getallrooms() {
  std::vector<Room> rooms;
  for (const RoomGroup& group : groups) {
    std::istringstream ends(group.ends);
    // Reading with >> splits at whitespace and skips runs of it, so a doubled space yields no
    // empty name. For "trickytreat_" the endings "1 2 2b" give trickytreat_1, trickytreat_2 and
    // trickytreat_2b.
    for (std::string end; ends >> end;) rooms.push_back(room_named(group.begin + end));
  }
  return rooms;
}
