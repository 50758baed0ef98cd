#include "rooms/rooms.h"

#include "engine/room.h"
#include "presentation/scenery/backgrounds.h"
#include "rooms/current/tower.h"
#include "rooms/current/tutorial.h"
#include "rooms/terrain.h"
#include "startup.h"

void furnish_room(RoomData& room) {
  lay_terrain(room);
  lay_backgrounds(room);
}

void set_game_rooms() {
  set_terrain(furnish_room);
  std::vector<RoomScripts> scripts = tower_scripts();
  scripts.insert(scripts.end(), {
      {"rm_blank", start_rm_blank},
      {"entrance_1", start_entrance_1},
      {"entrance_lap", start_entrance_lap},
      {"Loadiingroom", start_Loadiingroom},
      {"Realtitlescreen", start_Realtitlescreen},
      {"Longintro", start_Longintro},
      {"Mainmenu", start_Mainmenu},
      {"hub_loadingscreen", start_hub_loadingscreen},
  });
  std::ranges::copy(tutorial_scripts(), std::back_inserter(scripts));
  set_room_scripts(std::move(scripts));
}
