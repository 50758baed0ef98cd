// The moves that only the copy itself makes: the super jump from wall to wall, and the throw of its head.

#include "bosses/copy/fakepep.h"
#include "enemies/framework/hurtboxes.h"
#include "frame/utilities.h"
#include "sprites.h"

// ---- The super jump ----------------------------------------------------------------------------

void obj_fakepepboss::start_super_jump() {
  hsp = 0;
  superjumpdir = up;
  superjumpbounce = 3;
  state = states::Sjumpprep;
  show(spr_fakevavazuz_superjumpstart);
}

// The copy strikes in flight, and still while it begins to turn.
bool obj_fakepepboss::strikes_in_super_jump() const {
  constexpr int has_turned = 11;  // drawing
  return state == states::Sjump || (state == states::Sjumpprep && picture() < has_turned);
}

void obj_fakepepboss::scr_fakepepboss_Sjumpprep() {
  hsp = vsp = 0;
  if (!at_last_frame()) return;
  take_off();
  show(superjumpdir == up ? spr_fakevavazuz_superjump : spr_fakevavazuz_superjumpdown);
}

// The copy flies up, down, up and down again, and turns at the side walls. As soon as the ceiling or the floor is near
// enough, the copy is put there.
void obj_fakepepboss::scr_fakepepboss_Sjump() {
  if (!hitboxID) {
    auto& force = strike_out(obj_forkhitbox::kind);
    force.mask = sprite;
    hitboxID = force;
  }
  hsp = 11 * facing();
  vsp = 22 * superjumpdir;
  show_flight();
  const bool meets_side_wall = scr_solid(x + facing(), y);
  if (meets_side_wall) {
    scale_x = -scale_x;
    hsp = -hsp;
    return;
  }
  const int near_enough = superjumpdir == up ? 75 : 180;  // pixels
  for (int way = 0; way < near_enough; ++way) {
    if (!scr_solid(x, y + superjumpdir * (way + 1))) continue;
    y += superjumpdir * way;
    return end_leap();
  }
}

// The copy has reached the ceiling or the floor. After three turns, that is the floor, and the super jump ends.
void obj_fakepepboss::end_leap() {
  hsp = vsp = 0;
  if (superjumpbounce > 0) {
    --superjumpbounce;
    return bounce_back();
  }
  state = states::walk;
  show(spr_fakevavazuz_idle);
}

// The copy splashes against the floor or the ceiling, and flies back.
void obj_fakepepboss::bounce_back() {
  const Place place = superjumpdir == up ? on_ceiling : on_floor;
  drip(place, 10);
  splash(place);
  superjumpdir = superjumpdir == up ? down : up;
  state = states::Sjumpprep;
  show(superjumpdir == up ? spr_fakevavazuz_superjumpstart : spr_fakevavazuz_superjumpdownstart);
  constexpr int crouches = 7;  // drawing. A bounce leaves out those before it
  frame = crouches;
  face_player();
}

// ---- The head ----------------------------------------------------------------------------------

// The copy throws its head, runs after it, and puts it on again.
void obj_fakepepboss::scr_fakepepboss_throwing() {
  if (pulls_at_head()) return throw_own_head();
  if (runs_headless()) return run_to_head();
  if (at_last_frame()) state = states::walk;
}

void obj_fakepepboss::throw_own_head() {
  if (!lets_go_of_head()) face_player();
  else if (!headID) headID = throw_head(*this);
  if (!at_last_frame()) return;
  repeat_last(*this);
  const bool head_flies = headID && (headID->thrown || !headID->stands());
  if (!head_flies) start_headless_run();
}

void obj_fakepepboss::run_to_head() {
  const bool way_is_free = flail(0.5, 20);
  const bool head_lies_ahead = headID && (x - headID->x) * facing() < 0;
  if (head_lies_ahead && way_is_free) return;
  if (headID) remove(*headID);
  hsp = 0;
  show(spr_fakevavazuz_gethead);
}
