// The body slam: a hop, a fall that gets faster than any other, and the landing.

#include "enemies/framework/baddie.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "player/core/effects.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// A turn, a lack of speed and a wall each stop the player. `dir` remembers the way in which the speed was gained.
static void lose_speed_of_slam(obj_player& player) {
  const double move = player.move;
  if (player.momemtum && move == -player.xscale && player.movespeed != 0) player.movespeed -= 0.05;
  const bool turns_in_fall = move != 0 && move != player.dir && player.state == states::freefall;
  if (turns_in_fall) {
    player.dir = move;
    player.movespeed = 0;
  }
  if (sunk_to(player.movespeed, 0)) {
    player.movespeed = 0;
    player.momemtum = false;
  }
  const bool drifts = move != 0 || player.momemtum;
  if (!drifts || player.scr_solid(player.x + player.hsp, player.y)) player.movespeed = 0;
}

static void gain_speed_of_slam(obj_player& player) {
  if (player.move == 0) return;
  constexpr double top_speed = 7;
  if (!reached(player.movespeed, top_speed)) player.movespeed += 0.25;
  else if (!sunk_to(player.movespeed, top_speed)) player.movespeed -= 0.05;
  if (player.scr_solid(player.x + player.move, player.y)) player.movespeed = 0;
}

static void steer_slam(obj_player& player) {
  lose_speed_of_slam(player);
  gain_speed_of_slam(player);
}

// In the hop before the fall, a turn stops the player for two frames: while he turns, and once he faces the other way.
static void turn_in_hop(obj_player& player) {
  if (player.dir != player.xscale) {
    player.dir = player.xscale;
    player.movespeed = 0;
  }
  if (player.move == -player.xscale) {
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

void obj_player::scr_player_freefall() {
  landAnim = true;
  const bool has_passed_top_of_hop = reached(vsp, 2);
  if (has_passed_top_of_hop) {
    leave_draught(downwards);
    if (vsp > 17) leave_copy();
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

  gather_force();
  const bool heavy_blow = strikes_heavily();
  constexpr int deeper = 6;  // pixels below the end of this frame's fall: blocks break there, too
  const double next = y + vsp;
  const bool breaks_floor = touching<obj_destructibles>(x, next) || touching<obj_destructibles>(x, next + deeper) ||
                            (heavy_blow && touching<obj_metalblock>(x, next));
  if (has_landed() && !breaks_floor) {
    if (scr_slope()) roll_down_slope();
    else land_slam(heavy_blow);
  }
  frame_speed = sprite == spr_bodyslamstart ? 0.4 : 0.35;
}

// A slam that rises again loses its force. A piledriver that bounces off an enemy keeps it.
void obj_player::gather_force() {
  if (vsp > 0) ++freefallsmash;
  if (vsp < 0 && state == states::freefall) freefallsmash = no_force;
  if (!strikes_heavily() || superslameffectid) return;
  auto& effect = make<obj_superslameffect>(x, y);
  effect.playerid = this;
  superslameffectid = effect;
}

void obj_player::roll_down_slope() {
  state = states::tumble;
  xscale = -sign(touching<obj_slope>(x, y + 1)->scale_x);
  sprite = spr_crouchslip;
  const bool fell_far = freefallsmash > 2 * force_of_heavy_blow;
  movespeed = fell_far ? 12 : 8;
  make<obj_jumpdust>(x, y).scale_x = xscale;
}

void obj_player::land_slam(bool heavy_blow) {
  state = states::freefallland;
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  const Sprite usual_pose = shotgunAnim ? spr_shotgunjump2 : spr_bodyslamland;
  show(sprite == spr_poundcancel1 ? spr_poundcancel2 : usual_pose);
  jumpAnim = true;
  jumpstop = false;
  shake(5, 15);
  create_particle(x, y + 3, Puff::groundpound);
  if (heavy_blow) shake_all_off_their_feet();
}

void obj_player::shake_all_off_their_feet() const {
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
