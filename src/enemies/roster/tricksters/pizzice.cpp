#include "enemies/roster/tricksters/pizzice.h"

#include "frame/utilities.h"
#include "sprites.h"

DEFINE_KIND(obj_pizzice)
DEFINE_KIND(obj_pizzice_projectile)

// Speeds of its animation, in pictures a frame. A spin begins at the first one, and grows to the full one.
static constexpr double usual_pace = 0.35, first_pace = 0.25, full_pace = 1.25;

void obj_pizzice::run_state() {
  if (state == states::throw_) return spin();
  frame_speed = usual_pace;
  // A stun does not shorten the rest: this makes up for the frame that the step of every enemy counts off `bombreset`.
  if (state == states::stun && bombreset > 0) ++bombreset;
  if (state == states::walk) hsp = 0;  // it never walks
  else obj_baddie::run_state();
}

void obj_pizzice::decide() {
  const auto* player = first<obj_player1>();
  constexpr double sees = 250;  // pixels
  const bool is_ready = state == states::walk && bombreset <= 0;
  if (!is_ready || !player || box_distance(*this, *player) >= sees) return;
  state = states::throw_;
  show(spr_pizzice_walk);  // despite the name, the picture of its spin
  frame_speed = first_pace;
  cooldown = 20;
  shot = 3;
}

void obj_pizzice::spin() {
  if (frame_speed < full_pace) {
    frame_speed = Approach(frame_speed, full_pace, 0.015);
  } else if (cooldown > 0) {
    --cooldown;
  } else {
    volley();
  }
}

void obj_pizzice::volley() {
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", x, y);
  cooldown = 35;
  flash = true;
  xscale = 0.6;  // a jolt: the picture is narrow and high for a moment
  yscale = 1.5;
  const double out = 30 / std::sqrt(2.0);  // pixels on each axis, which makes 30 on the diagonal
  for (int across : {1, -1})
    for (int down : {1, -1}) {
      auto& shard = make<obj_pizzice_projectile>(x + across * out, y + down * out);
      shard.scale_x = across;
      shard.scale_y = down;
    }
  --shot;
  if (shot <= 0) grow_dizzy();
}

void obj_pizzice::grow_dizzy() {
  bombreset = 180;  // frames that it rests, after the stun
  state = states::stun;
  stunned = 100;
  sprite = stunfallspr;
  frame_speed = usual_pace;
}

// ---- The icicles -------------------------------------------------------------------------------

void obj_pizzice_projectile::create() {
  sprite = spr_pizzice_projectile;
  frame_speed = 0.35;
  alpha = 2;  // it shows fully for 20 frames, and fades for as long
  alarms[next_copy] = 1;
}
void obj_pizzice_projectile::step() {
  constexpr double speed = 3;  // pixels a frame on each axis
  x += speed * scale_x;
  y += speed * scale_y;
  alpha -= 0.05;
  if (sunk_to(alpha, 0)) remove(*this);
}
bool obj_pizzice_projectile::turn_back(const Instance&) {
  scale_y = -scale_y;
  turn_round(*this);
  return true;
}
