#include "bosses/floor/vigilante.h"

#include "bosses/floor/defeat.h"
#include "frame/utilities.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_vigilanteboss)

// ---- The order of attacks ----------------------------------------------------------------------

enum Attack { revolver, dynamite, flamethrower, uzi, bazooka, crate, kick, wait };
struct vigilante_attack_entry {
  Attack attack;
  int frames = 0;   // to aim, wait or burn, or to run before a kick
  int times = 1;
  int quicker = 0;  // frames less at each repetition
};

// The gunslinger's attacks, by phase and by the hits that he has taken in it. Each row repeats from its start. An entry
// is {attack, frames, times, frames less at each repetition}.
static const std::vector<vigilante_attack_entry> attack_list[2][9] = {
    {{{revolver, 25, 2}, {wait, 25}, {kick, 45}, {revolver, 25}, {revolver, 15}, {kick, 45}},
     {{dynamite, 0, 4}, {wait, 25}, {revolver, 10}, {wait, 35}, {dynamite, 0, 3}, {revolver, 10, 2}, {dynamite, 0, 2},
      {wait, 15}, {dynamite, 0, 2}, {kick, 5}, {wait, 85}, {revolver, 10}},
     {{uzi}, {dynamite, 0, 2}},
     {{uzi}, {revolver, 10, 4}},
     {{kick, 45}, {wait, 5}},
     {{bazooka}, {kick, 20}, {bazooka}, {kick, 5}, {bazooka}, {kick, 25}, {wait, 25}, {dynamite, 0, 3},
      {revolver, 5, 2}},
     {{dynamite, 0, 2}, {flamethrower, 200}},
     {{flamethrower, 200}, {wait, 45}},
     {{crate}, {wait, 300}, {dynamite, 0, 2}, {revolver, 5, 2}, {dynamite, 0, 2}, {wait, 100}, {revolver, 5, 2},
      {dynamite, 0, 2}, {revolver, 5, 2}, {dynamite, 0, 2}}},

    {{{dynamite}},
     {{kick, 25}},
     {{revolver, 25}},
     {{dynamite, 0, 5}, {bazooka}},
     {{crate}, {flamethrower, 1900}},
     {{crate}, {uzi, 0, 9}},
     {{crate}, {kick, 45, 13}},
     {{kick, 45}},
     {{revolver, 25, 19, 1}, {wait, 200}}}};

// The gunslinger's attacks on the tower's roof, where four hits beat him
static const std::vector<vigilante_attack_entry> rush_list[] = {
    {{dynamite, 0, 2}, {wait, 25}, {revolver, 5, 2}, {kick, 20}},
    {{dynamite, 0, 2}, {wait, 25}, {revolver, 5, 2}, {kick, 20}},
    {{bazooka}, {kick, 20}, {uzi}, {flamethrower, 200}, {wait, 25}},
    {{dynamite, 0, 2}, {wait, 25}, {dynamite, 0, 2}, {kick, 20}}};

static const std::vector<vigilante_attack_entry>& attacks_of(const obj_vigilanteboss& boss) {
  if (!boss.zadivadaz) return attack_list[boss.phase > 1][std::clamp(boss.wastedhits, 0, 8)];
  const int hits_taken = 4 - boss.elitehit;
  return rush_list[std::clamp(hits_taken, 0, 3)];
}

void obj_vigilanteboss::next_attack() {
  const auto& row = attacks_of(*this);
  if (currentattack_ >= row.size()) currentattack_ = 0;
  const vigilante_attack_entry& next = row[currentattack_];
  waitbuffer_ = next.frames - next.quicker * times_;
  ++times_;
  if (times_ >= next.times) {
    times_ = 0;
    ++currentattack_;
  }

  trace("gunslinger: attack ", static_cast<int>(next.attack), ", ", waitbuffer_, " frames");

  shot_ = false;
  if (next.attack != bazooka) look_at_player();
  switch (next.attack) {
    case revolver:
      state = states::revolver;
      return show(sprite == spr_playerV_revolverend ? spr_playerV_revolverhold : spr_playerV_revolverstart);
    case dynamite:
      state = states::dynamite;
      return throw_dynamite();
    case flamethrower:
      state = states::flamethrower;
      hsp = 0;
      sound_event_one_shot_3d("event:/sfx/vigilante/flamestart", x, y);
      return show(spr_vigilante_flamethrowerintro);
    case uzi:
      state = states::machinegun;
      create_particle(x, y, Puff::jumpcloud);
      uzi_speed_ = 0.75;
      uziprepareshot_ = false;
      uziprepare_ = 2;
      return show(spr_vigilante_uziprepare);
    case bazooka:
      state = states::bazooka;
      create_particle(x, y, Puff::jumpcloud);
      hsp = 0;
      vsp = -16;
      scale_x = x > room_width() / 2 ? -1 : 1;
      return show(spr_playerV_jump);
    case crate:
      state = states::crate;
      hsp = 0;
      sound_event_one_shot_3d("event:/sfx/vigilante/order", x, y);
      return show(spr_vigilante_order);
    case kick:
      state = states::mach2;
      kick_ = true;
      attackspeed_ = 2;
      return show(spr_playerV_mach1);
    case wait:
      state = states::wait;
      if (sprite != spr_playerV_revolverend) sprite = spr_playerV_idle;
  }
}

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

