#include "attic/enemies/foes.h"

#include "attic/enemies/pieces.h"
#include "attic/presentation/leftovers.h"
#include "enemies/framework/hurtboxes.h"
#include "enemies/framework/remains.h"
#include "frame/solids.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "presentation/camera.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/television.h"
#include "sprites.h"
#include "transformations/rides/weenie.h"

DEFINE_KIND(obj_weenieOLD)
DEFINE_KIND(obj_clownmatoOLD)
DEFINE_KIND(obj_sausagemanOLD)
DEFINE_KIND(obj_sausagemancigar)
DEFINE_KIND(obj_weeniesquireOLD)
DEFINE_KIND(obj_tankOLD)
DEFINE_KIND(obj_trashOLD)

void obj_weenieOLD::touch(Instance& other) {
  if (!other.is<obj_solid>()) return obj_baddie::touch(other);
  const obj_player* player = holder();
  if (state == states::grabbed || !player) return;
  x = player->x;
  y = player->y;
}

// ---- The clown ---------------------------------------------------------------------------------

void obj_clownmatoOLD::step() {
  if (state == states::walk) {
    scr_enemy_walk();
    if (at_last_frame()) sprite = walkspr;
    if (stands()) vsp = -5;
    return;
  }
  sprite = stunfallspr;
  if (grounded) hsp = 0;
  if (--stuntouchbuffer <= 0) walk_on();
}

void obj_clownmatoOLD::touch(obj_player& player) {
  if (player.state == states::firemouth || player.beyond_reach()) return;
  player.state = states::jump;
  player.sprite = player.spr_machfreefall;
  player.vsp = -18;
  player.jumpstop = true;
  show(spr_clownmato_bounce);
}

void obj_clownmatoOLD::destroyed() {
  if (!global.baddieroom.add(id())) return;
  leave_remains();
  burst(*this);
  make<obj_bangeffect>(x, y);
}

// ---- The sausage man ---------------------------------------------------------------------------

void obj_sausagemanOLD::decide() {
  if (sunk_to(hp, 0)) return destroy(*this);
  paletteselect = cigar ? 1 : 0;  // a smoker has other colours
  if (!smokes() || cigarID) return;
  auto& smoke = make<obj_sausagemancigar>(x, y);
  smoke.ID = this;
  cigarID = smoke;
}

void obj_sausagemanOLD::destroyed() {
  if (!global.baddieroom.add(id())) return;
  for (auto& television : all<obj_tv>()) television.frame = chance.whole(0, 4);  // the television flickers
  for (int i = 0; i < 3; ++i) scatter_debris(x, y, spr_baddie_debris);
  if (reset) return;
  leave_remains();
  make<obj_bangeffect>(x, y);
  const int gibs = shot ? 7 : 3;
  for (int i = 0; i < gibs; ++i) make<obj_baddiegibs>(x, y);
  if (shot) shake(20, 40);
  else shake(5, 20);
  const int points = 10 << std::clamp<int>(global.combo, 0, 3);
  ++global.combo;
  global.collect += points;
  if (points > 10) make<obj_smallnumber>(x, y).number = std::to_string(points);
  global.heattime = 60;
}

void obj_sausagemanOLD::leave_remains() {
  auto& body = make<obj_sausageman_dead>(x, y);
  body.sprite = spr_dead;
  body.usepalette = cigar;
  body.spr_palette = spr_palette;
  body.paletteselect = paletteselect;
  double fling = shot ? 3 : 1;
  if (flattened) fling = 0;
  body.hsp *= fling;
  body.vsp *= fling;
  if (flattened) body.scale_y = 0.4;
}

void obj_sausagemancigar::create() {
  sprite = spr_smokingprojectile_puff;
  frame_speed = 0.35;
}

void obj_sausagemancigar::end_step() {
  if (!ID || !ID->smokes()) return remove(*this);
  scale_x = ID->scale_x;
  x = ID->x + 16 * ID->facing();
  y = ID->y;
}

// ---- The squire --------------------------------------------------------------------------------

void obj_weeniesquireOLD::create() {
  obj_baddie::create();
  auto& box = make<obj_baddiecollisionboxother>(x, y);
  box.baddieID = this;
  box.sprite = sprite;
  dustbuffer = 20;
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
  frame_speed = 0.5;
  movespeed = 1;
  vsp = -7;
  alarms[flight_copy] = 10;
}

void obj_weeniesquireOLD::gallop() {
  movespeed += 0.1;
  if (grounded) hsp = movespeed * facing();
  if (grounded) --dustbuffer;
  if (grounded && dustbuffer <= 0) {
    dustbuffer = 20;
    make<obj_cloudeffect>(x, y + feet_below);
  }
  if (!touching<obj_solid>(x + hsp, y) || scr_slope()) return;
  make<obj_bumpeffect>(x + 30 * facing(), y);
  shake(10, 30);
  charges = false;
  stun = true;
  stunned = chargebuffer = 80;
  sprite = stunfallspr;
  frame_speed = 0.35;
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

// ---- The mincer and the bin ---------------------------------------------------------------------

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
  const bool releases = releases_next_;
  releases_next_ = !releases_next_;
  if (releases) {
    state = releases_one;
    return show(spr_tank_spawnenemy);
  }
  state = chance.one_of({states::throw_, states::charge});
  show(state == states::charge ? spr_tank_chargestart : spr_tank_shoot);
}

void obj_tankOLD::ram() {
  if (state == states::charge) {
    if (!at_last_frame()) return;
    state = states::chase;
    show(spr_tank_charge);
  }
  hsp = Approach(hsp, 10 * facing(), 0.2);
  if (!at_wall(facing())) return;
  be_thrown_back(2, 5);
  show(spr_tank_hitwall);
  stunned = 30;
  bombreset = 200;
}

// After a crash the tank keeps the pose of hitting the wall.
Sprite obj_tankOLD::stunned_look() const {
  return sprite == spr_tank_hitwall && !thrown ? spr_tank_hitwall : obj_baddie::stunned_look();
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

static void run_over(obj_player& player) {
  if (player.state != states::stunned) player.show(player.spr_squished);
  player.state = states::stunned;
}

// A stomp throws the player up, and does not harm the tank.
static void bounce_off_tank(obj_player& player) {
  if (player.attacking || player.vsp <= 0 || !player.is(traits::stomps)) return;
  make<obj_stompeffect>(player.x, player.y + 50);
  player.vsp = player.key_jump2 ? -14 : -9;
}

static void bump_into_tank(obj_player& player, double tank_x) {
  if (!player.in(states::bombpep, states::mach1, states::crouchslide)) player.movespeed = 0;
  if (player.x != tank_x) player.xscale = sign(tank_x - player.x);
  player.state = states::bump;
  player.show(player.spr_bump);
  player.hsp = -3 * player.xscale;
  player.vsp = -4;
}

void obj_tankOLD::touch(obj_player& player) {
  if (player.beyond_reach()) return;
  if (state == states::chase) return run_over(player);
  if (player.y < y) return bounce_off_tank(player);
  if (!thrown && vsp >= 0 && stuntouchbuffer <= 0 && player.state != states::bump) bump_into_tank(player, x);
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

void obj_trashOLD::run_state() {
  if (state != states::throw_) obj_baddie::run_state();
  if (in(states::walk, states::idle)) state = states::throw_;
  if (state == states::throw_) hsp = rail_speed();
}
