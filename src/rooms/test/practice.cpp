// What practice rooms need in order to show their toys.

#include "global.h"
#include "rooms/rooms.h"

void start_ferry() { global.beachcutscene = true; }
