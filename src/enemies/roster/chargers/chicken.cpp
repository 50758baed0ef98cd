#include "enemies/roster/chargers/chicken.h"

#include "frame/solids.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blows/blasts.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_banditochicken)
DEFINE_KIND(obj_banditochicken_dynamite)

// A chicken that is awake starts up anew after every stun, and runs away again.
void obj_banditochicken::decide() {
  const auto* player = first<obj_player1>();
  if (!player || !in(states::walk, states::idle)) return;
  if (sees(*player, breed->sight)) activated = true;
  if (!activated) sprite = spr_banditochicken_sleep;
  else if (sprite != spr_banditochicken_wake) wake_up(*player);
  else if (at_last_frame()) run_away();
}

void obj_banditochicken::wake_up(const obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/enemies/banditochicken", x, y);
  face(player);
  show(spr_banditochicken_wake);
}

void obj_banditochicken::run_away() {
  scale_x = -scale_x;  // its start has turned it to the player
  state = states::charge;
  show(spr_banditochicken_chase);
  make<obj_jumpdust>(x, y).scale_x = scale_x;
}

static constexpr int run_speed = 8, frames_to_hop = 40;  // pixels a frame; frames from one hop to the next

void obj_banditochicken::charge() {
  hsp = run_speed * facing();
  if (at_wall(facing()) || danger_ahead()) scale_x = -scale_x;
  if (grounded) ++jumping;
  if (jumping == frames_to_hop) hop();
  --bonebuffer;
  if (bonebuffer <= 0) toss_dynamite();
}

// Hops, unless something deadly lies ahead in which the chicken might land.
void obj_banditochicken::hop() {
  jumping = 0;
  constexpr int longest_hop = 60, step = 4;  // frames: the steps in which it looks along its way
  for (int frames = step; frames < longest_hop; frames += step)
    if (danger(frames * run_speed * facing())) return;
  vsp = -11;
  make<obj_highjumpcloud2>(x, y);
}

// Moves a stick that has begun inside a low ceiling to the free place below.
static void move_below_ceiling(obj_banditochicken_dynamite& stick) {
  double free_y = stick.y;
  while (free_y < room_height() && stick.touching<obj_solid>(stick.x, free_y)) ++free_y;
  if (free_y < room_height()) stick.y = free_y;
}

void obj_banditochicken::toss_dynamite() {
  bonebuffer = frames_to_throw;
  auto& stick = make<obj_banditochicken_dynamite>(x, y - 20);
  stick.scale_x = facing();
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", stick.x, stick.y);
  make<obj_genericpoofeffect>(stick.x, stick.y);
  move_below_ceiling(stick);
}

// ---- Its dynamite ------------------------------------------------------------------------------

void obj_banditochicken_dynamite::create() {
  sprite = spr_dynamite;
  mask = spr_player_mask;
  frame_speed = 0.35;
  depth = -10;
  grav = 0.25;
  vsp = -10;
}

void obj_banditochicken_dynamite::step() {
  hsp = 6 * facing();
  if (touching<obj_solid>(x + hsp, y) || touching<obj_destructibles>(x + hsp, y + vsp)) scale_x = -scale_x;
  if (grounded && vsp > 0) return destroy(*this);
  constexpr int flickers_at = 60;  // frames
  if (countdown < flickers_at) sprite = spr_dynamiteabouttoexplode;
  --countdown;
  scr_collide();
  if (outside_room(100)) remove(*this);
}

void obj_banditochicken_dynamite::destroyed() {
  auto& blast = make<obj_canonexplosion>(x, y);
  blast.rat = false;  // rat blocks withstand it
  blast.burn_like_dynamite();
}
