/*
 * Fades a logo in, holds it until the alarm, then fades it out and destroys it.
 */
#include "story/films/logos.h"

#include "frame/utilities.h"
#include "input/bindings.h"
#include "sprites.h"

DEFINE_KIND(obj_logoprop)

void obj_logoprop::create() {
  sprite = spr_intro_quillfen;
  alpha = 0;
  alarms[fades_out] = 150;
}

void obj_logoprop::step() {
  // Moves before the test below: alpha starts at 0, which would otherwise end the logo in its
  // first step.
  alpha = Approach(alpha, fadein ? 1 : 0, 0.03);
  const bool has_faded = sunk_to(alpha, 0), is_skipped = pressed(bind::menu_select) || pressed(bind::menu_start);
  if (has_faded || is_skipped) destroy(*this);
}
