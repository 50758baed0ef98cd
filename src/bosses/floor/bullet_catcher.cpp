/*
 * Lets revolver bullets wear a thing down until it breaks. `take_bullet` takes damage from
 * `bullethit` and sets `flashbuffer`, which `step` counts down and `draw` reads to choose between
 * the flash and the usual look. The tin can adds its fall and one hop, and calls the base `step`
 * first so that its flash also ends.
 */
#include "bosses/floor/bullet_catcher.h"

#include "engine/draw.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/scenery/darkness.h"
#include "sprites.h"

DEFINE_KIND(BulletCatcher)
DEFINE_KIND(obj_targetguy)

void BulletCatcher::step() {
  if (flashbuffer > 0) --flashbuffer;
}

bool BulletCatcher::take_bullet(obj_pistolbullet& bullet) {
  flashbuffer = 8;
  if (bullet.giant()) shake(3, 3);
  make<obj_bangeffect>(bullet.x, bullet.y);
  bullethit -= bullet.damage();
  if (bullethit <= 0) {
    make<obj_parryeffect>(bullet.x, bullet.y);
    scr_sleep(30);
    sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
    destroy(*this);
  }
  return true;  // the bullet ends here
}

// The dark yard dims the thing, but not its flash.
void BulletCatcher::draw() {
  const draw::Look usual{.scale_x = scale_x, .tint = get_dark(white, *this), .alpha = alpha};
  const draw::Look flash{.scale_x = scale_x, .alpha = alpha, .effect = draw::flat(white)};
  draw::sprite(sprite, frame, x, y, flashbuffer > 0 ? flash : usual);
}

// ---- The tin can -------------------------------------------------------------------------------

obj_targetguy::obj_targetguy() {
  sprite = spr_target_dummy;
  frame_speed = 0;
}

void obj_targetguy::create() { frame = chance_of_looks.whole(0, 1); }

void obj_targetguy::step() {
  BulletCatcher::step();
  const bool is_in_ceiling = touching<obj_solid>();
  if (is_in_ceiling) {  // falls through
    y += vsp;
    gain_fall_speed();
    return;
  }
  // `grounded` is compared before and after the collision, so only the frame of touchdown counts.
  // A can at rest would otherwise raise `bounce` in each frame.
  const bool was_grounded = grounded;
  scr_collide();
  const bool has_landed = grounded && !was_grounded;
  if (!has_landed) return;
  ++bounce;
  if (bounce > 1) return;  // it hops once
  vsp = -5;
  create_particle(x, y + 30, Puff::landing);
}

void obj_targetguy::destroyed() {
  // The minus sends the eight pieces upwards, each at 5 to 11 pixels a frame.
  for (int i = 0; i < 8; ++i) create_debris(x, y, spr_vigilante_tindebris).vsp = -chance_of_looks.whole(5, 11);
}
