#pragma once
// How the player's moves and a level use his guns, which are in transformations/weapons/.

struct obj_player;

// On a press of the key, shoots with the shotgun or the revolver. The revolver's plain shot needs the player to be in
// `from_state` still: no other move has begun in this frame.
void shoot_gun(obj_player& player, int from_state);

void carry_shotgun(obj_player& player);        // in the hands or on the back
void shoot_down(obj_player& player);           // with the shotgun, which throws the player up
void keep_showing_shot(obj_player& player);    // of the shotgun, to its end, whatever else the player does
void fire_older_revolver(obj_player& player);  // in the air, in a short dash