void obj_vigilanteboss::watch() {
  if (state != states::flamethrower) destroy_all<obj_flamethrowerhurtbox>();
  if (in(states::revolver, states::dynamite, states::wait)) look_at_player();
  if (!zadivadaz) bump_away();
  if (state != states::duel) signy = Approach(signy, -signspr->height, 20);

  snd_flame_.sound_while(sprite == spr_vigilante_flamethrower, x, y, false);
  snd_mach1_.sound_while(state == states::mach2 && sprite != spr_playerV_crouchmove, x, y, false);
  sound_event_instance_set_3d_attributes(snd_slide_.event, x, y);
  snd_uziprep_.sound_while(sprite == spr_vigilante_uziprepare, x, y, false);
  if (zadivadaz) return;
  songstate_ = Approach(songstate_, state == states::duel, 0.05);
  music_state(songstate_);

  // A phase ends one frame after its last hit, so that this hit is handled like all others.
  const bool phase_is_over = elitehit <= 0 && prevhp <= 0;
  if (!phase_is_over || thrown || in(states::hit, states::duel) || exists<obj_bossplayerdeath>()) return;
  if (phase == 1) return go_dark();
  destroy_all<obj_johnecheese>();
  destroy_all<obj_johnecheese_spawner>();
  sound_event_one_shot_3d("event:/sfx/voice/vigiduel", x, y);
  if (destroyable) destroy(*this);
  else start_duel();
}

void obj_vigilanteboss::decide() {
  Boss::decide();
  if (brinebuffer_ <= 0) return;
  --brinebuffer_;
  flash = brinebuffer_ > 0;
}

void obj_vigilanteboss::end_step() {
  Boss::end_step();
  if (sprite == spr_vigilante_uziprepare) frame_speed = uzi_speed_;
}

void obj_vigilanteboss::room_end() {
  Boss::room_end();
  for (auto& camera : all<obj_camera>()) camera.lock = false;
}

void obj_vigilanteboss::look_at_player() {
  if (const int way = way_to_target()) scale_x = way;
}

// A player who walks into the gunslinger is knocked back towards the middle of the yard.
void obj_vigilanteboss::bump_away() {
  const obj_player& player = target();
  const bool stands_there = hsp == 0 && !in(states::hit, states::stun, states::phase1hurt, states::supergrab);
  const bool strikes = player.instakillmove || player.state == states::supergrab;
  const bool comes_from_above = player.y < y - 20;
  if (!stands_there || strikes || comes_from_above || player.beyond_reach() || !box().touches(player.box())) return;
  for (auto& bumped : all<obj_player>()) {
    if (bumped.state == states::tackle) continue;
    bumped.xscale = bumped.x > room_width() / 2 ? 1 : -1;
    bumped.sprite = bumped.spr_bump;
    bumped.hsp = -5 * bumped.xscale;
    bumped.movespeed = 5;
    bumped.vsp = -3;
    bumped.state = states::tackle;
    bumped.grounded = false;
    sound_event_one_shot_3d("event:/sfx/pep/bumpwall", bumped.x, bumped.y);
    make<obj_bumpeffect>(bumped.x, bumped.y);
  }
}

