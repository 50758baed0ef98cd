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

// A turn, a lack of speed and a wall each stop the player. Then a held key speeds him up, to 7.
void obj_player::steer_slam() {
  if (momemtum && move == -xscale && movespeed != 0) movespeed -= 0.05;
  const bool turns = move != 0 && move != dir && state == states::freefall;
  if (turns) {
    dir = move;
    movespeed = 0;
  }
  if (sunk_to(movespeed, 0)) {
    movespeed = 0;
    momemtum = false;
  }
  const bool drifts = move != 0 || momemtum;
  if (!drifts || scr_solid(x + hsp, y)) movespeed = 0;
  if (move == 0) return;
  if (!reached(movespeed, 7)) movespeed += 0.25;
  else if (!sunk_to(movespeed, 7)) movespeed -= 0.05;
  if (scr_solid(x + move, y)) movespeed = 0;
}

void obj_player::scr_player_freefallprep() {
  move = key_left + key_right;
  if (!grounded) {
    hsp = move * movespeed;
    steer_slam();
    if (dir != xscale) {
      dir = xscale;
      movespeed = 0;
    }
    if (move == -xscale) {
      movespeed = 0;
      momemtum = false;
    }
    if (move != 0) xscale = move;
    vsp = std::min(vsp, 0.0);
  }
  frame_speed = 0.5;
  if (!at_last_frame()) return;
  state = states::freefall;
  sprite = shotgunAnim ? spr_shotgunjump3 : spr_bodyslamfall;
}

void obj_player::scr_player_freefall() {
  landAnim = true;
  if (reached(vsp, 2)) {
    leave_draught(1);
    if (vsp > 17) leave_copy();
    vsp += 0.5;
  }
  if (ended(spr_bodyslamstart)) sprite = spr_bodyslamfall;
  if (ended(spr_shotgunjump1)) sprite = spr_shotgunjump3;
  if (!grounded) {
    move = key_left + key_right;
    hsp = sprite == spr_rockethitwall ? 0 : move * movespeed;
    steer_slam();
    if (move != 0 && sprite != spr_poundcancel1) xscale = move;
  }

  const bool heavy_blow = gather_force();
  // Blocks that this frame's fall reaches break, and so do those up to 6 pixels below.
  const bool breaks_floor = touching<obj_destructibles>(x, y + vsp) || touching<obj_destructibles>(x, y + vsp + 6) ||
                            (heavy_blow && touching<obj_metalblock>(x, y + vsp));
  if (has_landed() && !breaks_floor) {
    if (scr_slope()) roll_down_slope();
    else land_slam(heavy_blow);
  }
  frame_speed = sprite == spr_bodyslamstart ? 0.4 : 0.35;
}

// A slam that rises again loses its force. A piledriver that bounces off an enemy keeps it.
bool obj_player::gather_force() {
  if (vsp > 0) ++freefallsmash;
  if (vsp < 0 && state == states::freefall) freefallsmash = no_force;
  if (freefallsmash < force_of_heavy_blow) return false;
  if (!superslameffectid) {
    auto& effect = make<obj_superslameffect>(x, y);
    effect.playerid = this;
    superslameffectid = effect;
  }
  return true;
}

void obj_player::roll_down_slope() {
  state = states::tumble;
  xscale = -sign(touching<obj_slope>(x, y + 1)->scale_x);
  sprite = spr_crouchslip;
  movespeed = freefallsmash > 20 ? 12 : 8;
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
