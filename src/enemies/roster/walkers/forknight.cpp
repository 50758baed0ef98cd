#include "enemies/roster/walkers/forknight.h"

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/walkers/possessed.h"
#include "global.h"
#include "sprites.h"

DEFINE_KIND(obj_forknight)

// Each turn takes the fork down. Then the knight holds it out again.
void obj_forknight::decide() {
  if (state == states::walk) hold_out(obj_forkhitbox::kind);
}

bool obj_forknight::winds_up() const { return sprite == spr_forknight_ragestart; }

void obj_forknight::dash_once_wound_up() {
  if (winds_up() && at_last_frame()) show(spr_forknight_rageloop);
}

void obj_forknight::rage() {
  if (winds_up()) {
    hsp = 0;
    dash_once_wound_up();
  } else {
    hsp = (3 + global.baddiespeed) * facing();
    const bool has_smashed_block = smash_block(hsp);  // then the way may be free
    if (!has_smashed_block && at_wall(facing())) return be_thrown_back(/*back=*/5, /*up=*/8);
  }
  --ragedash;
  if (ragedash <= 0) end_rage();
}

void obj_forknight::be_steered(obj_player& ghost) {
  const bool attacks = winds_up() || sprite == spr_forknight_rageloop;
  if (!attacks) return steer_host(*this, ghost);
  dash_once_wound_up();
  attack_with_host(*this, ghost, winds_up());
  if (!winds_up()) smash_block(hsp);
  --ragedash;
  if (ragedash <= 0) sprite = walkspr;  // ends the attack
}
