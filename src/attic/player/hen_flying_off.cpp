#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/hen.h"

// The hen of earlier editions, flying off ahead and upwards. She disappears as soon as the player has a new one.
struct obj_mortflyaway : Thing {
  KIND(obj_mortflyaway, Thing)
  obj_mortflyaway() {
    sprite = spr_mortflyaway;
    frame_speed = 0.35;
    hsp = 4;
  }
  void step() override {
    x += hsp * facing();
    y += vsp;
    hsp = Approach(hsp, 6, 0.1);
    vsp = Approach(vsp, -12, 0.1);
    const bool has_successor = exists<obj_duva>();
    if (has_successor) make<obj_genericpoofeffect>(x, y);
    if (has_successor || outside_room()) remove(*this);
  }
};
DEFINE_KIND(obj_mortflyaway)
