#pragma once
// Plays sound files without an event, equally loud everywhere. The volumes of the options count for them, too.

#include <initializer_list>

#include "engine/audio.h"

void scr_sound(std::initializer_list<audio::Sound> any_of);  // repeats one of these tunes, as `global.music`
audio::Voice scr_music(audio::Sound sound, bool loop = true, double gain = 0.8);  // plays this tune
audio::Voice scr_soundeffect(std::initializer_list<audio::Sound> any_of);  // plays one of these effects once

// Call this after a change of the volumes in `global`. They are heard at once in any case. If `save` is true, they are
// also written into the options' text.
void set_audio_config(bool save = true);
