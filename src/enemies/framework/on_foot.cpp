// What an enemy does while nobody has struck it: it walks, turns, rests, chases the player, cowers and hides.

#include "enemies/framework/baddie.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/movers/conveyors.h"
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
bool obj_baddie::has_reason_to_turn() const {
  constexpr double margin = 50;  // pixels outside the room
  const double next_x = x + hsp;
  const bool strays = next_x < -margin || next_x > room_width() + margin;
  const bool time_is_up = breed->turns_after && turntimer <= 0;
  return strays || time_is_up || scr_solid(x + facing(), y);
}

// The first reason to turn in an enemy's life only sets its timer. A kind that turns after a time begins its first
// stretch with that. Any other one stands at its first wall for one more frame. Kinds with a picture of their turn
// always turn at once.
void obj_baddie::start_turning() {
  const bool is_first_reason = !turnstart;
  turnstart = true;
  if (is_first_reason && !breed->turnspr) turntimer = breed->turns_after;
  else turn_round(/*at_ledge=*/false);
}

void obj_baddie::scr_enemy_walk() {
  if (sprite == idlespr || sprite == walkspr) sprite = look_on_foot();
  if (!breed->sets_own_speed) hsp = movespeed * facing() + railmovespeed;  // of the rail in the last frame
  if (!grounded && !breed->keeps_speed_in_air) hsp = 0;
  railmovespeed = rail_speed();
  if (turntimer > 0) --turntimer;

  const int ahead = sign(hsp);  // a slope there is no reason to turn, but a wall on it is
  if (at_wall(facing(), doorways) || danger(hsp + 2 * facing())) {
    turn_round(/*at_ledge=*/false);
  } else if (has_reason_to_turn() && (at_wall(ahead) || !touching<obj_slope>(x + ahead, y))) {
    start_turning();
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
  const bool hops_out = state == states::secrethide && secretjumped;
  const bool falls = hops_out || in(states::stun, states::staggered);
  grav = falls ? 0.5 : 0;
  if (!falls && state != states::rage) vsp = 0;
  if (state != states::walk) return;
  const double nearer = Approach(y, start_y, 1);
  if (nearer != y && !scr_solid(x, nearer)) y = nearer;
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
static void run_after(obj_baddie& enemy, const obj_player& player) {
  const bool has_passed_him = (player.x - enemy.x) * enemy.facing() < 0;
  if (has_passed_him) {
    enemy.face(player);
    enemy.movespeed = enemy.breed->chases;
    enemy.momentum = -(enemy.movespeed + 4) * enemy.facing();
  }
  enemy.hsp = enemy.movespeed * enemy.facing() + enemy.momentum;
  enemy.momentum = Approach(enemy.momentum, 0, 0.1);
  if (enemy.danger_ahead()) enemy.hsp = enemy.momentum = 0;
  raise_dust(enemy);
}

void obj_baddie::scr_enemy_chase() {
  const auto* player = first<obj_player1>();
  if (breed->chases && player) run_after(*this, *player);
  hsp += rail_speed();
}

// ---- Scared ------------------------------------------------------------------------------------

static bool is_frightening(const obj_player& player) {
  const bool whirls = player.state == states::grab && player.sprite == player.spr_swingding;
  const bool rides = player.state == states::ratmount && player.in_full_dash();
  return whirls || rides || player.is(traits::frightening);
}

// Whether the player is near, faces the enemy, and no wall stands between them.
static bool comes_near(const obj_baddie& enemy, const obj_player& player) {
  constexpr double reach = 400, above = 90, below = 130;  // pixels
  const double way = enemy.x - player.x, down = player.y - enemy.y;
  const bool is_near = std::abs(way) < reach && down >= -above && down <= below;
  return is_near && way * player.facing() >= 0 && !any_on_line<obj_solid>({enemy.x, enemy.y}, {player.x, player.y});
}

// A kind whose walking picture is also its scared one is never scared while it walks.
void obj_baddie::scr_scareenemy() {
  if (sprite == scaredspr) return;
  if (in(states::grabbed, states::stun, states::hit, states::secrethide, states::idle, states::staggered)) return;
  const auto* player = first<obj_player1>();
  if (!player || !is_frightening(*player) || !comes_near(*this, *player)) return;
  state = states::idle;
  show(scaredspr);
  face(*player);
  scaredbuffer = 100;
  const bool screams = chance_of_sound.whole(0, 100) <= 5;  // about one enemy in 17
  if (screams) sound_event_one_shot_3d("event:/sfx/voice/enemyrarescream", x, y);
  vsp = grounded ? -3 : std::max(vsp, 0.0);
}

// ---- Hidden behind a secret block --------------------------------------------------------------

void obj_baddie::hide_in_block() {
  secretjumped = false;
  savedsecretinvincible = invincible;
  state = states::secrethide;
}

// The enemy is hidden and cannot be hit until the block is broken. Then it hops out.
void obj_baddie::scr_enemy_secret() {
  hsp = 0;
  visible = secretjumped;
  if (!secretjumped) {
    if (touching<obj_secretbigblock>()) return;
    secretjumped = true;
    vsp = -8;
  } else if (stands()) {
    invincible = savedsecretinvincible;
    walk_on();
  }
}
