// The scenes of the round with the revolver: how the keeper comes out of the clock, and how he goes down.

#include "bosses/fight/controller.h"
#include "bosses/fight/defeat.h"
#include "bosses/final/backdrop.h"
#include "bosses/final/castle.h"
#include "bosses/final/haywire.h"
#include "bosses/final/pockets.h"
#include "bosses/final/showman.h"
#include "bosses/final/television.h"
#include "bosses/final/uprising.h"
#include "bosses/floor/pickleyard.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// ---- The entrance -------------------------------------------------------------------------------

void begin_revolver_round(const Instance& clock) {
  auto& keeper = make<obj_zerodizazboss_p2>(clock.x, clock.y);
  keeper.face(keeper.target());
  for (auto& fight : all<Fight>()) {
    fight.bossID = keeper;
    fight.mood = Fight::calm;
  }
}

// The keeper shoots up out of the view, comes down head first, and laughs.
void obj_zerodizazboss_p2::scr_zerodizaz_p2_fall() {
  hsp = 0;
  hold_players();
  auto& player = target();
  if (player.sprite == spr_pepbossintro2) repeat_last(player, 2);
  switch (substate) {
    case rises: return rise();
    case dives: return dive();
    case has_landed:
    case has_laughed: return laugh();
  }
}

void obj_zerodizazboss_p2::rise() {
  constexpr double out_of_view = -600;  // y
  use_collision = false;
  y -= 18;
  if (y < out_of_view) substate = dives;
}

void obj_zerodizazboss_p2::dive() {
  sprite = spr_zadivadaz_piledriver;
  vsp = 20;
  constexpr double below_ceiling = 200;  // y from which the arena can stop him
  use_collision = y >= below_ceiling;
  if (!use_collision) y += vsp;
  else if (grounded) land();
}

// Rainbow colours, and televisions that drift by
static void show_fair_sky(const Boss& boss) {
  make<obj_zerodizazboss_p2background>(0, 0);
  instance_create_unique<obj_zadivadazTVspawner>(0, 0);
  boss.set_backdrop("Backgrounds_2", sprite_named("bg_clockroof_fair"));
  layer("Backgrounds_zigzag1").visible = true;
  boss.flash_backdrop();
}

void obj_zerodizazboss_p2::land() {
  substate = has_landed;
  show(spr_zadivadaz_intro4);
  vsp = 0;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  shake(3, 5);
  show_fair_sky(*this);
  global.playerhit = 0;  // hits that count towards the next health card
  for (auto& fight : all<obj_bosscontroller>()) {
    fight.player_hp = fight.player_maxhp;
    fight.boss_hpsprite = spr_pip_final;
  }
  hold_players(spr_player_gnomecutscene3);
  sound_event_one_shot_3d("event:/sfx/pep/screamboss", target().x, target().y);
}

void obj_zerodizazboss_p2::laugh() {
  constexpr int turns = 31, laughs = 52;  // drawings
  if (picture() >= turns) face(target());
  if (picture() >= laughs && substate == has_landed) {
    substate = has_laughed;
    sound_event_one_shot_3d("event:/sfx/voice/zadivadaz", x, y);
  }
  if (!at_last_frame()) return;
  state = states::walk;
  scale_x = 1;
  begin_fight(spr_player_screamtransition);
}

// ---- The end -----------------------------------------------------------------------------------

// The close-up in which the keeper hangs on the last shot. Its end takes the hit.
void obj_zerodizazboss_p2::boss_zadivadaz_p2_phase1hurt() {
  if (hang_on_shot()) return;
  --elitehit;
  state = states::walk;  // the keeper stays if the player has fallen at the same time
}

void obj_zerodizazboss_p2::end_round() {
  if (exists<obj_bossplayerdeath>()) return;
  global.pistol = false;
  for (auto& player : all<obj_player>()) player.pistolanim = {};
  destroy_all<obj_zadivadaz_haywire>();
  destroy_all<obj_zadivadaz_cog>();
  destroy_all<obj_forknightspawner>();
  destroy_all<obj_forknight_zadivadaz>();
  destroy_all<PocketHazard>();
  destroy_all<obj_vigilantedynamite>();
  for (auto& television : all<obj_zadivadazportrait>()) remove(television);
  make<obj_zadivadaz_whitefade>(x, y);
  make<obj_zerodizazboss_p3intro>(room_width() * 0.6, 369);
  remove(*this);
}
