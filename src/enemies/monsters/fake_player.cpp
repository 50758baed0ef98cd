/*
 * Replays the player's recorded way some frames late, with pictures to match. In each step the
 * chef first takes his place from the trail, then tests the ground there, and so walks, takes off
 * or flies. The fridge lets him out: it sets `global.chase` itself, which opens its door, and one
 * step later he appears.
 */
#include "enemies/monsters/fake_player.h"

#include "engine/draw.h"
#include "global.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/palette.h"
#include "sprites.h"

DEFINE_KIND(obj_fakevavazuz)
DEFINE_KIND(obj_fakevavazuzspawner)

obj_fakevavazuz::obj_fakevavazuz() {
  sprite = spr_fakevavazuz_chaseidle;
  mask = spr_player_mask;
  frame_speed = 0.35;
}

void obj_fakevavazuz::step() {
  const auto* player = first<obj_player1>();
  const double before = x;
  const auto place = player ? followqueue.follow(*player) : std::nullopt;  // also records the player's way
  if (place) {
    x = place->x;
    y = place->y;
    scale_x = place->facing;
    vsp = place->vsp;
    mask = place->mask;
  }
  grounded = scr_solid(x, y + 1);
  if (state == in_air) fly();
  else if (grounded) walk(x != before);
  else take_off();
}

void obj_fakevavazuz::draw() { draw::sprite(in_his_looks(sprite), frame, x, y, {.scale_x = scale_x}); }

void obj_fakevavazuz::walk(bool moves) {
  const bool still_lands = sprite == spr_fakevavazuz_chaseland && !at_last_frame();
  if (!still_lands) sprite = moves ? spr_fakevavazuz_chasewalk : spr_fakevavazuz_chaseidle;
  constexpr int left_foot = 2, right_foot = 7;  // frames in which it comes down
  constexpr int dust_below = 38;                // pixels
  const bool treads = sprite == spr_fakevavazuz_chasewalk && (picture() == left_foot || picture() == right_foot);
  // At 0.35 pictures a frame, a foot stays down for about three frames. `foot_was_down` lets only
  // the first of them raise dust.
  if (treads && !foot_was_down) create_particle(x, y + dust_below, Puff::step);
  foot_was_down = treads;
}

// The height on which the false chef stood before his jump. Without a floor close below him, it is his own.
static double height_of_floor(const obj_fakevavazuz& chef) {
  constexpr int deepest = 64;  // pixels
  // If the first solid spot is at `chef.y + 11`, `drop` stops at 10, and the cloud appears at
  // `chef.y + 10`.
  for (int drop = 0; drop < deepest; ++drop)
    if (chef.scr_solid(chef.x, chef.y + drop + 1)) return chef.y + drop;
  return chef.y;
}

void obj_fakevavazuz::take_off() {
  state = in_air;
  // `vsp` was copied from the trail, so its sign tells the player's jump from a step off a ledge.
  const bool jumps = vsp < 0;
  show(jumps ? spr_fakevavazuz_chasejumpstart : spr_fakevavazuz_chasefall);
  if (jumps) make<obj_highjumpcloud1>(x, height_of_floor(*this));
}

void obj_fakevavazuz::fly() {
  // Tested before the start of the jump, so that one step never skips from the start straight to
  // the fall.
  if (at_last_frame() && sprite == spr_fakevavazuz_chasejump) show(spr_fakevavazuz_chasefall);
  if (at_last_frame() && sprite == spr_fakevavazuz_chasejumpstart) show(spr_fakevavazuz_chasejump);
  if (!stands()) return;
  create_particle(x, y, Puff::landing);
  show(spr_fakevavazuz_chaseland);
  state = on_foot;
}

// ---- The fridge --------------------------------------------------------------------------------

obj_fakevavazuzspawner::obj_fakevavazuzspawner() {
  sprite = spr_fakevavazuzspawner;
  frame_speed = 0;
  depth = 10;
}

void obj_fakevavazuzspawner::create() { global.chase = false; }

void obj_fakevavazuzspawner::step() {
  // Tested before the release, which keeps door and chef a step apart. If the chef is gone while
  // `global.chase` still holds, the door opens again for a new one.
  if (!inst && released) {
    inst = make<obj_fakevavazuz>(x, y + 18);
  } else if (!inst && global.chase) {
    released = true;  // the false chef comes out in the next frame
    frame_speed = 0.35;
  }
  const auto* player = first<obj_player1>();
  const bool has_key = global.key_inv && player && player->state != states::keyget;  // and no longer holds it up
  if (global.panic || has_key) global.chase = true;
}

void obj_fakevavazuzspawner::animation_end() {
  frame = frame_speed = 0;
  released = false;
}
