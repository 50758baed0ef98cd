#include "rooms/rooms.h"

#include "engine/room.h"
#include "frame/startup.h"
#include "presentation/backgrounds.h"
#include "rooms/terrain.h"

void set_game_rooms() {
  set_terrain([](RoomData& room) {
    lay_terrain(room);
    lay_backgrounds(room);
  });
  set_room_scripts({
      {"rm_blank", start_rm_blank},
      {"Loadiingroom", start_Loadiingroom},
      {"Realtitlescreen", start_Realtitlescreen},
      {"Longintro", start_Longintro},
      {"Mainmenu", start_Mainmenu},
  });
}
