// Rolling, sliding on the face, and falling out of a run, as in earlier editions. Only the console puts the player into
// these states.

#include "attic/player/forms.h"
#include "frame/added_rows.h"
#include "level/objects/blocks/blocks.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// On the ground the player gains speed step by step, in the air he has it at once.
static void gain_dash_pace(obj_player& player) {
  constexpr double top_speed = 10;
  if (!player.grounded) player.movespeed = top_speed;
  else if (player.movespeed < top_speed) player.movespeed = std::min(player.movespeed + 0.5, top_speed);
}

// ---- The roll ----------------------------------------------------------------------------------

static void jump_out_of_tumble(obj_player& player) {
  take_off(player, player.jump_speed);
  player.jumpstop = false;
  player.state = states::mach2;
  player.sprite = player.spr_mach2jump;
}

static void run_out_of_tumble(obj_player& player) {
  player.state = states::mach2;
  if (!player.grounded) player.sprite = player.spr_mach2jump;
}

static void bounce_off_wall(obj_player& player) {
  player.jumpstop = true;
  player.state = states::jump;
  player.vsp = -4;
  player.sprite = player.spr_suplexbump;
  make<obj_bumpeffect>(player.x + 10 * player.xscale, player.y + 10);
}

static void scr_player_dashtumble(obj_player& player) {
  player.landAnim = false;
  player.momemtum = true;
  player.dir = player.xscale;
  player.hsp = player.xscale * player.movespeed;
  gain_dash_pace(player);
  player.frame_speed = 0.35;
  const bool jumps = player.input_buffer_jump > 0 && player.grounded && !player.key_down;
  if (jumps) jump_out_of_tumble(player);
  else if (player.at_last_frame()) run_out_of_tumble(player);
  if (player.faces_wall()) bounce_off_wall(player);  // also out of a jump that has just begun
}

// ---- The slide on the face ---------------------------------------------------------------------

// Whether the next step ends at a wall that does not break, and is no slope
static bool meets_firm_wall(const obj_player& player) {
  const double next = player.x + player.hsp;
  return player.touching<obj_solid>(next, player.y) && !player.touching<obj_slope>(next, player.y) &&
         !player.touching<obj_destructibles>(next, player.y);
}

static void slip_out_of_faceplant(obj_player& player) {
  player.state = states::crouchslide;
  player.sprite = player.spr_crouchslip;
  player.movespeed = 15;
}

static void scr_player_faceplant(obj_player& player) {
  player.hsp = player.xscale * player.movespeed;
  player.move = player.key_left + player.key_right;
  gain_dash_pace(player);
  player.frame_speed = 0.35;
  if (player.at_last_frame()) player.state = player.key_attack ? states::mach2 : states::normal;
  if (player.key_down && player.stands()) slip_out_of_faceplant(player);
  if (meets_firm_wall(player)) player.crash(2.5, 3);
  player.leave_cloud(obj_dashcloud2::kind);
}

// ---- The fall ----------------------------------------------------------------------------------

static void jump_out_of_fall(obj_player& player) {
  player.input_buffer_jump = 0;
  player.hsp = 0;
  player.stompAnim = false;
  player.jumpstop = false;
  player.jumpAnim = true;
  go_into(player, states::handstandjump, spr_player_hanstandjump);
  create_particle(player.x, player.y, Puff::landing);
}

static void land_hard(obj_player& player) {
  player.state = states::freefallland;
  player.frame = 0;
  player.jumpstop = false;
  shake(20, 40);
  make<obj_bangeffect>(player.x, player.y + 35);
  create_particle(player.x, player.y, Puff::landing);
}

// A fall out of mach 3 keeps its way and its speed. In any other fall the keys steer, a frame late.
static void scr_player_machfreefall(obj_player& player) {
  static bool keeps_way = false;  // decided as the fall begins. One is enough, as one player plays
  const bool begins = player.prevstate != player.state;
  if (begins) keeps_way = player.prevstate == states::mach3;
  player.hsp = (keeps_way ? player.xscale : player.move) * player.movespeed;
  constexpr double out_of_run = 10, steered = 4;  // pixels a frame
  player.movespeed = keeps_way ? out_of_run : steered;
  player.move = player.key_left + player.key_right;
  player.sprite = spr_player_machfreefall;
  player.frame_speed = 0.5;
  if (player.scr_solid(player.x + player.xscale, player.y)) {
    player.fall_back(2.5, 2.5);
  } else if (presses_jump(player) && player.vsp > 0) {
    jump_out_of_fall(player);
  } else if (player.grounded) {
    land_hard(player);
  }
}

static const AddedRows<StateRow> tumbles = {
    {states::dashtumble, scr_player_dashtumble},
    {states::faceplant, scr_player_faceplant, traits::deadly | traits::rams},
    {states::machfreefall, scr_player_machfreefall, traits::attacks | traits::deadly | traits::trailed},
};
