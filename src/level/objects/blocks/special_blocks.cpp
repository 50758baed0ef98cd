#include "level/objects/blocks/special_blocks.h"

#include "frame/notifications.h"
#include "frame/room_facts.h"
#include "level/objects/piece.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_onewaybigblock)
DEFINE_KIND(obj_bombblock)
DEFINE_KIND(obj_cheeseballblock)
DEFINE_KIND(obj_barrelblock)
DEFINE_KIND(obj_ghostblock)
DEFINE_KIND(obj_mortblock)
DEFINE_KIND(obj_shotgunblock)
DEFINE_KIND(obj_enemyblock)
DEFINE_KIND(obj_glassblock)

obj_onewaybigblock::obj_onewaybigblock() {
  look_like(spr_onewaybigblock, /*depth=*/0);
  frame_speed = 0.35;
  hollow = true;  // only the wall that `create` puts into its closed half is solid
}

void obj_onewaybigblock::create() {
  if (is_editor(current_room())) return;
  auto& wall = make<obj_solid>(scale_x < 0 ? x - cell : x, y);
  wall.scale_y = 2;
  solid_inst = wall;
}

void obj_onewaybigblock::clear_away() {
  if (solid_inst) remove(*solid_inst);
}

// True if nothing solid lies between the open side of the block and the place from which the blow comes.
bool obj_onewaybigblock::open_to(const Instance& by) const {
  const Point open_side{x + 35 * scale_x, y + 16 * scale_y};  // in the open half, just beside the wall in the other
  Point origin{by.x, by.y};
  if (by.is<obj_shotgunbullet>()) origin = {by.start_x, by.start_y};  // where it was fired
  return !any_on_line(open_side, origin, obj_solid::kind, this);
}

bool obj_onewaybigblock::breaks_at_touch_of(const Instance& by) const {
  if (!open_to(by)) return false;
  if (!by.is<obj_player>()) return obj_destructibles::breaks_at_touch_of(by);
  const auto& stuck_player = static_cast<const obj_player&>(by);
  return !stuck_player.in(states::hit, states::chainsaw, states::gotoplayer);  // else something holds or carries him
}

// ---- For one form or weapon --------------------------------------------------------------------

obj_bombblock::obj_bombblock() { look_like(spr_bombblock); }

// The player's blast breaks the block.
void obj_bombblock::react_to(obj_player& player) {
  const bool touches = player.box().grown(1).touches(box());
  if (touches && player.state == states::bombpep && player.sprite != player.spr_bombpepend) blow_up(player);
}

obj_cheeseballblock::obj_cheeseballblock() { look_like(spr_cheeseballblock); }
bool obj_cheeseballblock::breaks_ahead_of(const obj_player& player) const {
  return player.state == states::cheeseball && is_beside(player);
}

obj_barrelblock::obj_barrelblock() { look_like(spr_barrelblock); }
bool obj_barrelblock::breaks_ahead_of(const obj_player& player) const {
  return player.state == states::barrel && is_beside(player);
}

obj_ghostblock::obj_ghostblock() {
  look_like(spr_ghostblock, /*depth=*/0);
  frame_speed = 0.35;
}
bool obj_ghostblock::breaks_ahead_of(const obj_player& player) const {
  if (!player.is_hot_ghost()) return false;
  return is_beside(player) || is_under(player) || player.overlaps(*this, player.x, player.y - 1);
}

void obj_ghostblock::shatter() {
  StrongBlock::shatter();
  bang();
}

obj_mortblock::obj_mortblock() {
  look_like(spr_mortblock);
  frame_speed = 0.5;
}
void obj_mortblock::shatter() {
  Breakable::shatter();
  notification_push(Notice::duva_block_broken);
}

obj_shotgunblock::obj_shotgunblock() { look_like(spr_shotgunblock, /*depth=*/104); }
obj_enemyblock::obj_enemyblock() { look_like(spr_enemyblock, /*depth=*/-1); }

obj_glassblock::obj_glassblock() { look_like(spr_glassblock); }
void obj_glassblock::shatter() {
  Breakable::shatter();
  for (int i = 0; i < 6; ++i) {
    const Point place = somewhere_near(*this, 10);
    make<obj_glassdebris>(place.x, place.y);
  }
}
