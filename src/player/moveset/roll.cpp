// Everything that rolls: out of a run, after a slip, and head over heels. All of them share the state `tumble`, and the
// pose tells which it is. Here, only the roll head over heels is called a tumble.

#include "frame/utilities.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blocks/timedgate.h"
#include "level/objects/movers/launchers.h"
#include "player/core/obstacles.h"
#include "player/moveset/shared.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

static bool tumbles(const obj_player& player) { return player.sprite == player.spr_tumble; }

// ---- In the air --------------------------------------------------------------------------------

static void slam_out_of_dive(obj_player& player) {
  player.state = states::freefall;
  player.show(player.spr_poundcancel1);
  player.dir = player.xscale;
  player.vsp = -6;
}

// Off an edge, a roll becomes a dive. Out of that, a press of jump begins a slam.
static void dive(obj_player& player) {
  if (player.grounded) {
    if (player.sprite == player.spr_dive) player.show(player.spr_machroll);
    return;
  }
  const bool rolls_off_edge = player.shows(player.spr_crouchslip, player.spr_machroll, player.spr_mach2jump,
                                           player.spr_backslide, player.spr_backslideland);
  if (rolls_off_edge) {
    player.vsp = 10;
    player.sprite = player.spr_dive;
    scr_event_soundeffect(player.snd_dive, player.x, player.y);
  }
  if (player.sprite == player.spr_dive && player.key_jump) slam_out_of_dive(player);
}

// ---- On the ground -----------------------------------------------------------------------------

// A tumble keeps a pace of its own, which the keys change a little.
static void roll_at_pace(obj_player& player) {
  double pace = 10;
  if (player.move == player.xscale) pace = 12;
  else if (player.move == -player.xscale) pace = 8;
  player.movespeed = Approach(player.movespeed, pace, 0.25);
}

// Goes on from one pose to the next. A fast roll ends on the back.
static void change_roll(obj_player& player) {
  if (player.sprite == player.spr_mach2jump && player.grounded) {
    player.show(player.spr_machroll);
  } else if (player.ended(player.spr_machroll) && !sunk_to(player.movespeed, 12)) {
    player.show(player.spr_backslideland);
  } else if (player.ended(player.spr_backslideland)) {
    player.sprite = player.spr_backslide;
  } else if (player.sprite == player.spr_Sjumpcancel && player.grounded) {
    player.sprite = spr_player_Sjumpcancelland;
  } else if (player.ended(spr_player_Sjumpcancelland)) {
    player.sprite = spr_player_Sjumpcancelslide;
  } else if (player.ended(player.spr_breakdance)) {
    player.puff(Puff::dash);
    player.movespeed = 12;
    player.sprite = player.spr_breakdancesuper;
  }
}

// Only a tumble can hop, and not while the cheese that has hurled the player still touches him.
static bool hops_in_tumble(const obj_player& player) {
  const bool can_hop = tumbles(player) && player.state != states::bump && player.hsp != 0;
  const bool wants_to_hop = player.input_buffer_jump > 0 && player.can_jump;
  if (!can_hop || !wants_to_hop || player.touches_hurler()) return false;
  return !player.touching<obj_pinballlauncher>() && !player.scr_solid(player.x, player.y - 16);
}

static void hop_in_tumble(obj_player& player) {
  make<obj_highjumpcloud2>(player.x, player.y).scale_x = player.xscale;
  player.vsp = player.jump_speed;
  player.frame = 0;
}

static bool roll_is_stopped(const obj_player& player) {
  if (player.touching<obj_timedgate>()) return true;
  const double next = player.x + player.hsp, beside = player.x + player.xscale;
  const bool breaks_through = player.touching<obj_rollblock>(next, player.y) ||
                              gives_way(player, player.hsp, 0, {Gives::breakable}) ||
                              (tumbles(player) && player.touching<obj_rattumble>(next, player.y));
  // A slope that meets the ceiling is a wall, too.
  return !breaks_through && player.scr_solid(beside, player.y) && !player.can_step_to(beside);
}

static void roll_into_wall(obj_player& player) {
  player.state = states::bump;
  player.hsp = player.movespeed = 0;
  if (!tumbles(player)) return player.splat();
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", player.x, player.y);
  player.landAnim = false;
  player.show(player.spr_tumbleend);
  player.hsp = -2 * player.xscale;
  player.vsp = -3;
  player.jumpstop = true;
}

// ---- The end of a roll -------------------------------------------------------------------------

static bool may_roll_out(const obj_player& player) {
  const bool rolls_on = player.key_down || player.crouchslipbuffer != 0 ||
                        player.shows(player.spr_tumble, player.spr_tumbleend, player.spr_breakdance);
  return !rolls_on && player.grounded && player.state != states::bump && player.has_headroom();
}

static void get_up_running(obj_player& player) {
  make<obj_jumpdust>(player.x, player.y).scale_x = player.xscale;
  player.state = state_of_run(player.movespeed);
  player.show(player.spr_rollgetup);
  scr_event_soundeffect(player.rollgetupsnd, player.x, player.y);
}

// Gets up into a run, a skid or a walk.
static void roll_out(obj_player& player) {
  if (player.key_attack) return get_up_running(player);
  const bool still_rises = player.vsp <= 0;  // on the ground, gravity keeps `vsp` above 0
  if (still_rises) return;  // and rolls on
  player.state = states::normal;
  if (sunk_to(player.movespeed, 6)) return;
  player.state = states::machslide;
  player.show(player.spr_machslidestart);
}

// ---- The frame ---------------------------------------------------------------------------------

static double frame_speed_of_roll(const obj_player& player) {
  const bool turns_with_speed = player.shows(player.spr_crouchslip, player.spr_breakdancesuper, player.spr_machroll,
                                             player.spr_tumble, player.spr_mach2jump);
  constexpr double one_picture_a_frame = 15;  // at this speed
  if (turns_with_speed) return player.movespeed / one_picture_a_frame;
  return player.ended(player.spr_Sjumpcancel) ? 0 : 0.35;
}

void obj_player::scr_player_tumble() {
  hsp = xscale * movespeed + ride_conveyor();
  move = key_left + key_right;
  if (tumbles(*this) && grounded) roll_at_pace(*this);
  dive(*this);
  constexpr double slowest_roll = 2;
  const bool may_stop = !tumbles(*this) && sprite != spr_breakdance;
  if (may_stop && sunk_to(movespeed, slowest_roll)) state = states::normal;
  change_roll(*this);
  const bool begins_slam = state == states::freefall;
  if (!begins_slam && roll_is_stopped(*this)) roll_into_wall(*this);

  cut_jump(2);
  if (stands() && !touches_hurler()) jumpstop = false;
  if (hops_in_tumble(*this)) hop_in_tumble(*this);
  if (crouchslipbuffer > 0) --crouchslipbuffer;
  if (may_roll_out(*this)) roll_out(*this);
  frame_speed = frame_speed_of_roll(*this);
  leave_cloud(obj_dashcloud::kind);
}
