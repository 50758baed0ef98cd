#pragma once
// For walkers that a ghost has taken over. The ghost's player steers the host, and can make it attack as an elite does.
// That attack kills other enemies.

struct obj_baddie;

void steer_host(obj_baddie& host);  // moves the host as the player wants; the slap key starts the attack
void attack_with_host(obj_baddie& host, bool winds_up);  // one frame of the attack. A host that winds up stands still
