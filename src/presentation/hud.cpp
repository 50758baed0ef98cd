#include "presentation/hud.h"

#include "devtools/console.h"
#include "global.h"
#include "rooms/facts.h"

bool hud_on() {
  const auto* console = first<obj_debugcontroller>();
  return global.option_hud && (!console || console->showhud);
}

bool hud_in_room() {
  const RoomFacts& room = room_facts();
  return !room.menu && (!room.tower || global.panic);
}
