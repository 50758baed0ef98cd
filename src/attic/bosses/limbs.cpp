#include "attic/bosses/limbs.h"

#include "enemies/framework/hurtboxes.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(obj_fakepeplimb)
DEFINE_KIND(obj_fakepeplimb2)

void obj_fakepeplimb::create() {
  obj_baddie::create();
  show(ceiling ? spr_hidden_limb_ceiling : spr_hidden_limb);
}

void obj_fakepeplimb::run_state() {
  const bool hangs = ceiling && in(states::crouch, states::punch);
  grav = hangs ? 0 : 0.5;
  switch (state) {
    case states::crouch: return lurk();
    case states::punch: return strike();
    case states::walk: return settle_on_floor();
    default: return obj_baddie::run_state();
  }
}

// A limb that has come to itself after a stun lurks on where it lies, also if it hung from the ceiling before.
void obj_fakepeplimb::settle_on_floor() {
  ceiling = false;
  state = states::crouch;
}

void obj_fakepeplimb::lurk() {
  hsp = frame = frame_speed = 0;
  const auto* player = nearest<obj_player>(x, y);
  constexpr double reach = 200, reach_up = 300;  // pixels
  const bool near = player && std::abs(player->x - x) < reach && std::abs(player->y - y) < reach_up;
  if (!hidden) --cooldown;
  const bool strikes = hidden ? near : cooldown <= 0;  // once it has shown itself, it strikes at regular times
  if (!strikes) return;
  hidden = false;
  constexpr int between_blows = 100;  // frames
  cooldown = between_blows;
  state = states::punch;
  frame_speed = 0.35;
  auto& blow = strike_out(obj_forkhitbox::kind);
  blow.mask = sprite;
  blow.visible = false;
}

void obj_fakepeplimb::strike() {
  hsp = 0;
  if (!at_last_frame()) return;
  state = states::crouch;
  hitboxcreate = false;
  for (auto& blow : all<obj_forkhitbox>())
    if (blow.ID == Ref<obj_baddie>(this)) remove(blow);
}

void obj_fakepeplimb::decide() { invincible = true; }  // nothing hurts it
