// The music of the hunt: it plays while monsters chase the player, and interrupts all other music. When it ends, the
// backgrounds of the hunt end, too.

#include "frame/utilities.h"
#include "presentation/music.h"
#include "presentation/scenery/decorations.h"

void obj_music::start_chase() {
  if (sound_event_instance_is_playing(kidspartychaseID)) return;
  paused_by_chase = pause_music();
  sound_event_instance_play(kidspartychaseID);
}

void obj_music::end_chase() {
  if (!sound_event_instance_is_playing(kidspartychaseID)) return;
  trace("Stopping kidsparty music");
  sound_event_instance_stop(kidspartychaseID, false);
  for (auto& background : all<obj_kidspartybg>()) remove(background);
  for (const SoundEvent& event : paused_by_chase) sound_event_instance_set_paused(event, false);
  paused_by_chase.clear();
}
