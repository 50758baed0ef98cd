// The piledriver: the player drives the enemy that he carries headlong into the ground, and hops out of it.

#include <algorithm>

#include "player/core/obstacles.h"
#include "player/moveset/shared.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"

static void steer_piledriver(obj_player& player) {
  player.move = player.key_left + player.key_right;
  turn_in_fall(player);
  player.hsp = player.move * player.movespeed;
}

static double next_speed_of_piledriver(const obj_player& player) {
  constexpr double top_speed = 6;
  if (player.move == 0) return 0;
  return player.movespeed > top_speed ? player.movespeed - 0.1 : std::min(player.movespeed + 0.5, top_speed);
}

static void land_piledriver(obj_player& player) {
  player.show(player.spr_piledriverland);
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
  create_particle(player.x, player.y + 3, Puff::groundpound);
  create_particle(player.x, player.y, Puff::landing);
  make<obj_bangeffect>(player.x, player.y + 35).scale_x = player.xscale;
  shake(20, 40);
  player.hsp = 0;
  player.jumpAnim = true;
  if (player.strikes_heavily()) shake_all_off_their_feet();
}

// Whether the piledriver goes on through the floor. Plain blocks break underfoot, metal as far down as the fall leads.
static bool piledriver_breaks_floor(const obj_player& player) {
  return gives_way(player, 0, 1, {Gives::breakable}) ||
         (player.strikes_heavily() && gives_way(player, 0, player.vsp, {Gives::metal}));
}

// The player falls head first.
static void drive_down(obj_player& player) {
  steer_piledriver(player);
  if (player.vsp > 0) player.leave_copy();
  if (player.vsp >= 0) {
    leave_draught(player, downwards);
    player.vsp += 0.5;
  }
  if (player.has_landed() && !piledriver_breaks_floor(player)) land_piledriver(player);
}

// The player has landed on his head. When the pose ends, he hops out of the ground.
static void stick_in_ground(obj_player& player) {
  player.move = player.hsp = 0;
  if (player.vsp > 0) player.leave_copy();
  if (!player.ended(player.spr_piledriverland)) return;
  player.state = states::jump;
  player.vsp = -6;
}

void obj_player::scr_player_superslam() {
  gather_force(*this);  // also on the ground, so that metal breaks a moment after the landing
  if (sprite == spr_piledriver) drive_down(*this);
  else stick_in_ground(*this);
  movespeed = next_speed_of_piledriver(*this);
  if (is_prankster() && move != 0) xscale = move;
  frame_speed = vsp < 0 ? 0.35 : 0.5;
}
