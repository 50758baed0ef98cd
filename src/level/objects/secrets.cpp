#include "level/objects/secrets.h"

#include "sprites.h"

DEFINE_KIND(obj_hiddenobject)
DEFINE_KIND(obj_secrettile)

obj_secrettile::obj_secrettile() {
  sprite = spr_secrettile;
  visible = false;
}
