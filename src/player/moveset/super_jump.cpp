// The super jump: the player charges it out of a run, shoots straight up through blocks and enemies, and hangs for a
// moment under the ceiling that stops him.

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "input/read.h"
#include "player/core/effects.h"
#include "player/core/obstacles.h"
#include "player/moveset/prankster.h"
#include "player/moveset/shared.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// ---- The charge --------------------------------------------------------------------------------

static Sprite pose_of_charge(const obj_player& player, double way) {
  if (way == 0) return player.spr_superjumppreplight;
  return way == player.xscale ? player.spr_superjumpright : player.spr_superjumpleft;
}

static void shoot_up(obj_player& player) {
  player.state = states::Sjump;
  make<obj_explosioneffect>(player.x, player.y);
  player.show(player.spr_superjump);
  player.vsp = -17;
}

// First the player brakes. Then he charges, and walks slowly, for as long as the key is held.
void obj_player::scr_player_Sjumpprep() {
  if (is_prankster()) return spend_charge(*this);  // he winds up without a run
  const double way = key_left + key_right;
  const bool brakes = sprite == spr_superjumpprep;
  move = brakes ? xscale : way;
  hsp = move * movespeed + conveyor_speed();
  frame_speed = 0.35;
  if (brakes) {
    movespeed = Approach(movespeed, 0, 1);
    if (!at_last_frame()) return;
    movespeed = 2;  // of the slow walk from now on
  }

  sprite = pose_of_charge(*this, way);
  const bool holds_key = scr_check_superjump(*this);
  if (!holds_key && grounded && has_headroom()) shoot_up(*this);
}

// ---- The rise ----------------------------------------------------------------------------------

static bool asks_to_dash_off(const obj_player& player) {
  const bool can_stop = player.is_chef() && !player.shows(player.spr_superspringplayer, player.spr_Sjumpcancelstart);
  return can_stop && (player.key_attack2 || player.input_buffer_slap > 0);
}

static void stop_rise(obj_player& player) {
  player.input_buffer_slap = 0;
  player.show(player.spr_Sjumpcancelstart);
  sound_event_one_shot_3d("event:/sfx/pep/superjumpcancel", player.x, player.y);
}

// The player hangs in the air for a moment, can still turn, and dashes off to the side at mach 3.
static void hang_and_dash_off(obj_player& player) {
  player.vsp = 0;
  if (player.move != 0) player.xscale = player.move;
  if (!player.at_last_frame()) return;
  player.state = states::mach3;
  player.jumpstop = true;
  player.vsp = -4;
  player.flash = true;
  player.movespeed = 13;
  player.show(player.spr_Sjumpcancel);
  auto& effect = make<obj_crazyrunothereffect>(player.x, player.y);
  effect.playerid = player;
  effect.scale_x = player.xscale;
}

// The prankster can steer his rise, and end it with a spin.
static void steer_rise(obj_player& player) {
  if (player.key_jump2) {
    spin_off(player);
    make<obj_jumpdust>(player.x, player.y).scale_x = player.xscale;
  }
  if (player.move != 0) player.hsp = 3 * player.move;
}

// In this state, the player's step does not move him. The script does, at its end.
void obj_player::scr_player_Sjump() {
  move = key_left + key_right;
  hsp = 0;
  jumpAnim = true;
  landAnim = crouchAnim = false;
  if (sprite == spr_superjump) leave_draught(*this, upwards);
  if (shows(spr_superjump, spr_superspringplayer)) vsp = sjumpvsp;
  sjumpvsp -= 0.1;

  const bool at_ceiling = scr_solid(x, y - 1) && !gives_way(*this, 0, -1, {Gives::breakable});
  if (at_ceiling) hit_ceiling(*this);
  else if (asks_to_dash_off(*this)) stop_rise(*this);
  if (sprite == spr_Sjumpcancelstart) hang_and_dash_off(*this);
  if (is_prankster()) steer_rise(*this);
  frame_speed = 0.5;
  scr_collide_player();
}

// ---- Under the ceiling -------------------------------------------------------------------------

void hit_ceiling(obj_player& player) {
  player.state = states::Sjumpland;
  if (player.shows(player.spr_superjump, player.spr_superspringplayer)) player.sprite = player.spr_superjumpland;
  player.frame = 0;
  shake(10, 30);
  for (auto& enemy : all<obj_baddie>())
    if (enemy.shaken()) {
      enemy.frame = 0;
      enemy.vsp = -7;
    }
  sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
}

void obj_player::scr_player_Sjumpland() {
  jumpAnim = true;
  landAnim = crouchAnim = false;
  movespeed = vsp = hsp = 0;
  constexpr int lets_go = 6;  // the picture
  if (!reached(frame, lets_go)) return;
  state = states::jump;
  sprite = spr_machfreefall;
  jumpAnim = false;
}
