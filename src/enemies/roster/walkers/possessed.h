#pragma once
// For walkers that a ghost has taken over. The ghost's player steers the host, and can make it attack as an elite does.
// The attack of a host kills other enemies.

struct obj_baddie;
struct obj_player;

// Moves the host as the player wants. The slap key starts the attack.
void steer_host(obj_baddie& host, obj_player& ghost);
// One frame of the attack. A host that winds up stands still.
void attack_with_host(obj_baddie& host, obj_player& ghost, bool winds_up);
