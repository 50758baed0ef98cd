// What the player does on a level's gimmicks: peels, water, tubes, strings. Each gimmick puts him into its state.

#include "player/moveset/gimmicks.h"

#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/movers/water.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_playerbomb)

// ---- Slipping and sliding ----------------------------------------------------------------------

// After slipping on a peel, the player tumbles, bounces, and slides on his back until the speed is gone.
void obj_player::scr_player_slipbanan() {
  hsp = xscale * movespeed;
  if (grounded) movespeed = Approach(movespeed, 0, 0.5);
  frame_speed = at_last_frame() && sprite != spr_rockethitwall ? 0 : 0.35;
  if (sprite == spr_slipbanan2) {
    scr_player_addslopemomentum(0.25, 0.75);
    if (!grounded) {
      sound_event_one_shot_3d("event:/sfx/pep/slip", x, y);
      sprite = spr_slipbanan1;
      frame = 3;
    }
  }
  const bool breaks_through = touching<obj_metalblock>(x, y + 1) || touching<obj_destructibles>(x, y + 1);
  if (grounded && vsp > -1 && sprite != spr_slipbanan2 && !breaks_through) {
    if (sprite == spr_rockethitwall) {
      sound_event_one_shot_3d("event:/sfx/pep/slipend", x, y);
      show(spr_slipbanan2);
      frame_speed = 0.35;
    } else {
      sound_event_one_shot_3d("event:/sfx/pep/slipbump", x, y);
      sprite = spr_rockethitwall;
      vsp = -6;
      movespeed = Approach(movespeed, 0, 3);
      make<obj_bangeffect>(x, y + feet_below);
    }
  }
  if (ended(spr_slipbanan2) && std::abs(hsp) < 2) state = states::normal;
  if (faces_wall() && !scr_slope() && wall_at(x + sign(hsp), y)) {
    sound_event_one_shot_3d("event:/sfx/pep/slipbump", x, y);
    if (sprite == spr_slipbanan1) movespeed = Approach(movespeed, 0, 3);
    sprite = spr_rockethitwall;
    make<obj_bangeffect>(x + 30, y);
    xscale = -xscale;
  }
  if (is_stuck() && sprite != spr_slipbanan2) duck();
}

// Sliding on wet floors and currents. Only a wall ends it.
void obj_player::scr_player_slipnslide() {
  forget_poses();
  hsp = xscale * movespeed;
  hurted = true;
  alarms[blink_off].stop();
  alarms[safety_ends] = 120;
  alarms[hurt_ends] = 60;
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

  auto splash = [this] { sound_event_one_shot_3d("event:/sfx/misc/waterslidesplash", x, y); };
  const bool swims = touching<obj_current>(x, y + 1);
  if (grounded && movespeed > 1.5 && (swims || sprite == spr_slipnslide))
    if (auto* cloud = instance_create_unique<obj_slidecloud>(x, y)) {
      cloud->scale_x = xscale;
      if (swims) {
        cloud->sprite = spr_watereffect;
        splash();
      }
    }
  if (sprite == spr_slipnslide && swims) sprite = spr_currentplayer;
  if (sprite == spr_currentplayer && !swims) {
    splash();
    sound_event_one_shot_3d("event:/sfx/pep/slip", x, y);
    state = states::slipbanan;
    show(spr_slipbanan1);
    vsp = -5;
  }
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
  state = tauntstoredisvavevar ? states::ratmount : states::normal;
  if (global.graffiticount >= global.graffitimax) make<obj_key>(x, y);
}

// ---- The kicked bomb ---------------------------------------------------------------------------

void obj_playerbomb::create() {
  sprite = spr_playerN_noisebombslide;
  mask = spr_player_mask;
  frame_speed = 0.35;
  depth = -10;
}

void obj_playerbomb::step() {
  hsp = scale_x * movespeed;
  const auto blocks = all_touching<obj_destructibles>(x + hsp, y);
  if (blocks.empty() && touching<obj_solid>(x + hsp, y)) return destroy(*this);
  for (auto& block : blocks) destroy(block);
  scr_collide();
}

void obj_playerbomb::touch(obj_baddie& enemy) {
  if (!enemy.invincible) destroy(*this);
}

void obj_playerbomb::destroyed() { make<obj_playerexplosion>(x, y); }
