#include "bosses/floor/vigilante.h"

#include "bosses/fight/defeat.h"
#include "bosses/floor/bullet_catcher.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_vigilanteboss)

// ---- Every frame -------------------------------------------------------------------------------

void obj_vigilanteboss::create() {
  Boss::create();
  signspr = spr_duel_ready;
  signy = -signspr->height;
  alarms[dummy_drops] = 1000;
}

void obj_vigilanteboss::room_start() {
  Boss::room_start();
  spotID_ = touching<obj_vigilantespot>();
}

void obj_vigilanteboss::run_state() {
  switch (state) {
    case states::walk: return scr_vigilante_walk();
    case states::revolver: return scr_vigilante_revolver();
    case states::dynamite:
      hsp = Approach(hsp, 0, 1);
      if (at_last_frame()) state = states::walk;
      return;
    case states::wait: return scr_vigilante_wait();
    case states::mach2: return scr_vigilante_mach2();
    case states::crouchslide: return scr_vigilante_crouchslide();
    case states::flamethrower: return scr_vigilante_flamethrower();
    case states::machinegun: return scr_vigilante_machinegun();
    case states::bazooka: return scr_vigilante_bazooka();
    case states::crate: return scr_vigilante_crate();
    case states::duel: return scr_vigilante_duel();
    case states::phase1hurt: return scr_vigilante_phase1hurt();
    case states::arenaintro: return arenaintro();
    default: Boss::run_state();
  }
}

// A player who walks into the gunslinger is knocked back towards the middle of the yard.
static void bump_away(const obj_vigilanteboss& boss) {
  const obj_player& player = boss.target();
  const bool stands_there =
      boss.hsp == 0 && !boss.in(states::hit, states::stun, states::phase1hurt, states::supergrab);
  const bool strikes = player.instakillmove || player.state == states::supergrab;
  const bool comes_from_above = player.y < boss.y - 20;
  if (!stands_there || strikes || comes_from_above || player.beyond_reach()) return;
  if (!boss.box().touches(player.box())) return;
  for (auto& bumped : all<obj_player>()) {
    if (bumped.state == states::tackle) continue;
    bumped.sprite = bumped.spr_bump;
    Boss::knock_back(bumped, 5, 3);
  }
}

// A phase ends one frame after its last hit, so that this hit is handled like all others.
static bool phase_is_over(const obj_vigilanteboss& boss) {
  const bool has_no_hit_left = boss.elitehit <= 0 && boss.prevhp <= 0;
  const bool still_flies = boss.thrown || boss.state == states::hit;
  return has_no_hit_left && !still_flies && boss.state != states::duel && !exists<obj_bossplayerdeath>();
}

void obj_vigilanteboss::watch() {
  if (state != states::flamethrower) destroy_all<obj_flamethrowerhurtbox>();
  if (in(states::revolver, states::dynamite, states::wait)) look_at_player();
  if (!in_rush()) bump_away(*this);
  if (state != states::duel) signy = Approach(signy, -signspr->height, 20);
  update_sounds();
  if (!in_rush() && phase_is_over(*this)) end_phase();
}

void obj_vigilanteboss::update_sounds() {
  constexpr bool at_once = false;  // these sounds fade out
  snd_flame_.sound_while(sprite == spr_vigilante_flamethrower, x, y, at_once);
  snd_mach1_.sound_while(state == states::mach2 && sprite != spr_playerV_crouchmove, x, y, at_once);
  sound_event_instance_set_3d_attributes(snd_slide_.event, x, y);
  snd_uziprep_.sound_while(sprite == spr_vigilante_uziprepare, x, y, at_once);
  if (in_rush()) return;  // the rush has its own music
  songstate_ = Approach(songstate_, state == states::duel, 0.05);
  music_state(songstate_);
}

