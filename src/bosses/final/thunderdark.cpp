#include "bosses/final/thunderdark.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_zerodizaz_thunderdark)
DEFINE_KIND(obj_zerodizaz_thunder)
DEFINE_KIND(obj_zadivadaz_blackfade)

static void lay_black_over_room(double alpha) {
  draw::pen = {.colour = black, .alpha = alpha};
  draw::rectangle(-200, -200, room_width() + 400, room_height() + 400);
  draw::pen = {};
}

void obj_zerodizaz_thunderdark::alarm(int) {
  make<obj_zerodizaz_thunder>(chance_of_looks.whole(100, room_width() - 100), 0);
  alarms[next_bolt] = 500 + chance_of_looks.whole(0, 200);
}

void obj_zerodizaz_thunderdark::step() {
  const auto* behind_blows = first<obj_zadivadaz_blackfade>();
  const bool other_dark_is_there = behind_blows && behind_blows->fade > 0;
  if (exists<obj_zerodizaz_thunder>()) dark_ = Approach(dark_, 0, 0.2);
  else if (other_dark_is_there) dark_ = 0;
  else dark_ = Approach(dark_, 0.6, 0.05);
}

void obj_zerodizaz_thunderdark::draw() { lay_black_over_room(dark_); }

obj_zerodizaz_thunder::obj_zerodizaz_thunder() {
  sprite = spr_thunder_strike;
  frame_speed = 0.35;
  depth = 280;
}
void obj_zerodizaz_thunder::create() {
  shake(8, 5);
  sound_event_one_shot_3d("event:/sfx/zadivadaz/thunder", x, y);
}
void obj_zerodizaz_thunder::animation_end() {
  frame = frames() - 1;
  frame_speed = 0;
  alarms[vanishes] = 40;
}
void obj_zerodizaz_thunder::alarm(int) { remove(*this); }

void obj_zadivadaz_blackfade::step() {
  const auto* player = first<obj_player1>();
  const bool acts = player && player->state == states::actor;  // in the scene that leads to the blows
  const bool pummels =
      player && player->state == states::supergrab && player->supergrabstate != states::finishingblow;
  fade = acts || pummels ? Approach(fade, 0.6, 0.1) : Approach(fade, 0, 0.05);
}
void obj_zadivadaz_blackfade::draw() { lay_black_over_room(fade); }
