#pragma once
// Plays sound files without an event, equally loud everywhere. The volumes of the options count for them, too.

#include <initializer_list>

#include "engine/audio.h"

// Plays an effect once: one of these, by chance.
audio::Voice scr_soundeffect(std::initializer_list<audio::Sound> any_of);

// Plays a tune, or repeats one of several and keeps its voice as `global.music`.
audio::Voice scr_music(audio::Sound sound, bool loop = true, double gain = 0.8);
void scr_sound(std::initializer_list<audio::Sound> any_of);

// Writes the volumes in `global` into the options' text, for the next start of the game. While a slider still moves,
// `save` is false and nothing is written: a new volume is heard without any call.
void set_audio_config(bool save = true);