// After the first phase it gets dark. After the second a duel follows. A gunslinger who has lost it is gone.
void obj_vigilanteboss::end_phase() {
  if (phase == 1) return begin_dark_phase();
  destroy_all<obj_johnecheese>();
  destroy_all<obj_johnecheese_spawner>();
  sound_event_one_shot_3d("event:/sfx/voice/vigiduel", x, y);
  if (destroyable) destroy(*this);
  else start_duel();
}

void obj_vigilanteboss::decide() {
  Boss::decide();
  if (white_ <= 0) return;
  --white_;
  flash = white_ > 0;
}

void obj_vigilanteboss::end_step() {
  Boss::end_step();
  if (sprite == spr_vigilante_uziprepare) frame_speed = uzi_.twirl_speed;
}

void obj_vigilanteboss::room_end() {
  Boss::room_end();
  for (auto& camera : all<obj_camera>()) camera.lock = false;
}

void obj_vigilanteboss::look_at_player() {
  if (const int way = way_to_target()) scale_x = way;
}

// Drops a tin can into the yard, to soak up bullets.
void obj_vigilanteboss::alarm(int which) {
  if (which != dummy_drops) return Boss::alarm(which);
  alarms[dummy_drops] = 1000 + chance.whole(0, 200);
  if (in_rush() || thrown) return;
  if (in(states::arenaintro, states::actor, states::hit, states::phase1hurt, states::duel)) return;
  if (count<obj_targetguy>() >= 6) return;  // otherwise a long fight would fill the yard
  auto& can = make<obj_targetguy>(chance.whole(120, room_width() - 120), -77);
  can.scale_x = can.x > room_width() / 2 ? -1 : 1;
}

// ---- Between attacks ---------------------------------------------------------------------------

void obj_vigilanteboss::scr_vigilante_walk() {
  const bool slides_into_wall = flickertime > 0 && scr_solid(x + hsp, y);
  if (slides_into_wall) {  // after a hit: bounces off at less than half the speed
    hsp = -std::floor(hsp / 2.2);
    scale_x = -scale_x;
  }
  if (recover()) return;
  if (cooldown > 0) --cooldown;
  const bool puts_revolver_away = sprite == spr_playerV_revolverend;
  if (puts_revolver_away && at_last_frame()) sprite = spr_playerV_idle;
  if (!puts_revolver_away) {
    if (grounded) stand_idle();
    if (const auto* spot = next_spot()) return leave_for(*spot);
    if (grounded) reposition_ = stays;  // there is no other spot
  }
  if (cooldown <= 0 && reposition_ != crosses_yard) begin_attack(take_next_entry());
}

void obj_vigilanteboss::stand_idle() {
  sprite = spr_playerV_idle;
  look_at_player();
}

template <class Condition>
static const obj_vigilantespot* last_spot_that(Condition fits) {
  const obj_vigilantespot* last = nullptr;
  for (auto& spot : all<obj_vigilantespot>())
    if (fits(spot)) last = &spot;
  return last;
}

// The spot to which the gunslinger has to go now, or nothing if he may stay
const obj_vigilantespot* obj_vigilanteboss::next_spot() const {
  if (reposition_ == crosses_yard) return grounded ? spot_across_yard() : nullptr;
  if (touching<obj_vigilantespot>()) return nullptr;
  return last_spot_that([this](auto& spot) { return spotID_ != spot; });
}

const obj_vigilantespot* obj_vigilanteboss::spot_across_yard() const {
  const double middle = room_width() / 2;
  const auto* across = last_spot_that([&](auto& spot) { return (spot.x > middle) != (x > middle); });
  return across ? across : spotID_.get();
}

void obj_vigilanteboss::leave_for(const obj_vigilantespot& spot) {
  if (reposition_ == crosses_yard) spotID_ = spot;
  else reposition_ = changes_spot;
  face(spot);
  state = states::mach2;
  attackspeed_ = 0;
  creep_frames_ = 0;
  cooldown = 2;
  show(spr_playerV_crouchmove);
}

