// The jump off a ramp, which a run begins.

#include "level/objects/blocks/blocks.h"
#include "player/core/player.h"
#include "sprites.h"

static bool flies_into_wall(const obj_player& player) {
  const bool is_blocked = player.scr_solid(player.x + player.xscale, player.y) && !player.scr_slope();
  const double next = player.x + sign(player.hsp);
  return is_blocked && player.wall_at(next, player.y) && !player.touching<obj_destructibles>(next, player.y);
}

void obj_player::scr_player_trickjump() {
  hsp = movespeed * xscale;
  frame_speed = ended(spr_player_rampjump) ? 0 : 0.35;
  if (flies_into_wall(*this)) splat();
  if (ramp_buffer > 0) --ramp_buffer;
  if (!grounded || ramp_buffer > 0) return;
  frame_speed = 0.5;
  const bool runs_on = sprite == spr_player_rampjump;  // after a trick in the air, he lands hard
  if (runs_on) {
    state = reached(movespeed, 12) ? states::mach3 : states::mach2;
    sprite = spr_rollgetup;
  } else {
    state = states::freefallland;
    show(spr_bodyslamland);
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", x, y);
  }
}
