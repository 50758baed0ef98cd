// Throwing what the player carries: with a blow, or headlong into the ground. A held enemy throws itself as soon as
// the player shows the right picture of the move.

#include "player/moveset/throw.h"

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_swordhitbox)

// ---- The finishing blow ------------------------------------------------------------------------

// `movespeed` has the sign of its direction here.
void obj_player::scr_player_finishingblow() {
  hsp = movespeed;
  constexpr int blow_lands = 4;  // the picture
  const bool recoils = picture() >= blow_lands || sprite == spr_swingdingend;
  movespeed = recoils ? Approach(movespeed, -4 * xscale, 0.5) : Approach(movespeed, 0, 1);
  if (picture() == 0 && !exists<obj_swordhitbox>()) make<obj_swordhitbox>(x, y).playerid = this;
  frame_speed = 0.4;
  landAnim = false;
  if (grounded && xscale * movespeed > 3)
    if (auto* cloud = instance_create_unique<obj_dashcloud2>(x, y)) cloud->scale_x = xscale;
  leave_copy();
  if (!at_last_frame()) return;
  state = states::normal;
  movespeed = 0;
  railmovespeed = 4;  // the player slides on backwards, as if on a conveyor
  raildir = -xscale;
}

void obj_swordhitbox::create() { sprite = spr_swordhitbox; }

void obj_swordhitbox::step() {
  const bool strikes = playerid && (playerid->in(states::finishingblow, states::parry) ||
                                    playerid->sprite == spr_knightpep_attack);
  if (!strikes) return destroy(*this);
  scale_x = playerid->xscale;
  x = playerid->x;
  y = playerid->y;
}

// ---- The piledriver ----------------------------------------------------------------------------

static void steer_piledriver(obj_player& player, int direction) {
  player.move = direction;
  if (player.move == -player.dir) {
    player.dir = player.move;
    player.movespeed = 0;
  }
  player.hsp = player.move * player.movespeed;
}

static double next_speed_of_piledriver(const obj_player& player) {
  if (player.move == 0) return 0;
  return player.movespeed > 6 ? player.movespeed - 0.1 : std::min(player.movespeed + 0.5, 6.0);
}

void obj_player::scr_player_superslam() {
  const bool drives = sprite == spr_piledriver;  // otherwise the player has landed, and stands in the ground
  if (drives) gather_force();
  const bool heavy_blow = drives && strikes_heavily();
  steer_piledriver(*this, drives ? key_left + key_right : 0);
  if (vsp > 0) leave_copy();
  if (drives && vsp >= 0) {
    leave_draught(downwards);
    vsp += 0.5;
  }
  const bool breaks_floor =
      touching<obj_destructibles>(x, y + 1) || (heavy_blow && touching<obj_metalblock>(x, y + vsp));
  if (drives && has_landed() && !breaks_floor) land_piledriver(heavy_blow);
  if (ended(spr_piledriverland)) {  // the player hops out of the ground
    state = states::jump;
    vsp = -6;
  }
  movespeed = next_speed_of_piledriver(*this);
  if (character == "N" && move != 0) xscale = move;
  frame_speed = vsp < 0 ? 0.35 : 0.5;
}

void obj_player::land_piledriver(bool heavy_blow) {
  show(spr_piledriverland);
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  create_particle(x, y + 3, Puff::groundpound);
  create_particle(x, y, Puff::landing);
  make<obj_bangeffect>(x, y + 35).scale_x = xscale;
  shake(20, 40);
  hsp = 0;
  jumpAnim = true;
  if (heavy_blow) shake_all_off_their_feet();
}
