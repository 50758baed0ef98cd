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
  if (!global.panic && !was_killed) return;
  remove(*this);
  if (!global.panic) make<obj_zurazi>(x, y);  // the same slime, who can no longer be harmed
}

void obj_cheeseslime::leave_remains() {
  obj_baddie::leave_remains();
  if (!zurazi) return;
  savesystem().ini_str.set("Game", "zurazi", true);
  gamesave_async_save();
}

void obj_cheeseslime::rage() {
  const bool leaps = picture() >= leaps_on;
  hsp = leaps ? 8 * facing() : 0;
  if (leaps && !hitboxcreate) strike_out(obj_baddieragehitbox::kind);
  if (at_last_frame()) walk_on();
}

void obj_cheeseslime::run_state() {
  if (state != states::ghostpossess || !playerid) return obj_baddie::run_state();
  if (sprite != breed->rage.look) return steer_host(*this);
  run_down_friends(*this, picture() >= leaps_on ? possessed_dash : 0);
  if (at_last_frame()) sprite = walkspr;
}
