/*
 * Declares a function that hands out room scripts by value.
 */
#pragma once

#include <vector>

#include "engine/room.h"

std::vector<RoomScripts> boss_scripts();
