#include "level/objects/hazards/donkey.h"

#include "frame/notifications.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_donkey)

obj_donkey::obj_donkey() {
  sprite = spr_cowidle;
  frame_speed = 0;
}

// Makes the donkey blink: its second picture, with shut eyes, shows for one frame. The pause is drawn from `chance`,
// although only the eye sees it, because recorded runs count on that.
void obj_donkey::alarm(int) {
  const bool shuts_eyes = sprite == spr_cowidle && frame == 0;
  if (sprite == spr_cowidle) frame = shuts_eyes ? 1 : 0;
  alarms[blinks] = shuts_eyes ? 1 : chance.whole(60, 240);
}

void obj_donkey::step() {
  if (cooldown > 0) --cooldown;
  if (sprite != spr_cowkick || !at_last_frame()) return;
  sprite = spr_cowidle;
  frame = frame_speed = 0;
}

void obj_donkey::touch(obj_player& player) {
  if (cooldown > 0) return;
  cooldown = 100;
  show(spr_cowkick);
  frame_speed = 0.35;
  notification_push(Notice::kicked_by_cow);
  throw_behind(player);
  make<obj_bangeffect>(player.x, player.y);
  sound_event_one_shot_3d("event:/sfx/misc/cowkick", player.x, player.y);
  sound_event_one_shot_3d("event:/sfx/misc/cow", x, y);
}

void obj_donkey::throw_behind(obj_player& player) const {
  const int facing = sign(scale_x);
  const double behind = x - 35 * facing;
  if (!player.scr_solid(behind, y)) {
    player.x = behind;
    player.y = y;
  }
  player.state = states::slipbanan;
  player.show(player.spr_rockethitwall);
  player.xscale = -facing;
  player.movespeed = 10;
  player.vsp = -11;
}
