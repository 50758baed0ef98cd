#pragma once

#include "engine/sprite.h"

// The picture of the door to this floor's chef tasks, which are achievements: golden once all are done, and purple once
// those of the long laps are done, too.
Sprite look_of_chef_door();
