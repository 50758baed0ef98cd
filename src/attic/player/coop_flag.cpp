// A flag over the first player's head, which shows for a moment which character he has become.

#include "attic/player/second_player.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_coopflag)

obj_coopflag::obj_coopflag() {
  depth = -5;
  frame_speed = 0.35;
}

static void stay_with_bearer(Instance& flag, const obj_player& bearer) {
  flag.x = bearer.x;
  flag.y = bearer.y;
  flag.scale_x = bearer.xscale;
}

void obj_coopflag::create() {
  if (const auto* bearer = first<obj_player1>()) stay_with_bearer(*this, *bearer);
}

void obj_coopflag::step() {
  if (!coop) return destroy(*this);
  const auto* bearer = first<obj_player1>();
  if (!bearer) return;
  stay_with_bearer(*this, *bearer);
  const Sprite flag = bearer->character == "N" ? spr_flagnoise : spr_flagvavazuz;
  if (sprite == flag) return;
  sprite = flag;
  visible = true;  // the last change may have ended with a hidden flag
  alarms[shows].stop();
  alarms[hides] = 150;
  alarms[stops_blinking] = 200;
}

void obj_coopflag::alarm(int which) {
  constexpr int blink = 3;  // frames
  visible = which == shows;
  switch (which) {
    case hides: alarms[shows] = blink; break;
    case shows: alarms[hides] = blink; break;
    case stops_blinking:
      alarms[hides].stop();
      alarms[shows].stop();
  }
}
