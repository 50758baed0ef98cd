#include "transformations/small_bomb.h"

#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blows/blasts.h"
#include "level/objects/movers/conveyors.h"
#include "sprites.h"
#include "transformations/form.h"

DEFINE_KIND(obj_bomb)
DEFINE_KIND(obj_bombdelete)
DEFINE_KIND(obj_noisebombspawner)

static void lob_bomb(double x, double y, double hsp, double vsp) {
  auto& bomb = make<obj_bomb>(x, y);
  bomb.hsp = hsp;
  bomb.vsp = vsp;
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", x, y);
}

obj_bomb::obj_bomb() {
  sprite = spr_bomblit;
  frame_speed = 0.35;
}

void obj_bomb::add_touches(Kind& kind) { add_touch_rows<obj_bomb, obj_bomb, obj_bombexplosion>(kind); }

void obj_bomb::step() {
  --countdown;
  if (countdown <= 0 || first_in<obj_ratblock>(box().grown(1))) return destroy(*this);
  if (touching<obj_solid>(x, y + 1)) hsp = 0;
  if (const auto* rail = touching<obj_railparent>(x, y + 1)) hsp = rail->movespeed * rail->dir;
  // `scr_collide` speeds up no fall beyond 10 pixels a frame. The bomb is heavier, and falls at up to 12.
  constexpr double usual_top = 10, own_top = 12;
  if (vsp >= usual_top && vsp < own_top) vsp += grav;
  scr_collide();
}

void obj_bomb::touch(Instance&) { destroy(*this); }
void obj_bomb::destroyed() { make<obj_bombexplosion>(x, y); }

// ---- From a station ------------------------------------------------------------------------------

obj_bombdelete::obj_bombdelete() {
  sprite = spr_bombdelete;
  frame_speed = 0.35;
  depth = 99;
}

void obj_bombdelete::step() {
  const auto* player = first<obj_player1>();
  const bool is_carried = player && wears(*player, states::bombdelete);
  if (!is_carried || exists<obj_bomb>()) collide = false;  // the station has a new bomb
  visible = !collide;
}

void obj_bombdelete::touch(obj_player& player) {
  const bool dashes = player.is(traits::grabs) && player.state != states::punch;  // an uppercut takes no bomb
  if (collide || !dashes) return;
  player.state = states::bombdelete;
  player.input_buffer_slap = 0;
  collide = true;
  sound_event_one_shot_3d("event:/sfx/noise/bombbounce", x, y);
}

// The player carries a small bomb. He can throw it, but not jump.
void obj_player::scr_player_bombdelete() {
  sprite = spr_bombpeprun;
  frame_speed = 0.35;
  hsp = move * movespeed;  // by the keys of the last frame
  move = key_left + key_right;
  if (dir != xscale) {
    dir = xscale;
    movespeed = 2;
  }
  if (move != 0) xscale = move;
  constexpr double walk = 5, slowest_run = 6;  // a run that ended at the station slows down bit by bit
  if (move == 0) movespeed = 0;
  else if (movespeed >= slowest_run) movespeed -= 0.1;
  else movespeed = std::min(movespeed + 0.5, walk);
  if (!key_slap2) return;
  state = states::normal;
  input_buffer_slap = 0;
  lob_bomb(x, y, 10 * xscale, -8);
}

// ---- From a thrower ------------------------------------------------------------------------------

obj_noisebombspawner::obj_noisebombspawner() {
  sprite = spr_noisebombspawner;
  mask = spr_player_mask;
  frame_speed = 0.35;
}

void obj_noisebombspawner::step() {
  constexpr int throws = 2;  // the picture
  if (picture() == throws && canthrowbomb) lob_bomb(x + 10 * scale_x, y - 20, 4 * scale_x, -5);
  canthrowbomb = !exists<obj_bomb>();
  frame_speed = at_last_frame() && !canthrowbomb ? 0 : 0.35;
}
