#include "enemies/roster/tricksters/clone.h"

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/fighters/ahead.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_vavazuzclone)

void obj_vavazuzclone::run_state() {
  if (state == states::stun) sound_event_instance_stop(cry.event);  // a blow ends its cry
  if (state == states::punch) return punch();
  if (state != states::walk) return obj_baddie::run_state();
  constexpr Sight sight{.width = 700, .height = 500, .without_edge = true, .plumb = true};
  if (const auto* player = seen_player(sight)) follow(*player);
}

void obj_vavazuzclone::follow(const obj_player& player) {
  constexpr double reach = 100, pace = 6;  // pixels, and pixels a frame
  if (grounded) face(player);
  if (cooldown > 0) --cooldown;
  const bool is_close = grounded && std::abs(player.x - x) < reach;
  hsp = is_close ? Approach(hsp, 0, 0.5) : pace * facing();
  if (is_close && cooldown <= 0) return start_punch();
  show_steps_or_fall();
  const bool player_is_below = player.y > y + 32;
  if (grounded && !player_is_below && has_to_jump()) jump();
}

void obj_vavazuzclone::show_steps_or_fall() {
  const bool still_jumps = sprite == spr_player_jump && !at_last_frame();
  if (grounded) sprite = hsp != 0 ? walkspr : idlespr;
  else if (!still_jumps) sprite = spr_player_fall;
}

// Whether a wall, a platform or a gap is ahead.
bool obj_vavazuzclone::has_to_jump() const {
  return (!scr_slope() && ahead::wall(*this)) || ahead::platform(*this) ||
         !ahead::floor<obj_solid, obj_platform, obj_slope>(*this);
}

void obj_vavazuzclone::jump() {
  vsp = -11;
  show(spr_player_jump);
}

void obj_vavazuzclone::start_punch() {
  state = states::punch;
  show(spr_pepclone_attack);
}

void obj_vavazuzclone::punch() {
  hsp = Approach(hsp, 0, 1);
  const bool hits = picture() >= hits_from && picture() <= hits_until;
  if (hits && !hitboxcreate) {
    if (!sound_event_instance_is_playing(cry.event)) scr_event_soundeffect(cry.event, x, y);
    strike_out(obj_forkhitbox::kind).sprite = spr_weeniesquire_hitbox;
  }
  if (!hits && hitboxcreate) remove(*hitboxcreate.get());
  if (!at_last_frame()) return;
  walk_on();
  cooldown = 100;
}

void obj_vavazuzclone::leave_remains() {
  auto& lump = make<obj_explosioneffect>(x, y);
  lump.sprite = spr_pepclone_death;
  lump.frame_speed = 0.35;
  lump.depth = depth;
  lump.scale_x = scale_x;
}