// Drops a tin can into the yard, to soak up bullets.
void obj_vigilanteboss::alarm(int which) {
  if (which != dummy_drops) return Boss::alarm(which);
  alarms[dummy_drops] = 1000 + chance.whole(0, 200);
  if (zadivadaz || thrown) return;
  if (in(states::arenaintro, states::actor, states::hit, states::phase1hurt, states::duel)) return;
  if (count<obj_targetguy>() >= 6) return;  // otherwise a long fight would fill the yard
  auto& can = make<obj_targetguy>(chance.whole(120, room_width() - 120), -77);
  can.scale_x = can.x > room_width() / 2 ? -1 : 1;
}

// ---- Between attacks ---------------------------------------------------------------------------

void obj_vigilanteboss::scr_vigilante_walk() {
  if (flickertime > 0 && scr_solid(x + hsp, y)) {
    hsp = -std::floor(hsp / 2.2);
    scale_x = -scale_x;
  }
  if (recover()) return;
  if (cooldown > 0) --cooldown;
  if (sprite == spr_playerV_revolverend) {
    if (at_last_frame()) sprite = spr_playerV_idle;
  } else {
    if (grounded) {
      sprite = spr_playerV_idle;
      look_at_player();
    }
    if (leave_for_spot()) return;
  }
  if (cooldown <= 0 && !reposition_) next_attack();
}

// Sends the gunslinger to the other side after a hit, and to the next spot if an attack has led him away from his own.
bool obj_vigilanteboss::leave_for_spot() {
  obj_vigilantespot* next = nullptr;
  if (reposition_) {
    if (!grounded) return false;
    next = spotID_.get();
    const double middle = room_width() / 2;
    for (auto& spot : all<obj_vigilantespot>()) {
      const bool is_across_yard = (spot.x > middle) != (x > middle);
      if (is_across_yard) next = &spot;
    }
  } else {
    if (touching<obj_vigilantespot>()) return false;
    for (auto& spot : all<obj_vigilantespot>())
      if (spotID_ != spot) next = &spot;
  }
  if (!next) {
    reposition_ = false;
    return false;
  }
  if (reposition_) spotID_ = next;
  face(*next);
  state = states::mach2;
  kick_ = false;
  attackspeed_ = 0;
  creeping_ = 0;
  cooldown = 2;
  show(spr_playerV_crouchmove);
  return true;
}

bool obj_vigilanteboss::reach_spot() {
  if (reposition_) return !spotID_ || box().touches(spotID_->box());
  for (auto& spot : all<obj_vigilantespot>()) {
    if (spotID_ == spot || !box().touches(spot.box())) continue;
    spotID_ = spot;
    return true;
  }
  return false;
}

// ---- Running and kicking -----------------------------------------------------------------------

// The gunslinger runs up for a kick (`kick_`), or creeps to his next spot.
void obj_vigilanteboss::scr_vigilante_mach2() {
  hsp = facing() * attackspeed_;
  const bool creeps = sprite == spr_playerV_crouchmove;
  if (attackspeed_ < 8) attackspeed_ += sprite == spr_playerV_bootsmove ? 0.1 : 0.5;
  if (creeps && attackspeed_ < 12) attackspeed_ += 0.5;
  if (sprite == spr_playerV_mach1 && at_last_frame()) show(spr_playerV_bootsmove);

  if (!kick_) return creep_to_spot();
  --waitbuffer_;
  if (waitbuffer_ > 0) return;
  sound_event_instance_play(snd_slide_.event);
  kick_ = false;
  attackspeed_ = 12;
  state = states::crouchslide;
  show(spr_playerV_divekickstart);
}

void obj_vigilanteboss::creep_to_spot() {
  ++creeping_;
  alpha = creeping_ / 6 % 2 ? 0.5 : 1;
  if (reach_spot()) {
    alpha = 1;
    reposition_ = false;
    sprite = spr_playerV_idle;
    state = states::walk;
    scale_x = x < room_width() / 2 ? 1 : -1;
  } else if (scr_solid(x + facing(), y)) {
    scale_x = -scale_x;
  }
}

void obj_vigilanteboss::scr_vigilante_crouchslide() {
  hsp = facing() * attackspeed_;
  if (attackspeed_ > 0) attackspeed_ -= 0.15;
  if (sprite == spr_playerV_divekickstart && at_last_frame()) show(spr_playerV_divekick);
  if (scr_solid(x + sign(hsp), y)) scale_x = -scale_x;
  if (reached(0, attackspeed_)) {
    sprite = spr_playerV_idle;
    state = states::walk;
  }
}

// ---- Attacks from the ground -------------------------------------------------------------------

