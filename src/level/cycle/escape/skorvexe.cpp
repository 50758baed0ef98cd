// The chaser of the last two laps: see chasers.h

#include <numbers>

#include "enemies/framework/hurtboxes.h"
#include "frame/marks.h"
#include "frame/utilities.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/escape.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_skorvexe)

obj_skorvexe::obj_skorvexe() {
  persistent = true;
  sprite = spr_skorvexe;
  frame_speed = 0.35;
  depth = -20;
}

void obj_skorvexe::room_start() {
  if (const auto* player = first<obj_player1>()) {
    x = player->x;
    y = player->y - 400;
  }
  // It starts from rest, 400 above the player. Angles grow clockwise here because y grows
  // downwards, so 90 points straight down at him.
  speed = 0;
  direction = 90;
}

void obj_skorvexe::step() {
  const auto* player = first<obj_player1>();
  visible = !exists<SecretRoom>();
  // This test has to hold for a null `player` too, since the lines below use the pointer
  // unchecked.
  if (chasers_wait_for(player)) return;
  constexpr double degree = std::numbers::pi / 180;
  const double to_player = std::atan2(player->y - y, player->x - x) / degree;
  constexpr double turn = 3, top_speed = 7, speed_gain = 0.05;  // in a frame: degrees, and pixels
  direction = angle_rotate(direction, to_player, turn);
  // From rest it takes 140 frames to reach top speed (7 / 0.05). A half turn takes 60 frames at 3
  // degrees each, so a player who doubles back makes it swing round in a wide curve.
  speed = Approach(speed, top_speed, speed_gain);
  x += speed * std::cos(direction * degree);
  y += speed * std::sin(direction * degree);
  scale_x = player->x < x ? -1 : 1;
}

void obj_skorvexe::be_driven_off() {
  for (int i = 0; i < 6; ++i) {
    const Point at{x + chance_of_looks.real(-100, 100), y + chance_of_looks.real(-100, 100)};
    make<obj_balloonpop>(at.x, at.y).sprite = spr_shotgunimpact;
  }
  x = room_width() / 2;  // far above the room, from where it has to come back
  y = -350;
}

// `mortattack` drives the chaser off even while chasers wait. The other attacks just spare the
// player: the chaser keeps its place and its course.
void obj_skorvexe::touch(obj_player& player) {
  if (player.state == states::mortattack) return be_driven_off();
  const bool player_attacks = player.instakillmove || player.state == states::handstandjump;
  if (!chasers_wait_for(&player) && !player_attacks) hurt_with_flash(*this, player);
}
