/*
 * A touch by the player or one of the listed blows destroys the terminal. `destroyed` clears its
 * tiles every time, but pays out time, debris and sound just once, as the saved id tells it.
 */
#include "level/objects/toys/war_terminal.h"

#include "frame/notifications.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/countdown.h"
#include "level/objects/blocks/cutoffs.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/blows/bullet.h"
#include "player/core/player.h"
#include "player/moveset/throw.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_nuketerminal)

obj_nuketerminal::obj_nuketerminal() {
  sprite = spr_nuketerminal;
  frame_speed = 0.1;
  depth = 1;
}

void obj_nuketerminal::add_touched_by() {
  add_touched_rows<obj_nuketerminal, obj_player, obj_bombexplosion, obj_shotgunbullet, obj_swordhitbox>();
}

void obj_nuketerminal::room_start() {
  // The id is already on the list here, so `destroyed` stops after the tiles.
  if (global.saveroom.holds(id())) destroy(*this);  // `remove` would leave its tiles
}

void obj_nuketerminal::destroyed() {
  scr_destroy_tiles(*this, "Tiles_1");
  const bool is_first_time = global.saveroom.add(id());
  if (!is_first_time) return;
  instance_create_unique<obj_wartimer>(x, y);
  // One minute and 30 seconds add 90. Adding, not setting, lets several terminals count together.
  first<obj_wartimer>()->addseconds += minutes * 60 + seconds;  // the timer rings as it adds them
  for (int piece = 0; piece < spr_warterminal_debris->frames; ++piece)
    create_debris(x + cell, y + cell, spr_warterminal_debris).frame = piece;
  scr_sound_multiple("event:/sfx/misc/breakblock", x, y);
  notification_push(Notice::block_broken);
}
