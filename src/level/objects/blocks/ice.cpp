/*
 * Gives each kind of ice its own way to end, and runs the heater that ends two of them. Blocks
 * make their debris and effects in shatter() and clear the tiles over them in clear_away(), while
 * the slope does its clearing in destroyed(). The heater destroys frozen blocks and slopes
 * directly, whereas obj_iceblock_temp compares itself with the global temperature in each frame.
 * Slopes and heaters enter their ids in the saveroom, and read them back when the room starts.
 */
#include "level/objects/blocks/ice.h"

#include "engine/draw.h"
#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/cutoffs.h"
#include "level/objects/piece.h"
#include "level/objects/strip.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(IceBlock)
DEFINE_KIND(obj_iceblock)
DEFINE_KIND(obj_iceblock_breakable)
DEFINE_KIND(obj_burd)
DEFINE_KIND(obj_iceblock_temp)
DEFINE_KIND(obj_iceblockslope)
DEFINE_KIND(obj_instanttemp)

static constexpr int pay_for_ice = 10;  // points
static void melt_at(Point at) { make<obj_parryeffect>(at.x, at.y).sprite = spr_iceblock_melt; }

// Covers Tiles_3 as well, which block_layers leaves out.
void IceBlock::clear_away() { scr_destroy_tile_arr(*this, {"Tiles_1", "Tiles_2", "Tiles_3"}); }

// ---- Frozen blocks -----------------------------------------------------------------------------

obj_iceblock::obj_iceblock() {
  look_like(spr_iceblock);
  alpha = 0.65;
}

static void set_toppings_frozen(const Instance& block, bool frozen) {
  // Finds the toppings by contact, so the block must still be in its place both when they freeze
  // and when they thaw.
  for (auto& topping : block.all_touching<obj_collect>()) {
    topping.frame_speed = frozen ? 0 : 0.35;
    topping.alpha = frozen ? 0.5 : 1;
  }
}

void obj_iceblock::room_start() {
  set_toppings_frozen(*this, true);
  IceBlock::room_start();
}

void obj_iceblock::shatter() {
  // A block scaled 4 by 2 has size 6, which makes 36 tries at debris and 6 at melting effects.
  // Points outside the camera are dropped, so large ice that is mostly out of sight costs little.
  const int size = pixel(std::abs(scale_x) + std::abs(scale_y));  // width and height: larger ice has more pieces
  for (int i = 0; i < 6 * size; ++i) {
    const Point at = somewhere_in(box());
    if (point_in_camera(at.x, at.y)) create_debris(at.x, at.y, spr_iceblock_debris);
  }
  for (int i = 0; i < size; ++i) {
    const Point at = somewhere_in(box());
    if (point_in_camera(at.x, at.y)) melt_at(at);
  }
  pay_for_piece(pay_for_ice, {x + 16, y});
}

void obj_iceblock::clear_away() {
  // Without this the toppings would stay pale and motionless after the ice has gone.
  set_toppings_frozen(*this, false);
  IceBlock::clear_away();
}

void obj_iceblock::draw() { draw_repeated(*this, x, y); }

// ---- Ice that breaks ---------------------------------------------------------------------------

obj_iceblock_breakable::obj_iceblock_breakable() { look_like(spr_iceblock_breakable); }

void obj_iceblock_breakable::shatter() {
  const Point centre{x + 32, y + 32};
  sound_event_one_shot_3d("event:/sfx/misc/breakice", x, y);
  if (bird) {
    make<obj_burd>(centre.x, centre.y);
    notification_push(Notice::bird_freed);
  }
  for (int i = 0; i < 6; ++i) create_debris(centre.x, centre.y, spr_iceblock_debris);
  melt_at(centre);
  pay_for_piece(pay_for_ice, centre);
}

void obj_iceblock_breakable::draw() {
  draw_self();
  // Drawn at the same point where shatter() makes the real bird, so that it doesn't jump when it
  // is freed.
  if (bird) draw::sprite(spr_burd, 0, x + 32, y + 32, {.alpha = 0.6});
}

obj_burd::obj_burd() {
  sprite = spr_burd;
  frame_speed = 0.35;
}
void obj_burd::step() {
  x += 4;
  y -= 4;
  if (outside_room()) remove(*this);
}
// The sway is added to the picture only; y itself rises evenly in step().
void obj_burd::draw() { draw::sprite(sprite, frame, x, y + Wave(-10, 10, 2, 0)); }

// ---- Ice that melts ----------------------------------------------------------------------------

// Steps of heat until this ice melts, from 3 to 0
static int threshold() {
  // A temperature of 250 makes 2 steps and leaves 1 to go; from 300 on nothing is left and the ice
  // melts. The clamp keeps the number shown between 0 and 3 for temperatures beyond that range.
  const int steps_of_heat = static_cast<int>(global.temperature / 100);
  return std::clamp(3 - steps_of_heat, 0, 3);
}

obj_iceblock_temp::obj_iceblock_temp() { look_like(spr_iceblock_temp); }
void obj_iceblock_temp::step() {
  if (threshold() == 0) destroy(*this);
}
void obj_iceblock_temp::shatter() { melt_at(middle(box())); }
void obj_iceblock_temp::draw() {
  draw_self();
  draw::pen.align_x = draw::pen.align_y = draw::Align::centre;
  draw::pen.font = global.smallfont.get();
  draw::text(x + 16, y + 16, concat(threshold()));
}

obj_iceblockslope::obj_iceblockslope() {
  sprite = spr_iceblockslope;
  visible = true;
  depth = 1;
}
void obj_iceblockslope::room_start() {
  if (global.saveroom.holds(id())) destroy(*this);  // `remove` would leave its tiles
}
void obj_iceblockslope::destroyed() {
  // On later visits room_start() leads here again. The id is known by then, but the tiles need
  // clearing each time.
  global.saveroom.add(id());
  scr_destroy_tile_arr(*this, block_layers);
}

// ---- The heater --------------------------------------------------------------------------------

obj_instanttemp::obj_instanttemp() {
  sprite = spr_instanttemp;
  frame_speed = 0.35;
  depth = 1;
}

void obj_instanttemp::room_start() {
  if (global.saveroom.holds(id())) start_heating();
}

void obj_instanttemp::touch(obj_player&) {
  // Stands before the check for the first touch, so a heater that is already lit still melts such
  // ice.
  destroy_all<obj_iceblock>();
  destroy_all<obj_iceblockslope>();
  // add() tells whether the id is new. Without this check, each further touch would create another
  // looping sound and lose hold of the one before.
  const bool is_first_time = global.saveroom.add(id());
  if (!is_first_time) return;
  sound_event_one_shot("event:/sfx/misc/breakicebig");
  start_heating();
}

void obj_instanttemp::start_heating() {
  sprite = spr_heater2;
  snd = sound_event_create_instance("event:/sfx/misc/instanttemp");
  scr_event_soundeffect(snd, x, y);
  alarms[next_puff] = 1;
}

// Puffs hot air, again and again.
void obj_instanttemp::alarm(int) {
  for (int puffs = chance_of_looks.whole(1, 3); puffs > 0; --puffs)
    create_heatpuff(x + 64 + chance_of_looks.real(-24, 24), y + 40);
  // Sets itself again, 8 to 15 frames ahead, so that the puffs come unevenly.
  alarms[next_puff] = 10 + chance_of_looks.whole(-2, 5);
}
