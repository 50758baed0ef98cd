// The rider's punch, the kick that sends his rat rolling, his ground pound and his taunt.

#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "input/devices.h"
#include "level/objects/movers/rails.h"
#include "player/core/effects.h"
#include "player/core/obstacles.h"
#include "player/moveset/taunt.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"
#include "transformations/rider/brickball.h"
#include "transformations/rider/rider.h"

static void start_punch(obj_player& rider) {
  rider.puff(Puff::dash);
  rider.leave_rat_behind();
  rider.state = states::ratmountpunch;
  rider.show(spr_lonevavevar_punch);
  if (rider.move != 0) rider.xscale = rider.move;
  rider.movespeed = 12 * rider.xscale;
}

static void ratmount_kickbrick(obj_player& rider) {
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", rider.x, rider.y);
  make<obj_brickball>(rider.x, rider.y).scale_x = rider.xscale;
  hand_over(rider, states::ratmountgroundpound);
  rider.show(spr_lonevavevar_kick);
  rider.frame_speed = 0.35;
  rider.vavevarkicktimer = 5;
  rider.vedir = false;
}

void ratmount_attack(obj_player& rider) {
  const bool kicks_rat = rider.key_up;
  if (rider.input_buffer_slap <= 0 || (kicks_rat && !rider.vedir)) return;
  rider.input_buffer_slap = 0;
  if (kicks_rat) ratmount_kickbrick(rider);
  else start_punch(rider);
}

void ratmount_pound(obj_player& rider) {
  rider.state = states::ratmountgroundpound;
  rider.show(spr_lonevavevar_groundpoundstart);
  rider.movespeed = rider.hsp;
}

void ratmount_steer(obj_player& rider, double top_speed, double gain) {
  rider.move = rider.key_left + rider.key_right;
  rider.hsp = rider.movespeed;
  rider.movespeed = Approach(rider.movespeed, rider.move * top_speed, rider.move != 0 ? gain : 0.5);
}

static void get_up(obj_player& rider, Sprite pose) {
  rider.state = states::ratmount;
  rider.sprite = pose;
  if (rider.hsp != 0) rider.dir = rider.xscale = sign(rider.hsp);
}

// ---- The punch ---------------------------------------------------------------------------------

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
  if (goes_down && !rider.grounded) ratmount_pound(rider);
}

void obj_player::scr_player_ratmountpunch() {
  frame_speed = std::abs(movespeed) / 12;
  hsp = movespeed;
  move = key_left + key_right;
  landAnim = false;
  sprite = spr_lonevavevar_punch;
  if (grounded) movespeed = Approach(movespeed, 4 * xscale, 0.1);
  --ratmountpunchtimer;
  if (ratmountpunchtimer < 0 && (!key_slap || vavevarhitwall)) get_up(*this, spr_lonevavevar_walk);
  if (meets_wall(*this, hsp, {Gives::breakable})) rebound(*this);
  duck_out_of_punch(*this);
  leave_copy();
}

// ---- The ground pound --------------------------------------------------------------------------

// Blocks that break, and rails, do not stop the pound. It looks for them 2 pixels below this frame's fall, which is how
// deep it breaks blocks, and a slow pound looks deeper.
static bool pound_lands(const obj_player& rider) {
  if (!rider.stands()) return false;
  constexpr double depth_if_slow = 10;  // pixels
  for (const double below : {rider.vsp, rider.vsp + 2, depth_if_slow})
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

static void pound_on(obj_player& rider) {
  if (rider.ended(spr_lonevavevar_groundpoundland)) get_up(rider, spr_lonevavevar_idle);
  if (rider.ended(spr_lonevavevar_groundpoundstart)) rider.show(spr_lonevavevar_groundpound);
  const bool still_falls = rider.shows(spr_lonevavevar_groundpoundstart, spr_lonevavevar_groundpound);
  if (!still_falls) return;
  rider.vsp += 1;
  if (pound_lands(rider)) land_pound(rider);
}

// ---- The kick, and the leap off the rat --------------------------------------------------------

// In the last frame of `vavevarkicktimer`, a kick strikes and a leap rises.
static bool blow_comes(const obj_player& rider) { return rider.vavevarkicktimer == 1; }

static void count_down_to_blow(obj_player& rider) {
  if (rider.vavevarkicktimer > 0) --rider.vavevarkicktimer;
}

static void kick_on(obj_player& rider) {
  if (blow_comes(rider)) make<obj_bangeffect>(rider.x + 50 * rider.xscale, rider.y + 20);
  count_down_to_blow(rider);
  if (rider.at_last_frame()) get_up(rider, spr_player_ratmountgroundpoundfall);
}

// The rider hangs in the air before he rises.
static void leap_off_rat(obj_player& rider) {
  if (rider.vavevarkicktimer > 0) rider.hsp = rider.vsp = 0;
  if (blow_comes(rider)) {
    rider.vsp = rider.jump_speed;
    make<obj_bangeffect>(rider.x, rider.y - 20);
  }
  count_down_to_blow(rider);
  if (rider.at_last_frame()) get_up(rider, spr_lonevavevar_jump);
}

// The state of the ground pound, the kick and the leap off the rat. The pose tells which of them it is.
void obj_player::scr_player_ratmountgroundpound() {
  ratmount_steer(*this, ratmount_movespeed, sprite == spr_lonevavevar_groundpoundland ? 0.25 : 0.5);
  if (vedir) {  // the rat has caught up with the rider
    state = states::ratmountjump;
    sprite = spr_player_ratmountfall;
  }
  if (sprite == spr_lonevavevar_kick) kick_on(*this);
  else if (sprite == spr_lonevavevar_jumpstart) leap_off_rat(*this);
  else pound_on(*this);
  frame_speed = 0.35;
  leave_copy();
}

// ---- The taunt ---------------------------------------------------------------------------------

// Unlike that of the chef, this taunt needs a press in this very frame, and the rat.
void ratmount_dotaunt(obj_player& rider) {
  if (!rider.key_taunt2 || !rider.vedir || rider.gusdashpadbuffer > 0) return;
  notification_push(Notice::taunted, {current_room()});
  rider.store_move();
  rider.tauntstoredratmount_movespeed = rider.ratmount_movespeed;
  rider.tauntstoredisvavevar = true;
  rider.state = states::backbreaker;
  if (rider.wants_supertaunt()) {
    savesystem().ini_str.set("Game", "supertaunt", true);
    sound_event_one_shot_3d("event:/sfx/pep/supertaunt", rider.x, rider.y);
    return rider.show(spr_player_ratmountsupertaunt);
  }
  scr_create_parryhitbox(rider);
  sound_event_one_shot_3d("event:/sfx/pep/taunt", rider.x, rider.y);
  rider.sprite = spr_player_ratmounttaunt;
  rider.frame = chance.whole(0, rider.frames() - 1);
  make<obj_taunteffect>(rider.x, rider.y).playerid = rider;
}
