#pragma once
// Draws enemies. They only keep the fields by which they are drawn, such as their pose and their flash.

#include "engine/draw.h"
#include "frame/thing.h"

struct obj_baddie;

void draw_enemies();        // all but those with `draws_itself`
void draw_enemy_flashes();  // of those that were just hit

// Draws one enemy apart from the others, or once more. Its health shows under the rules of kung fu. `colour` replaces
// its tint, unless it is white.
void draw_enemy(const obj_baddie& enemy, bool show_health, bool use_palette = true, Colour colour = white);

bool enemy_is_superslam(const obj_baddie& enemy);  // a player drives it head first into the ground
bool enemy_is_swingding(const obj_baddie& enemy);  // a player holds it and swings it round

// Shared by all that is drawn together with the enemies
inline const draw::Effect hit_flash = draw::flat(white);
bool is_in_picture(const Thing& thing);  // visible, and not far outside the view
