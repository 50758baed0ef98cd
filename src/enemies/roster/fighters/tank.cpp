#include "enemies/roster/fighters/tank.h"

#include "enemies/framework/remains.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "presentation/effects/effects.h"
#include "sprites.h"

DEFINE_KIND(obj_tank)
DEFINE_KIND(obj_minijohn_hitbox)
DEFINE_KIND(obj_tankOLD)

Kind& obj_tank::cargo() const { return content && content->is(obj_baddie::kind) ? *content : usual_enemy(); }
std::string obj_tank::complaint() const { return &cargo() == content ? "" : "has a content that is no enemy"; }

void obj_tank::run_state() {
  state == states::stun ? reel() : obj_baddie::run_state();
  if (state == states::idle && sprite == spr_tank_spawnenemy && at_last_frame()) walk_on();
  if (state != states::walk || spawnenemyID.exists()) return;
  state = states::idle;
  show(spr_tank_spawnenemy);
  auto& minced = static_cast<obj_baddie&>(make(cargo(), x, y - 18));
  minced.important = true;
  while (minced.y < y && minced.touching<obj_solid>()) ++minced.y;  // the ceiling may be low
  spawnenemyID = minced;
}

// A crash is over with its look.
void obj_tank::reel() {
  const bool crashed = sprite == spr_tank_hitwall && !thrown;
  if (crashed && at_last_frame()) return get_up();
  scr_enemy_stun();
  if (state != states::stun) return;
  if (crashed) sprite = spr_tank_hitwall;
  if (!grounded || !killprotection || hp == lasthp_) return;
  killprotection = false;
  stunned = 10;
  lasthp_ = hp;
}

void obj_tank::start_rage(const obj_player& player) {
  obj_baddie::start_rage(player);
  bombreset = 200;
}

void obj_tank::decide() {
  if (stuntouchbuffer > 0) --stuntouchbuffer;
  if (state == states::rage && !std::exchange(hitboxcreate, true)) make<obj_minijohn_hitbox>(x, y).ID = this;
}

// What its test for walls misses shows in that it gets nowhere.
void obj_tank::rage() {
  if (sprite == spr_tank_chargestart) {
    hsp = 0;
    if (!at_last_frame()) return;
    show(spr_tank_charge);
  } else {
    slope_buffer_ = hsp == 0 ? slope_buffer_ - 1 : 12;
  }
  hsp = 8 * facing();
  auto* block = touching<obj_destructibles>(x + hsp, y);
  if (block) destroy(*block);
  if (slope_buffer_ > 0 && (block || !solid_ahead(hsp) || scr_slope())) return;
  sound_event_one_shot_3d("event:/sfx/pep/bumpwall", x, y);
  be_thrown_back(7, 6);
  show(spr_tank_hitwall);
  stunned = bombreset = 200;
  slope_buffer_ = 8;
}

void obj_tank::leave_remains() {
  obj_baddie::leave_remains();
  for (int i = 0; i < 3; ++i) make<obj_sausageman_dead>(x, y).sprite = breed_of(cargo()).looks.spr_dead;
}

void obj_minijohn_hitbox::create() { sprite = spr_minijohn_hitbox; }

void obj_minijohn_hitbox::step() {
  if (!ID || !ID->in(states::chase, states::rage)) {
    if (ID.exists()) ID->hitboxcreate = false;  // also if it has fallen asleep
    return destroy(*this);
  }
  scale_x = ID->scale_x;
  x = ID->x;
  y = ID->y;
}

// ---- As it was ---------------------------------------------------------------------------------

void obj_tankOLD::run_state() {
  const auto* player = first<obj_player1>();
  invincible = state == states::chase;
  if (in(states::charge, states::chase)) return ram();
  if (state == releases_one) return release();
  if (state == states::throw_) {  // its gun is empty
    hsp = 0;
    if (at_last_frame()) walk_on();
    return;
  }
  obj_baddie::run_state();
  if (player && state == states::idle && sees(*player, breed->sight)) {
    walk_on();
    bombreset = 100;
  }
  if (player && state == states::walk && bombreset <= 0) choose(*player);
}

void obj_tankOLD::choose(const obj_player& player) {
  face(player);
  hsp = 0;
  const bool releases = std::exchange(releases_next_, !releases_next_);
  state = releases ? releases_one : chance.one_of({states::throw_, states::charge});
  show(releases ? spr_tank_spawnenemy : state == states::charge ? spr_tank_chargestart : spr_tank_shoot);
}

void obj_tankOLD::ram() {
  if (state == states::charge) {
    if (!at_last_frame()) return;
    state = states::chase;
    show(spr_tank_charge);
  }
  hsp = Approach(hsp, 10 * facing(), 0.2);
  if (!at_wall()) return;
  be_thrown_back(2, 5);
  stunned = 30;
  bombreset = 200;
}

void obj_tankOLD::release() {
  if (at_last_frame()) return walk_on();
  if (picture() != 5 || bombreset > 0) return;
  bombreset = 200;
  auto& minced = static_cast<obj_baddie&>(make(usual_enemy(), x, y - 19));
  minced.important = true;
  minced.scale_x = scale_x;
  minced.be_thrown_back(1, 8);
  minced.stunned = 50;
}

void obj_tankOLD::touch(obj_player& player) {
  if (player.beyond_reach()) return;
  if (state == states::chase) {
    if (player.state != states::stunned) player.show(player.spr_squished);
    player.state = states::stunned;
  } else if (player.y < y) {
    if (player.attacking || player.vsp <= 0 || !player.is(traits::stomps)) return;
    make<obj_stompeffect>(player.x, player.y + 50);
    player.vsp = player.key_jump2 ? -14 : -9;
  } else if (!thrown && vsp >= 0 && stuntouchbuffer <= 0 && player.state != states::bump) {
    if (!player.in(states::bombpep, states::mach1, states::crouchslide)) player.movespeed = 0;
    if (player.x != x) player.xscale = sign(x - player.x);
    player.state = states::bump;
    player.show(player.spr_bump);
    player.hsp = -3 * player.xscale;
    player.vsp = -4;
  }
}

void obj_tankOLD::touch(obj_baddie& other) {
  if (other.thrown && other.state == states::stun) destroy(*this);
}

void obj_tankOLD::destroyed() {
  if (!global.baddieroom.holds(id())) make<obj_sausageman_dead>(x, y).sprite = spr_tank_wheel;
  for (int way : {2, -2}) {
    auto& slice = make<obj_pizzaslice>(x, y);
    slice.depth = depth - 1;
    slice.hsp = way;
    slice.vsp = -8;
  }
  obj_baddie::destroyed();
}
