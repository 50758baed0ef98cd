#include "bosses/floor/vigilante.h"

#include "bosses/fight/defeat.h"
#include "bosses/floor/bullet_catcher.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "sprites.h"

DEFINE_KIND(obj_vigilanteboss)

static constexpr int from_can_to_can = 1000;  // frames between two tin cans that drop into the yard, at least

// ---- Every frame -------------------------------------------------------------------------------

void obj_vigilanteboss::create() {
  Boss::create();
  prepare_sign(spr_duel_ready);
  alarms[can_drops] = from_can_to_can;
}

void obj_vigilanteboss::room_start() {
  Boss::room_start();
  spotID = touching<obj_vigilantespot>();
}

void obj_vigilanteboss::run_state() {
  switch (state) {
    case states::walk: return scr_vigilante_walk();
    case states::revolver: return scr_vigilante_revolver();
    case states::dynamite: return scr_vigilante_dynamite();
    case states::wait: return scr_vigilante_wait();
    case states::mach2: return scr_vigilante_mach2();
    case states::crouchslide: return scr_vigilante_crouchslide();
    case states::flamethrower: return scr_vigilante_flamethrower();
    case states::machinegun: return scr_vigilante_machinegun();
    case states::bazooka: return scr_vigilante_bazooka();
    case states::crate: return scr_vigilante_crate();
    case states::duel: return scr_vigilante_duel();
    case states::phase1hurt: return scr_vigilante_phase1hurt();
    case states::arenaintro: return arenaintro();  // also the short one: he throws the revolver there, too
    default: Boss::run_state();
  }
}

