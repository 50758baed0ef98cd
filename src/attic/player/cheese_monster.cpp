// How the cheese monster of earlier editions flings himself, and climbs walls as a ball.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "frame/utilities.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- The leap: the longer the key is held, the farther -----------------------------------------

static double fling = 0;  // speed that he has gathered for a leap. One is enough, as one player plays

// Runs before the script of every state, and forgets that speed in all others.
static const AddedRows<StandIn> forgets_fling = {[](obj_player& player) {
  if (!player.within(states::cheesepepfling)) fling = 0;
  return false;  // the state's own script runs, too
}};

static void scr_player_cheesepepfling(obj_player& player) {
  player.hsp = 0;
  player.sprite = player.spr_cheesepepintro;
  if (player.key_attack) {
    fling = Approach(fling, 30, 0.2);
    return;
  }
  player.movespeed = fling;
  if (player.movespeed <= 0.5) return go_into(player, states::cheesepep, player.spr_cheesepepintro);
  go_into(player, states::cheesepeplaunch, player.spr_cheesepepjumpstart);
  player.hsp = player.xscale * player.movespeed;
  player.vsp = -6;
}

static void scr_player_cheesepeplaunch(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  if (player.ended(player.spr_cheesepepjumpstart)) player.show(player.spr_cheesepepjump);
  if (player.ended(player.spr_cheesepepjump) && player.vsp > 0) player.sprite = player.spr_cheesepepfall;
  if (player.stands()) go_into(player, states::cheesepep, player.spr_cheesepepland);  // unless a wall holds him
  if (!meets_wall(player, player.xscale) || player.scr_slope()) return;
  go_into(player, states::cheesepepstick, player.spr_cheesepepstickside);
  player.movespeed = 0;
}

// ---- The ball climbs a wall --------------------------------------------------------------------

static void burst_at_ceiling(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
  for (int i = 0; i < 8; ++i) create_debris(player.x, player.y, spr_cheesepep_chunk);
  go_into(player, states::cheesepepjump, player.spr_cheesepepfall);
}

static void roll_on_above_wall(obj_player& player) {
  player.state = states::cheeseball;
  player.movespeed = player.wallspeed;
  make<obj_jumpdust>(player.x, player.y);
}

static void jump_off_wall(obj_player& player) {
  for (int i = 0; i < 4; ++i) create_debris(player.x, player.y, spr_cheese_debris);
  player.state = states::cheeseball;
  player.xscale = -player.xscale;
  player.movespeed = 6;
  player.vsp = -6;
}

static void scr_player_cheeseballclimbwall(obj_player& player) {
  player.vsp = -player.wallspeed;
  player.wallspeed = Approach(player.wallspeed, 12, 1);
  const bool at_ceiling = player.scr_solid(player.x, player.y - 1) && !gives_way(player, 0, -1, {Gives::breakable});
  const bool wall_goes_on = player.scr_solid(player.x + player.xscale, player.y);
  if (at_ceiling) burst_at_ceiling(player);
  else if (!wall_goes_on) roll_on_above_wall(player);
  else if (player.key_jump) jump_off_wall(player);
}

static const AddedRows<StateRow> cheese_moves = {
    {states::cheesepepfling, scr_player_cheesepepfling},
    {states::cheesepeplaunch, scr_player_cheesepeplaunch},
    {states::cheeseballclimbwall, scr_player_cheeseballclimbwall, traits::changed | traits::butts},
};
