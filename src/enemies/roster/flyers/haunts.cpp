/*
 * The ghoul runs a cycle of its own: it watches, winds up, swoops and rests at the far end, facing
 * back, so that the next swoop returns. Its way home uses the common `walk` state, and states
 * outside its four go to `obj_baddie`. The knight leaves its walking to `obj_baddie` and adds a
 * held-out hitbox and a trail driven by an alarm.
 */
#include "enemies/roster/flyers/haunts.h"

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/flyers/homing.h"
#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_ghoul)
DEFINE_KIND(obj_ghostknight)

// ---- The ghoul ---------------------------------------------------------------------------------

void obj_ghoul::run_state() {
  if (!start_xscale) start_xscale = facing();  // not in `create`, after which its maker may still turn it
  if (in(watches, winds_up, floats_home)) hsp = vsp = 0;
  switch (state) {
    case watches: watch(); break;
    case winds_up: wind_up(); break;
    case swoops: swoop(); break;
    case floats_home: float_home(); break;
    default: obj_baddie::run_state();
  }
  // Set after the switch, so that a state which began in this frame already counts.
  use_collision = state != floats_home;
}

void obj_ghoul::watch() {
  sprite = idlespr;
  if (!bbox_in_camera(50)) return;
  if (cooldown > 0) {
    --cooldown;
  } else if (seen_player(breed->sight)) {
    state = winds_up;
    show(spr_ghoul_attackstart);
  }
}

static constexpr double dive = 11;  // pixels a frame: down at the start of a swoop, and up at its end

void obj_ghoul::wind_up() {
  if (!at_last_frame()) return;
  sound_event_one_shot_3d("event:/sfx/enemies/minijohnpunch", x, y);
  state = swoops;
  show(spr_ghoul_attack);
  attack_y = y;
  attackvsp = dive;
}

void obj_ghoul::swoop() {
  // The speed goes from 11 to -11 in steps of 0.5. With nothing in the way the ghoul sinks 10.5,
  // 10 and so on down to 0.5, or 115.5 pixels in 21 frames, and is above its start again after 44,
  // some 440 pixels further on.
  vsp = attackvsp = Approach(attackvsp, -dive, 0.5);
  hsp = 10 * facing();
  const bool is_up_again = vsp < 0 && y < attack_y;
  if (!is_up_again) return;
  // The last step overshoots the old height. It is put back exactly, unless it would be stuck in
  // something solid there.
  if (!scr_solid(x, attack_y)) y = attack_y;
  rest(-facing());
}

void obj_ghoul::float_home() {
  sprite = idlespr;
  if (x != start_x) scale_x = sign(x - start_x);  // it floats backwards
  const bool is_home = fly_home(*this, 8);
  if (is_home) rest(start_xscale);
}

void obj_ghoul::rest(int direction) {
  state = watches;
  scale_x = direction;
  hsp = vsp = 0;
  cooldown = 100;
}

void obj_ghoul::leave_remains() {
  // One piece for each picture of the sprite, so no piece appears twice.
  for (int piece = 0; piece < spr_ghoul_gibs->frames; ++piece) {
    auto& gib = create_debris(x, y, spr_ghoul_gibs);
    gib.frame = piece;
    gib.vsp = -chance_of_looks.whole(10, 14);
  }
}

// ---- The ghost knight --------------------------------------------------------------------------

void obj_ghostknight::create() {
  obj_baddie::create();
  alpha = 0.5;
  alarms[trail_alarm] = 1;
}

void obj_ghostknight::decide() {
  if (state == states::walk) hold_out(obj_forkhitbox::kind);
}

void obj_ghostknight::alarm(int which) {
  // Alarms other than the trail's belong to `obj_baddie` and must be passed on.
  if (which != trail_alarm) return obj_baddie::alarm(which);
  // Set before the return below, so the trail resumes when a knight that stood still or was out of
  // view moves in view again.
  alarms[trail_alarm] = 12;
  const bool is_still = hsp == 0 && vsp == grav;  // of a thing that stands, `vsp` is `grav`
  if (is_still || !bbox_in_camera(64)) return;
  auto& trail = create_blur_afterimage(x - 6 * sign(hsp), y, sprite, frame, scale_x);
  trail.alpha = 0.15;
  trail.spd = 0.003;
}

void obj_ghostknight::leave_remains() {
  // Comes before the base call, so the knight is already fainter when its remains are made.
  alpha = 0.3;
  obj_baddie::leave_remains();
}
