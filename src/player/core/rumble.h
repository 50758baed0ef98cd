#pragma once

struct obj_inputAssigner;

// A pad shakes when its player enters a state; no move asks for that. The devices look once a frame.
void rumble_for_states(obj_inputAssigner& devices);
