// What the three thugs share. Each has a file of its own, too.

#include "enemies/roster/fighters/thugs.h"

#include "enemies/roster/fighters/ahead.h"
#include "frame/solids.h"
#include "sprites.h"

DEFINE_KIND(Thug)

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

// ---- On guard, and on the way to the player ----------------------------------------------------

void Thug::stand_or_chase() {
  if (on_guard()) {
    sprite = idlespr;
  } else if (state == states::walk) {
    state = states::chase;
    show(walkspr);
  }
}

// Runs up to the player. In the air the thug cannot change its direction.
void Thug::close_in(const obj_player& player, double stops_within) {
  const bool is_near = std::abs(player.x - x) < stops_within;
  if (!is_near && !grounded) return;
  if (!is_near) face(player);
  const bool leaps = !grounded || vsp <= -1;
  hsp = is_near && !leaps ? 0 : feet.speed * facing();
}

// True in front of a wall, a platform or a gap, unless the player is below.
bool Thug::must_jump(const obj_player& player) const {
  const bool player_is_below = player.y > y + 32;
  if (!grounded || state != states::chase || player_is_below) return false;
  return ahead::wall(*this) || ahead::platform(*this) || !ahead::floor<obj_solid, obj_platform>(*this);
}

static void show_rest_of_jump(obj_baddie& thug) {
  if (thug.sprite == spr_shrimp_jump && thug.at_last_frame()) thug.show(spr_shrimp_fall);
  if (thug.sprite == spr_shrimp_land && thug.at_last_frame()) thug.show(thug.walkspr);
  if (thug.sprite == spr_shrimp_fall && thug.grounded) thug.show(spr_shrimp_land);
}

void Thug::jump_obstacles(const obj_player& player) {
  show_rest_of_jump(*this);
  if (!must_jump(player)) return;
  show(spr_shrimp_jump);
  hsp = feet.speed * facing();
  vsp = -jump_speed;
}

// ---- Attacks -----------------------------------------------------------------------------------

void Thug::wind_up() {
  constexpr int winds_up_for = 15;  // frames
  chasing = true;
  state = states::charge;
  attack_count = winds_up_for;
  hsp = 0;
}

bool Thug::can_throw_at(const obj_player& player) const {
  if (bombreset > 0 || !sees(player, breed->sight)) return false;
  const Instance* wall = ahead::wall(*this);
  const bool wall_is_between = wall && (x < wall->x) != (player.x < wall->x);
  return !wall_is_between;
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
  hsp = 0;
  bombreset = 0;  // the thing leaves only if no pause is running; then its own pause begins
}