// A player who walks into the gunslinger is knocked back towards the middle of the yard.
static void bump_away(const obj_vigilanteboss& boss) {
  const obj_player& player = boss.target();
  const bool stands_there = boss.hsp == 0 && !boss.in(states::hit, states::stun, states::phase1hurt, states::supergrab);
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

void obj_vigilanteboss::watch() {
  if (state != states::flamethrower) destroy_all<obj_flamethrowerhurtbox>();
  if (in(states::revolver, states::dynamite, states::wait)) face(target());
  if (!in_rush()) bump_away(*this);
  if (state != states::duel) signy = Approach(signy, -signspr->height, 20);  // leaves after a lost duel
  update_sounds();
}

void obj_vigilanteboss::update_sounds() {
  snd_flame.sound_while(sprite == spr_vigilante_flamethrower, x, y);
  snd_mach1.sound_while(state == states::mach2 && !creeps(), x, y);
  sound_event_instance_set_3d_attributes(snd_slide.event, x, y);
  snd_uziprep.sound_while(is_twirling(), x, y);
  if (in_rush()) return;  // the rush has its own music
  songstate = Approach(songstate, state == states::duel, 0.05);
  music_state(songstate);
}

// After the first phase it gets dark. After the second a duel follows. A gunslinger who has lost it is gone.
void obj_vigilanteboss::end_phase() {
  destroy_all<obj_johnecheese>();
  destroy_all<obj_johnecheese_spawner>();
  if (phase == 1) return begin_dark_phase();
  sound_event_one_shot_3d("event:/sfx/voice/vigiduel", x, y);
  if (destroyable) destroy(*this);
  else start_duel();
}

void obj_vigilanteboss::end_step() {
  Boss::end_step();
  if (is_twirling()) frame_speed = volley.uzi_speed;
}

void obj_vigilanteboss::room_end() {
  Boss::room_end();
  for (auto& camera : all<obj_camera>()) camera.lock = false;
}

// Drops a tin can into the yard, to soak up bullets.
void obj_vigilanteboss::alarm(int which) {
  if (which != can_drops) return Boss::alarm(which);
  alarms[can_drops] = from_can_to_can + chance.whole(0, 200);
  if (in_rush() || thrown) return;
  if (in(states::arenaintro, states::actor, states::hit, states::phase1hurt, states::duel)) return;
  if (count<obj_targetguy>() >= 6) return;  // otherwise a long fight would fill the yard
  constexpr int from_side = 120, above_yard = 77;  // pixels
  auto& can = make<obj_targetguy>(chance.whole(from_side, room_width() - from_side), -above_yard);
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
  if (puts_revolver_away()) {
    if (at_last_frame()) sprite = spr_playerV_idle;
  } else {
    if (grounded) {
      sprite = spr_playerV_idle;
      face(target());
    }
    if (const auto* spot = next_spot()) return leave_for(*spot);
    if (grounded) reposition = stays;  // there is no other spot
  }
  if (cooldown <= 0 && reposition != crosses_yard) begin_attack(take_next_entry());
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
  if (reposition == crosses_yard) return grounded ? spot_across_yard() : nullptr;
  if (touching<obj_vigilantespot>()) return nullptr;
  return last_spot_that([this](auto& spot) { return spotID != spot; });
}

const obj_vigilantespot* obj_vigilanteboss::spot_across_yard() const {
  const double middle = room_width() / 2;
  const auto* across = last_spot_that([&](auto& spot) { return (spot.x > middle) != (x > middle); });
  return across ? across : spotID.get();
}

void obj_vigilanteboss::leave_for(const obj_vigilantespot& spot) {
  if (reposition == crosses_yard) spotID = spot;
  else reposition = changes_spot;
  face(spot);
  state = states::mach2;
  attackspeed = 0;
  creep_frames = 0;
  cooldown = 2;
  show(spr_playerV_crouchmove);
}

bool obj_vigilanteboss::arrive_at_spot() {
  if (reposition == crosses_yard) return !spotID || box().touches(spotID->box());
  for (auto& spot : all<obj_vigilantespot>()) {
    if (spotID == spot || !box().touches(spot.box())) continue;
    spotID = spot;
    return true;
  }
  return false;
}

void obj_vigilanteboss::scr_vigilante_mach2() {
  if (creeps()) creep_to_spot();
  else run_up();
}

void obj_vigilanteboss::creep_to_spot() {
  constexpr double brisk = 8, top_speed = 12;  // pixels a frame
  const double gain = attackspeed < brisk ? 1 : 0.5;
  hsp = facing() * attackspeed;
  if (attackspeed < top_speed) attackspeed += gain;
  constexpr int flicker_lasts = 6;  // frames
  ++creep_frames;
  const bool is_faint = creep_frames / flicker_lasts % 2 == 1;
  alpha = is_faint ? 0.5 : 1;
  if (arrive_at_spot()) end_creep();
  else if (scr_solid(x + facing(), y)) scale_x = -scale_x;
}

void obj_vigilanteboss::end_creep() {
  alpha = 1;
  reposition = stays;
  sprite = spr_playerV_idle;
  state = states::walk;
  scale_x = x < room_width() / 2 ? 1 : -1;
}

// ---- Bullets -----------------------------------------------------------------------------------

// Bullets pass through the gunslinger while he creeps, rises in a jump, or still flickers from the last hit.
bool obj_vigilanteboss::can_be_shot() const {
  if (in(states::hit, states::phase1hurt, states::duel, states::arenaintro, states::actor)) return false;
  const bool is_still_to_cross = reposition == crosses_yard;
  const bool rises = vsp <= 0;  // on the ground it is above 0
  return !creeps() && !is_still_to_cross && !rises && flickertime <= 0;
}

bool obj_vigilanteboss::take_bullet(obj_pistolbullet& bullet) {
  constexpr double damage_of_hit = 8;
  if (!can_be_shot()) return false;
  show_bullet_hit(*this, bullet);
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
  reel(way);
}

// Makes the gunslinger tremble here for a moment, and then fly off in this direction.
void obj_vigilanteboss::reel(int way) {
  hitX = x;
  hitY = y;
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
  currentattack = times = 0;
  bullethit = 0;
  reposition = crosses_yard;
  cooldown = 0;
  if (in_rush()) return;
  if (elitehit < 5) instance_create_unique<obj_johnecheese_spawner>(0, 0);
  if (elitehit <= 0 && !exists<obj_bossplayerdeath>()) end_phase();
}

void obj_vigilanteboss::touch(obj_junk& junk) {
  if (!junk.thrown || state == states::stun) return;
  be_dazed();
  destroy(junk);
}
