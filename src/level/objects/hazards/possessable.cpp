/*
 * Moves heavy things and lets them roll over enemies whenever the kind's own `strikes()` allows
 * it, which depends on its speed. `make_another` puts a fresh one at the starting place, but
 * leaves the old one for its caller to deal with.
 */
#include "level/objects/hazards/possessable.h"

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_possessable)
DEFINE_KIND(obj_bigtombstone)
DEFINE_KIND(obj_minecart_rail)
DEFINE_KIND(obj_minecart)
DEFINE_KIND(obj_randomobject)

obj_possessable::obj_possessable() { mask = spr_player_mask; }

void obj_possessable::touch(obj_baddiecollisionbox& box) {
  if (box.baddieID && strikes()) box.baddieID->be_rolled_over();
}

void obj_possessable::make_another() const {
  make(own_kind(), start_x, start_y).scale_x = scale_x;
  create_particle(start_x, start_y, Puff::poof);
  create_particle(x, y, Puff::poof);
}

obj_bigtombstone::obj_bigtombstone() { sprite = spr_bigtombstone; }

void obj_bigtombstone::step() {
  if (grounded) hsp = 0;
  scr_collide();
}

obj_minecart_rail::obj_minecart_rail() {
  sprite = spr_minecart_rail;
  visible = false;
}

obj_minecart::obj_minecart() { sprite = spr_minecart; }

std::string obj_minecart::complaint() const {
  // Stretched to the bottom of the room, so a rail at any depth under the cart will do.
  Box below = box();
  below.bottom = room_height();
  return first_in<obj_minecart_rail>(below) ? "" : "stands on no rail";
}

void obj_minecart::step() {
  // The rail is looked for only while the cart stands, so a leap over a gap does not cost it. A
  // cart that has never been on a rail is not replaced either.
  if (stands()) {
    hsp = Approach(hsp, 0, 0.5);
    const bool on_rail = touching<obj_minecart_rail>();
    if (was_on_rail && !on_rail) {
      make_another();
      return remove(*this);
    }
    was_on_rail = on_rail;
  }
  scr_destroy_destructibles(*this, hsp, 0);
  scr_collide();
}

obj_randomobject::obj_randomobject() { sprite = spr_randomobject; }
