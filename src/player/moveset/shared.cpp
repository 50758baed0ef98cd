// What several moves do in the same way.

#include "player/moveset/shared.h"

#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/movers/water.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- Poses -------------------------------------------------------------------------------------

void obj_player::play_once(double speed) { frame_speed = at_last_frame() ? 0 : speed; }

void obj_player::forget_poses() {
  jumpAnim = crouchAnim = true;
  landAnim = false;
}

// Shows the poses in random order, and each once before any comes again.
void obj_player::randomize_animations(std::initializer_list<Sprite> poses) {
  const auto was_shown = [this](Sprite pose) { return std::ranges::count(animlist, pose) > 0; };
  if (std::ranges::all_of(poses, was_shown)) animlist.clear();
  do {
    sprite = chance.one_of(poses);
  } while (was_shown(sprite));
  animlist.push_back(sprite);
}

// ---- Dust, copies and flames -------------------------------------------------------------------

void obj_player::puff(Puff kind) {
  particle_set_scale(kind, xscale, 1);
  create_particle(x, y, kind);
}

static void whirl_up_dust(obj_player& player) {
  const Point at{player.x + chance_of_looks.whole(-25, 25), player.y + chance_of_looks.whole(-10, 35)};
  create_particle(at.x, at.y, Puff::step);
}

static void cut_through_air(obj_player& player, Draught way) {
  auto& flash_of_air = make<obj_parryeffect>(player.x, player.y);
  flash_of_air.sprite = spr_piledrivereffect;
  flash_of_air.scale_y = way;
}

void leave_draught(obj_player& player, Draught way) {
  if (wait_out(player.steppybuffer, 8)) whirl_up_dust(player);
  const bool falls_slowly = way == downwards && player.vsp <= fast_fall;
  if (!falls_slowly && wait_out(player.piledrivereffect, 15)) cut_through_air(player, way);
}

void leave_flames(obj_player& player, int pause) {
  if (!wait_out(player.flamecloud_buffer, pause)) return;
  auto& flames = make<obj_dashcloud>(player.x, player.y);
  flames.sprite = spr_flamecloud;
  flames.scale_x = player.xscale;
}

void obj_player::leave_copy() {
  if (!wait_out(punch_afterimage, 5)) return;
  auto& copy = create_mach3effect(x, y, sprite, frame, true);
  copy.playerid = this;
  copy.scale_x = xscale;
}

void obj_player::leave_cloud(Kind& cloud, Sprite on_water) {
  if (!grounded || dashcloudid) return;
  Instance& dust = make(cloud, x, y);
  dust.scale_x = xscale;
  if (on_water && touching<obj_water>(x, y + 1)) dust.sprite = on_water;
  dashcloudid = dust;
}

// ---- Ground and walls --------------------------------------------------------------------------

double obj_player::conveyor_speed() const {
  const auto* rail = touching<obj_railparent>(x, y + 1);
  return rail ? rail->movespeed * rail->dir : 0;
}

// The speed stays after the conveyor's end. The player's step lets it fade then.
double obj_player::ride_conveyor() {
  if (const auto* rail = touching<obj_railparent>(x, y + 1)) {
    railmovespeed = rail->movespeed;
    raildir = rail->dir;
  }
  return railmovespeed * raildir;
}

// False when the player has stopped on metal that has just broken: then he stands on nothing.
bool obj_player::has_landed() const { return stands() && (platformid || scr_solid(x, y + 1)); }

bool obj_player::wall_at(double at_x, double at_y) const {
  return touching<obj_solid>(at_x, at_y) || scr_solid_slope(at_x, at_y);
}

bool obj_player::can_step_to(double at_x) const {
  for (int rise = 1; rise <= 4; ++rise)
    if (!scr_solid(at_x, y - rise)) return true;
  return false;
}

bool obj_player::step_up() {
  const int highest = vsp >= 0 ? 32 : 22;  // pixels; less while the player rises
  const bool is_too_high = ledge_bump(highest);  // if it is not, the player is on it now
  return !is_too_high;
}

bool obj_player::faces_wall() const {
  const double ahead = x + xscale;
  const bool slope_leads_up = touching<obj_slope>(ahead, y) && !scr_solid_slope(ahead, y);
  return scr_solid(ahead, y) && !touching<obj_destructibles>(ahead, y) && !slope_leads_up;
}

bool obj_player::is_stuck() const { return first_in<obj_solid>(spr_player_mask->box.moved(pixel(x), pixel(y))); }

