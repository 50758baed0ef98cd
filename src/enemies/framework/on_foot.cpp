// What an enemy does while nobody has struck it: it walks, turns, rests and cowers.

#include "enemies/framework/baddie.h"
#include "frame/utilities.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blows/spikes.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/movers/water.h"
#include "level/objects/passages/hallways.h"
#include "player/core/player.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"

double obj_baddie::rail_speed() const {
  const auto* rail = touching<obj_railparent>(x, y + 1);
  return rail ? rail->movespeed * rail->dir : 0;
}

// A kind that stands still and throws without aiming keeps the walking picture, because its throw follows from that.
Sprite obj_baddie::look_on_foot() const { return movespeed == 0 && !breed->throws.without_aiming ? idlespr : walkspr; }

void obj_baddie::walk_on() {
  state = states::walk;
  sprite = look_on_foot();
}

void obj_baddie::turn_round(bool /*at_ledge*/) {
  scale_x = -scale_x;
  turntimer = breed->turns_after;
  if (!breed->turnspr) return;
  state = states::idle;
  show(breed->turnspr);
}

// A wall, the end of the room, or for some kinds the time that has passed.
static bool has_reason_to_turn(const obj_baddie& enemy) {
  const double next_x = enemy.x + enemy.hsp;
  const bool strays = next_x < -50 || next_x > room_width() + 50;
  const bool time_is_up = enemy.breed->turns_after && enemy.turntimer <= 0;
  return strays || time_is_up || enemy.scr_solid(enemy.x + enemy.facing(), enemy.y);
}

// The first reason to turn in an enemy's life only sets its timer. A kind that turns after a time begins its first
// stretch with that. Any other one stands at its first wall for one more frame. Kinds with a picture of their turn
// always turn at once.
static void start_turning(obj_baddie& enemy) {
  const bool is_first_reason = !enemy.turnstart;
  enemy.turnstart = true;
  if (is_first_reason && !enemy.breed->turnspr) enemy.turntimer = enemy.breed->turns_after;
  else enemy.turn_round(/*at_ledge=*/false);
}

void obj_baddie::scr_enemy_walk() {
  if (sprite == idlespr || sprite == walkspr) sprite = look_on_foot();
  if (!breed->sets_own_speed) hsp = movespeed * facing() + railmovespeed;  // of the rail in the last frame
  if (!grounded && !breed->keeps_speed_in_air) hsp = 0;
  railmovespeed = rail_speed();
  if (turntimer > 0) --turntimer;

  if (at_wall(facing(), doorways) || danger(hsp + 2 * facing())) {
    turn_round(/*at_ledge=*/false);
  } else if (has_reason_to_turn(*this) && !touching<obj_slope>(x + sign(hsp), y)) {
    start_turning(*this);
  } else if (movespeed > 0 && grounded && !breed->walks_off_ledges && ground_ends()) {
    turn_round(/*at_ledge=*/true);
  }
}

void obj_baddie::scr_enemy_idle() {
  hsp = rail_speed();
  if (landed) {
    create_particle(x, y, Puff::landing);
    frame = 0;
  }
  if (sprite == scaredspr && scaredbuffer <= 0 && vsp >= 0) walk_on();
  if (scaredbuffer > 0) --scaredbuffer;
  if (breed->turnspr && sprite == breed->turnspr && at_last_frame()) walk_on();
}

// Keeps a flying enemy at its height. Clears `vsp`, because without gravity a hop of fright would never end.
void obj_baddie::hover() {
  const bool falls = in(states::stun, states::staggered) || (state == states::secrethide && secretjumped);
  grav = falls ? 0.5 : 0;
  if (!falls && state != states::rage) vsp = 0;
  if (state != states::walk) return;
  const double nearer = Approach(y, start_y, 1);
  if (nearer != y && !scr_solid(x, nearer)) y = nearer;
}

// ---- Walls and dangers -------------------------------------------------------------------------

// A doorway stops only enemies that leave the room, so that one that stands in it can come back.
bool obj_baddie::at_wall(double reach, Walls which) const {
  for (const auto& hallway : all_touching<obj_hallway>(x + reach, y))
    if (hallway.scale_x * reach > 0) return true;
  if (which == solids) return touching<obj_solid>(x + reach, y);
  return which == all_walls && scr_solid(x + reach, y) && !touching<obj_slope>(x + reach, y);
}

// Frames of a fall of so many pixels. With a gravity of 0.5, drop = 0.25 * frames * frames.
static int fall_time(double drop) { return static_cast<int>(std::ceil(std::sqrt(4 * drop))); }

static bool dies_at(const obj_baddie& enemy, double x, double y) {
  return (!enemy.breed->spike_proof && enemy.touching<obj_spike>(x, y)) ||
         (!enemy.breed->swims && enemy.touching<Stream>(x, y + 1));
}