// The gunslinger draws, aims and shoots. Right after another shot the revolver is still up, and he only aims.
void obj_vigilanteboss::scr_vigilante_revolver() {
  hsp = Approach(hsp, 0, 1);
  if (sprite == spr_playerV_revolverstart && at_last_frame()) {
    show(spr_playerV_revolverhold);
  } else if (sprite == spr_playerV_revolverhold) {
    --waitbuffer_;
    if (waitbuffer_ > 0) return;
    sound_event_one_shot_3d("event:/sfx/enemies/killingblow", x, y);
    show(spr_playerV_revolvershoot);
    hsp = 4 * facing();
    auto& shot = make<obj_vigilanteshot>(x + 80 * facing(), y + 10);
    shot.scale_x = facing();
    if (phase == 1) return;
    shot.woosh = false;  // in the dark it is fast at once
    shot.spd = 10;
    shot.frame = 9;
  } else if (sprite == spr_playerV_revolvershoot && at_last_frame()) {
    state = states::walk;
    show(spr_playerV_revolverend);
  }
}

void obj_vigilanteboss::throw_dynamite() {
  sound_event_one_shot_3d("event:/sfx/vigilante/throw", x, y);
  show(spr_playerV_dynamitethrow);
  make<obj_vigilantedynamite>(x + 20 * facing(), y - 16).aim();
}

void obj_vigilanteboss::scr_vigilante_wait() {
  hsp = Approach(hsp, 0, 1);
  if (sprite == spr_playerV_revolverend) sprite = spr_playerV_revolverhold;
  --waitbuffer_;
  if (waitbuffer_ > 0) return;
  state = states::walk;
  if (sprite == spr_playerV_revolverhold) show(spr_playerV_revolverend);
}

// The gunslinger walks behind his flame, and turns at walls. The flame that he leaves there burns on.
void obj_vigilanteboss::scr_vigilante_flamethrower() {
  const bool ended = at_last_frame();
  if (sprite == spr_vigilante_flamethrowerintro) {
    hsp = 0;
    if (!ended) return;
    show(spr_vigilante_flamethrower);
    flameID_ = make<obj_flamethrowerhurtbox>(x, y);
    flameID_->scale_x = facing();
  } else if (sprite == spr_vigilante_flamethrower) {
    if (std::abs(hsp) < 8) hsp += 0.25 * facing();
    if (flameID_) {
      flameID_->x = x + hsp;
      flameID_->y = y;
      flameID_->scale_x = facing();
    }
    constexpr int burns = 2;  // first of the drawings that repeat
    if (ended) frame = burns;
    if (scr_solid(x + facing(), y)) show(spr_vigilante_flamethrowerturn);
    --waitbuffer_;
    if (waitbuffer_ > 0) return;
    if (flameID_) destroy(*flameID_);
    hsp = 0;
    show(spr_vigilante_flamethrowerend);
  } else if (ended && sprite == spr_vigilante_flamethrowerend) {
    state = states::walk;
  } else if (ended) {
    constexpr int goes_on = 13;  // drawing: after a turn the weapon is out already
    show(spr_vigilante_flamethrowerintro);
    frame = goes_on;
    scale_x = -scale_x;
  }
}

// The gunslinger whistles for a crate.
void obj_vigilanteboss::scr_vigilante_crate() {
  constexpr int whistles = 10;  // drawing
  if (picture() >= whistles && !shot_) {
    shot_ = true;
    make<obj_vigilantecrate>(target().x, -64);
  }
  if (at_last_frame()) state = states::walk;
}

// ---- Attacks from the air ----------------------------------------------------------------------

// The gunslinger twirls his guns three times, each time faster. Then he jumps, and shoots.
void obj_vigilanteboss::scr_vigilante_machinegun() {
  if (sprite == spr_vigilante_uziprepare) {
    hsp = 0;
    look_at_player();
    const bool twirl_ends = at_last_frame() && !uziprepareshot_;
    uziprepareshot_ = at_last_frame();
    if (!twirl_ends) return;
    uzi_speed_ += 0.4;
    --uziprepare_;
    if (uziprepare_ >= 0) return;
    sound_event_one_shot_3d("event:/sfx/vigilante/uzijump", x, y);
    vsp = -19;
    shootbuffer_ = dir_ = 0;
    return show(spr_playerV_jump);
  }
  hsp = 4 * facing();
  if (sprite == spr_playerV_jump && (at_last_frame() || vsp > -10)) show(spr_vigilante_uzi);
  if (scr_solid(x + hsp, y)) {
    scale_x = -scale_x;
    if (sprite != spr_vigilante_uzi) show(spr_vigilante_uzi);
  }
  if (sprite == spr_vigilante_uzi) {
    --shootbuffer_;
    if (shootbuffer_ < 0) shoot_down();
  }
  if (stands()) state = states::walk;
}

