/*
 * Starts sounds directly through `audio::start`, past the event queue, and leaves the voice with
 * the caller or in `global.music`.
 */
#include "sound/plain.h"

#include "engine/numbers.h"
#include "global.h"
#include "sound/sound_event.h"

audio::Voice scr_soundeffect(std::initializer_list<audio::Sound> any_of) {
  // Below `high_priority`, so these effects give way to events and music.
  constexpr int low_priority = 1;
  return audio::start(chance_of_sound.one_of(any_of), {.priority = low_priority});
}

audio::Voice scr_music(audio::Sound sound, bool loop, double gain) {
  return audio::start(sound, {.loop = loop, .gain = gain, .priority = high_priority, .group = audio::music});
}

void scr_sound(std::initializer_list<audio::Sound> any_of) {
  constexpr double gain = 0.6;
  global.music = scr_music(chance_of_sound.one_of(any_of), true, gain);
}
