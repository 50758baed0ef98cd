#include "sound/layer.h"

#include <algorithm>
#include <utility>

#include "engine/numbers.h"
#include "engine/room.h"
#include "frame/upstairs.h"
#include "frame/utilities.h"
#include "global.h"
#include "sound/sound_event.h"

DEFINE_KIND(obj_soundlayer)

void obj_soundlayer::create() {
  trace("Initializing sound layer: ");
  persistent = true;
  visible = false;
}

void obj_soundlayer::end_step() {
  upstairs.sound_players();
  audio::AtOnce at_once;  // sounds that were asked for in the same frame run in step
  audio::set_listener(view.x + view.width / 2, view.y + view.height / 2);
  mix();
  start_queued();
  step_playing();
}

void obj_soundlayer::mix() {
  global.pillarmult = Approach(global.pillarmult, global.pillarfade, 0.03);
  global.totemmult = Approach(global.totemmult, global.totemfade / 2, 0.05);
  const double muffle = global.musicmuffle ? 0.15 : 1;
  const double music = global.option_music_volume * muffle * (1 - global.totemmult);
  audio::set_master_gain(global.focus ? global.option_master_volume : 0);
  audio::set_group_gain(audio::effects, global.option_sfx_volume);
  // The music of the level and that of the pillar fade over into each other.
  audio::set_group_gain(audio::music, music * (1 - global.pillarmult));
  audio::set_group_gain(audio::pillar, music * global.pillarmult);
}

void obj_soundlayer::start_queued() {
  for (const SoundEvent& instance : std::exchange(global.sounds_to_play, {})) {
    if (instance->released) continue;
    if (instance->delay > 0) {
      --instance->delay;
      global.sounds_to_play.push_back(instance);
      continue;
    }
    std::erase_if(instance->sound_instances, [](audio::Voice voice) { return !audio::playing(voice); });
    instance->play();
    instance->starts_at = 0;
    instance->starts_paused = false;
    if (std::find(playing_.begin(), playing_.end(), instance) == playing_.end()) playing_.push_back(instance);
  }
}

// Drops events that have ended, which deletes those that no owner keeps.
void obj_soundlayer::step_playing() {
  std::erase_if(playing_, [](const SoundEvent& instance) {
    if (sound_event_instance_get_paused(instance)) return false;
    bool more_will_follow = !instance->released && instance->step();
    return !more_will_follow && !instance->playing();
  });
}
