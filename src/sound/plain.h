#pragma once
// Plays sound files without an event, equally loud everywhere. The volumes of the options count for them, too.

#include <initializer_list>

#include "engine/audio.h"

void scr_sound(std::initializer_list<audio::Sound> any_of);  // music: repeats one of these tunes, as `global.music`
audio::Voice scr_music(audio::Sound sound, bool loop = true, double gain = 0.8);
audio::Voice scr_soundeffect(std::initializer_list<audio::Sound> any_of);  // plays one of these effects once

// Writes the three volumes into the options' text, if `save` is true. They take effect in any case.
void set_audio_config(bool save = true);
