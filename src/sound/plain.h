#pragma once
// Sounds without an event: the files themselves. They are as loud as the options say, as all others.

#include <initializer_list>

#include "engine/audio.h"

void scr_sound(std::initializer_list<audio::Sound> any_of);  // repeats, as global.music
audio::Voice scr_music(audio::Sound sound, bool loop = true, double gain = 0.8);
audio::Voice scr_soundeffect(std::initializer_list<audio::Sound> any_of);

// The three volumes into the options' text. They are heard at once, saved or not.
void set_audio_config(bool save = true);
