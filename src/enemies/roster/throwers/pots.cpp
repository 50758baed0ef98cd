#include "enemies/roster/throwers/pots.h"

#include "enemies/framework/grip.h"
#include "global.h"
#include "level/objects/hazards/messes.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/popups.h"
#include "sprites.h"

DEFINE_KIND(obj_cheeserobot)
DEFINE_KIND(obj_invtrash)

// ---- The fondue pot ----------------------------------------------------------------------------

void obj_cheeserobot::decide() {
  if (state == states::idle) sprite = idlespr;
  if (hp <= 0 || outside_room()) destroy(*this);
}

void obj_cheeserobot::let_go() {
  auto& goop = make<obj_cheeseblob>(x, y);
  goop.sprite = spr_cheeserobot_goop;
  goop.scale_x = facing();
  goop.hsp = breed->throws.hsp * facing();
  goop.vsp = goop.grav = 0;
}

// The first case that fits counts.
void obj_cheeserobot::touch(obj_player& player) {
  if (state == states::grabbed || player.beyond_reach()) return;
  const bool falls_on_it = player.vsp > 0 && player.y < y;
  const bool stomps = player.state == states::jump && falls_on_it && !player.attacking;
  const bool runs_or_carries = player.in(states::mach2, states::grab);
  const bool strikes = player.attacking && player.state != states::mach2;  // a runner at mach 2 passes a pot in the air
  const bool is_busy = player.attacking || player.grabbing || player.in(states::tackle, states::hurt);
  const bool walks_into_it = !is_busy && player.y >= y;
  if (stomps) be_stomped(player);
  else if (player.state == states::mach1) throw_back(player);
  else if (runs_or_carries && grounded) be_thrown_up(player);
  else if (strikes) be_broken(player);
  else if (walks_into_it && state != states::stun) bounce_apart(player);
}

static constexpr int long_daze = 200, short_daze = 40;  // frames

void obj_cheeserobot::be_dazed(const obj_player& by, int frames) {
  face(by);
  be_thrown_back(/*back=*/3, /*up=*/5);
  stunned = frames;
}

void obj_cheeserobot::be_stomped(obj_player& player) {
  be_dazed(player, long_daze);
  frame = 0;
  bounce_off_stomp(player, player.key_jump2);
  player.sprite = player.spr_stompprep;
}

void obj_cheeserobot::throw_back(obj_player& player) {
  make<obj_bumpeffect>(x, y);
  be_dazed(player, short_daze);
  player.state = states::tackle;
  player.hsp = -4 * player.xscale;
  player.vsp = -4;
  player.frame = 0;
  player.machpunchAnim = true;
}

static bool springs_off(const obj_player& player) { return !player.grounded && player.state != states::freefall; }

void obj_cheeserobot::be_thrown_up(obj_player& player) {
  make<obj_bumpeffect>(x, y);
  state = states::stun;
  stunned = long_daze;
  hsp = player.xscale;
  vsp = -10;
  frame = 0;
  player.machpunchAnim = true;
  if (!springs_off(player)) return;
  player.sprite = player.spr_mach2jump;
  player.vsp = -10;
}

void obj_cheeserobot::be_broken(obj_player& player) {
  shot = player.state == states::mach3;
  player.frame = 0;
  player.machpunchAnim = true;
  if (springs_off(player)) player.vsp = -10;
  destroy(*this);
}

void obj_cheeserobot::bounce_apart(obj_player& player) {
  face(player);
  hsp = -4 * facing();
  vsp = -4;
  if (state == states::walk) state = states::idle;
  player.xscale = -facing();
  knock_back(player, 4 * facing(), -4);
}

void obj_cheeserobot::touch(obj_baddie& other) {
  const bool flies = state == states::stun && thrown;
  const bool is_slammed = state == states::grabbed && holder()->state == states::superslam;
  if ((flies || is_slammed) && other.destroyable) destroy(other);
}

// The more enemies the combo has had before, the more points a pot pays.
static void pay_for_pot(const obj_cheeserobot& pot) {
  struct Payment {
    int points;
    Kind* popup;
  };
  const Payment payments[] = {{10, nullptr}, {20, &obj_20::kind}, {40, &obj_40::kind}, {80, &obj_80::kind}};
  const Payment& payment = payments[std::min<int>(global.combo, std::size(payments) - 1)];
  ++global.combo;
  global.collect += payment.points;
  global.combotime = full_combotime;
  if (payment.popup) make(*payment.popup, pot.x, pot.y);
}

void obj_cheeserobot::destroyed() {
  const bool is_first_death = global.baddieroom.add(id());
  if (!is_first_death) return;
  burst(*this);
  make<obj_bangeffect>(x, y + 30);
  leave_remains();
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  const bool was_broken_at_mach_3 = shot;
  if (was_broken_at_mach_3) shake(20, 40);
  else shake(5, 20);
  pay_for_pot(*this);
}

// ---- The pedal bin -----------------------------------------------------------------------------

void obj_invtrash::create() {
  obj_baddie::create();
  alarms[bang] = 200;  // frames: it bangs once after it has come
}

void obj_invtrash::run_state() {
  const Throw& how = breed->throws;
  const bool is_throwing = sprite != idlespr, has_reloaded = bombreset <= 0;
  if (!is_throwing) {
    if (has_reloaded) show(how.look);
  } else if (at_last_frame()) {
    sprite = idlespr;
  } else if (picture() == how.frame && has_reloaded) {
    bombreset = how.reload;
    let_go();
  }
}
