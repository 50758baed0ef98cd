#include "enemies/roster/walkers/slime.h"

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/walkers/possessed.h"
#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/hub/tower_people.h"

DEFINE_KIND(obj_cheeseslime)

// The slime in the tower is there until a player has killed it, and never in pizza time.
void obj_cheeseslime::room_start() {
  obj_baddie::room_start();
  if (!zurazi) return;

  important = true;
  paletteselect = 1;
  const bool was_killed = savesystem().ini_str.flag("Game", "zurazi");
  if (was_killed || global.panic) remove(*this);
  if (was_killed && !global.panic) make<obj_zurazi>(x, y);  // the same slime, who can no longer be harmed
}

void obj_cheeseslime::leave_remains() {
  obj_baddie::leave_remains();
  if (!zurazi) return;
  savesystem().ini_str.set("Game", "zurazi", true);
  gamesave_async_save();
}

void obj_cheeseslime::rage() {
  constexpr double leap_speed = 8;  // pixels a frame
  hsp = leaps() ? leap_speed * facing() : 0;
  if (leaps()) hold_out(obj_baddieragehitbox::kind);
  if (at_last_frame()) walk_on();
}

void obj_cheeseslime::be_steered(obj_player& ghost) {
  const bool attacks = sprite == breed->rage.look;
  if (!attacks) return steer_host(*this, ghost);
  attack_with_host(*this, ghost, /*winds_up=*/!leaps());
  if (at_last_frame()) sprite = walkspr;  // ends the attack
}
