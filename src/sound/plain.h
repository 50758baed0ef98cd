#pragma once
// Plays sound files without an event, equally loud everywhere. The volumes of the options count for them, too.

#include <initializer_list>

#include "engine/audio.h"

// Plays a sound effect once: one of these, by chance.
audio::Voice scr_soundeffect(std::initializer_list<audio::Sound> any_of);

// Plays a piece of music.
audio::Voice scr_music(audio::Sound sound, bool loop = true, double gain = 0.8);

// Plays one of these pieces of music, by chance, again and again. `global.music` is its voice.
void scr_sound(std::initializer_list<audio::Sound> any_of);
