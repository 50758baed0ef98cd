#include "enemies/roster/slime.h"

#include "enemies/framework/hurtboxes.h"
#include "frame/savesystem.h"
#include "global.h"
#include "story/zurazi.h"

DEFINE_KIND(obj_cheeseslime)

void obj_cheeseslime::room_start() {
  obj_baddie::room_start();
  if (!zurazi) return;
  important = true;
  paletteselect = 1;
  const bool was_killed = savesystem().ini_str.flag("Game", "zurazi");
  if (!global.panic && !was_killed) return;
  remove(*this);
  if (!global.panic) make<obj_zurazi>(x, y);
}

void obj_cheeseslime::leave_remains() {
  obj_baddie::leave_remains();
  if (!zurazi) return;
  savesystem().ini_str.set("Game", "zurazi", true);
  gamesave_async_save();
}

void obj_cheeseslime::rage() {
  hsp = picture() > 10 ? 8 * facing() : 0;
  if (picture() > 10 && !hitboxcreate) strike_out(obj_baddieragehitbox::kind);
  if (at_last_frame()) walk_on();
}
