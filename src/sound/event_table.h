#pragma once
// The sounds of each event. Their files are named after the event: "sfx/pep/mach" has sfx_pep_mach_1 to _4,
// "sfx/pep/jump" has sfx_pep_jump.

#include <string>
#include <string_view>
#include <vector>

#include "engine/audio.h"

bool is_listed(std::string_view name);  // whether there is an event of this name, which comes without "event:/"
// An event's sounds, in the order that its behaviour expects.
std::vector<audio::Sound> d_get_soundlist(std::string_view name);

std::vector<std::string> missing_sounds();  // for each event that lacks files, a line with its path and those files
