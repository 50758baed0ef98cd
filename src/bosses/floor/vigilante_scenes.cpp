// The scenes of the gunslinger's fight: how he enters, and how the light goes out.

#include "bosses/floor/bullet_catcher.h"
#include "bosses/floor/deliveries.h"
#include "bosses/floor/vigilante.h"
#include "global.h"
#include "presentation/scenery/darkness.h"
#include "sprites.h"
#include "transformations/weapons/revolver.h"

// ---- The entrance ------------------------------------------------------------------------------

void obj_vigilanteboss::notice_player() {
  // Runs each frame while the boss still shows spr_vigilante_intro1. When introbuffer reaches 0,
  // the new sprite makes arenaintro go on to challenge_player, which has 130 frames until the
  // fight.
  hold_players(spr_player_gnomecutscene1);
  if (introbuffer > 0) return;
  show(spr_vigilante_intro2);
  introbuffer = 130;
  hold_players(spr_player_gnomecutscene2);
}

// The gunslinger shouts, and the player screams back.
void obj_vigilanteboss::shout() {
  has_shouted = true;
  sound_event_one_shot_3d("event:/sfx/voice/vigiintro", x, y);
  sound_event_one_shot_3d("event:/sfx/pep/screamboss", target().x, target().y);
  hold_players(spr_player_gnomecutscene3);
}

void obj_vigilanteboss::challenge_player() {
  hold_players();
  repeat_last(*this);
  constexpr int shouts = 13;  // drawing
  // One drawing can stay up for several frames, so has_shouted keeps the shout from sounding again
  // on each of them.
  if (picture() == shouts && !has_shouted) shout();
  if (introbuffer > 0) return;
  throw_pistol();
  begin_fight(spr_player_screamtransition);
}

void obj_vigilanteboss::make_short_entrance() {
  hold_players();
  throw_pistol();
  begin_fight();
}

// The gunslinger throws the player a revolver. He attacks only once it is picked up.
void obj_vigilanteboss::throw_pistol() {
  auto& pistol = make<obj_pistolpickup>(x, y);
  pistol.hsp = 8 * facing();
  pistol.vsp = -11;
  show(spr_playerV_dynamitethrow);  // the same throw
  constexpr int patience = 250;  // frames
  // From here on arenaintro takes its waiting branch, and introbuffer, which timed the entrance
  // until now, counts down the boss's patience.
  introwait = true;
  introbuffer = patience;
}

// Moves the boss from the throw to idling, and to impatience once the 250 frames are over. Running
// out of patience changes just the picture: he stays in this state until global.pistol is set,
// however long that takes.
static void wait_for_player_to_take_pistol(obj_vigilanteboss& boss) {
  if (boss.sprite == spr_playerV_dynamitethrow && boss.at_last_frame()) boss.show(spr_playerV_idle);
  if (boss.sprite == spr_playerV_idle && boss.introbuffer <= 0) boss.show(spr_vigilante_impatient);
  if (boss.sprite == spr_vigilante_impatient) repeat_last(boss);
  if (!global.pistol) return;
  boss.sprite = spr_playerV_idle;
  boss.state = states::walk;
}

void obj_vigilanteboss::arenaintro() {
  if (introbuffer > 0) --introbuffer;
  // This test has to come first. Both entrances set introwait, and with skipintro still true the
  // short entrance would otherwise throw another pistol on every frame.
  if (introwait) wait_for_player_to_take_pistol(*this);
  else if (skipintro) make_short_entrance();
  else if (sprite == spr_vigilante_intro1) notice_player();
  else challenge_player();
}

// ---- The end of the first phase ----------------------------------------------------------------

void obj_vigilanteboss::be_knocked_out(int way) {
  be_shot_down(spr_playerV_hurt);
  reel(way);
}

// Called repeatedly while the boss hangs in the air from the last shot. The light sources go, and
// the state changes to hit, on the first call where hang_on_shot returns false.
void obj_vigilanteboss::scr_vigilante_phase1hurt() {
  const bool still_hangs_in_air = hang_on_shot();
  if (still_hangs_in_air) return;
  destroy_all<obj_lightsource>();
  state = states::hit;
}

void obj_vigilanteboss::begin_dark_phase() {
  destroy_all<obj_targetguy>();
  destroy_all<obj_vigilantecow>();
  destroy_all<obj_vigilantecrate>();
  start_phase(2);
  sound_event_one_shot_3d("event:/sfx/voice/vigiangry", x, y);
  set_backdrop("Backgrounds_2", bg_vigilante_darksky);
  set_backdrop("Backgrounds_Ring", bg_vigilante_darkring);
  global.use_dark = true;
  global.dusk = {247, 109, 22};  // orange
}
