// What the player does on a level's gimmicks: peels, water, tubes, strings. Each gimmick puts him into its state.

#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/movers/water.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/form.h"

// ---- Slipping and sliding ----------------------------------------------------------------------

// A slip on a peel has three parts: the player flies off (spr_slipbanan1), bounces head over heels (spr_rockethitwall),
// and slides on his back (spr_slipbanan2) until the speed is gone.

static void slide_on_back(obj_player& player) {
  player.scr_player_addslopemomentum(0.25, 0.75);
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

static void fall_on_back(obj_player& player) {
  sound_event_one_shot_3d("event:/sfx/pep/slipend", player.x, player.y);
  player.show(player.spr_slipbanan2);
  player.frame_speed = 0.35;
}

static void land_after_slip(obj_player& player) {
  const bool breaks_through = player.touching<obj_metalblock>(player.x, player.y + 1) ||
                              player.touching<obj_destructibles>(player.x, player.y + 1);
  if (breaks_through) return;
  const bool has_bounced = player.sprite == player.spr_rockethitwall;
  if (has_bounced) fall_on_back(player);
  else bounce_off_floor(player);
}

void obj_player::scr_player_slipbanan() {
  hsp = xscale * movespeed;
  if (grounded) movespeed = Approach(movespeed, 0, 0.5);
  frame_speed = at_last_frame() && sprite != spr_rockethitwall ? 0 : 0.35;
  if (sprite == spr_slipbanan2) slide_on_back(*this);
  else if (grounded && vsp > -1) land_after_slip(*this);
  if (faces_wall() && !scr_slope() && wall_at(x + sign(hsp), y)) bounce_off_wall(*this);
  if (is_stuck() && sprite != spr_slipbanan2) duck();  // the player has flown into a low gap
}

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

// Sliding on wet floors and currents, until the speed is gone, a wall throws the player up, or a current ends.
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

// ---- Held by something -------------------------------------------------------------------------

void obj_player::scr_player_tube() {
  visible = false;
  sprite = spr_idle;
  vsp = tube_vsp;
}

void obj_player::scr_player_portal() {
  if (!ended(spr_pizzaportalentrancestart)) return;
  make<obj_pizzaportalfade>(x, y);
  state = states::freefall;
}

// Swinging on a string of cheese. The string decides when the player flies off.
void obj_player::scr_player_stringfall() {
  move = key_left + key_right;
  if (!stringid) return hand_over(*this, states::jump);
  sprite = spr_player_mrpinch;
  if (move != 0) movespeed = Approach(movespeed, 4 * move, 0.25);
  if (move == 0 || grounded) movespeed = Approach(movespeed, 0, 0.1);
  if (std::abs(movespeed) > 12) movespeed = Approach(movespeed, 0, movespeeddeccel);
  hsp = movespeed;
}

// ---- Spraying graffiti -------------------------------------------------------------------------

void obj_player::scr_player_graffiti() {
  hsp = 0;
  vsp = -grav;  // hang in the air before the wall
  frame_speed = 0.5;
  if (!at_last_frame()) return;
  state = tauntstoredisvavevar ? states::ratmount : states::normal;  // a taunt began this, and stored who taunts
  if (global.graffiticount >= global.graffitimax) make<obj_key>(x, y);
}