// Shoots one bullet downwards. Only the first bullet of a jump goes to the left.
void obj_vigilanteboss::shoot_down() {
  constexpr double aims[] = {255, 270, 285, 270};  // degrees, counter-clockwise from the right
  const double angle = aims[dir_] * std::numbers::pi / 180;
  dir_ = dir_ % 3 + 1;
  shootbuffer_ = 4;
  auto& bullet = make<obj_uziprojectile>(x, y);
  bullet.hsp = 20 * std::cos(angle);
  bullet.vsp = -20 * std::sin(angle);
  sound_event_one_shot_3d("event:/sfx/vigilante/uzishoot", x, y);
}

// The gunslinger jumps, hangs in the air, and fires a rocket.
void obj_vigilanteboss::scr_vigilante_bazooka() {
  if (sprite == spr_playerV_jump) {
    if (frame >= 7) frame = 5;  // repeats the flight
    if (vsp > -8) show(spr_vigilante_bazooka);
  } else if (sprite == spr_vigilante_bazooka) {
    constexpr int hangs = 5, fires = 11, falls = 14;  // drawings
    if (picture() >= hangs && picture() < falls) vsp = 0;
    if (picture() >= fires && !shot_) {
      shot_ = true;
      vsp = -6;
      make<obj_vigilantebazooka>(x + 10 * facing(), y).scale_x = facing();
      sound_event_one_shot_3d("event:/sfx/vigilante/bazookashoot", x, y);
    }
    if (at_last_frame()) sprite = spr_playerV_fall;
  }
  if (stands()) state = states::walk;
}

// ---- Bullets -----------------------------------------------------------------------------------

// Bullets pass through the gunslinger while he creeps, rises in a jump, or still flickers from the last hit.
bool obj_vigilanteboss::can_be_shot() const {
  if (in(states::hit, states::phase1hurt, states::duel, states::arenaintro, states::actor)) return false;
  const bool creeps = reposition_ || (state == states::mach2 && !kick_);
  const bool rises = vsp <= 0;  // on the ground it is above 0
  return !creeps && !rises && flickertime <= 0;
}

static constexpr double damage_of_hit = 8;

bool obj_vigilanteboss::stops(obj_pistolbullet& bullet) {
  if (!can_be_shot()) return false;
  brinebuffer_ = 4;
  if (bullet.giant()) shake(4, 4);
  for (int i = 0; i < 3; ++i) create_debris(bullet.x, bullet.y, spr_boss_hit_debris);
  make<obj_bangeffect>(bullet.x, bullet.y);
  bullethit += bullet.damage();
  if (bullethit < damage_of_hit) return true;

  for (int i = 0; i < 8; ++i) create_debris(bullet.x, bullet.y, spr_boss_hit_debris);
  make<obj_parryeffect>(bullet.x, bullet.y);
  scr_sleep(30);
  sound_event_one_shot_3d("event:/sfx/enemies/kill", x, y);
  const int way = sign(bullet.scale_x);
  if (elitehit <= 1 && phase == 1) {
    be_knocked_out(way);
    return true;
  }
  state = states::hit;
  hitX = x;
  hitY = y;
  hitLag = 10;
  hithsp = 20 * way;
  hitvsp = -7;
  scale_x = -way;
  return true;
}

// The gunslinger trembles, and slides away.
void obj_vigilanteboss::scr_enemy_hit() {
  if (zadivadaz) return Boss::scr_enemy_hit();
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
  reposition_ = true;
  cooldown = 0;
  if (elitehit < 5 && !zadivadaz) instance_create_unique<obj_johnecheese_spawner>(0, 0);
}

bool obj_vigilanteboss::open() const { return state == states::stun && !thrown && !savedthrown; }

void obj_vigilanteboss::touch(obj_junk& junk) {
  if (!junk.thrown || state == states::stun) return;
  state = states::stun;
  stunned = 1000;
  thrown = false;
  hsp = -8 * facing();
  vsp = -4;
  destroy(junk);
}
