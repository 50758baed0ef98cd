#include "level/objects/blocks/factory_gate.h"

#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_factorygate)

obj_factorygate::obj_factorygate() {
  sprite = spr_factorygate_opened;
  frame_speed = 0.35;
  depth = 2;
}

void obj_factorygate::begin(Sprite animation) {
  state = works;
  sprite = animation;
  frame = 0;
}

void obj_factorygate::open() {
  is_open_ = true;
  begin(spr_factorygate_open);
}

void obj_factorygate::close() {
  is_open_ = false;
  begin(spr_factorygate_close);
}

void obj_factorygate::step() {
  if (state == works && !at_last_frame()) return;
  state = rests;
  if (is_open_) {
    sprite = spr_factorygate_opened;
    if (blockinst) remove(*blockinst);
  } else {
    frame = frames() - 1;  // a closed gate keeps the last picture of its animation
    if (!blockinst && !touching<obj_player>()) bar_the_way();
  }
}

void obj_factorygate::bar_the_way() {
  blockinst = make<obj_solid>(x, y);
  blockinst->sprite = sprite;
  blockinst->scale_x = scale_x;
  blockinst->scale_y = scale_y;
}
