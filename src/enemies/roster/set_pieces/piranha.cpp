#include "enemies/roster/set_pieces/piranha.h"

#include "enemies/framework/hurtboxes.h"
#include "frame/room_facts.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/objects/blows/bullet.h"
#include "level/objects/blows/missiles.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_ham)
DEFINE_KIND(obj_piraneapple)
DEFINE_KIND(obj_piraneapple_spawn)
DEFINE_KIND(obj_piraneapple_sign)
DEFINE_KIND(obj_pineappleprojectilespawn)

void obj_piraneapple::create() {
  obj_baddie::create();
  alarms[blink_alarm] = blinks_every;
}

void obj_piraneapple::alarm(int which) {
  if (which != blink_alarm) return obj_baddie::alarm(which);
  create_afterimage(x, y, sprite, 0).scale_x = scale_x;
  flash = state == states::walk;
  alarms[flash_ends] = 3;
  alarms[blink_alarm] = blinks_every;
}

// Moves the piranha. The `end_step` of all enemies moves it once more: its speeds are chosen for two moves a frame.
void obj_piraneapple::step() {
  if (is_editor(current_room())) return;  // enemies keep still in the level editor
  switch (state) {
    case states::walk: return hunt();
    case leaps_out: return leap_out();
    default: return destroy(*this);  // any blow, such as a parry, has changed its state, and kills it
  }
}

void obj_piraneapple::be_let_loose(const Instance& sign) {
  sign_id = sign;
  state = leaps_out;
  use_collision = false;
}

// Rises through the ground in which the piranha was buried. Then it falls.
void obj_piraneapple::leap_out() {
  sprite = spr_piraneapple_leap;
  const bool is_in_ground = touching<obj_solid>();
  use_collision = !is_in_ground;
  if (is_in_ground) {
    vsp = -11;
    y += vsp;
    return;
  }
  scr_collide();
  if (grounded) walk_on();
}

// A ham that the piranha has seen, or else the player.
const Instance* obj_piraneapple::find_prey() {
  constexpr double sees_across = 400, sees_up_and_down = 20;  // pixels
  for (auto& ham : all<obj_ham>())
    if (!seen_ham && std::abs(ham.x - x) < sees_across && std::abs(ham.y - y) <= sees_up_and_down) seen_ham = ham;
  if (seen_ham) return seen_ham.get();
  return first<obj_player1>();
}

// Brakes and turns when the prey is behind the piranha, and gets faster otherwise.
void obj_piraneapple::hunt() {
  const Instance* prey = find_prey();
  const bool is_behind = prey && (prey->x - x) * facing() < 0;
  movespeed = is_behind ? Approach(movespeed, 0, 0.5) : Approach(movespeed, 18, 1);
  if (is_behind && movespeed == 0) face(*prey);
  hsp = movespeed * facing();
  if (stands()) vsp = -5;
  hold_out(obj_forkhitbox::kind, spr_player_mask);
  scr_collide();
}

void obj_piraneapple::touch(Instance& other) {
  if (auto* player = other.as<obj_player>()) {
    player->scr_hurtplayer(*this);
  } else if (auto* box = other.as<obj_baddiecollisionbox>()) {
    const bool is_thrown_enemy = box->baddieID && box->baddieID->thrown;
    if (is_thrown_enemy) destroy(*this);
  } else if (auto* bullet = other.as<obj_shotgunbullet>()) {
    if (bullet->pistol) destroy(*bullet);
    destroy(*this);
  } else {
    obj_baddie::touch(other);
  }
}

// A piranha that a sign has let loose leaves no trace: it pays nothing, and is there again on the next visit.
void obj_piraneapple::destroyed() {
  const bool comes_from_sign = sign_id != AnyRef();  // even if that is gone
  if (!comes_from_sign) obj_baddie::destroyed();
}

// ---- The sign ----------------------------------------------------------------------------------

void obj_piraneapple_sign::create() {
  sprite = spr_piraneapple_sign;
  depth = 10;
}

void obj_piraneapple_sign::touch(obj_player&) {
  if (active) return;
  active = true;
  for (auto& place : all<obj_piraneapple_spawn>())
    if (place.trigger == trigger) make<obj_piraneapple>(place.x, place.y).be_let_loose(*this);
}

// ---- The sleeping piranha ----------------------------------------------------------------------

void obj_pineappleprojectilespawn::create() {
  sprite = spr_pineappleprojectilespawn;
  frame_speed = 0.35;
}

// Wakes, and flies off as a bazooka's shot does.
void obj_pineappleprojectilespawn::animation_end() {
  make<FlyingPiranha>(x, y);
  create_particle(x, y, Puff::poof);
  sound_event_one_shot_3d("event:/sfx/enemies/piranha", x, y);
  remove(*this);
}
