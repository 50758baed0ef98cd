#pragma once
// Which sounds an event has. They are files called after it: "sfx/pep/mach" has sfx_pep_mach_1 to _4,
// "sfx/pep/jump" has sfx_pep_jump.

#include <string>
#include <string_view>
#include <vector>

#include "engine/audio.h"

// Their order is a matter of the event; `name` comes without "event:/".
std::vector<audio::Sound> d_get_soundlist(std::string_view name);

std::vector<std::string> missing_sounds();  // a line for each such event: its path, then the files that it lacks
