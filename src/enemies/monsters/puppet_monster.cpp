#include "enemies/monsters/monsters.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(obj_puppetmonster)

obj_puppetmonster::obj_puppetmonster() {
  monsterid = puppet;
  movespeed = 6;
  sprite = spr_introidle = spr_puppetmonster_introidle;
  spr_intro = spr_puppetmonster_intro;
  chasespr = spr_monstertomato_chase;
  spr_dead = spr_puppetmonster_dead;
}

void obj_puppetmonster::go_home() {
  obj_monster::go_home();
  sound_event_instance_stop(snd.event);
}

void obj_puppetmonster::chase(const obj_player& target) {
  constexpr double near = 8;  // pixels
  const double dx = target.x - x, dy = target.y - y;
  const bool is_there = std::abs(dx) < near && std::abs(dy) < near;
  if (!is_there) {
    const double share = movespeed / std::hypot(dx, dy);
    x += dx * share;
    y += dy * share;
  }
  if (dx != 0) scale_x = sign(dx);
  depth = -100;  // in front of the walls through which it flies
  snd.sound_while(true, x, y);
}

// A sleeping puppet hangs on a string from the top of the room.
void obj_puppetmonster::draw() {
  if (state == states::monsteridle)
    draw::sprite(spr_puppet_string, 0, x, y, {.scale_y = y / spr_puppet_string->height});
  draw_self();
}
