#pragma once
// The sounds of each event. Their files are named after the event: "sfx/pep/mach" has sfx_pep_mach_1 to _4,
// "sfx/pep/jump" has sfx_pep_jump.

#include <string>
#include <string_view>
#include <vector>

#include "engine/audio.h"

// Names come without "event:/". An event that is not listed has one sound, with the name of its file.
bool is_listed(std::string_view name);
// An event's sounds, in the order that its behaviour expects.
std::vector<audio::Sound> d_get_soundlist(std::string_view name);

std::vector<std::string> missing_sounds();  // for each event that lacks files, a line with its path and those files
