#include "enemies/roster/tricksters/pineapple.h"

#include "enemies/framework/hurtboxes.h"
#include "frame/utilities.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_coolpineapple)

// `backbreaker` is the state of a taunt: the player's, and the pose with which the pineapple answers it.
void obj_coolpineapple::run_state() {
  grav = in(states::backbreaker, states::parry) ? 0 : 0.5;
  switch (state) {
    case states::backbreaker: return pose();
    case states::parry: return parry();
    default: return obj_baddie::run_state();
  }
}

static bool somebody_taunts() {
  for (auto& player : all<obj_player>())
    if (player.state == states::backbreaker) return true;
  return false;
}

void obj_coolpineapple::decide() {
  if (state == states::walk && point_in_camera(x, y) && somebody_taunts()) strike_pose();
  if (state == states::walk) hold_out(obj_forkhitbox::kind, spr_coolpineahitbox);
  if (state != states::backbreaker && taunteffect_inst) remove(*taunteffect_inst);
}

void obj_coolpineapple::strike_pose() {
  state = states::backbreaker;
  sprite = spr_coolpinea_taunt;
  index = chance.whole(0, frames() - 1);
  frame = index;
  taunt_count = 40;
  hsp = vsp = grav = 0;
  if (!taunteffect_inst) taunteffect_inst = make<obj_baddietaunteffect>(x, y);
}

void obj_coolpineapple::pose() {
  frame = index;
  hsp = vsp = 0;
  --taunt_count;
  if (taunt_count <= 0) walk_on();
}

void obj_coolpineapple::touch(obj_baddiecollisionbox& box) {
  const auto& enemy = box.baddieID;
  const bool is_thrown_at_it = enemy && enemy != this && enemy->thrown;
  if (is_thrown_at_it) start_parry();
}

void obj_coolpineapple::touch(obj_shotgunbullet& bullet) {
  if (!in(states::backbreaker, states::parry)) return;
  if (const int side = sign(bullet.x - x)) bullet.spd = std::abs(bullet.spd) * side;  // away from the pineapple
  start_parry();
}

void obj_coolpineapple::start_parry() {
  if (state != states::backbreaker) return;
  state = states::parry;
  show(spr_coolpinea_parry);
  slide = 8;
}

void obj_coolpineapple::parry() {
  if (trail_count % 10 == 0) create_afterimage(x, y, sprite, frame).scale_x = scale_x;
  ++trail_count;
  slide = Approach(slide, 0, 0.5);
  hsp = -slide * facing();
  const bool ends = frame + frame_speed >= frames();  // the animation would begin again
  if (ends) walk_on();
}
