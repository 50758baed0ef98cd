// The rider's leap off the rat that he has thrown down (rat_tumble.cpp). It shares the state of his ground pound, whose
// script it replaces.

#include "frame/added_rows.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/rider/rider.h"

// The rider hangs in the air before he rises.
static void wait_for_leap(obj_player& rider) {
  rider.hsp = rider.vsp = 0;
  --rider.vavevarkicktimer;
  if (rider.vavevarkicktimer > 0) return;
  rider.vsp = rider.jump_speed;
  make<obj_bangeffect>(rider.x, rider.y - 20);
}

static const AddedRows<StandIn> leaps_off_rat = {[](obj_player& rider) {
  const bool leaps = rider.state == states::ratmountgroundpound && rider.sprite == spr_lonevavevar_jumpstart;
  if (!leaps || rider.vedir) return false;
  steer_rider(rider, rider.ratmount_movespeed);
  if (rider.vavevarkicktimer > 0) wait_for_leap(rider);
  if (rider.at_last_frame()) {
    rider.state = states::ratmount;
    rider.sprite = spr_lonevavevar_jump;
    if (rider.hsp != 0) rider.dir = rider.xscale = sign(rider.hsp);
  }
  rider.frame_speed = 0.35;
  rider.leave_copy();
  return true;
}};
