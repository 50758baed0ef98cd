/*
 * Makes the pictures of a film and draws them, some in the clothes of the player.
 */
#include "story/introprop.h"

#include "global.h"
#include "player/core/player.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_introprop)

obj_introprop& make_introprop(Sprite sprite, double x, double y, double depth) {
  auto& prop = make<obj_introprop>(x, y);
  prop.sprite = sprite;
  prop.depth = depth;
  prop.frame_speed = 0.35;
  return prop;
}

// In the ending the heroes wear what the player has chosen.
static Sprite palette_of(Sprite picture) {
  // Three pictures have a palette. For the others the empty Sprite tells draw() that there is
  // nothing to recolour.
  if (picture == spr_towerending_vavevar) return spr_vavevar_palette;
  return picture == spr_towerending_vavazuz || picture == spr_towerending_bosses ? spr_player_palette : Sprite();
}

void obj_introprop::draw() {
  const Sprite palette = palette_of(sprite);
  const auto* player = first<obj_player1>();
  // The choice of clothes is read from the player, so without one the picture keeps its own
  // colours.
  if (!palette || !player) return draw_self();
  draw::sprite(sprite, frame, x, y,
               {scale_x, scale_y, angle, tint, alpha, clothes(palette, player->paletteselect, global.palettetexture)});
}
