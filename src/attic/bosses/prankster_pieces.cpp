// Things of the prankster's, from earlier plans. A room may place them.

#include "level/objects/blows/bombs.h"
#include "sprites.h"

// A hint that is never seen.
struct obj_noisekeytell : Instance {
  KIND(obj_noisekeytell, Instance)
  void room_start() override { remove(*this); }
};
DEFINE_KIND(obj_noisekeytell)

struct obj_noisebigkey : Instance {
  KIND(obj_noisebigkey, Instance)
  void create() override { sprite = spr_big_key; }
};
DEFINE_KIND(obj_noisebigkey)

struct obj_noisebigbomb : obj_pizzagoblinbomb {
  KIND(obj_noisebigbomb, obj_pizzagoblinbomb)
  void create() override {
    obj_pizzagoblinbomb::create();
    sprite = spr_big_bomb;
  }
};
DEFINE_KIND(obj_noisebigbomb)
