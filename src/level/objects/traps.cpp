/*
 * Hurts or throws back a player who touches a spike, and remembers broken spikes in
 * `global.saveroom`. `room_start` destroys a remembered spike again, so `destroyed` serves both a
 * fresh break and a return to the room.
 */
#include "level/objects/traps.h"

#include "global.h"
#include "level/objects/blocks.h"
#include "level/objects/piece.h"
#include "presentation/effects.h"
#include "presentation/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_spike)

// ---- Spikes ------------------------------------------------------------------------------------

obj_spike::obj_spike() {
  sprite = spr_spike;
  frame_speed = 0.35;
  depth = 1;
}

void bounce_off_spikes(obj_player& player) {
  player.state = states::bump;
  player.show(player.spr_bump);
  player.hsp = -6 * player.xscale;
  player.vsp = -4;
  for (int i = 0; i < 3; ++i) create_debris(player.x, player.y, spr_wooddebris);
}

void obj_spike::touch(obj_player& player) {
  // In the barrel state the player is thrown back unhurt, and even a fake spike stays whole.
  if (player.state == states::barrel) return bounce_off_spikes(player);
  player.scr_hurtplayer(*this);
  if (fake) destroy(*this);
}

void obj_spike::room_start() {
  if (global.saveroom.holds(id())) destroy(*this);
}

void obj_spike::destroyed() {
  if (current_room() == "custom_lvl_room") scr_destroy_tiles(*this, "Tiles_1");
  // `add` fails for an id that is already held: on a return the tiles still go, but without debris
  // and sound.
  if (!global.saveroom.add(id())) return;
  for (int i = 0; i < 2; ++i) create_debris(x + 16, y + 16, spr_spike_debris).frame = i;
  scr_sound_multiple("event:/sfx/misc/collect", x, y);
}

void obj_spike::draw() { draw_repeated(*this, x, y); }
