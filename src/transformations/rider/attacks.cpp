// The rider's punch, the kick that sends his rat rolling, his ground pound and his taunt.

#include "frame/notifications.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "level/objects/movers/rails.h"
#include "player/core/effects.h"
#include "player/core/obstacles.h"
#include "player/core/riders_rat.h"
#include "player/moveset/taunt.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/rider/brickball.h"
#include "transformations/rider/rider.h"

static void end_attack(obj_player& rider, Sprite pose) {
  rider.state = states::ratmount;
  rider.sprite = pose;
  if (rider.hsp != 0) rider.dir = rider.xscale = sign(rider.hsp);
}

// ---- The punch ---------------------------------------------------------------------------------

static void start_punch(obj_player& rider) {
  rider.puff(Puff::dash);
  leave_rat_behind(rider);
  rider.state = states::ratmountpunch;
  rider.show(spr_lonevavevar_punch);
  if (rider.move != 0) rider.xscale = rider.move;
  rider.movespeed = 12 * rider.xscale;
}

static void rebound(obj_player& rider) {
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", rider.x, rider.y);
  GamepadSetVibration(0, 0.4, 0.4, 0.2);
  make<obj_bangeffect>(rider.x + rider.hsp, rider.y);
  rider.ratmountpunchtimer = 10;
  rider.vavevarhitwall = true;
  rider.movespeed = -rider.movespeed / 1.5;
}

static void duck_out_of_punch(obj_player& rider) {
  const bool goes_down = rider.key_down && !rider.vavevarhitwall;
  if ((goes_down && rider.grounded) || rider.is_stuck()) rider.state = states::ratmountcrouch;
  if (goes_down && !rider.grounded) start_pound(rider);
}

void obj_player::scr_player_ratmountpunch() {
  frame_speed = std::abs(movespeed) / 12;
  hsp = movespeed;
  move = key_left + key_right;
  landAnim = false;
  sprite = spr_lonevavevar_punch;
  if (grounded) movespeed = Approach(movespeed, 4 * xscale, 0.1);
  --ratmountpunchtimer;
  if (ratmountpunchtimer < 0 && (!key_slap || vavevarhitwall)) end_attack(*this, spr_lonevavevar_walk);
  if (meets_wall(*this, hsp, {Gives::breakable})) rebound(*this);
  duck_out_of_punch(*this);
  leave_copy();
}

// ---- The kick, which is a punch with up held ---------------------------------------------------

static void ratmount_kickbrick(obj_player& rider) {
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", rider.x, rider.y);
  make<obj_brickball>(rider.x, rider.y).scale_x = rider.xscale;
  hand_over(rider, states::ratmountgroundpound);
  rider.show(spr_lonevavevar_kick);
  rider.frame_speed = 0.35;
  rider.vavevarkicktimer = 5;
  rider.vedir = false;
}

void punch_or_kick(obj_player& rider) {
  const bool kicks_rat = rider.key_up;
  if (rider.input_buffer_slap <= 0 || (kicks_rat && !rider.vedir)) return;
  rider.input_buffer_slap = 0;
  if (kicks_rat) ratmount_kickbrick(rider);
  else start_punch(rider);
}

static void continue_kick(obj_player& rider) {
  const bool strikes = rider.vavevarkicktimer == 1;
  if (strikes) make<obj_bangeffect>(rider.x + 50 * rider.xscale, rider.y + 20);
  if (rider.vavevarkicktimer > 0) --rider.vavevarkicktimer;
  if (rider.at_last_frame()) end_attack(rider, spr_player_ratmountgroundpoundfall);
}

// ---- The ground pound --------------------------------------------------------------------------

void start_pound(obj_player& rider) {
  rider.state = states::ratmountgroundpound;
  rider.show(spr_lonevavevar_groundpoundstart);
  rider.movespeed = rider.hsp;
}

// The pound goes on through blocks that break, and down to a rail, which catches the rider. It looks for both as far as
// he falls in this frame, 2 pixels deeper, where it breaks blocks, and in any case 10 pixels below him.
static bool pound_lands(const obj_player& rider) {
  if (!rider.stands()) return false;
  for (const double below : {rider.vsp, rider.vsp + 2, 10.0})
    if (gives_way(rider, 0, below, {Gives::breakable}) || rider.touching<obj_grindrail>(rider.x, rider.y + below))
      return false;
  return true;
}

static void land_pound(obj_player& rider) {
  if (const int slope = downhill(rider)) {
    rider.xscale = slope;
    rider.state = states::ratmount;
    rider.movespeed = 8 * rider.xscale;
    make<obj_jumpdust>(rider.x, rider.y).scale_x = rider.xscale;
    return;
  }
  if (rider.move != 0) rider.movespeed = 3 * rider.xscale;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", rider.x, rider.y);
  rider.show(spr_lonevavevar_groundpoundland);
  rider.jumpAnim = true;
  rider.jumpstop = false;
  shake(5, 15);
  create_particle(rider.x, rider.y + 3, Puff::groundpound);
}

static void continue_pound(obj_player& rider) {
  if (rider.ended(spr_lonevavevar_groundpoundland)) end_attack(rider, spr_lonevavevar_idle);
  if (rider.ended(spr_lonevavevar_groundpoundstart)) rider.show(spr_lonevavevar_groundpound);
  const bool still_falls = rider.shows(spr_lonevavevar_groundpoundstart, spr_lonevavevar_groundpound);
  if (!still_falls) return;
  rider.vsp += 1;
  if (pound_lands(rider)) land_pound(rider);
}

// The state of the ground pound, and of the rider who has just kicked his rat away.
void obj_player::scr_player_ratmountgroundpound() {
  steer_rider(*this, ratmount_movespeed, sprite == spr_lonevavevar_groundpoundland ? 0.25 : 0.5);
  if (vedir) {  // the rat has caught up with the rider
    state = states::ratmountjump;
    sprite = spr_player_ratmountfall;
  }
  if (sprite == spr_lonevavevar_kick) continue_kick(*this);
  else continue_pound(*this);
  frame_speed = 0.35;
  leave_copy();
}

// ---- The taunt ---------------------------------------------------------------------------------

// Unlike that of the chef, this taunt needs a press in this very frame, and the rat.
void ratmount_dotaunt(obj_player& rider) {
  if (!rider.key_taunt2 || !rider.vedir || rider.gusdashpadbuffer > 0) return;
  notification_push(Notice::taunted);
  rider.store_move();
  rider.tauntstoredratmount_movespeed = rider.ratmount_movespeed;
  rider.tauntstoredisvavevar = true;
  rider.state = states::backbreaker;
  if (wants_supertaunt(rider)) return begin_supertaunt(rider);
  scr_create_parryhitbox(rider);
  sound_event_one_shot_3d("event:/sfx/pep/taunt", rider.x, rider.y);
  rider.sprite = spr_player_ratmounttaunt;
  rider.frame = chance.whole(0, rider.frames() - 1);
  make<obj_taunteffect>(rider.x, rider.y).playerid = rider;
}
