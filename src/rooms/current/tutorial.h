/*
 * Hands out the tutorial's start scripts as a list the caller owns.
 */
#pragma once

#include <vector>

#include "engine/room.h"

std::vector<RoomScripts> tutorial_scripts();
