/*
 * Decides whether the HUD is shown, and plays the sound of a changed rank.
 */
#include "presentation/hud.h"

#include "devtools/console.h"
#include "global.h"
#include "rooms/facts.h"
#include "sound/events.h"

bool hud_on() {
  const auto* console = first<obj_debugcontroller>();
  // Without a console the player's option alone decides.
  return global.option_hud && (!console || console->showhud);
}

bool hud_in_room() {
  const RoomFacts& room = room_facts();
  return !room.menu && (!room.tower || global.panic);
}

void sound_of_rank(int rank, int before) {
  // An equal rank counts as a fall.
  const SoundEvent sound = sound_event_one_shot(rank > before ? "event:/sfx/ui/rankup" : "event:/sfx/ui/rankdown");
  sound_event_instance_set_parameter(sound, "state", rank - 1);
}
