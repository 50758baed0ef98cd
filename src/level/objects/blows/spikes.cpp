/*
 * Hurts players who touch spikes, and remembers which spikes are broken. A touch goes through
 * `off_spikes` and `spares` to `prick`, which destroys a false spike. `destroyed` then records it
 * in `saveroom`, and `room_start` reads that record when the room is entered again. Moving spikes
 * share all this, and add falling and riding on rails.
 */
#include "level/objects/blows/spikes.h"

#include "global.h"
#include "level/objects/blocks/cutoffs.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/piece.h"
#include "level/objects/strip.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_spike)
DEFINE_KIND(obj_movingspike)

obj_spike::obj_spike() {
  sprite = spr_spike;
  frame_speed = 0;
  depth = 1;
}

bool obj_spike::spares(const obj_player& player) const { return player.state == states::barrel; }

void obj_spike::touch(obj_player& player) {
  if (!player.off_spikes && !spares(player)) prick(player);
}

void obj_spike::prick(obj_player& player) {
  player.scr_hurtplayer(*this);
  if (fake) destroy(*this);
}

void obj_spike::room_start() {
  // This runs `destroyed` a second time, which clears the tiles but stops before debris and sound,
  // as the id is already recorded.
  if (global.saveroom.holds(id())) destroy(*this);  // `remove` would leave its tiles
}

void obj_spike::destroyed() {
  const bool in_own_level = current_room() == "custom_lvl_room";  // made with the level editor
  // Stands before the early return, since the tiles have to go at each new visit too.
  if (in_own_level) scr_destroy_tiles(*this, "Tiles_1");
  const bool is_first_time = global.saveroom.add(id());
  if (!is_first_time) return;
  for (int i = 0; i < 2; ++i) create_debris(x + 16, y + 16, spr_spike_debris).frame = i;
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
}

void obj_spike::draw() { draw_repeated(*this, x, y, 0.35); }

obj_movingspike::obj_movingspike() { sprite = spr_movingspike; }

void obj_movingspike::step() {
  scr_collide();
  const bool falls_only_once = important;
  if (falls_only_once && grounded) return destroy(*this);
  // Leaving the room is no breaking: `remove` spares the debris, the sound and the entry in
  // `saveroom`.
  if (has_left_room(*this)) return remove(*this);
  scr_rail_phy(*this);
}
