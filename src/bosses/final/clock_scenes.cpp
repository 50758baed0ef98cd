// The scenes of the clock's round: how the clock enters, and how it bursts in the end.

#include "bosses/fight/defeat.h"
#include "bosses/final/clock.h"
#include "bosses/final/rush.h"
#include "bosses/final/showman.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// ---- The entrance ------------------------------------------------------------------------------

static double x_of_entrance() { return std::floor(room_width() * 0.75); }

// In the short entrance, the clock does not come down: it hangs over the roof already.
void obj_zerodizazboss::stand_ready() {
  x = x_of_entrance();
  y = room_height() / 2 - 100;
  vsp = 0;
}

// The chef looks to the right, towards the clock. While he flies through the roof he keeps his speed.
void obj_zerodizazboss::hold_players(Sprite pose) const {
  const double players_vsp = target().vsp;
  Boss::hold_players(is_in_short_entrance() ? target().spr_3hpidle : pose);
  if (introstate == player_lands) target().vsp = players_vsp;
  for (auto& player : all<obj_player>()) player.xscale = 1;
}

// The chef shoots up through the roof, comes down on his back, and looks up. The clock comes down to him.
// In spr_pepbossintro1 the chef looks around, in 2 he looks up, and in 3 he screams.
void obj_zerodizazboss::arenaintro() {
  x = x_of_entrance();
  hsp = vsp = 0;
  const bool clock_waits = introstate < comes_down;
  if (clock_waits) y = start_y;
  hold_players();
  switch (introstate) {
    case player_shoots_up: return shoot_player_up();
    case player_lands: return let_player_land();
    case player_lies: return let_player_lie();
    case player_gets_up: return let_player_get_up();
    case player_looks: return let_player_look();
    case comes_down: return come_down();
    case laughs: return laugh();
  }
}

void obj_zerodizazboss::pose_player(Sprite pose, Entrance next) {
  constexpr int pose_lasts = 80;  // frames
  target().show(pose);
  introstate = next;
  introbuffer = pose_lasts;
}

void obj_zerodizazboss::shoot_player_up() {
  auto& player = target();
  player.y = room_height();
  player.show(player.spr_rockethitwall);
  introstate = player_lands;
}

void obj_zerodizazboss::let_player_land() {
  auto& player = target();
  if (player.touching<obj_solid>()) {
    constexpr double speed = 15;  // pixels a frame, up through the roof
    player.y -= speed;
    player.vsp = -speed;
  }
  if (!player.stands()) return;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
  pose_player(player.spr_slipbanan2, player_lies);
}

void obj_zerodizazboss::let_player_lie() {
  auto& player = target();
  repeat_last(player);
  if (introbuffer > 0) --introbuffer;
  else pose_player(player.spr_facehurtup, player_gets_up);
}

void obj_zerodizazboss::let_player_get_up() {
  auto& player = target();
  if (player.sprite == player.spr_facehurtup && player.at_last_frame()) player.show(player.spr_facehurt);
  if (introbuffer > 0) --introbuffer;
  else pose_player(spr_pepbossintro1, player_looks);
}

void obj_zerodizazboss::let_player_look() {
  repeat_last(target(), 3);
  if (introbuffer > 0) --introbuffer;
  else introstate = comes_down;
}

void obj_zerodizazboss::come_down() {
  auto& player = target();
  repeat_last(player, 3);
  y = Approach(y, room_height() / 2, 2);
  if (box().bottom > 0 && player.sprite == spr_pepbossintro1) player.show(spr_pepbossintro2);
  if (y < room_height() / 2) return;
  sound_event_one_shot("event:/sfx/voice/vavazuzangryscream");
  player.show(spr_pepbossintro3);
  introstate = laughs;
  show(spr_zerodizaz_intro1);
}

void obj_zerodizazboss::laugh() {
  auto& player = target();
  const bool player_has_screamed = player.at_last_frame();
  repeat_last(player, 3);
  if (sprite == spr_zerodizaz_intro1) {
    if (!at_last_frame()) return;
    sound_event_one_shot("event:/sfx/zerodizaz/laugh");
    show(spr_zerodizaz_intro2);
  } else if (sprite == spr_zerodizaz_intro2) {
    if (at_last_frame()) show(spr_zerodizaz);
  } else if (player_has_screamed) {
    state = states::walk;
    begin_fight();
  }
}

// ---- The clock bursts --------------------------------------------------------------------------

// Removes the clock's creatures and their attacks.
static void clear_roof(const obj_zerodizazboss& clock) {
  // The game can be built without the attic, to which the last of these belongs. So they are looked up by name.
  for (const char* name : {"obj_forkhitbox", "obj_spitcheesespike", "obj_banditochicken_dynamite",
                           "obj_banditochicken_projectile"})
    if (Kind* attacks = kind_named(name))
      for (Instance& attack : all(*attacks)) remove(attack);
  for (auto& enemy : all<obj_baddie>())
    if (&enemy != &clock) remove(enemy);
}

// Ends the clock's round: it trembles, drifts to the middle and bursts.
void obj_zerodizazboss::end_round() {
  if (exists<obj_bossplayerdeath>()) return;
  music_state(revolver_music);
  clear_roof(*this);
  state = states::transitioncutscene;
  ending = trembles;
  introbuffer = 100;  // frames for which it trembles
  flickertime = 0;
  alpha = 1;
  x = room_width() / 2;
  y = target().y - 100;
  show(spr_zadivadaz_intro1);
  make<obj_zadivadaz_whitefade>(0, 0);
  hold_players(spr_player_gnomecutscene1);
  target().y = target().roomstarty;  // the last blow may have thrown the chef into the air
}

void obj_zerodizazboss::scr_zerodizaz_transitioncutscene() {
  hsp = vsp = 0;
  alpha = 1;
  if (target().sprite == spr_pepbossintro2) repeat_last(target(), 2);
  switch (ending) {
    case trembles:
      --introbuffer;
      if (introbuffer <= 0) ending = drifts;
      return;
    case drifts: return drift_to_middle();
    case bursts:
      if (at_last_frame()) burst();
  }
}

void obj_zerodizazboss::drift_to_middle() {
  const double to_x = room_width() / 2, to_y = room_height() * 0.35;
  constexpr double close_enough = 10;  // pixels
  x = Approach(x, to_x, 2);
  y = Approach(y, to_y, 2);
  if (std::abs(x - to_x) > close_enough || std::abs(y - to_y) > close_enough) return;
  x = to_x;
  y = to_y;
  ending = bursts;
  target().show(spr_pepbossintro2);
  sound_event_one_shot("event:/sfx/zerodizaz/open");
  show(spr_zadivadaz_intro2);
}

void obj_zerodizazboss::burst() {
  sound_event_one_shot_3d("event:/sfx/misc/explosion", x, y);
  make<obj_explosioneffect>(x, y).sprite = spr_bombexplosion;
  begin_revolver_round(*this);
  remove(*this);
}
