// Aiming and shooting a pistol, as in earlier editions. The player stands while he aims, and slides while he shoots.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// ---- Aiming ------------------------------------------------------------------------------------

static Sprite pose_of_shot(const obj_player& player) {
  // The aim ends when up is let go, so a level shot comes only from pressing shoot in that very
  // frame.
  if (!player.key_up) return spr_player_pistol;
  return player.move != 0 ? spr_player_shootdiagonal : spr_player_shootup;
}

static void scr_player_pistolaim(obj_player& player) {
  player.forget_poses();
  player.hsp = player.movespeed = 0;
  face_keys(player);
  player.sprite = player.move != 0 ? spr_player_aimdiagonal : spr_player_aimup;
  player.frame_speed = player.at_last_frame() ? 0 : 0.45;
  // The order matters: falling comes before shooting, and shooting before letting go of up, so a
  // shot in the frame of release still counts.
  if (!player.grounded) go_into(player, states::jump, player.spr_fall);
  else if (player.shoot && player.key_shoot2) go_into(player, states::pistol, pose_of_shot(player));
  else if (!player.key_up) go_into(player, states::normal, player.spr_idle);
}

// ---- Shooting ----------------------------------------------------------------------------------

static void slide_on(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.move = player.key_left + player.key_right;
  player.frame_speed = 0.35;
  constexpr double top_speed = 10, dust_from = 4;
  // The aim leaves a speed of 0, so dust starts after 27 frames (4.05). The check comes before the
  // gain, so the speed ends slightly above the top, at about 10.05.
  if (player.movespeed < top_speed) player.movespeed += 0.15;
  if (player.movespeed > dust_from) player.leave_cloud(obj_slidecloud::kind);
}

static void jump_off_while_shooting(obj_player& player) {
  // Down blocks the jump, so pressing both on the ground ducks instead.
  if (!player.key_jump || !player.grounded || player.key_down) return;
  go_into(player, states::tumble, player.spr_mach2jump);
  player.vsp = player.jump_speed;
}

static void bounce_off_wall_while_shooting(obj_player& player) {
  // The step up is tried only at a wall, and if it succeeds, the player slides on without a
  // bounce.
  if (!meets_wall(player, player.xscale, {Gives::breakable}) || player.step_up()) return;
  go_into(player, states::jump, player.spr_suplexbump);
  make<obj_bumpeffect>(player.x + 10 * player.xscale, player.y + 10);
  // Replaces the speed of a jump that began in this same frame.
  player.vsp = -4;
}

static void duck_while_shooting(obj_player& player) {
  if (!player.key_down || !player.grounded) return;
  go_into(player, states::crouchslide, player.spr_crouchslip);
  // Comes on top of the slide's speed without a cap: 9 becomes 12.
  player.movespeed += 3;
}

static void turn_while_shooting(obj_player& player) {
  // Left and right held together add up to 0, which does not count as turning.
  if (player.move != -player.xscale) return;
  if (player.grounded) go_into(player, states::normal, player.spr_idle);
  else go_into(player, states::jump, player.spr_suplexcancel);
}

// The shot ends with its picture, or with one of these moves. If two happen at once, both count, and the later one in
// this order decides the player's state.
static void scr_player_pistol(obj_player& player) {
  slide_on(player);
  // Comes before the moves below, so that each of them can still replace the state chosen here.
  if (player.at_last_frame()) player.state = player.grounded && player.key_attack ? states::mach2 : states::normal;
  jump_off_while_shooting(player);
  bounce_off_wall_while_shooting(player);
  duck_while_shooting(player);
  turn_while_shooting(player);
}

static const AddedRows<StateRow> pistol = {
    {states::pistolaim, scr_player_pistolaim},
    {states::pistol, scr_player_pistol, traits::low},
};
