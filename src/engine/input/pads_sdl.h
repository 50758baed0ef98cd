#pragma once

#include <SDL.h>

#include "engine/input.h"

// Notes in the snapshot what has happened to a pad: it was connected or removed, or a button or an axis has changed.
void take_pad_event(const SDL_Event& event, input::Snapshot& gathered);
