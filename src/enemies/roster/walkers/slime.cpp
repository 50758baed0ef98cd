#include "enemies/roster/walkers/slime.h"

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/walkers/possessed.h"
#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/hub/tower_people.h"
#include "sprites.h"

DEFINE_KIND(obj_cheeseslime)

void obj_cheeseslime::room_start() {
  obj_baddie::room_start();
  if (!zurazi) return;

  important = true;
  paletteselect = 1;
  const bool was_killed = savesystem().ini_str.flag("Game", "zurazi");
  const bool stays = !global.panic && !was_killed;
  if (stays) return;
  remove(*this);
  if (!global.panic) make<obj_zurazi>(x, y);  // the same slime, who can no longer be harmed
}

void obj_cheeseslime::leave_remains() {
  obj_baddie::leave_remains();
  if (!zurazi) return;
  savesystem().ini_str.set("Game", "zurazi", true);
  gamesave_async_save();
}

// An elite slime and one that a ghost has taken over attack with the same animation: the slime winds up on the spot,
// and then leaps forward.
static bool is_leaping(const obj_cheeseslime& slime) { return slime.picture() >= obj_cheeseslime::leaps_on; }

// The attack of an elite slime on the player.
void obj_cheeseslime::rage() {
  constexpr double leap_speed = 8;  // pixels a frame
  const bool leaps = is_leaping(*this);
  hsp = leaps ? leap_speed * facing() : 0;
  if (leaps && !hitboxcreate) strike_out(obj_baddieragehitbox::kind);
  if (at_last_frame()) walk_on();
}

// A slime that a ghost has taken over goes where the ghost's player wants. When it attacks, it kills other enemies.
void obj_cheeseslime::run_state() {
  const bool is_possessed = state == states::ghostpossess && playerid;
  if (!is_possessed) return obj_baddie::run_state();
  const bool attacks = sprite == breed->rage.look;
  if (!attacks) return steer_host(*this);
  run_down_friends(*this, is_leaping(*this) ? possessed_dash : 0);
  if (at_last_frame()) sprite = walkspr;
}
