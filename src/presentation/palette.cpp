#include "presentation/palette.h"

#include "global.h"
#include "presentation/wearer.h"
#include "sprites.h"

DEFINE_KIND(Wearer)

Sprite scr_get_texture_palette(std::string_view name) { return sprite_named("spr_pattern_" + std::string(name)); }

draw::Effect clothes(Sprite palette, int column, Sprite pattern) {
  const bool there = column >= 0 && column < palette->width;
  const int standard = palette == spr_player_palette ? 1 : 0;  // column 0 leaves the colours of the sprites as they are
  const double speed = pattern == spr_pattern_hellflame ? 2 : 1;
  return draw::palette(palette, there ? column : standard, pattern, std::floor(global.p_img * speed));
}

draw::Effect clothes_of(const Instance& wearer) {
  return wearer.is<Wearer>() ? static_cast<const Wearer&>(wearer).worn() : draw::Effect();
}

// The player who is played, also while a pause has frozen him
static const Wearer* leader() { return global.leader.get(); }

Sprite chefs_palette() { return leader() ? leader()->spr_palette : spr_player_palette; }

Sprite in_his_looks(Sprite picture) { return leader() ? leader()->own_version(picture) : picture; }
