// The jump off a ramp, which a run begins.

#include "level/objects/blocks/blocks.h"
#include "player/moveset/shared.h"
#include "sprites.h"

static bool flies_into_wall(const obj_player& player) {
  const bool is_blocked = player.scr_solid(player.x + player.xscale, player.y) && !player.scr_slope();
  const double next = player.x + sign(player.hsp);
  return is_blocked && player.wall_at(next, player.y) && !player.touching<obj_destructibles>(next, player.y);
}

// The player runs on, or lands hard if he shows another pose than that of the jump.
static void land_off_ramp(obj_player& player) {
  player.frame_speed = 0.5;
  if (player.sprite == spr_player_rampjump) {
    player.state = state_of_run(player.movespeed);
    player.sprite = player.spr_rollgetup;
  } else {
    player.state = states::freefallland;
    player.show(player.spr_bodyslamland);
    sound_event_one_shot_3d("event:/sfx/pep/groundpound", player.x, player.y);
  }
}

void obj_player::scr_player_trickjump() {
  hsp = movespeed * xscale;
  frame_speed = ended(spr_player_rampjump) ? 0 : 0.35;
  if (flies_into_wall(*this)) splat();
  if (ramp_buffer > 0) --ramp_buffer;
  if (grounded && ramp_buffer <= 0) land_off_ramp(*this);
}
