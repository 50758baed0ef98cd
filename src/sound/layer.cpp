#include "sound/layer.h"

#include <algorithm>
#include <utility>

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
  upstairs.sound_players();  // asks for the sounds of the players' moves
  audio::AtOnce at_once;  // sounds that were asked for in the same frame run in step
  audio::set_listener(view.x + view.width / 2, view.y + view.height / 2);
  mix();
  start_queued();
  step_playing();
}

void obj_soundlayer::mix() {
  constexpr double pillar_step = 0.03, totem_step = 0.05;  // by which the faders move a frame
  constexpr double muffled = 0.15;
  global.pillarmult = Approach(global.pillarmult, global.pillarfade, pillar_step);
  global.totemmult = Approach(global.totemmult, global.totemfade / 2, totem_step);
  const double muffle = global.musicmuffle ? muffled : 1;
  const double music = global.option_music_volume * muffle * (1 - global.totemmult);
  audio::set_master_gain(global.focus ? global.option_master_volume : 0);
  audio::set_group_gain(audio::effects, global.option_sfx_volume);
  // The music of the level and that of the pillar fade over into each other.
  audio::set_group_gain(audio::music, music * (1 - global.pillarmult));
  audio::set_group_gain(audio::second_music, music * global.pillarmult);
}

void obj_soundlayer::start_queued() {
  for (const SoundEvent& event : std::exchange(global.sounds_to_play, {})) {
    if (event->released) continue;
    if (event->delay > 0) {
      if (!event->next_start.paused) --event->delay;
      event->queue();
      continue;
    }
    std::erase_if(event->sound_instances, [](audio::Voice voice) { return !audio::playing(voice); });
    event->play();
    event->next_start = {};
    if (!std::ranges::count(playing, event)) playing.push_back(event);
  }
}

// Steps the events that are not paused, and drops those that have ended. This deletes the ones that no owner keeps.
void obj_soundlayer::step_playing() {
  keep_if(playing, [](const SoundEvent& event) {
    if (event->paused()) return true;
    const bool more_will_follow = !event->released && event->step();
    return more_will_follow || event->playing();
  });
}
