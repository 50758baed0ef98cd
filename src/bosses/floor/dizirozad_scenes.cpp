// The scenes of the painter's fight: how he enters, how the second phase begins, and how he shrinks and is beaten.

#include "bosses/floor/dizirozad.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- The entrance ------------------------------------------------------------------------------

// The painter paints himself, notices the chef, and laughs. The chef screams back. One picture follows the other.
void obj_dizirozad::arenaintro() {
  if (introbuffer > 0) --introbuffer;
  if (sprite == spr_dizirozad_intro1) return paint_himself();
  hold_players();
  if (sprite == spr_dizirozad_intro2) return notice_chef();
  if (sprite != spr_dizirozad_intro3end) return laugh_at_chef();
  if (!at_last_frame()) return;
  state = states::walk;
  begin_fight(spr_player_screamtransition);
}

void obj_dizirozad::paint_himself() {
  hold_players(spr_player_gnomecutscene1);
  if (introbuffer > 0) return;
  show(spr_dizirozad_intro2);
  introbuffer = 70;
  hold_players(spr_player_gnomecutscene2);
}

void obj_dizirozad::notice_chef() {
  repeat_last(*this);
  if (introbuffer > 0) return;
  show(spr_dizirozad_intro3);
  sound_event_one_shot_3d("event:/sfx/voice/dizirozadlaugh", x, y);
  sound_event_one_shot_3d("event:/sfx/pep/screamboss", target().x, target().y);
  hold_players(spr_player_gnomecutscene3);
}

// The laugh has a beginning, a part that repeats until `introbuffer` is over, and an end.
void obj_dizirozad::laugh_at_chef() {
  if (!at_last_frame()) return;
  if (sprite == spr_dizirozad_intro3) {
    show(spr_dizirozad_intro3loop);
    introbuffer = 130;
  } else if (introbuffer <= 0) {
    show(spr_dizirozad_intro3end);
  }
}

// ---- The second phase --------------------------------------------------------------------------

bool obj_dizirozad::phase_is_over() const {
  const bool has_recovered = state == states::walk && stands() && flickertime <= 0;
  return phase == 1 && wastedhits >= row->hits && has_recovered;
}

void obj_dizirozad::turn_sour() {
  throw_pieces(spr_boss_hit_debris);
  create_heatattack_afterimage(x, y, sprite, frame, scale_x);
  shake(3, 5);
  start_phase(2);
  destroy_all<obj_dizirozadartdude>();
  destroy_all<obj_pepper_marbleblock>();
  for (auto& spot : all<obj_pepper_marblespot>()) spot.created = false;
  set_backdrop("Backgrounds_2", bg_dizirozad_phase2);
  layer("Backgrounds_scroll").hspeed = 5;
  sound_event_one_shot_3d("event:/sfx/voice/dizirozadlaugh", x, y);
}

// ---- The tiny form -----------------------------------------------------------------------------

void obj_dizirozad::fell_down() {
  if (phase == 2 && wastedhits >= row->hits) shrink();
}

void obj_dizirozad::shrink() {
  destroy_all<obj_pepper_marbleblock>();
  sound_event_one_shot_3d("event:/sfx/dizirozad/shrink", x, y);
  sound_event_one_shot_3d("event:/sfx/voice/dizirozadscared", x, y);
  state = states::mini;
  ministate = changes;
  constexpr int stays_tiny = 480;  // frames
  minibuffer = stays_tiny;
  touchedground = true;  // the flicker from the last hit counts down without a hop
  show(spr_dizirozad_ministart);
}

void obj_dizirozad::scr_dizirozad_mini() {
  if (minibuffer > 0) --minibuffer;
  switch (ministate) {
    case flees: return flee();
    case changes: return change_size();
    case leaps: return leap_on();
  }
}

void obj_dizirozad::change_size() {
  hsp = vsp = 0;
  if (!at_last_frame()) return;
  if (sprite == spr_dizirozad_ministart) {
    ministate = flees;
    return show(spr_dizirozad_miniidle);
  }
  state = states::walk;  // at full size again
  show(spr_dizirozad_idle);
}

static constexpr double speed_of_flight = 8, speed_of_leap = 10;  // pixels a frame

// The tiny painter runs away from the player. In a corner he leaps over the player.
void obj_dizirozad::flee() {
  const obj_player& player = target();
  const double far = box_distance(*this, player);
  constexpr double flees_from = 250, leaps_from = 100, corner = 18;  // pixels to the player, and to a wall
  hsp = Approach(hsp, far < flees_from ? -speed_of_flight * way_to_target() : 0, 0.5);
  if (hsp != 0) scale_x = sign(hsp);
  sprite = hsp != 0 ? spr_dizirozad_minimove : spr_dizirozad_miniidle;
  const bool is_cornered = far < leaps_from && scr_solid(x + corner * facing(), y);
  if (!grounded) fall_off_edge();
  else if (minibuffer <= 0) grow_again();
  else if (is_cornered) leap_over(player);
}

void obj_dizirozad::leap_on() {
  hsp = attackspeed * facing();
  if (sprite == spr_dizirozad_minijump && at_last_frame()) sprite = spr_dizirozad_minifall;
  if (stands()) ministate = flees;
}

void obj_dizirozad::fall_off_edge() {
  ministate = leaps;
  attackspeed = std::abs(hsp);
  sprite = spr_dizirozad_minifall;
}

void obj_dizirozad::grow_again() {
  ministate = changes;
  show(spr_dizirozad_miniend);
  hsp = vsp = 0;
}

void obj_dizirozad::leap_over(const obj_player& player) {
  ministate = leaps;
  face(player);
  attackspeed = speed_of_leap;
  vsp = -15;
  show(spr_dizirozad_minijump);
  sound_event_one_shot_3d("event:/sfx/pep/jump", x, y);
  create_particle(x, y, Puff::dash);
}

void obj_dizirozad::last_touch(obj_player& player) {
  if (state == states::mini) be_finished(player);
  else scr_boss_do_hurt_phase2(player);
}

void obj_dizirozad::be_finished(obj_player& player) {
  player.scr_pummel();
  shake(3, 5);
  flash_backdrop();
  set_backdrop("Backgrounds_scroll", bg_dizirozad_defeatscroll, 1);
  set_backdrop("Backgrounds_2", bg_dizirozad_defeat);
  scr_sleep(25);
  destroy_all<obj_dizirozadartdude>();
  destroy_all<obj_dizirozadbowlingball>();
  destroy_all<obj_dizirozadbowlingballspawner>();
  destroy_all<obj_dizirozadGIANTbowlingball>();
  elitehit = 0;  // so that this death is the last one: see boss.h
  destroyable = true;
  spr_dead = spr_dizirozad_minidead;
  destroy(*this);
}
