/*
 * Makes two kinds of block solid by turns through one shared flag, global.spaceblockswitch.
 * Creating a switch sets it to true, so that plain blocks want to be open and reverse ones shut;
 * each touch that counts inverts it and turns the faces of all switches. No switch calls a block:
 * wants_to_shut reads the flag anew each time.
 */
#include "level/objects/blocks/space_blocks.h"

#include "enemies/framework/baddie.h"
#include "frame/marks.h"
#include "global.h"
#include "level/objects/blocks/monster_ground.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_spaceblock)
DEFINE_KIND(obj_reversespaceblock)
DEFINE_KIND(obj_spaceblockswitch)

obj_spaceblock::obj_spaceblock() {
  sprite = shut_look = spr_spaceblock;
  open_look = spr_spaceblock_open;
}
obj_reversespaceblock::obj_reversespaceblock() {
  sprite = shut_look = spr_reversespaceblock;
  open_look = spr_reversespaceblock_open;
}

void obj_spaceblock::room_start() {
  // The check of blockid keeps a repeated room start from making another wall while the first one
  // exists.
  if (exists<Hunter>() && !blockid) {
    auto& wall = make<obj_monstersolid>(x, y);
    wall.scale_x = scale_x;
    wall.scale_y = scale_y;
    blockid = wall;
  }
  Gate::room_start();
}

bool obj_spaceblock::wants_to_shut() const {
  const bool switches_are_happy = global.spaceblockswitch;
  return !switches_are_happy;
}
// Unlike a timed gate, this block does not shut on any enemy.
bool obj_spaceblock::would_trap(const Thing& one) const { return one.keeps_blocks_away() || one.is<obj_baddie>(); }

void obj_spaceblock::show_position() {
  sprite = shut() ? shut_look : open_look;
  alpha = shut() ? 1 : 0.5;
  // Keeps the second wall on the block's own position, wherever that is now.
  if (Instance* wall = blockid.get()) {
    wall->x = x;
    wall->y = y;
  }
}

obj_spaceblockswitch::obj_spaceblockswitch() {
  sprite = spr_switchblock_happy;
  frame_speed = 0.35;
  depth = 2;
}
void obj_spaceblockswitch::create() { global.spaceblockswitch = true; }  // happy at the beginning of every visit

void obj_spaceblockswitch::step() {
  // Counts only while no player touches the switch. One who leaves for 20 frames and returns finds
  // 40 of the 60 left, and waiting on the switch never turns it again.
  if (buffer > 0 && !touching<obj_player>()) --buffer;
}

void obj_spaceblockswitch::touch(obj_player&) {
  if (buffer > 0) return;
  buffer = 60;
  const bool happy = !global.spaceblockswitch;
  global.spaceblockswitch = happy;
  sound_event_one_shot_3d(happy ? "event:/sfx/misc/switchstart" : "event:/sfx/misc/switchend", x, y);
  make<obj_bangeffect>(x + 32, y + 32);
  for (auto& face : all<obj_spaceblockswitch>())
    face.show(happy ? spr_spaceblockswitch_tohappy : spr_spaceblockswitch_tosad);
}

void obj_spaceblockswitch::animation_end() {
  // Takes the face from the flag and not from the turning picture, so that it fits the latest
  // touch of any switch.
  sprite = global.spaceblockswitch ? spr_switchblock_happy : spr_spaceblockswitch_sad;
}
