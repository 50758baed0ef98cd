// The music of the pillar at a level's end.

#include "level/cycle/escape/pillar.h"
#include "presentation/music.h"

// Plays, without being heard, wherever there is a pillar.
void obj_music::begin_pillars_music() const {
  sound_set_parameter(Mix::pillarfade, 0);  // unheard until the pillar is seen
  if (exists<obj_hungrypillar>()) play_on(pillarmusicID);
  else sound_event_instance_stop(pillarmusicID);
}

static bool pillar_is_seen() {
  for (const auto& pillar : all<obj_hungrypillar>())
    if (!pillar.outside_view()) return true;
  return false;
}

// The pillar's music is heard in place of the level's while the view shows a pillar.
void obj_music::watch_pillar() {
  if (exists<obj_hungrypillar>()) sound_event_instance_set_paused(pillarmusicID, false);
  const bool is_seen = pillar_is_seen();
  if (is_seen != pillar_on_camera) sound_set_parameter(Mix::pillarfade, is_seen);
  pillar_on_camera = is_seen;
}
