#include "enemies/roster/forknight.h"

#include "enemies/framework/hurtboxes.h"
#include "global.h"
#include "level/objects/blocks.h"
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
    if (auto* block = touching<obj_destructibles>(x + hsp, y)) {
      destroy(*block);
    } else if (touching<obj_solid>(x + hsp, y)) {
      state = states::stun;
      stunned = 100;
      vsp = -8;
      hsp = -5 * facing();
      ragebuffer = 0;
      return;
    }
  }
  if (--ragedash <= 0) walk_on();
}
