/*
 * Runs a tank that wakes at the sight of a player and then attacks by a timer. run_state() handles
 * the attacks itself and leaves other states to obj_baddie, after which attack_at_sight() may
 * begin the next one. `releases_next` makes the attacks alternate: first aiming or ramming, then
 * the release of an enemy. `bombreset` holds the pause between attacks, and also tells release()
 * whether its enemy is already out.
 */
#include "attic/enemies/tank.h"

#include "enemies/framework/remains.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_tankOLD)

void obj_tankOLD::run_state() {
  // Derived from the state in every frame, so it cannot outlast the ram, however that ends.
  invincible = state == rams;
  switch (state) {
    case winds_up: return wind_up();
    case rams: return ram();
    case aims: return aim();
    case releases_one: return release();
    default: obj_baddie::run_state();
  }
  if (const auto* player = first<obj_player1>()) attack_at_sight(*player);
}

static constexpr int pause_at_sight = 100, pause_after_attack = 200;  // frames until the next attack of any kind

void obj_tankOLD::attack_at_sight(const obj_player& player) {
  // Sight matters only for waking the tank. Once it walks, the timer alone starts attacks, even if
  // the player is out of sight.
  if (state == states::idle && sees(player, breed->sight)) {
    walk_on();
    bombreset = pause_at_sight;
  }
  if (state == states::walk && bombreset <= 0) begin_attack(player);
}

void obj_tankOLD::begin_attack(const obj_player& player) {
  face(player);
  hsp = 0;
  if (releases_next) {
    releases_next = false;
    state = releases_one;
    return show(spr_tank_spawnenemy);
  }
  releases_next = true;
  state = chance.one_of({aims, winds_up});
  show(state == winds_up ? spr_tank_chargestart : spr_tank_shoot);
}

// The tank's gun has nothing to shoot.
void obj_tankOLD::aim() {
  hsp = 0;
  if (at_last_frame()) walk_on();
}

void obj_tankOLD::wind_up() {
  if (!at_last_frame()) return;
  state = rams;
  show(spr_tank_charge);
  // Called at once, so the tank already moves in the frame in which the pose changes.
  ram();
}

void obj_tankOLD::ram() {
  // begin_attack() has set `hsp` to 0, so full speed takes 50 frames.
  hsp = Approach(hsp, 10 * facing(), 0.2);
  if (!at_wall(facing())) return;
  be_thrown_back(2, 5);
  // stunned_look() knows a crash by this sprite, and then keeps it.
  show(spr_tank_hitwall);
  stunned = 30;
  bombreset = pause_after_attack;
}

// After a crash the tank keeps the pose of hitting the wall.
Sprite obj_tankOLD::stunned_look() const {
  const bool has_crashed = sprite == spr_tank_hitwall && !thrown;
  return has_crashed ? spr_tank_hitwall : obj_baddie::stunned_look();
}

void obj_tankOLD::release() {
  if (at_last_frame()) return walk_on();
  // An attack begins only with `bombreset` at 0 or below, so a positive value means that this
  // release has made its enemy. Without this test, a picture that lasts several frames would let
  // out one in each.
  const bool has_released = bombreset > 0;
  if (picture() != hatch_opens_on || has_released) return;
  bombreset = pause_after_attack;
  auto& slime = static_cast<obj_baddie&>(make(usual_enemy(), x, y - 19));
  slime.important = true;
  slime.scale_x = scale_x;
  slime.be_thrown_back(1, 8);
  slime.stunned = 50;
}

static void run_over(obj_player& player) {
  // Shown only at the first contact. Otherwise the animation would start over in each frame under
  // the tank.
  if (player.state != states::stunned) player.show(player.spr_squished);
  player.state = states::stunned;
}

// A stomp throws the player up, and does not harm the tank.
static void bounce_off_tank(obj_player& player) {
  const bool stomps = player.vsp > 0 && player.is(traits::stomps);
  if (!stomps || player.attacking) return;
  make<obj_stompeffect>(player.x, player.y + 50);
  player.vsp = player.key_jump2 ? -14 : -9;
}

static void bump_into_tank(obj_player& player, double tank_x) {
  const bool keeps_speed = player.in(states::bombpep, states::mach1, states::crouchslide);
  if (!keeps_speed) player.movespeed = 0;
  // With equal places the sign would be 0, and the player would lose his direction.
  if (player.x != tank_x) player.xscale = sign(tank_x - player.x);
  player.state = states::bump;
  player.show(player.spr_bump);
  // He now faces the tank, so this throws him away from it: at 100 with the tank at 150, `xscale`
  // is 1 and `hsp` is -3.
  player.hsp = -3 * player.xscale;
  player.vsp = -4;
}

void obj_tankOLD::touch(obj_player& player) {
  if (player.beyond_reach()) return;
  // Tested before the height, so even a player who comes down on a ramming tank is run over.
  if (state == rams) return run_over(player);
  if (player.y < y) return bounce_off_tank(player);
  const bool can_bump = !thrown && vsp >= 0 && stuntouchbuffer <= 0;
  if (can_bump && player.state != states::bump) bump_into_tank(player, x);
}

void obj_tankOLD::touch(obj_baddie& other) {
  if (other.thrown && other.state == states::stun) destroy(*this);
}

void obj_tankOLD::destroyed() {
  if (!global.baddieroom.holds(id())) make<obj_sausageman_dead>(x, y).sprite = spr_tank_wheel;
  for (int speed : {2, -2}) {
    auto& slice = make<obj_pizzaslice>(x, y);
    slice.depth = depth - 1;
    slice.hsp = speed;
    slice.vsp = -8;
  }
  obj_baddie::destroyed();
}
