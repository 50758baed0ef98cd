#include "enemies/roster/walkers/forknight.h"

#include "enemies/framework/hurtboxes.h"
#include "global.h"
#include "sprites.h"

DEFINE_KIND(obj_forknight)

void obj_forknight::decide() {
  if (state == states::walk && !hitboxcreate) strike_out(obj_forkhitbox::kind);
}

void obj_forknight::rage() {
  if (sprite == spr_forknight_ragestart) {
    hsp = 0;
    if (at_last_frame()) show(spr_forknight_rageloop);
  } else {
    hsp = (3 + global.baddiespeed) * facing();
    if (runs_into_wall()) return be_thrown_back(5, 8);
  }
  if (--ragedash <= 0) end_rage();
}
