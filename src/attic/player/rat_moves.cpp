// The rider's rat as it bit, spat and rolled in earlier editions.

#include "attic/player/forms.h"
#include "attic/player/older_companions.h"
#include "attic/player/plans.h"
#include "attic/player/shots.h"
#include "enemies/roster/throwers/throwers.h"
#include "enemies/roster/walkers/slime.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "level/objects/blocks/timedgate.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "sprites.h"
#include "transformations/form.h"

static void jump_out_of_bite(obj_player& player) {
  player.doublejump = true;
  hand_over(player, states::ratmountjump);
  player.show(spr_player_ratmountwalljump);
  player.vsp = player.jump_speed;
}

// The rat bites ahead, and takes junk into its mouth.
static void scr_player_ratmountattack(obj_player& player) {
  const bool took_junk = take_junk_into_mouth(player);
  if (took_junk) {
    player.state = states::ratmount;
    return;
  }
  player.hsp = player.xscale * player.movespeed;
  player.vsp = 0;
  player.movespeed = player.grounded ? Approach(player.movespeed, 10, 0.5) : 10;
  if (meets_wall(player, player.xscale, {Gives::breakable})) player.step_up();
  if (player.key_jump && !player.doublejump) jump_out_of_bite(player);
  else if (player.at_last_frame()) hand_over(player, states::ratmount);
}

static void scr_player_ratmountspit(obj_player& player) {
  player.hsp = player.movespeed = 0;
  player.frame_speed = 0.6;
  if (player.at_last_frame()) player.state = states::ratmount;
}

static void throw_rat_down(obj_player& rider) {
  rider.vedir = false;
  make<obj_ratmountgroundpound>(rider.x, rider.y + 50);
  hand_over(rider, states::ratmountgroundpound);
  rider.show(spr_lonevavevar_jumpstart);
  rider.input_buffer_jump = 0;
  rider.vavevarkicktimer = 5;
}

static void crash_while_rolling(obj_player& player) {
  player.state = states::ratmounthurt;
  player.movespeed = 3;
  player.vsp = -5;
}

static void roll_on(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.sprite = spr_player_ratmountwalljump;
  player.frame_speed = -player.movespeed / 15;  // the pictures of a jump off a wall, backwards
  if (!player.key_attack) player.movespeed = Approach(player.movespeed, 0, 1);
  player.scr_player_addslopemomentum(0.25, 0.25);
  player.cut_jump(10);
}

// The rider rolls until he is slow, crashes into a wall, or throws his rat down.
static void scr_player_ratmounttumble(obj_player& player) {
  roll_on(player);
  const bool meets_firm_wall = meets_wall(player, player.xscale, {Gives::breakable, Gives::tumbling_rat});
  if (meets_firm_wall || player.touching<obj_timedgate>()) {
    crash_while_rolling(player);
  } else if (player.key_jump && player.key_up && player.vedir) {
    throw_rat_down(player);
  } else if (presses_jump(player)) {
    take_off(player, player.jump_speed);
    player.jumpstop = false;
  } else if (std::abs(player.hsp) <= 2) {
    hand_over(player, states::ratmount);
  }
}

// The rat spits what the enemy that it has eaten would throw: faster while it runs.
static void spit_shot(const obj_player& rider, const Instance& eaten) {
  const double mouth = rider.x + 20 * rider.xscale, speed = std::abs(rider.hsp);
  if (eaten.is<obj_noisegoblin>()) {
    make<obj_playernoisearrow>(mouth, rider.y);  // flies by itself
  } else if (eaten.is<obj_cheeseslime>()) {
    make<obj_playerspikecheese>(mouth, rider.y).hsp = (8 + speed) * rider.xscale;
  } else {
    make<obj_playersmokehitbox>(mouth, rider.y).hsp = (3 + speed / 2) * rider.xscale;
  }
}

static void ratmount_shootpowerup(obj_player& rider) {
  auto* notes = first<OlderNotes>();
  if (!notes) return;
  if (notes->ratshootbuffer > 0) --notes->ratshootbuffer;
  if (!rider.key_shoot2 || !notes->ratpowerup || notes->ratshootbuffer > 0) return;
  notes->ratshootbuffer = 30;
  spit_shot(rider, *notes->ratpowerup.get());
}

// The rider can shoot while he rides and jumps.
static const AddedRows<StandIn> shoots_on_the_side = {[](obj_player& player) {
  if (player.in(states::ratmount, states::ratmountjump)) ratmount_shootpowerup(player);
  return false;  // the state's own script runs, too
}};

static const AddedRows<StateRow> rat_moves = {
    {states::ratmountattack, scr_player_ratmountattack, traits::rams | traits::blurred},
    {states::ratmountspit, scr_player_ratmountspit, traits::signed_speed},
    {states::ratmounttumble, scr_player_ratmounttumble, traits::deadly | traits::rams},
};
