// The ball's flight after a stroke, and the blocks that it breaks

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/toys/golf/boards.h"
#include "level/objects/toys/golf/course.h"
#include "level/objects/toys/golf/golf.h"
#include "presentation/effects/afterimages.h"
#include "presentation/hud/widgets.h"
#include "sprites.h"

void obj_pizzaball::scr_pizzaball_go_to_thrown(double across, double launch_speed, bool high) {
  instance_create_unique<obj_pizzaball_golfhit>(0, 0);  // shows the strokes, at a place of its own
  state = states::thrown;
  substate = in_flight;
  bigcheeseID.reset();
  hitbuffer = 8;
  hitspeed = std::abs(across);
  if (across != 0) scale_x = sign(across);
  jumpspeed = std::abs(launch_speed);
  if (high) jumpspeed = std::max(jumpspeed, 12.0);
  vsp = -jumpspeed;
  bounced = false;
}

void obj_pizzaball::scr_pizzaball_thrown() {
  if (stuntouchbuffer > 0) --stuntouchbuffer;
  if (substate == in_flight) fly_on();
  else roll_out();
}

void obj_pizzaball::fly_on() {
  const bool is_flattened = sprite == spr_pizzaball_hitwall || sprite == spr_pizzaball_hitwall2;
  if (!is_flattened || at_last_frame()) sprite = spr_pizzaball_roll;
  frame_speed = 0.5;
  hsp = facing() * hitspeed;
  break_blocks();  // before the ball can bounce off them
  if (stands()) land();
  if (hsp != 0 && at_wall(hsp)) {
    flatten(spr_pizzaball_hitwall, 0.5);
    scale_x = -scale_x;
  }
}

void obj_pizzaball::roll_out() {
  sprite = spr_pizzaball_roll;
  hitspeed = Approach(hitspeed, 0, 0.2);
  hsp = facing() * hitspeed;
  break_blocks();
  if (hsp != 0 && at_wall(hsp)) scale_x = -scale_x;
  if (sunk_to(hitspeed, 0)) walk_on();
}

// The ball bounces once. When it comes down again, it rolls.
void obj_pizzaball::land() {
  if (bounced) {
    substate = rolls_out;
    return;
  }
  bounced = true;
  flatten(spr_pizzaball_hitwall2, 0.8);
  jumpspeed *= 0.25;
  vsp = -jumpspeed;
}

// Flattens the ball at a wall or on the ground. It keeps this share of its speed.
void obj_pizzaball::flatten(Sprite look, double share_left) {
  sound_event_one_shot_3d("event:/sfx/misc/golfbump", x, y);
  show(look);
  hitspeed *= share_left;
}

// Breaks the blocks of this kind that the ball would touch if it were moved by any of these steps.
template <class Block>
static void break_beside(const obj_pizzaball& ball, std::initializer_list<Point> steps) {
  for (Point step : steps)
    for (auto& block : ball.all_touching<Block>(ball.x + step.x, ball.y + step.y)) destroy(block);
}

// Blocks of the course always break. Others break only after a stroke, but also when the ball just passes by.
void obj_pizzaball::break_blocks() {
  break_enemy_blocks(*this);
  break_beside<obj_destroyablegolf>(*this, {{hsp, 0}, {0, vsp}});
  if (state != states::thrown) return;
  const double ahead = facing();
  break_beside<obj_destructibles>(*this, {{ahead, 0}, {hsp + ahead, 0}, {0, vsp + 1}, {0, vsp - 1}, {0, 1}, {0, -1}});
}

// Blurred copies behind the ball, and an icon at the edge of the screen while it is out of sight.
void obj_pizzaball::leave_traces() {
  ++blur_effect;
  if (blur_effect % 3 == 0) create_blur_afterimage(x, y, sprite, frame - 1, scale_x).playerid = this;
  if (pointerID) return;
  pointerID = make<obj_objecticontracker>(x, y);
  pointerID->objectID = this;
  pointerID->sprite = spr_icon_pizzaball;
}
