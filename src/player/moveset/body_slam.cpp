// The body slam: a hop, a fall that gets faster than any other, and the landing.

#include "enemies/framework/baddie.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "player/core/effects.h"
#include "player/moveset/shared.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- Steering ----------------------------------------------------------------------------------
// A slam out of a run or a jump has `momemtum`: it keeps its speed also while no key is pressed.

static void wear_off_momentum(obj_player& player) {
  const bool pushes_back = player.move == -player.xscale;
  if (player.momemtum && pushes_back && player.movespeed != 0) player.movespeed -= 0.05;
}

// In the fall, a turn costs all speed. `dir` is the way in which the present speed was gained.
static void turn_in_fall(obj_player& player) {
  const bool has_turned = player.move != 0 && player.move != player.dir;
  if (!has_turned || player.state != states::freefall) return;
  player.dir = player.move;
  player.movespeed = 0;
}

static void lose_speed_without_key(obj_player& player) {
  if (sunk_to(player.movespeed, 0)) {
    player.movespeed = 0;
    player.momemtum = false;
  }
  const bool keeps_speed = player.move != 0 || player.momemtum;
  if (!keeps_speed || player.scr_solid(player.x + player.hsp, player.y)) player.movespeed = 0;
}

static void gain_speed_of_slam(obj_player& player) {
  if (player.move == 0) return;
  constexpr double top_speed = 7;
  if (!reached(player.movespeed, top_speed)) player.movespeed += 0.25;
  else if (!sunk_to(player.movespeed, top_speed)) player.movespeed -= 0.05;
  if (player.scr_solid(player.x + player.move, player.y)) player.movespeed = 0;
}

static void steer_slam(obj_player& player) {
  wear_off_momentum(player);
  turn_in_fall(player);
  lose_speed_without_key(player);
  gain_speed_of_slam(player);
}

// ---- The hop -----------------------------------------------------------------------------------

// In the hop, a turn stops the player for two frames: while he turns, and once he faces the other way.
static void turn_in_hop(obj_player& player) {
  const bool turned_last_frame = player.dir != player.xscale, turns_now = player.move == -player.xscale;
  if (turned_last_frame) {
    player.dir = player.xscale;
    player.movespeed = 0;
  }
  if (turns_now) {
    player.movespeed = 0;
    player.momemtum = false;
  }
  if (player.move != 0) player.xscale = player.move;
}

void obj_player::scr_player_freefallprep() {
  move = key_left + key_right;
  if (!grounded) {
    hsp = move * movespeed;
    steer_slam(*this);
    turn_in_hop(*this);
    vsp = std::min(vsp, 0.0);
  }
  frame_speed = 0.5;
  if (!at_last_frame()) return;
  state = states::freefall;
  sprite = shotgunAnim ? spr_shotgunjump3 : spr_bodyslamfall;
}

// ---- The fall ----------------------------------------------------------------------------------

static void roll_down_slope(obj_player& player) {
  player.state = states::tumble;
  player.xscale = -sign(player.touching<obj_slope>(player.x, player.y + 1)->scale_x);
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
  constexpr int deeper = 6;  // pixels below the end of this frame's fall, where blocks break as well
  const double next = player.y + player.vsp;
  return player.touching<obj_destructibles>(player.x, next) ||
         player.touching<obj_destructibles>(player.x, next + deeper) ||
         (player.strikes_heavily() && player.touching<obj_metalblock>(player.x, next));
}

void obj_player::scr_player_freefall() {
  landAnim = true;
  const bool has_passed_top_of_hop = reached(vsp, 2);
  if (has_passed_top_of_hop) {
    leave_draught(*this, downwards);
    if (vsp > fast_fall) leave_copy();
    vsp += 0.5;
  }
  if (ended(spr_bodyslamstart)) sprite = spr_bodyslamfall;
  if (ended(spr_shotgunjump1)) sprite = spr_shotgunjump3;
  if (!grounded) {
    move = key_left + key_right;
    hsp = sprite == spr_rockethitwall ? 0 : move * movespeed;
    steer_slam(*this);
    if (move != 0 && sprite != spr_poundcancel1) xscale = move;
  }

  gather_force(*this);
  if (has_landed() && !slam_breaks_floor(*this)) {
    if (scr_slope()) roll_down_slope(*this);
    else land_slam(*this);
  }
  frame_speed = sprite == spr_bodyslamstart ? 0.4 : 0.35;
}

// A slam that rises again loses its force. A piledriver that bounces off an enemy keeps it.
void gather_force(obj_player& player) {
  if (player.vsp > 0) ++player.freefallsmash;
  if (player.vsp < 0 && player.state == states::freefall) player.freefallsmash = player.no_force;
  if (!player.strikes_heavily() || player.superslameffectid) return;
  auto& effect = make<obj_superslameffect>(player.x, player.y);
  effect.playerid = player;
  player.superslameffectid = effect;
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
