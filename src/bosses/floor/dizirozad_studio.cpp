// What joins the painter's fight in his studio: helpers, and statues at which he stares.

#include "bosses/floor/dizirozad.h"
#include "frame/utilities.h"
#include "sprites.h"

void obj_dizirozad::watch_studio() {
  scr_dizirozad_do_contemplate();
  if (wastedhits >= 1 && !artdudes_) {
    artdudes_ = true;
    alarms[sends_artdude] = 600;
  }
  const bool has_recovered = state == states::walk && stands() && flickertime <= 0;
  if (phase == 1 && wastedhits >= row->hits && has_recovered) turn_sour();
}

// ---- Helpers -----------------------------------------------------------------------------------

static constexpr int attacks_between_helpers = 2;

// Ends an attack, and sends the painter's helpers: busts in the first phase, the knight as well in the second.
void obj_dizirozad::end_attack() {
  if (in_rush()) return;  // no helper climbs the tower's roof
  if (bowlingballcount_ > 0) --bowlingballcount_;
  if (phase == 2) return scr_dizirozad_shuffle_adds();
  const int busts = busts_after_attack();
  if (busts == 0 || bowlingballcount_ > 0) return;
  bowlingballcount_ = attacks_between_helpers;
  make<obj_dizirozadbowlingballspawner>(x, y).balls = busts;
}

// Sends the helpers of the second phase: the knight and a bust in turn.
void obj_dizirozad::scr_dizirozad_shuffle_adds() {
  if (bowlingballcount_ > 0) return;
  const bool bust_is_there = exists<obj_dizirozadbowlingball>() || exists<obj_dizirozadbowlingballspawner>();
  const bool knight_is_there = exists<obj_dizirozadGIANTbowlingball>();
  const bool must_wait = throwknight_ ? bust_is_there : knight_is_there;
  if (must_wait) return;
  if (throwknight_) scr_dizirozad_spawn_knight();
  else make<obj_dizirozadbowlingballspawner>(x, y);
  bowlingballcount_ = attacks_between_helpers;
  throwknight_ = !throwknight_;
}

static double door_of(int way) { return way > 0 ? -10 : room_width() + 10; }

void obj_dizirozad::scr_dizirozad_spawn_knight() {
  constexpr double floor_of_knights = 416;  // y
  make<obj_dizirozadGIANTbowlingball>(door_of(knightdir_), floor_of_knights).scale_x = knightdir_;
  knightdir_ = -knightdir_;
}

static int way_against(const obj_dizirozadGIANTbowlingball& knight) {
  return knight.start_x > room_width() / 2 ? 1 : -1;
}

// Sends an apprentice, and the next one later. Apprentices and knights come from opposite sides.
void obj_dizirozad::alarm(int which) {
  if (which != sends_artdude) return Boss::alarm(which);
  alarms[sends_artdude] = 1000;
  int way = knightdir_;
  const auto* knight = first<obj_dizirozadGIANTbowlingball>();
  if (knight) way = way_against(*knight);
  else knightdir_ = -knightdir_;  // the next knight leaves his side to the apprentice
  constexpr double floor_of_apprentices = 400;  // y
  make<obj_dizirozadartdude>(door_of(way), floor_of_apprentices).scale_x = way;
}

// ---- The ruined statue -------------------------------------------------------------------------

void obj_dizirozad::scr_dizirozad_do_contemplate() {
  const bool busy =
      in(states::stun, states::hit, states::phase1hurt, states::supergrab, states::actor, states::arenaintro) ||
      (state == states::walk && flickertime > 0);
  const bool stares_already = state == states::contemplate && marbleblockID;
  if (busy || stares_already || wastedhits < stares_from) return;
  for (auto& statue : all<obj_pepper_marbleblock>()) {
    if (statue.number != wastedhits || statue.hp > 0 || box_distance(*this, statue) > 100) continue;
    marbleblockID = statue;
    statue.contemplated = true;
    face(statue);
    if (state != states::contemplate) sound_event_one_shot_3d("event:/sfx/voice/dizirozadsnicker", x, y);
    state = states::contemplate;
    sprite = spr_dizirozad_contemplate;
    hsp = vsp = 0;
    return;
  }
}
