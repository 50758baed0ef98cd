#pragma once

struct obj_inputAssigner;

// Shakes a pad when its player enters certain states. The devices call this once a frame, so no move has to.
void rumble_for_states(obj_inputAssigner& devices);
