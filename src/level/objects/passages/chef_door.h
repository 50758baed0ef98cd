#pragma once

#include "engine/sprite.h"

// The picture of the door to this floor's chef tasks, which are achievements. It tells whether all of them are done.
Sprite look_of_chef_door();
