#pragma once

#include "engine/sprite.h"

// How a door to chef tasks looks in this room. It shows which tasks of its floor are achieved.
Sprite look_of_chef_door();
