/*
 * Enemies of a meat breed that land on the grinder are destroyed and come out below it as solid
 * blocks, one at a time. The grinder's step counts them in and keeps an alarm going while blocks
 * are owed, and each alarm makes one. A block then moves in its begin step, taking its speed from
 * a belt and handing it on to its riders.
 */
#include "level/objects/movers/meat.h"

#include "enemies/framework/baddie.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/piece.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_meatblock)
DEFINE_KIND(obj_meatgrinder)

obj_meatblock::obj_meatblock() {
  sprite = spr_meatblock;
  visible = true;
}

// Lets the first T that stands on the block move with it.
template <class T>
static void take_along(const obj_meatblock& block) {
  if (T* rider = block.touching<T>(block.x, block.y - 2)) rider->hsp_carry = block.hsp;
}

// A block that the grinder has made right on a player falls on, past him.
bool obj_meatblock::is_about_to_bury_player() const {
  return !touching<obj_player>() && touching<obj_player>(x + hsp + hsp_carry, y + vsp);
}

void obj_meatblock::begin_step() {
  if (const auto* belt = touching<obj_railparent>(x, y + 1)) hsp = belt->dir * belt->movespeed;
  else if (brakes()) hsp = Approach(hsp, 0, 0.5);
  if (is_about_to_bury_player()) return;
  if (hsp != 0) {
    take_along<obj_player>(*this);
    take_along<obj_meatblock>(*this);
    take_along<obj_baddie>(*this);
  }
  scr_collide();
  if (has_left_room(*this)) remove(*this);
}

obj_meatgrinder::obj_meatgrinder() {
  sprite = spr_meatgrinder;
  visible = true;
  depth = -1;
}

bool obj_meatgrinder::takes(const obj_baddie& enemy) const {
  // `count` never goes down, so a full grinder stays full. It rises inside the loop of `step`, so
  // the limit holds even if several land in one frame.
  return count < countmax && enemy.breed->is_meat && enemy.state != states::grabbed;
}

void obj_meatgrinder::step() {
  for (auto& enemy : all_touching<obj_baddie>(x, y - 1)) {
    if (!takes(enemy)) continue;
    ++count;
    ++savedcount;
    destroy(enemy);
  }
  // Set only when it is not running: otherwise each frame would put it back to 20 and no block
  // would come.
  if (savedcount > 0 && !alarms[block_is_done].running()) alarms[block_is_done] = 20;
  frame_speed = savedcount > 0 ? 0.5 : 0;
}

void obj_meatgrinder::alarm(int) {
  --savedcount;
  make<obj_meatblock>(x, y + sprite->height);  // comes out below
}

void obj_meatgrinder::draw() {
  draw_self();
  draw::pen.font = global.combofont.get();
  draw::pen.align_x = draw::pen.align_y = draw::Align::centre;
  const auto [middle_x, middle_y] = middle(box());
  draw::text(middle_x, middle_y, concat(count));
}
