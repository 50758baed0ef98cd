// The pizza car, which the player wins by a body slam on its driver. He can jump with it, but neither brake nor turn.
// The state of its driver is `motorcycle`.

#include "frame/utilities.h"
#include "level/objects/blocks/story_blocks.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

static void wreck_car(obj_player& driver) {
  sound_event_one_shot_3d("event:/sfx/misc/breakmetal", driver.x, driver.y);
  driver.state = states::tumble;
  driver.sprite = driver.spr_mach2jump;
  driver.jumpstop = false;
  driver.vsp = -11;
  for (int piece = 0; piece < spr_pizzacar_debris->frames - 1; ++piece) {  // one fewer than from an enemy's car
    auto& part = create_debris(driver.x, driver.y, spr_pizzacar_debris);
    part.frame = piece;
    part.vsp = chance_of_looks.whole(-12, -7);
  }
}

// Shows each part of a leap: up, down, the landing, and on.
static void show_car(obj_player& driver) {
  const bool leaps = driver.shows(spr_player_pizzacarjump, spr_player_pizzacarfall, spr_player_pizzacarland);
  const bool falls = !driver.grounded && driver.vsp > 0;
  if (driver.ended(spr_player_pizzacarjump)) driver.sprite = spr_player_pizzacarfall;
  else if (driver.sprite == spr_player_pizzacarfall && driver.stands()) driver.show(spr_player_pizzacarland);
  else if (driver.ended(spr_player_pizzacarland)) driver.sprite = spr_player_pizzacar;
  else if (!leaps && falls) driver.sprite = spr_player_pizzacarfall;
}

void obj_player::scr_player_motorcycle() {
  hsp = xscale * movespeed;
  if (grounded) jumped = false;
  constexpr double cruising_speed = 13, speed_in_jump = 8;
  movespeed = Approach(movespeed, jumped ? speed_in_jump : cruising_speed, 0.5);
  frame_speed = 0.35;
  if (stands() && input_buffer_jump > 0) {
    leap(spr_player_pizzacarjump);
    jumped = true;
    jumpstop = false;
  }
  if (!grounded) cut_jump(10);
  show_car(*this);
  if (meets_wall(*this, xscale, {Gives::rat}) && !touching<obj_motorcycleblock>(x + xscale, y)) wreck_car(*this);
}
