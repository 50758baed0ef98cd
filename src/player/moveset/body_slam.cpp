// The body slam: a fall that gets faster than any other, and the landing. A long fall makes the slam heavy: it breaks
// metal, and its landing throws enemies off their feet.

#include "enemies/framework/baddie.h"
#include "player/core/effects.h"
#include "player/core/obstacles.h"
#include "player/moveset/shared.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"
#include "transformations/form.h"

// ---- Drifting to the side ----------------------------------------------------------------------
// Only a pressed key moves a slam to the side. With `momemtum`, it keeps its speed between two presses.

static void brake_against_momentum(obj_player& player) {
  const bool pushes_back = player.move == -player.xscale;
  if (player.momemtum && pushes_back && player.movespeed != 0) player.movespeed -= 0.05;
}

static void drift(obj_player& player) {
  if (sunk_to(player.movespeed, 0)) {
    player.movespeed = 0;
    player.momemtum = false;
  }
  const bool keeps_speed = player.move != 0 || player.momemtum;
  if (!keeps_speed || player.scr_solid(player.x + player.hsp, player.y)) player.movespeed = 0;
  if (player.move == 0) return;
  constexpr double top_speed = 7;
  if (!reached(player.movespeed, top_speed)) player.movespeed += 0.25;
  else if (!sunk_to(player.movespeed, top_speed)) player.movespeed -= 0.05;
  if (player.scr_solid(player.x + player.move, player.y)) player.movespeed = 0;
}

// ---- The hop out of a secret portal ------------------------------------------------------------
// A slam out of a jump begins with the fall: see `begin_slam` in air.cpp.

// A turn stops the player for two frames: while he turns, and once he faces the other way.
static void turn_in_hop(obj_player& player) {
  const bool turned_last_frame = player.dir != player.xscale, turns_now = player.move == -player.xscale;
  player.dir = player.xscale;
  if (turned_last_frame || turns_now) player.movespeed = 0;
  if (turns_now) player.momemtum = false;
  if (player.move != 0) player.xscale = player.move;
}

void obj_player::scr_player_freefallprep() {
  move = key_left + key_right;
  if (!grounded) {
    hsp = move * movespeed;
    brake_against_momentum(*this);
    drift(*this);
    turn_in_hop(*this);
    vsp = std::min(vsp, 0.0);  // rises, but does not fall yet
  }
  frame_speed = 0.5;
  if (!at_last_frame()) return;
  state = states::freefall;
  sprite = shotgunAnim ? spr_shotgunjump3 : spr_bodyslamfall;
}

// ---- The fall ----------------------------------------------------------------------------------

// A slam that rises again loses its force. A piledriver that bounces off an enemy keeps it.
void gather_force(obj_player& player) {
  if (player.vsp > 0) ++player.freefallsmash;
  if (player.vsp < 0 && player.state == states::freefall) player.freefallsmash = player.no_force;
  if (player.strikes_heavily()) keep_effect<obj_superslameffect>(player, player.superslameffectid);
}

// Adds to gravity.
static void speed_up_fall(obj_player& player) {
  leave_draught(player, downwards);
  if (player.vsp > fast_fall) player.leave_copy();
  player.vsp += 0.5;
}

static void steer_fall(obj_player& player) {
  player.move = player.key_left + player.key_right;
  player.hsp = player.sprite == player.spr_rockethitwall ? 0 : player.move * player.movespeed;
  brake_against_momentum(player);
  turn_in_fall(player);
  drift(player);
  if (player.move != 0 && player.sprite != player.spr_poundcancel1) player.xscale = player.move;
}

static void roll_down_slope(obj_player& player) {
  player.state = states::tumble;
  player.xscale = downhill(player);
  player.sprite = player.spr_crouchslip;
  const bool fell_far = player.freefallsmash > 2 * player.force_of_heavy_blow;
  player.movespeed = fell_far ? 12 : 8;
  make<obj_jumpdust>(player.x, player.y).scale_x = player.xscale;
}

static void land_slam(obj_player& player) {
  player.state = states::freefallland;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
  const Sprite usual_pose = player.shotgunAnim ? player.spr_shotgunjump2 : player.spr_bodyslamland;
  player.show(player.sprite == player.spr_poundcancel1 ? player.spr_poundcancel2 : usual_pose);
  player.jumpAnim = true;
  player.jumpstop = false;
  shake(5, 15);
  create_particle(player.x, player.y + 3, Puff::groundpound);
  if (player.strikes_heavily()) shake_all_off_their_feet();
}

// Whether the slam goes on through the floor: blocks break, and a heavy blow breaks metal, too.
static bool slam_breaks_floor(const obj_player& player) {
  const bool still_falls = player.vsp > player.grav;
  const int deeper = still_falls ? 6 : 0;  // pixels below the end of this frame's fall, where blocks break as well
  return gives_way(player, 0, player.vsp, {Gives::breakable}) ||
         gives_way(player, 0, player.vsp + deeper, {Gives::breakable}) ||
         (player.strikes_heavily() && gives_way(player, 0, player.vsp, {Gives::metal}));
}

void obj_player::scr_player_freefall() {
  landAnim = true;
  constexpr double falls_from = 2;  // the `vsp` once the slam has passed the top of its hop
  if (reached(vsp, falls_from)) speed_up_fall(*this);
  if (ended(spr_bodyslamstart)) sprite = spr_bodyslamfall;
  if (ended(spr_shotgunjump1)) sprite = spr_shotgunjump3;
  if (!grounded) steer_fall(*this);
  gather_force(*this);
  if (has_landed() && !slam_breaks_floor(*this)) {
    if (scr_slope()) roll_down_slope(*this);
    else land_slam(*this);
  }
  frame_speed = sprite == spr_bodyslamstart ? 0.4 : 0.35;
}

// ---- The landing -------------------------------------------------------------------------------

void toss_enemies() {
  for (auto& enemy : all<obj_baddie>())
    if (enemy.shaken()) {
      enemy.vsp = -7;
      enemy.hsp = 0;
    }
  shake(10, 30);
}

void shake_all_off_their_feet() {
  shake(10, 30);
  for (auto& enemy : all<obj_baddie>()) {
    if (!enemy.shaken() || !enemy.groundpound || enemy.invincible || enemy.state == states::grabbed) continue;
    enemy.state = states::stun;
    enemy.stunned = std::max(enemy.stunned, 60.0);
    enemy.vsp = -11;
    enemy.hsp = 0;
    enemy.scale_x *= -1;
  }
}

void obj_player::scr_player_freefallland() {
  jumpAnim = true;
  facehurt = true;  // the player rubs his face afterwards
  landAnim = crouchAnim = false;
  movespeed = vsp = hsp = 0;
  frame_speed = 0.35;
  if (!at_last_frame()) return;
  state = states::normal;
  show(spr_facehurtup);
  jumpstop = true;
}
