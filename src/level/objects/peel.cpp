#include "level/objects/peel.h"

#include "presentation/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_slipnslide)

void obj_slipnslide::create() {
  sprite = spr_slipnslide_peel;
  frame_speed = 0;
  grav = 0.4;
}

void obj_slipnslide::step() {
  scr_collide();
  if (scr_solid(x, y + 1)) hsp = 0;
  if (banana >= 2) return destroy(*this);
  if (outside_room(100)) remove(*this);
}

void obj_slipnslide::touch(obj_player& player) {
  destroy(*this);
  if (player.in(states::trashroll, states::trashjump, states::cheeseball)) return;
  sound_event_one_shot_3d("event:/sfx/pep/slip", player.x, player.y);
  player.state = states::slipbanan;
  player.sprite = player.spr_slipbanan1;
  player.frame = 0;
  player.vsp = -11;
  player.movespeed = std::min(player.movespeed + 2, 14.0);
  player.hsp = player.movespeed * player.xscale;
}

void obj_slipnslide::destroyed() {
  create_debris(x, y, sprite);
  sound_event_one_shot_3d("event:/sfx/misc/sniffbump", x, y);
}
