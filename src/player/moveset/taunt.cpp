#include "player/moveset/taunt.h"

DEFINE_KIND(obj_parryhitbox)

// STAND-IN: nobody taunts yet
void scr_dotaunt(obj_player&) {}
