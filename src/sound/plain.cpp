#include "sound/plain.h"

#include "frame/savesystem.h"
#include "global.h"
#include "sound/sound_event.h"

static audio::Sound one_of(std::initializer_list<audio::Sound> sounds) {
  return sounds.begin()[chance_of_sound.whole(0, static_cast<int>(sounds.size()) - 1)];
}

// When too many sounds play at once, those with a low priority give way. The sounds of events have 10, too.
static constexpr int priority_of_music = 10, priority_of_effects = 1;

audio::Voice scr_soundeffect(std::initializer_list<audio::Sound> any_of) {
  return audio::start(one_of(any_of), {.priority = priority_of_effects});
}

audio::Voice scr_music(audio::Sound sound, bool loop, double gain) {
  return audio::start(sound, {.loop = loop, .gain = gain, .priority = priority_of_music, .group = audio::music});
}

void scr_sound(std::initializer_list<audio::Sound> any_of) {
  constexpr double gain = 0.6;
  global.music = scr_music(one_of(any_of), true, gain);
}

void set_audio_config(bool save) {
  if (!save) return;
  Ini& options = savesystem().ini_str_options;
  options.set("Option", "sfx_volume", global.option_sfx_volume);
  options.set("Option", "master_volume", global.option_master_volume);
  options.set("Option", "music_volume", global.option_music_volume);
}
