#include "enemies/monsters/monsters.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "player/core/player.h"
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

void obj_puppetmonster::create() { snd = sound_event_create_instance("event:/sfx/monsters/puppetfly"); }

void obj_puppetmonster::step() {
  const auto* target = first<obj_player1>();
  if (state != states::monsterchase || !target) return rest_or_wake_up();
  const double dx = target->x - x, dy = target->y - y;
  const bool is_there = std::abs(dx) < 8 && std::abs(dy) < 8;  // pixels
  if (!is_there) {
    const double share = movespeed / std::hypot(dx, dy);
    x += dx * share;
    y += dy * share;
  }
  if (dx != 0) scale_x = sign(dx);
  depth = -100;
  sound_loop(true);
}

void obj_puppetmonster::draw() {
  if (state == states::monsteridle)
    draw::sprite(spr_puppet_string, 0, x, y, {.scale_y = y / spr_puppet_string->height});
  obj_monster::draw();
}
