#pragma once
// The pepper's jump, and the jetpack that gives it for ever.

struct obj_player;

void scr_do_pepperpizzajump(obj_player& player);
