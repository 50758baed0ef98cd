// What figures wear, and which pictures the character who is played has instead of the chef's.

#include "presentation/palette.h"

#include <cmath>
#include <string>

#include "global.h"
#include "presentation/wearer.h"
#include "sprites.h"

DEFINE_KIND(Wearer)

// ---- Clothes -----------------------------------------------------------------------------------

Sprite scr_get_texture_palette(std::string_view name) { return sprite_named("spr_pattern_" + std::string(name)); }

// The picture that a moving pattern shows now. The flames move twice as fast as the other patterns.
static double present_picture(Sprite pattern) {
  const double speed = pattern == spr_pattern_hellflame ? 2 : 1;
  return std::floor(global.p_img * speed);
}

draw::Effect clothes(Sprite palette, int column, Sprite pattern) {
  const bool has_column = column >= 0 && column < palette->width;
  const int standard = palette == spr_player_palette ? 1 : 0;  // column 0 leaves the colours of the sprites as they are
  return draw::palette(palette, has_column ? column : standard, pattern, present_picture(pattern));
}

draw::Effect clothes_of(const Instance& wearer) {
  if (!wearer.is<Wearer>()) return {};
  return static_cast<const Wearer&>(wearer).worn();
}

// ---- The character who is played ---------------------------------------------------------------

// Finds the player also while a pause has frozen him.
static const Wearer* leader() { return global.leader.get(); }

Sprite chefs_palette() { return leader() ? leader()->spr_palette : spr_player_palette; }

Sprite in_his_looks(Sprite picture) { return leader() ? leader()->own_version(picture) : picture; }
