#include "enemies/roster/walkers/forknight.h"

#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/walkers/possessed.h"
#include "global.h"
#include "sprites.h"

DEFINE_KIND(obj_forknight)

void obj_forknight::decide() {
  if (state == states::walk && !hitboxcreate) strike_out(obj_forkhitbox::kind);
}

// Goes on to the dash once the animation of the wind-up has ended.
void obj_forknight::end_wind_up() {
  if (sprite == spr_forknight_ragestart && at_last_frame()) show(spr_forknight_rageloop);
}

void obj_forknight::rage() {
  if (sprite == spr_forknight_ragestart) {
    hsp = 0;
    end_wind_up();
  } else {
    hsp = (3 + global.baddiespeed) * facing();
    const bool has_smashed_block = smash_block(hsp);  // then the way may be free
    if (!has_smashed_block && at_wall(facing())) return be_thrown_back(/*back=*/5, /*up=*/8);
  }
  --ragedash;
  if (ragedash <= 0) end_rage();
}

void obj_forknight::run_state() {
  if (state != states::ghostpossess || !playerid) return obj_baddie::run_state();
  if (sprite == spr_forknight_ragestart || sprite == spr_forknight_rageloop) return dash_possessed();
  steer_host(*this);
}

// With a ghost inside, the knight dashes faster, and kills the enemies in its way.
void obj_forknight::dash_possessed() {
  end_wind_up();
  const bool winds_up = sprite == spr_forknight_ragestart;
  run_down_friends(*this, winds_up ? 0 : possessed_dash);
  if (hsp != 0) smash_block(hsp);
  --ragedash;
  if (ragedash <= 0) sprite = walkspr;
}
