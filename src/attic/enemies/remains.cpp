#include "attic/enemies/remains.h"

#include "frame/utilities.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_baddiegibsstick)
DEFINE_KIND(obj_baddietombcontroller)
DEFINE_KIND(obj_slimedead)

void obj_baddiegibsstick::create() {
  sprite = spr_baddiegibs;
  frame = chance.whole(0, frames() - 1);
  frame_speed = 0;
  grav = 0.4;
  depth = -1;
}
void obj_baddiegibsstick::step() {
  if (rests) return;
  if (scr_solid(x + hsp, y)) hsp = -hsp;
  scr_collide();
  rests = grounded;
  auto* controller = first<obj_baddietombcontroller>();
  if (rests && controller) controller->baddietomb.push_back({current_room(), x, y});
}

void obj_baddietombcontroller::room_start() {
  for (const auto& tomb : baddietomb)
    if (tomb.room == current_room()) make<obj_baddiegibsstick>(tomb.x, tomb.y).rests = true;
}

void obj_slimedead::create() {
  sprite = spr_cheeseslime_dead;
  frame_speed = 0.35;
  if (const auto* player = first<obj_player1>()) scale_x = sign(x - player->x);
}