// The `x` of an enemy after so many frames at this speed. Walls at the height `y` stop it.
static double drift(const obj_baddie& enemy, double x, double y, double speed, int frames) {
  for (int frame = 0; frame < frames; ++frame)
    if (!enemy.scr_solid(x + speed, y)) x += speed;
  return x;
}

// Follows the fall in small steps. Returns false for an enemy that is already in water or spikes, because turning would
// not help it.
bool obj_baddie::danger(double reach, double speed) const {
  if (!grounded || reach == 0 || dies_at(*this, x, y)) return false;
  constexpr double step = cell / 4, deepest = 10 * cell;  // pixels
  double there = x + reach, drop = 0;
  while (!dies_at(*this, there, y + drop) && drop < deepest && !scr_solid(there, y + drop + 1)) {
    drop += step;
    there = drift(*this, there, y + drop, speed, fall_time(drop) - fall_time(drop - step));
  }
  return dies_at(*this, there, y + drop);
}

// Looks straight down, so far ahead that the enemy can still turn with its middle on firm ground. Then looks where a
// leap off the edge would end at this speed.
bool obj_baddie::danger_ahead() const {
  const double next_steps = 2 * hsp;
  return danger(next_steps + cell * sign(hsp)) || danger(next_steps, hsp);
}

bool obj_baddie::ground_ends() const {
  constexpr double ahead = 15, deepest_step = 31;  // pixels
  return !scr_solid(x + ahead * facing(), y + deepest_step);
}

// Pixels that the enemy can go to the right before a doorway stops it, or to the left if negative. The search ends at
// its speed, because one more whole pixel can lead past a doorway's far end.
static double way_to_doorway(const obj_baddie& enemy) {
  const int direction = sign(enemy.hsp);
  double way = 0;
  while (std::abs(way) < std::abs(enemy.hsp) && !enemy.at_wall(way + direction, obj_baddie::doorways)) way += direction;
  return way;
}

void obj_baddie::scr_collide() {
  const bool taken = thrown || in(states::ghostpossess, states::ratgrabbed);
  if (taken || hsp == 0 || !at_wall(hsp, doorways)) return Thing::scr_collide();
  hsp = way_to_doorway(*this);
  Thing::scr_collide();
  hsp = 0;
}

// ---- Chasing the player ------------------------------------------------------------------------

static void raise_dust(obj_baddie& enemy) {
  if (!enemy.stands()) return;
  --enemy.dustbuffer;
  if (enemy.dustbuffer > 0) return;
  enemy.dustbuffer = 20;
  make<obj_cloudeffect>(enemy.x, enemy.y + feet_below);
}

// The enemy skids each time it turns after the player.
void obj_baddie::scr_enemy_chase() {
  const auto* player = first<obj_player1>();
  if (breed->chases && player) {
    if ((player->x - x) * facing() < 0) {
      face(*player);
      movespeed = breed->chases;
      momentum = -(movespeed + 4) * facing();
    }
    hsp = movespeed * facing() + momentum;
    momentum = Approach(momentum, 0, 0.1);
    if (danger_ahead()) hsp = momentum = 0;
    raise_dust(*this);
  }
  hsp += rail_speed();
}

// ---- Scared ------------------------------------------------------------------------------------

static bool comes_running(const obj_player& player) {
  const bool whirls = player.state == states::grab && player.sprite == player.spr_swingding;
  const bool rides = player.state == states::ratmount && reached(player.ratmount_movespeed, 12);
  return whirls || rides || player.is(traits::frightening);
}

// A kind whose walking picture is also its scared one, such as the clown, is never scared while it walks.
void obj_baddie::scr_scareenemy() {
  if (sprite == scaredspr) return;
  if (in(states::grabbed, states::stun, states::hit, states::secrethide, states::idle, states::staggered)) return;
  const auto* player = first<obj_player1>();
  if (!player || !comes_running(*player)) return;
  constexpr double reach = 400, above = 90, below = 130;  // pixels within which it is frightened
  const bool near = std::abs(player->x - x) < reach && y - player->y <= above && player->y - y <= below;
  const bool comes_here = (x - player->x) * player->facing() >= 0;
  if (!near || !comes_here || any_on_line<obj_solid>({x, y}, {player->x, player->y})) return;
  state = states::idle;
  show(scaredspr);
  face(*player);
  scaredbuffer = 100;
  const bool screams = chance_of_sound.whole(0, 100) <= 5;  // about one enemy in 17
  if (screams) sound_event_one_shot_3d("event:/sfx/voice/enemyrarescream", x, y);
  vsp = grounded ? -3 : std::max(vsp, 0.0);
}

// ---- Hidden behind a secret block --------------------------------------------------------------

// The enemy is hidden and cannot be hit until the block is broken. Then it hops out.
void obj_baddie::scr_enemy_secret() {
  hsp = 0;
  visible = secretjumped;
  invincible = true;
  if (!secretjumped) {
    if (touching<obj_secretbigblock>()) return;
    secretjumped = true;
    vsp = -8;
  } else if (stands()) {
    invincible = savedsecretinvincible;
    walk_on();
  }
}
