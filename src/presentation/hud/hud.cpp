/*
 * Tells other code whether the HUD is switched on and whether the room has one, and plays the
 * sound of a new rank.
 */
#include "presentation/hud/hud.h"

#include "frame/room_facts.h"
#include "global.h"
#include "sound/events.h"

bool hud_on() { return global.option_hud && global.showhud; }

bool hud_in_room() {
  const RoomFacts& room = room_facts();
  // Tower rooms have it only during panic, menus never.
  return !room.menu && (!room.tower || global.panic);
}

void play_rank_change(int rank, int rank_before) {
  const SoundEvent sound = sound_event_one_shot(rank > rank_before ? "event:/sfx/ui/rankup" : "event:/sfx/ui/rankdown");
  sound_event_instance_set_parameter(sound, "state", rank - 1);  // counts the ranks from C on
}
