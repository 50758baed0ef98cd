#include "enemies/roster/fighters/thugs.h"

#include "enemies/framework/hurtboxes.h"
#include "enemies/framework/remains.h"
#include "enemies/roster/fighters/obstacles.h"
#include "frame/solids.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(Thug)
DEFINE_KIND(obj_thug_red)
DEFINE_KIND(obj_thug_blue)
DEFINE_KIND(obj_thug_green)
DEFINE_KIND(obj_junkenemy)

// ---- What the three thugs share ----------------------------------------------------------------

static constexpr int winds_up_for = 15;   // frames before an attack
static constexpr int rests_for = 60;      // frames after a punch, which `bombreset` counts as it does after a throw
static constexpr double jump_speed = 11;  // pixels a frame

void Thug::run_state() {
  if (const auto* player = first<obj_player1>()) think(*player);
  follow_state();
}

// `chase` and `charge` are the thugs' own states, in which `think` does everything.
void Thug::follow_state() {
  if (in(states::chase, states::charge)) return show_steps();
  if (in(states::stun, states::grabbed)) chasing = true;  // a blow, too, calls the thug off its post
  obj_baddie::run_state();
}

void Thug::show_steps() {
  const bool is_on_foot = sprite == walkspr || sprite == idlespr;  // it neither jumps nor strikes
  if (is_on_foot) sprite = hsp == 0 ? idlespr : walkspr;
}

bool Thug::on_guard() const { return state == states::walk && !chasing; }

void Thug::stand_or_chase() {
  if (on_guard()) {
    sprite = idlespr;
  } else if (state == states::walk) {
    state = states::chase;
    show(walkspr);
  }
}

// Runs up to the player. In the air the thug cannot change its direction.
void Thug::close_in(const obj_player& player, double until) {
  const bool near = std::abs(player.x - x) < until;
  if (near) {
    const bool is_about_to_take_off = vsp <= -1;
    const bool stops = grounded && !is_about_to_take_off;
    hsp = stops ? 0 : feet.speed * facing();
  } else if (grounded) {
    face(player);
    hsp = feet.speed * facing();
  }
}

// True in front of a wall, a platform or a gap, unless the player is below.
bool Thug::must_jump(const obj_player& player) const {
  const bool player_is_below = player.y > y + 32;
  if (!grounded || state != states::chase || player_is_below) return false;
  return obstacles::wall_ahead(*this) || obstacles::platform_ahead(*this) ||
         !obstacles::floor_ahead<obj_solid, obj_platform>(*this);
}

void Thug::jump_obstacles(const obj_player& player) {
  if (sprite == spr_shrimp_jump && at_last_frame()) show(spr_shrimp_fall);
  if (sprite == spr_shrimp_land && at_last_frame()) show(walkspr);
  if (sprite == spr_shrimp_fall && grounded) show(spr_shrimp_land);
  if (!must_jump(player)) return;
  show(spr_shrimp_jump);
  hsp = feet.speed * facing();
  vsp = -jump_speed;
}

void Thug::wind_up() {
  chasing = true;
  state = states::charge;
  attack_count = winds_up_for;
  hsp = 0;
}

bool Thug::can_throw_at(const obj_player& player) const {
  if (bombreset > 0 || !sees(player, breed->sight)) return false;
  const Instance* wall = obstacles::wall_ahead(*this);
  return !wall || (x < wall->x) == (player.x < wall->x);
}

void Thug::throw_at_first_sight(const obj_player& player, Sprite look) {
  if (!sees(player, {.width = 1900, .height = 540, .plumb = true})) return;
  chasing = true;
  face(player);
  start_throw(look);
}

void Thug::throw_after_wind_up(Sprite look) {
  if (state != states::charge) return;
  if (attack_count <= 0) return start_throw(look);
  --attack_count;
}

void Thug::start_throw(Sprite look) {
  state = states::throw_;
  show(look);
  bombreset = hsp = 0;
}

// ---- The red thug ------------------------------------------------------------------------------

// One state can lead to the next within the same frame.
void obj_thug_red::think(const obj_player& player) {
  stand_or_chase();
  if (on_guard() && sees(player, {.width = 150, .height = 60, .plumb = true})) {
    face(player);
    wind_up();
  }
  if (state == states::chase) {
    close_in(player, 64);
    if (bombreset <= 0 && grounded && sees(player, breed->sight)) wind_up();
    jump_obstacles(player);
  }
  if (state == states::charge) punch_after_wind_up();
  if (state == states::punch) dash();
}

void obj_thug_red::punch_after_wind_up() {
  bombreset = rests_for;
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

// An elite's rage: it throws a knife.
void obj_thug_red::start_rage(const obj_player& player) {
  obj_baddie::start_rage(player);
  sound_event_one_shot_3d("event:/sfx/enemies/projectile", x, y);
  shot_ = false;
}

void obj_thug_red::touch(obj_parryhitbox& parry) {
  constexpr double comes_out = 8, goes_back = 12;  // frames of the punch
  const bool fist_is_out = frame > comes_out && frame < goes_back;
  if (state == states::punch && fist_is_out) parry.parry(*this);
}

void obj_thug_red::rage() {
  hsp = 0;
  if (picture() == breed->throws.frame && !shot_) {
    shot_ = true;
    let_go();
  }
  if (at_last_frame()) end_rage();
}

// ---- The blue thug -----------------------------------------------------------------------------

// Both turns count the same wind-up down. On the ground it always ends in the second one, with a knife. After a wind-up
// in the air the first one ends it, with a red thug's punch.
void obj_thug_blue::run_state() {
  obj_thug_red::run_state();
  const auto* player = first<obj_player1>();
  if (!alive() || !player) return;
  if (bombreset > 0) --bombreset;
  think_for_itself(*player);
  follow_state();
}

void obj_thug_blue::think_for_itself(const obj_player& player) {
  stand_or_chase();
  if (on_guard()) throw_at_first_sight(player, spr_shrimp_knife);
  if (state == states::chase) {
    feet.keep_distance(*this, player);
    if (can_throw_at(player)) wind_up();
    jump_obstacles(player);
  }
  throw_after_wind_up(spr_shrimp_knife);
}

// ---- The green thug and his junk ---------------------------------------------------------------

void obj_thug_green::think(const obj_player& player) {
  stand_or_chase();
  // At first sight he only steps on the spot: this animation is too short to reach the frame in which junk leaves.
  if (on_guard()) throw_at_first_sight(player, spr_shrimp_walk);
  if (state == states::chase) {
    close_in(player, 78);
    if (can_throw_at(player)) wind_up();
    if (must_jump(player)) vsp = -jump_speed;
  }
  throw_after_wind_up(spr_shrimp_throw);
}

void obj_junkenemy::create() {
  sprite = spr_junkenemy;
  frame = chance_of_looks.whole(0, frames() - 1);
  frame_speed = 0;
}

void obj_junkenemy::step() {
  if (outside_room(100)) return remove(*this);
  if (!grounded) return scr_collide();
  shake(3, 3);
  make<obj_slapstar>(x, y);
  make<obj_baddiegibs>(x, y);
  auto& wreck = make<obj_sausageman_dead>(x, y);
  wreck.sprite = sprite;
  wreck.frame = frame;
  wreck.frame_speed = 0;
  destroy(*this);
}
