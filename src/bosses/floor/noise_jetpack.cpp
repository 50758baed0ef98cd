// The prankster's flight with the jetpack: he dives at the player, and bounces off the wall behind.

#include "bosses/floor/noise.h"
#include "frame/utilities.h"
#include "level/objects/blows/blasts.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

void obj_noiseboss::jump_for_jetpack() {
  sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
  face(target());
  state = states::jump;
  show(spr_playerN_jump);
  vsp = -11;
  // Two bounces more in the second phase, and two more after a hit. After a second hit, when the flight comes only
  // because no other stunt is left, it is easy again.
  const int hits = hits_after[jetpack];
  if (hits <= 1) jetpackbounce = 2 * (phase - 1 + hits);
}

void obj_noiseboss::scr_noise_jump() {
  hsp = 0;
  if (sprite == spr_playerN_jump && at_last_frame()) sprite = spr_playerN_fall;
  if (vsp < 0) return;
  sound_event_one_shot_3d("event:/sfx/noise/jetpackstart", x, y);
  state = states::jetpackstart;
  show(spr_playerN_jetpackstart);
}

// The prankster hangs in the air while the jetpack starts. Then he flies at the player, but not steeply upwards.
void obj_noiseboss::scr_noise_jetpackstart() {
  hsp = vsp = 0;
  if (!at_last_frame()) return;
  state = states::jetpack;
  show(spr_playerN_jetpackboost);
  attackspeed = 14;
  constexpr double highest_aim = -50;  // pixels, from the prankster
  const double below = target().y - y;
  double aside = target().x - x;
  if (below < highest_aim && aside == 0) aside = 32 * facing();  // never straight up
  jetpackdir = std::atan2(std::max(below, highest_aim), aside);
}

void obj_noiseboss::scr_noise_jetpack() {
  hsp = attackspeed * std::cos(jetpackdir);
  vsp = attackspeed * std::sin(jetpackdir);
  if (vsp < 0) hsp = facing() * attackspeed;  // he rises without losing speed ahead
  attackspeed = std::min(attackspeed + 0.5, 15.0);
  if (const int way = sign(hsp)) scale_x = way;
  const bool slides = scr_solid(x, y + 1);
  sprite = slides ? spr_playerN_jetpackslide : spr_playerN_jetpackboost;
  if (slides && std::abs(hsp) <= 5) hsp = 6 * facing();
  if (!scr_solid(x + hsp, y)) return;
  state = states::bounce;
  show(spr_playerN_noisebombspinjump);
  vsp = -17;
  make<obj_bangeffect>(x + 20 * facing(), y);
  play_thud();
}

void obj_noiseboss::scr_noise_bounce() {
  hsp = 10 * facing();
  const bool has_met_wall = turn_at_wall();
  if (has_met_wall) {
    vsp = -10;
    play_thud();
  }
  if (!stands()) return;
  if (jetpackbounce > 0) {
    --jetpackbounce;
    vsp = -8;
    make<obj_bangeffect>(x, y + 20);
    return play_thud();
  }
  land_from_flight();
}

// In the second phase the prankster lands with a blast.
void obj_noiseboss::land_from_flight() {
  cooldown = rest();
  state = states::walk;
  hsp = 5 * facing();
  if (phase == 1) return;
  make<obj_canonexplosion>(x, y);
  hsp = 0;
  show(spr_playerN_bombend);
}
