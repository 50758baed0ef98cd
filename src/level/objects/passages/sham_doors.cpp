#include "level/objects/passages/sham_doors.h"

#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_breakabledoor)
DEFINE_KIND(ShamDoor)
DEFINE_KIND(obj_goldendoor)
DEFINE_KIND(obj_door2)

obj_breakabledoor::obj_breakabledoor() { look_like(spr_breakabledoor); }

void obj_breakabledoor::shatter() {
  scr_sound_multiple("event:/sfx/misc/breakblock", x, y);
  for (int i = 0; i < 8; ++i)
    create_debris(x + 16, y + 50, spr_breakabledoor_debris).vsp = chance_of_looks.real(-8, -6);
}

obj_goldendoor::obj_goldendoor() { sprite = spr_goldendoor; }
obj_door2::obj_door2() { sprite = spr_doorunvisited; }

void ShamDoor::room_start() {
  visited = touching<obj_player>();  // the player has come out here
  if (visited) sprite = visited_look();
}
Sprite ShamDoor::visited_look() const { return spr_doorvisited; }
Sprite obj_goldendoor::visited_look() const { return spr_goldendoorvisited; }
