/*
 * Fades a picture in and out until it ends or a key cuts it short, and drops the title to a floor
 * where it bounces once.
 */
#include "menus/logos.h"

#include "frame/utilities.h"
#include "input/bindings.h"
#include "presentation/camera.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_logoprop)
DEFINE_KIND(obj_title)

void obj_logoprop::create() {
  sprite = spr_intro_quillfen;
  alpha = 0;
  alarms[0] = 150;
}

void obj_logoprop::alarm(int) { fadein = false; }

void obj_logoprop::step() {
  alpha = Approach(alpha, fadein ? 1 : 0, 0.03);
  // Tested after the change, because alpha begins at 0 and would otherwise count as faded out at
  // once.
  if (sunk_to(alpha, 0) || pressed(bind::menu_select) || pressed(bind::menu_start)) destroy(*this);
}

void obj_title::create() { sprite = spr_title; }

void obj_title::step() {
  constexpr double floor = 112;
  if (!collide) return;
  if (vsp < 20) vsp += grav;
  y += vsp;
  if (y <= floor) return;
  y = floor;
  vsp = 0;
  // Only the first landing goes on to the bounce and debris. Later ones just hold the title on the
  // floor.
  if (std::exchange(grounded, true)) return;

  vsp = -6;
  const double left = x - sprite->origin_x, bottom = y - sprite->origin_y + sprite->height;
  for (int piece = 0; piece < 8; ++piece) scatter_debris(left + chance.real(0, sprite->width), bottom, spr_debris);
  shake(3, 3);
}
