// Slipping on a peel, and sliding on wet floors and currents.

#include "frame/utilities.h"
#include "level/objects/movers/water.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

// ---- On a peel ---------------------------------------------------------------------------------
// A slip has three parts, which the pose tells apart: the player flies off (spr_slipbanan1), bounces head over heels,
// and slides on his back until the speed is gone.

static bool bounces_in_slip(const obj_player& player) { return player.sprite == player.spr_rockethitwall; }
static bool is_on_back(const obj_player& player) { return player.sprite == player.spr_slipbanan2; }

static void slide_on_back(obj_player& player) {
  // A steep slope that ends at a wall would speed the player up for ever, and he could not get up.
  if (player.can_step_to(player.x + player.xscale)) player.scr_player_addslopemomentum(0.25, 0.75);
  if (player.grounded) {
    if (player.at_last_frame() && std::abs(player.hsp) < 2) player.state = states::normal;
    return;
  }
  sound_event_one_shot_3d("event:/sfx/pep/slip", player.x, player.y);  // off an edge: the player flies again
  constexpr int in_full_flight = 3;  // the picture
  player.sprite = player.spr_slipbanan1;
  player.frame = in_full_flight;
}

static void bounce_off_floor(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/pep/slipbump", player.x, player.y);
  player.sprite = player.spr_rockethitwall;
  player.vsp = -6;
  player.movespeed = Approach(player.movespeed, 0, 3);
  make<obj_bangeffect>(player.x, player.y + feet_below);
}

static void bounce_off_wall(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/pep/slipbump", player.x, player.y);
  if (player.sprite == player.spr_slipbanan1) player.movespeed = Approach(player.movespeed, 0, 3);
  player.sprite = player.spr_rockethitwall;
  make<obj_bangeffect>(player.x + 30, player.y);  // always on the player's right, whichever side the wall is on
  player.xscale = -player.xscale;
}

static void land_after_slip(obj_player& player) {
  const bool breaks_through = gives_way(player, 0, 1, {Gives::breakable, Gives::metal});
  if (breaks_through) return;
  if (!bounces_in_slip(player)) return bounce_off_floor(player);
  sound_event_one_shot_3d("event:/sfx/pep/slipend", player.x, player.y);
  player.show(player.spr_slipbanan2);
  player.frame_speed = 0.35;
}

void obj_player::scr_player_slipbanan() {
  hsp = xscale * movespeed;
  if (grounded) movespeed = Approach(movespeed, 0, 0.5);
  if (bounces_in_slip(*this)) frame_speed = 0.35;
  else play_once(0.35);

  if (is_on_back(*this)) slide_on_back(*this);
  else if (grounded && vsp > -1) land_after_slip(*this);
  if (faces_wall() && !scr_slope() && wall_at(x + sign(hsp), y)) bounce_off_wall(*this);
  if (is_stuck() && !is_on_back(*this)) duck();  // the player has flown into a low gap
}

// ---- On water ----------------------------------------------------------------------------------

static void splash(const obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/misc/waterslidesplash", player.x, player.y);
}

static void leave_wake(const obj_player& player, bool swims) {
  auto* wake = instance_create_unique<obj_slidecloud>(player.x, player.y);
  if (!wake) return;
  wake->scale_x = player.xscale;
  if (!swims) return;
  wake->sprite = spr_watereffect;
  splash(player);
}

// At the end of a current, the player flies off as from a peel.
static void fly_off_current(obj_player& player) {
  splash(player);
  sound_event_one_shot_3d("event:/sfx/pep/slip", player.x, player.y);
  player.state = states::slipbanan;
  player.show(player.spr_slipbanan1);
  player.vsp = -5;
}

// The slide goes on until the speed is gone, a wall throws the player up, or a current ends.
void obj_player::scr_player_slipnslide() {
  forget_poses();
  hsp = xscale * movespeed;
  be_safe_on_ride();
  if (sunk_to(movespeed, 0)) {
    state = states::normal;
    movespeed = scr_slope() ? 2 : 0;
    frame = 0;
  }
  if (faces_wall()) {
    state = states::jump;
    vsp = -14;
    jumpstop = true;
  }
  frame_speed = 0.35;

  const bool swims = touching<obj_current>(x, y + 1);
  if (grounded && movespeed > 1.5 && (swims || sprite == spr_slipnslide)) leave_wake(*this, swims);
  if (sprite == spr_slipnslide && swims) sprite = spr_currentplayer;
  if (sprite == spr_currentplayer && !swims) fly_off_current(*this);
}
