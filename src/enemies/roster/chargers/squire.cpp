#include "enemies/roster/chargers/squire.h"

#include "enemies/framework/hurtboxes.h"
#include "enemies/framework/older.h"
#include "frame/solids.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "sprites.h"
#include "transformations/rides/weenie.h"

DEFINE_KIND(obj_weeniesquire)
DEFINE_KIND(obj_weeniesquireOLD)

void obj_weeniesquire::create() {
  obj_baddie::create();
  sprite = idlespr;
}

void obj_weeniesquire::run_state() { state == states::punch ? gallop() : obj_baddie::run_state(); }

void obj_weeniesquire::gallop() {
  hsp = chargespeed * facing();
  chargespeed = std::min(chargespeed + 0.3, 24.0);
  smash_blocks_ahead();
  if (!touching<obj_solid>(x + hsp, y) || touching<obj_slope>(x + hsp, y)) return;
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x, y);
  be_thrown_back(8, 5);
  stunned = 80;
}

void obj_weeniesquire::decide() {
  const auto* player = first<obj_player1>();
  if (state == states::walk && chargebuffer <= 0 && player && sees(*player, breed->sight)) {
    face(*player);
    state = states::punch;
    show(spr_weeniesquire_charge);
    flash = true;
    chargebuffer = 80;
    chargespeed = 6;
  }
  if (state == states::punch && !hitboxcreate) strike_out(obj_forkhitbox::kind).sprite = spr_weeniesquire_hitbox;
  if (state != states::punch && chargebuffer > 0) --chargebuffer;
  angle = state == states::punch ? std::max(10 - chargespeed, 0.0) * 8 * facing() : 0;  // the steed rears at first
}

void obj_weeniesquire::leave_remains() {
  make<obj_weeniemount>(x, y);
  obj_baddie::leave_remains();
}

// ---- As he was ---------------------------------------------------------------------------------

void obj_weeniesquireOLD::create() {
  obj_baddie::create();
  groundpound = shakestun = parryable = false;
  auto& box = make<obj_baddiecollisionboxother>(x, y);
  box.baddieID = this;
  box.sprite = sprite;
}

void obj_weeniesquireOLD::run_state() {
  const auto* player = first<obj_player1>();
  if (!player) return;
  if (stun) return lie_dazed(*player);
  if (!hitboxcreate) strike_out(obj_forkhitbox::kind).sprite = spr_weeniesquire_hitbox;
  if (charges) return gallop();
  if (chargebuffer > 0) --chargebuffer;
  if (chargebuffer > 0 || !sees(*player, breed->sight)) return;
  charges = true;
  show(spr_weeniesquire_charge);
  movespeed = 1;
  vsp = -7;
  alarms[flight_copy] = 10;
}

void obj_weeniesquireOLD::gallop() {
  movespeed += 0.1;
  if (grounded) hsp = movespeed * facing();
  if (grounded && --dustbuffer <= 0) {
    dustbuffer = 20;
    make<obj_cloudeffect>(x, y + 43);
  }
  if (!touching<obj_solid>(x + hsp, y) || scr_slope()) return;
  make<obj_bumpeffect>(x + 30 * facing(), y);
  shake(10, 30);
  charges = false;
  stun = true;
  stunned = chargebuffer = 80;
  sprite = stunfallspr;
  vsp = -10;
}

void obj_weeniesquireOLD::lie_dazed(const obj_player& player) {
  hsp = stands() ? 0 : -5 * facing();
  if (--stunned > 0) return;
  face(player);
  stun = false;
  sprite = idlespr;
  hsp = 0;
  vsp = -5;
}

void obj_weeniesquireOLD::alarm(int which) {
  if (which != flight_copy) return obj_baddie::alarm(which);
  auto& copy = make<obj_afterimage>(x, y);
  copy.sprite = sprite;
  copy.scale_x = scale_x;
  flash = true;
  alarms[flash_ends] = 3;
  if (charges) alarms[flight_copy] = 10;
}

void obj_weeniesquireOLD::destroyed() {
  make<obj_weeniemount>(x, y);
  leave_remains();
}
