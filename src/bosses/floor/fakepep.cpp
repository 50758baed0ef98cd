/*
 * Lays a second drawing of the boss, in different clothes, over it for as long as `miniflash` is
 * set.
 */
#include "bosses/floor/fakepep.h"

#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_fakepepboss)
DEFINE_KIND(obj_fakepepclone)
DEFINE_KIND(obj_fakepephead)

void obj_fakepepboss::draw_over(double shown_y, const draw::Look& look) const {
  if (!miniflash) return;
  draw::Look over = look;
  over.effect = clothes(spr_player_palette, 14);
  draw::sprite(sprite, frame, x, shown_y, over);
}
