#include "level/cycle/escape/chasers.h"

#include <numbers>

#include "enemies/framework/hurtboxes.h"
#include "enemies/framework/remains.h"
#include "frame/marks.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/escape/escape.h"
#include "level/cycle/run/losing.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(Chaser)
DEFINE_KIND(obj_zerodizaz)
DEFINE_KIND(obj_skorvexe)

// ---- The alarm clock ---------------------------------------------------------------------------

void obj_zerodizaz::create() {
  sprite = spr_zerodizaz;
  frame_speed = 0.35;
  depth = -20;
  persistent = true;
  sound_event_one_shot("event:/sfx/zerodizaz/laugh");
  room_start();  // places the clock, as it appears in the middle of a room
}

void obj_zerodizaz::room_start() {
  if (const auto* player = first<obj_player1>()) {
    x = player->x;
    y = player->y - 300;
  }
  alpha = 0;
  parryable = false;
}

void obj_zerodizaz::step() {
  const auto* player = first<obj_player1>();
  if (chasers_wait_for(player)) return;
  alpha = Approach(alpha, 1, 0.01);
  parryable = reached(alpha, 1);
  if (!parryable) return;

  constexpr double run = 8, top_speed = 14;  // pixels a frame; above `run` the clock gains speed more slowly
  speed = speed < run ? Approach(speed, run, 0.02) : Approach(speed, top_speed, 0.005);
  const double dx = player->x - x, dy = player->y - y, apart = std::hypot(dx, dy);
  if (apart == 0) return;
  x += dx / apart * std::min(speed, apart);
  y += dy / apart * std::min(speed, apart);
}

void obj_zerodizaz::touch(obj_player1& player) {
  const bool is_knocked_back = speed < 0;
  if (parryable && !is_knocked_back && !chasers_wait_for(&player)) lose_the_escape();
}

// Under the easiest of the extended lap rules the clock can be parried, from the second lap on.
static bool rules_allow_parry() {
  const bool are_easiest = global.has_extended_laps() && global.check_type == Global::checkpoint_on_long_laps;
  return are_easiest && global.laps >= 1;
}

void obj_zerodizaz::touch(obj_parryhitbox& hitbox) {
  if (!rules_allow_parry() || !parryable || hitbox.collisioned) return;
  global.combotime = full_combotime;
  const int earlier_parries = global.zerodizazparrycount;
  ++global.zerodizazparrycount;
  hitbox.parry(*this);
  constexpr int frames_away[] = {480, 360, 180};  // after the first, second and third parry
  if (earlier_parries < std::ssize(frames_away)) be_driven_off(frames_away[earlier_parries]);
  else speed = -7;  // any further parry only knocks the clock back
}

void obj_zerodizaz::be_driven_off(int frames) {
  global.zerodizazcooldown = frames;
  make<obj_shakeanddie>(x, y).sprite = spr_zerodizaz_hurt;
  make<obj_explosioneffect>(x, y).sprite = spr_bombexplosion;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  remove(*this);
}

// ---- The chaser of the last two laps ------------------------------------------------------------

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
  speed = 0;
  direction = 90;
}

void obj_skorvexe::step() {
  const auto* player = first<obj_player1>();
  visible = !exists<SecretRoom>();
  if (chasers_wait_for(player)) return;
  constexpr double degree = std::numbers::pi / 180;
  const double to_player = std::atan2(player->y - y, player->x - x) / degree;
  constexpr double turn = 3, top_speed = 7, speed_gain = 0.05;  // in a frame: degrees, and pixels
  direction = angle_rotate(direction, to_player, turn);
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

void obj_skorvexe::touch(obj_player& player) {
  if (player.state == states::mortattack) return be_driven_off();  // by the hen that the player swings
  const bool player_attacks = player.instakillmove || player.state == states::handstandjump;
  if (!chasers_wait_for(&player) && !player_attacks) hurt_with_flash(*this, player);
}
