#pragma once

struct Fighter;

// A frame of the run from the copy's giant head, out of his arena and through the hallway behind it: up the walls, and
// rolling or crouching through low passages.
void run_from_giant_head(Fighter& bot);
