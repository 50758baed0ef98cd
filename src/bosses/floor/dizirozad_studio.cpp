// What joins the painter's fight in his studio: helpers, and statues at which he stares.

#include "bosses/floor/dizirozad.h"
#include "frame/utilities.h"
#include "sprites.h"

// ---- Helpers -----------------------------------------------------------------------------------

static constexpr int attacks_between_helpers = 2;

// Ends an attack, and sends the painter's helpers: busts in the first phase, the knight as well in the second.
void obj_dizirozad::end_attack() {
  if (in_rush()) return;  // no helper climbs the tower's roof
  if (bowlingballcount > 0) --bowlingballcount;
  if (phase == 2) return scr_dizirozad_shuffle_adds();
  if (plan().busts == 0 || bowlingballcount > 0) return;
  bowlingballcount = attacks_between_helpers;
  make<obj_dizirozadbowlingballspawner>(x, y).balls = plan().busts;
}

// Sends the helpers of the second phase: the knight and a bust in turn.
void obj_dizirozad::scr_dizirozad_shuffle_adds() {
  if (bowlingballcount > 0) return;
  const bool bust_is_there = exists<obj_dizirozadbowlingball>() || exists<obj_dizirozadbowlingballspawner>();
  const bool knight_is_there = exists<obj_dizirozadGIANTbowlingball>();
  const bool must_wait = throwknight ? bust_is_there : knight_is_there;
  if (must_wait) return;
  if (throwknight) scr_dizirozad_spawn_knight();
  else make<obj_dizirozadbowlingballspawner>(x, y);
  bowlingballcount = attacks_between_helpers;
  throwknight = !throwknight;
}

// The side of the studio from which a helper walks to the right (1) or to the left (-1)
static double door_of(int way) { return way > 0 ? -10 : room_width() + 10; }

void obj_dizirozad::scr_dizirozad_spawn_knight() {
  constexpr double floor_of_knights = 416;  // y
  make<obj_dizirozadGIANTbowlingball>(door_of(knightdir), floor_of_knights).scale_x = knightdir;
  knightdir = -knightdir;
}

void obj_dizirozad::call_first_apprentice() { alarms[sends_artdude] = 600; }  // each later one is called by the last

void obj_dizirozad::alarm(int which) {
  if (which != sends_artdude) return Boss::alarm(which);
  alarms[sends_artdude] = 1000;
  send_apprentice();
}

// Apprentices and knights come from opposite sides. Without a knight in the studio, the apprentice takes the side of
// the next knight, who then comes from the other one.
void obj_dizirozad::send_apprentice() {
  int way = knightdir;
  if (const auto* knight = first<obj_dizirozadGIANTbowlingball>()) {
    const bool knight_came_from_right = knight->start_x > room_width() / 2;
    way = knight_came_from_right ? 1 : -1;
  } else {
    knightdir = -knightdir;
  }
  constexpr double floor_of_apprentices = 400;  // y
  make<obj_dizirozadartdude>(door_of(way), floor_of_apprentices).scale_x = way;
}

// ---- The ruined statue -------------------------------------------------------------------------

bool obj_dizirozad::may_stare() const {
  const bool is_busy =
      in(states::stun, states::hit, states::phase1hurt, states::supergrab, states::actor, states::arenaintro);
  const bool recovers_from_hit = state == states::walk && flickertime > 0;
  const bool stares_already = state == states::contemplate && marbleblockID;
  return must_stare() && !is_busy && !recovers_from_hit && !stares_already;
}

// The painter stares at the ruined statue of this hit as soon as he is near it.
void obj_dizirozad::scr_dizirozad_do_contemplate() {
  if (!may_stare()) return;
  constexpr double near = 100;  // pixels
  for (auto& statue : all<obj_pepper_marbleblock>()) {
    const bool is_ruined = statue.hp <= 0;
    if (is_ruined && statue.number == wastedhits && box_distance(*this, statue) <= near) return stare_at(statue);
  }
}

void obj_dizirozad::stare_at(obj_pepper_marbleblock& statue) {
  marbleblockID = statue;
  statue.contemplated = true;
  face(statue);
  if (state != states::contemplate) sound_event_one_shot_3d("event:/sfx/voice/dizirozadsnicker", x, y);
  state = states::contemplate;
  sprite = spr_dizirozad_contemplate;
  hsp = vsp = 0;
}