bool obj_vigilanteboss::arrive_at_spot() {
  if (reposition_ == crosses_yard) return !spotID_ || box().touches(spotID_->box());
  for (auto& spot : all<obj_vigilantespot>()) {
    if (spotID_ == spot || !box().touches(spot.box())) continue;
    spotID_ = spot;
    return true;
  }
  return false;
}

void obj_vigilanteboss::scr_vigilante_mach2() {
  if (creeps()) creep_to_spot();
  else run_up();
}

void obj_vigilanteboss::creep_to_spot() {
  hsp = facing() * attackspeed_;
  if (attackspeed_ < 12) attackspeed_ += attackspeed_ < 8 ? 1 : 0.5;
  ++creep_frames_;
  alpha = creep_frames_ / 6 % 2 ? 0.5 : 1;
  const bool has_arrived = arrive_at_spot();
  if (has_arrived) end_creep();
  else if (scr_solid(x + facing(), y)) scale_x = -scale_x;
}

void obj_vigilanteboss::end_creep() {
  alpha = 1;
  reposition_ = stays;
  sprite = spr_playerV_idle;
  state = states::walk;
  scale_x = x < room_width() / 2 ? 1 : -1;
}

// ---- Bullets -----------------------------------------------------------------------------------

// Bullets pass through the gunslinger while he creeps, rises in a jump, or still flickers from the last hit.
bool obj_vigilanteboss::can_be_shot() const {
  if (in(states::hit, states::phase1hurt, states::duel, states::arenaintro, states::actor)) return false;
  const bool is_still_to_cross = reposition_ == crosses_yard;
  const bool rises = vsp <= 0;  // on the ground it is above 0
  return !creeps() && !is_still_to_cross && !rises && flickertime <= 0;
}

static constexpr double damage_of_hit = 8;

bool obj_vigilanteboss::take_bullet(obj_pistolbullet& bullet) {
  if (!can_be_shot()) return false;
  white_ = 4;
  show_bullet_hit(bullet);
  bullethit += bullet.damage();
  if (bullethit >= damage_of_hit) take_full_hit(bullet);
  return true;
}

void obj_vigilanteboss::take_full_hit(const obj_pistolbullet& last) {
  show_full_hit(*this, last);
  const int way = sign(last.scale_x);
  const bool ends_first_phase = elitehit <= 1 && phase == 1;
  if (ends_first_phase) return be_knocked_out(way);
  state = states::hit;
  hitX = x;
  hitY = y;
  reel(way);
}

// Makes the gunslinger tremble for a moment, and then fly off in this direction.
void obj_vigilanteboss::reel(int way) {
  hitLag = 10;
  hithsp = 20 * way;
  hitvsp = -7;
  scale_x = -way;
}

// The gunslinger trembles, and slides away.
void obj_vigilanteboss::scr_enemy_hit() {
  if (in_rush()) return Boss::scr_enemy_hit();
  sprite = stunfallspr;
  x = hitX;
  y = hitY;
  if (hitLag > 0) {
    --hitLag;
    destroy_all<obj_junk>();
    x += chance_of_looks.real(-6, 6);
    y += chance_of_looks.real(-6, 6);
    return;
  }
  --elitehit;
  state = states::walk;
  hsp = hithsp;
  vsp = hitvsp;
  thrown = linethrown = false;
  cooldown = 0;
}

void obj_vigilanteboss::was_hit() {
  currentattack_ = times_ = 0;
  bullethit = 0;
  reposition_ = crosses_yard;
  cooldown = 0;
  if (elitehit < 5 && !in_rush()) instance_create_unique<obj_johnecheese_spawner>(0, 0);
}

bool obj_vigilanteboss::open() const { return awaits_grab(); }

void obj_vigilanteboss::touch(obj_junk& junk) {
  if (!junk.thrown || state == states::stun) return;
  state = states::stun;
  stunned = 1000;
  thrown = false;
  hsp = -8 * facing();
  vsp = -4;
  destroy(junk);
}
