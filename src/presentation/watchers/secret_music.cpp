// The music of secrets. A secret has a variation of its level's music, which goes on where that has stopped.

#include "frame/utilities.h"
#include "global.h"
#include "presentation/music.h"
#include "sound/layer.h"
#include "sound/sound_event.h"

// Returns where, in seconds, a track of this length takes over from another one. Its first second is left out.
static double music_get_pos_wrap(double position, double length) {
  return std::max(1.0, std::fmod(position, length));
}

// Pauses the room's music, and goes on from there with its variation for secrets.
static void play_variation(const music_entry& music) {
  const double position = sound_event_instance_get_timeline_pos(music.event);
  const double length = sound_event_get_length("event:/" + music.event_secret->name);
  sound_event_instance_play(music.event_secret);
  sound_event_instance_set_timeline_pos(music.event_secret, music_get_pos_wrap(position, length));
  sound_event_instance_set_paused(music.event, true);
  for (auto& layer : all<obj_soundlayer>()) layer.start_queued();  // avoids a frame of silence
}

static void enter_secret(const obj_music& controller) {
  const music_entry* music = controller.music;
  const bool long_lap = controller.panicstart && global.laps >= 2;  // its music also plays in secrets
  const bool has_variation = music && music->event_secret;
  if (has_variation && !long_lap && !sound_event_instance_is_playing(music->event_secret)) play_variation(*music);
  if (!global.panic) return;
  trace("Pausing panic music: room_start");
  sound_event_instance_set_paused(controller.panicmusicID, true);
}

static void leave_secret(const obj_music& controller) {
  if (const music_entry* music = controller.music) {
    sound_event_instance_stop(music->event_secret);
    sound_event_instance_set_paused(music->event, false);
  }
  if (!global.panic) return;
  trace("Resuming panic music: room_start");
  sound_event_instance_set_paused(controller.panicmusicID, false);
}

void obj_music::enter_or_leave_secret() {
  if (secret) return enter_secret(*this);
  if (secretend) leave_secret(*this);
  secretend = false;
}
