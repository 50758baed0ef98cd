#include "enemies/roster/goblin.h"

#include "enemies/roster/bombs.h"

DEFINE_KIND(obj_pizzagoblin)

void obj_pizzagoblin::let_go() {
  auto& bomb = make<obj_pizzagoblinbomb>(x, y);
  bomb.scale_x = facing();
  bomb.baddie = bomb.defused = true;
  bomb.movespeed = 5;
  bomb.vsp = -10;
  bomb.countdown = 80;
}
