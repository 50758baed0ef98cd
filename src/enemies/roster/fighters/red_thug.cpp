#include "enemies/framework/hurtboxes.h"
#include "enemies/roster/fighters/thugs.h"
#include "sprites.h"

DEFINE_KIND(obj_thug_red)

static constexpr int rests_for = 60;  // frames after a punch, counted by `bombreset`

// One state can lead to the next within the same frame.
void obj_thug_red::think(const obj_player& player) {
  stand_or_chase();
  if (on_guard() && sees(player, {.width = 150, .height = 60, .plumb = true})) {
    face(player);
    wind_up();
  }
  if (state == states::chase) {
    close_in(player, /*stops_within=*/64);
    if (bombreset <= 0 && grounded && sees(player, breed->sight)) wind_up();
    jump_obstacles(player);
  }
  if (state == states::charge) punch_after_wind_up();
  if (state == states::punch) dash();
}

void obj_thug_red::punch_after_wind_up() {
  bombreset = rests_for;  // also if a blow breaks the punch off
  if (sprite != spr_shrimp_punch) show(spr_shrimp_punch);
  if (attack_count > 0) {
    --attack_count;
    return;
  }
  state = states::punch;
  attackspeed = 10;
}

void obj_thug_red::dash() {
  if (!hitboxcreate) {
    sound_event_one_shot_3d("event:/sfx/enemies/minijohnpunch", x, y);
    strike_out(obj_forkhitbox::kind);
  }
  hsp = attackspeed * facing();
  smash_blocks_ahead();
  if (attackspeed > 0) {
    attackspeed -= 0.3;
    return;
  }
  bombreset = rests_for;
  walk_on();
}

void obj_thug_red::touch(obj_parryhitbox& parry) {
  constexpr double comes_out = 8, goes_back = 12;  // frames of the punch
  const bool fist_is_out = frame > comes_out && frame < goes_back;
  if (state == states::punch && fist_is_out) parry.parry(*this);
}

// An elite's rage: it throws a knife.
void obj_thug_red::start_rage(const obj_player& player) {
  obj_baddie::start_rage(player);
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", x, y);
  shot = false;
}

void obj_thug_red::rage() {
  hsp = 0;
  if (picture() == breed->throws.frame && !shot) {
    shot = true;
    let_go();
  }
  if (at_last_frame()) end_rage();
}
