/*
 * Makes a grazing cow an obstacle and a struck one a runner that clears its own way. While it
 * grazes, a separate solid block stands in its place; a blow removes the block and starts the run.
 * From then on each step breaks what is ahead, turns the cow at walls, moves it and raises dust,
 * until it has left the room.
 */
#include "level/objects/toys/cow.h"

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blows/hen_blow.h"
#include "level/objects/piece.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_cow)

obj_cow::obj_cow() {
  sprite = spr_cow_idle;
  frame_speed = 0.35;
}
void obj_cow::add_touches(Kind& kind) {
  add_touch_rows<obj_cow, obj_morthitbox, obj_baddiecollisionbox>(kind);
}

void obj_cow::step() {
  if (state == runs) return run();
  if (blockinst) return;
  blockinst = make<obj_solid>(x, y);
  blockinst->sprite = spr_cow_idle;
  blockinst->scale_x = scale_x;
}

void obj_cow::touch(obj_morthitbox&) {
  // A blow on a running cow makes no sound, but still turns it the player's way and sets its speed
  // back to 6.
  if (state == grazes) scr_sound_multiple("event:/sfx/misc/cow", x, y);
  state = runs;
  sprite = spr_cow_run;
  scale_x = first<obj_player1>()->facing();
  movespeed = 6;
  if (blockinst) remove(*blockinst);
}

// Only the first running cow gallops audibly: eight at once would drown the music.
static bool is_heard(const obj_cow& cow) {
  for (const auto& other : all<obj_cow>())
    if (other.state == other.runs) return &other == &cow;
  return false;
}

void obj_cow::run() {
  // From 6 it takes four steps to reach full speed: 6.5, 7, 7.5, 8.
  movespeed = Approach(movespeed, 8, 0.5);
  hsp = facing() * movespeed;
  // Breaking comes before the wall test, so that a block which gives way need not turn the cow.
  for (auto& rat : all_touching<obj_ratblock>(x + facing(), y))
    if (!rat.stands_like_pins()) destroy(rat);
  scr_destroy_destructibles(*this, hsp, 0);
  if (has_wall_ahead()) {
    scale_x = -scale_x;
    hsp = 0;
  }
  // Taken before `scr_collide`, since afterwards the cow may have landed and its fall could no
  // longer be told.
  const bool was_falling = !grounded && vsp > 5;
  scr_collide();
  hooves.sound_while(grounded && is_heard(*this), x, y);
  if (was_falling && grounded) {
    scr_sound_multiple("event:/sfx/vigilante/cowstomp", x, y);
    dust = 0;  // raises a cloud at once
  }
  if (grounded) raise_dust();
  if (has_left_room(*this)) remove(*this);
}

// A slope is no wall as long as there is room above it.
bool obj_cow::has_wall_ahead() const {
  const double ahead = x + facing();
  if (!scr_solid(ahead, y)) return false;
  return !touching<obj_slope>(ahead, y) || scr_solid(ahead, y - 2);
}

void obj_cow::raise_dust() {
  --dust;
  if (dust > 0) return;
  dust = 18;
  make<obj_stampedecloud>(x - 50 * facing(), y + floor_below).depth = depth + 1;
}

// An enemy that touches the cow dies, even while the cow grazes.
void obj_cow::touch(obj_baddiecollisionbox& contact_box) {
  const auto& enemy = contact_box.baddieID;
  if (!enemy || enemy->breed->heavy) return;
  if (enemy->destroyable && !enemy->invincible) destroy(*enemy);
}
