/*
 * Runs a door that stays only while global.skorvchallenge is set; otherwise room_start removes it
 * and returns before Door::room_start can note a player coming out of it.
 */
#include "level/objects/passages/challenge_door.h"

#include "global.h"
#include "sprites.h"

DEFINE_KIND(obj_skorvchallengedoor)

obj_skorvchallengedoor::obj_skorvchallengedoor() { depth = 1; }
void obj_skorvchallengedoor::create() {
  const bool keeps_look = sprite == spr_pepperdoor;  // the room has asked for it
  if (!keeps_look) sprite = spr_goldendoorvisited;
}

void obj_skorvchallengedoor::room_start() {
  if (!global.skorvchallenge) return remove(*this);
  Door::room_start();
}

void obj_skorvchallengedoor::touch(obj_player& player) {
  if (asks_for_entry(player) && stands_before(player)) lead_out(player);
}
