/*
 * Gives doors without a way through their looks, and lets one kind break into debris. The picture
 * of a ShamDoor is settled once, at the start of the room.
 */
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
  // Eight pieces, each thrown upwards at its own speed between 6 and 8.
  for (int i = 0; i < 8; ++i)
    create_debris(x + 16, y + 50, spr_breakabledoor_debris).vsp = chance_of_looks.real(-8, -6);
}

ShamDoor::ShamDoor(Sprite look, Sprite look_when_visited) : look_when_visited(look_when_visited) {
  sprite = look;
  depth = 103;
}
obj_door2::obj_door2() : ShamDoor(spr_doorunvisited, spr_doorvisited) {}
obj_goldendoor::obj_goldendoor() : ShamDoor(spr_goldendoor, spr_goldendoorvisited) {}

void ShamDoor::room_start() {
  // Asked anew at each room start; nothing is saved for later visits.
  visited = touching<obj_player>();
  if (visited) sprite = look_when_visited;
}
