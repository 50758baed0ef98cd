#pragma once
// The look that all menus share.

#include "engine/draw.h"

inline Colour entry_colour(bool chosen) { return chosen ? white : Colour{128, 128, 128}; }
bool is_halloween();          // the menus have other pictures then
void take_centred_bigfont();  // a new pen with the big font, centred

// The places of the answers to a question, in pixels from the middle of the screen
namespace answers {
inline constexpr double beside_middle = 100, below_middle = 30;
}
void draw_yes_and_no(bool yes_is_chosen);