bool obj_player::has_headroom() const { return !scr_solid(x, y - 16) && !scr_solid(x, y - 32); }

bool obj_player::has_room_to_run() const {
  return has_headroom() && !scr_solid(x - 27, y - 32) && !scr_solid(x + 27, y - 32);
}

// ---- Jumps -------------------------------------------------------------------------------------

// Uses up the press, and gives the jump its sound and its speed.
static void rise_in_jump(obj_player& player) {
  player.input_buffer_jump = 0;
  scr_event_soundeffect(player.jumpsnd, player.x, player.y);
  player.vsp = player.jump_speed;
}

void obj_player::leap(Sprite pose) {
  rise_in_jump(*this);
  show(pose);
}

void obj_player::jump_off() {
  rise_in_jump(*this);
  const Sprite without_shotgun = global.pistol ? spr_player_pistoljump1 : spr_jump;
  if (sprite != spr_shotgunshoot) show(shotgunAnim ? spr_shotgunjump : without_shotgun);
  puff(Puff::jumpcloud);
  jumpAnim = true;
  jumpstop = false;
}

void obj_player::cut_jump(double by) {
  constexpr double speed_at_rest = 0.5;  // gravity gives it to a player who stands
  const bool rises = vsp < speed_at_rest;
  if (!rises || key_jump2 || jumpstop || stompAnim) return;
  vsp /= by;
  jumpstop = true;
}

void stop_at_ceiling(obj_player& player) {
  if (player.jumpstop || !player.scr_solid(player.x, player.y - 1)) return;
  player.vsp = player.grav;
  player.jumpstop = true;
}

// ---- Other moves that start from many ----------------------------------------------------------

void obj_player::duck() {
  state = states::crouch;
  landAnim = false;
  crouchAnim = true;
  frame = 0;
  idle = 0;  // the player gets bored only after a new wait
}

void break_into_run(obj_player& player) {
  player.state = states::mach2;
  player.show(player.spr_mach1);
  player.movespeed = std::max(player.movespeed, 6.0);
}

void remember_taunt(obj_player& player) {
  if (player.key_taunt2) player.input_finisher_buffer = 60;
}

static void begin_uppercut(obj_player& player, double rise) {
  player.state = states::punch;
  player.show(player.spr_breakdanceuppercut);
  scr_event_soundeffect(player.snd_uppercut, player.x, player.y);
  player.vsp = rise;
  player.movespeed = player.hsp;
  player.puff(Puff::jumpcloud);
}

static void begin_grab_dash(obj_player& player, Sprite pose, double speed) {
  player.state = states::handstandjump;
  player.show(pose);
  scr_event_soundeffect(player.suplexdashsnd, player.x, player.y);
  player.movespeed = speed;
  player.puff(Puff::dash);
}

void attack(obj_player& player, const GrabOrUppercut& with) {
  if (player.input_buffer_slap <= 0 || player.shotgunAnim || global.pistol) return;
  player.input_buffer_slap = 0;
  if (player.key_up) begin_uppercut(player, with.uppercut);
  else begin_grab_dash(player, with.dash, with.speed);
}

// ---- Speed -------------------------------------------------------------------------------------

// A walk never settles at one speed: it rises to 8, falls back to 6 and rises again. A faster player, out of a run,
// keeps his speed.
void gain_pace(obj_player& player) {
  constexpr double top_of_walk = 8, falls_back_to = 6, slowest_run = 9;
  if (!reached(player.movespeed, top_of_walk)) player.movespeed += 0.5;
  else if (!reached(player.movespeed, slowest_run)) player.movespeed = falls_back_to;
}

void lose_pace_above(obj_player& player, double speed) {
  if (!sunk_to(player.movespeed, speed)) player.movespeed -= 0.1;
}

void slow_down_after_turn(obj_player& player) {
  if (player.dir == player.xscale) return;
  player.dir = player.xscale;
  player.movespeed = 2;
  player.facehurt = false;
}

// `dir` is the way in which the present speed was gained.
void turn_in_fall(obj_player& player) {
  if (player.move == 0 || player.move == player.dir) return;
  player.dir = player.move;
  player.movespeed = 0;
}

void drift_back(obj_player& player, double speed) {
  player.railmovespeed = speed;
  player.raildir = -player.xscale;
}

// The player's legs whirl from a speed of 6 on, and for one frame on the way there, at exactly 3.
double frame_speed_of_steps(double speed) {
  if (speed < 3) return 0.35;
  const bool legs_whirl = speed == 3 || speed >= 6;
  return legs_whirl ? 0.6 : 0.45;
}
