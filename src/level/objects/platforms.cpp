#include "level/objects/platforms.h"

#include "engine/draw.h"
#include "enemies/framework/monsters.h"
#include "enemies/roster/clownmato.h"
#include "level/objects/golf.h"
#include "menus/achievements.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_destructibleplatform)

obj_destructibleplatform::obj_destructibleplatform() {
  sprite = spr_destructibleplatform;
  visible = true;
}

void obj_destructibleplatform::room_start() {
  if (sprite == spr_destructibleplatform_offleft || sprite == spr_destructibleplatform_offright) x = y = -100;
}

void obj_destructibleplatform::crumble() {
  if (falling) return;
  falling = true;
  frame_speed = 0.35;
  notification_push(33, {current_room()});
}

bool obj_destructibleplatform::place_is_free() const {
  for (const Kind* guest : {&obj_player::kind, &obj_pizzaball::kind, &obj_clownmato::kind, &obj_monster::kind})
    if (first_in(box_at(start_x, start_y), *guest)) return false;
  return true;
}

void obj_destructibleplatform::step() {
  if (sprite == spr_destructibleplatform_fallen) {
    if (reset > 0) --reset;
    if (reset > 0 || !place_is_free()) return;
    reset = 100;
    sprite = spr_destructibleplatform_reform;
    frame = 0;
    frame_speed = 0.35;
    x = start_x;
    y = start_y;
  } else if (frame_speed > 0 && at_last_frame()) {
    const bool whole = sprite == spr_destructibleplatform_reform;
    sprite = whole ? spr_destructibleplatform : spr_destructibleplatform_fallen;
    frame = frame_speed = 0;
    falling = !whole;
    if (!whole) x = y = -100;
  }
}

void obj_destructibleplatform::draw() { draw::sprite(sprite, frame, start_x, start_y, {.scale_x = scale_x, .scale_y = scale_y}); }
