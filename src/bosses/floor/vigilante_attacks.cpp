// The gunslinger's attacks, and their order. Each attack is a state of his, and his picture tells how far he is in it.

#include "bosses/floor/deliveries.h"
#include "bosses/floor/vigilante.h"
#include "frame/utilities.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

// ---- The order of attacks ----------------------------------------------------------------------

enum Attack { revolver, dynamite, flamethrower, uzi, bazooka, crate, kick, wait };
struct vigilante_attack_entry {
  Attack attack;
  int frames = 0;   // to aim, wait or burn, or to run before a kick
  int times = 1;
  int quicker = 0;  // frames less at each repetition
};

// The gunslinger's attacks, a row for each hit that he has taken in the phase. Each row repeats from its start. An
// entry is {attack, frames, times}.
using AttackRow = std::vector<vigilante_attack_entry>;
static constexpr int hits_of_phase = 9;
static const AttackRow in_first_phase[hits_of_phase] = {
    {{revolver, 25, 2}, {wait, 25}, {kick, 45}, {revolver, 25}, {revolver, 15}, {kick, 45}},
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
     {dynamite, 0, 2}, {revolver, 5, 2}, {dynamite, 0, 2}}};
static const AttackRow in_the_dark[hits_of_phase] = {
    {{dynamite}},
    {{kick, 25}},
    {{revolver, 25}},
    {{dynamite, 0, 5}, {bazooka}},
    {{crate}, {flamethrower, 1900}},
    {{crate}, {uzi, 0, 9}},
    {{crate}, {kick, 45, 13}},
    {{kick, 45}},
    {{.attack = revolver, .frames = 25, .times = 19, .quicker = 1}, {wait, 200}}};

// The gunslinger's attacks on the tower's roof, a row for each of the hits that beat him there
static constexpr int hits_on_roof = 4;
static const AttackRow on_roof[hits_on_roof] = {
    {{dynamite, 0, 2}, {wait, 25}, {revolver, 5, 2}, {kick, 20}},
    {{dynamite, 0, 2}, {wait, 25}, {revolver, 5, 2}, {kick, 20}},
    {{bazooka}, {kick, 20}, {uzi}, {flamethrower, 200}, {wait, 25}},
    {{dynamite, 0, 2}, {wait, 25}, {dynamite, 0, 2}, {kick, 20}}};

static const AttackRow& attacks_of(const obj_vigilanteboss& boss) {
  if (boss.in_rush()) return on_roof[std::clamp(hits_on_roof - boss.elitehit, 0, hits_on_roof - 1)];
  const int row = std::clamp(boss.wastedhits, 0, hits_of_phase - 1);
  return boss.phase == 1 ? in_first_phase[row] : in_the_dark[row];
}

const vigilante_attack_entry& obj_vigilanteboss::take_next_entry() {
  const AttackRow& row = attacks_of(*this);
  if (currentattack >= row.size()) currentattack = 0;
  const vigilante_attack_entry& next = row[currentattack];
  waitbuffer = next.frames - next.quicker * times;
  ++times;
  if (times >= next.times) {
    times = 0;
    ++currentattack;
  }
  trace("gunslinger: attack ", static_cast<int>(next.attack), ", ", waitbuffer, " frames");
  return next;
}

// ---- How each attack begins --------------------------------------------------------------------

static void throw_dynamite(obj_vigilanteboss& boss) {
  sound_event_one_shot_3d("event:/sfx/vigilante/throw", boss.x, boss.y);
  boss.show(spr_playerV_dynamitethrow);
  make<obj_vigilantedynamite>(boss.x + 20 * boss.facing(), boss.y - 16).throw_at_player();
}

void obj_vigilanteboss::begin_attack(const vigilante_attack_entry& entry) {
  shot = false;
  if (entry.attack != bazooka) face(target());
  switch (entry.attack) {
    case revolver:
      state = states::revolver;
      return show(puts_revolver_away() ? spr_playerV_revolverhold : spr_playerV_revolverstart);
    case dynamite:
      state = states::dynamite;
      return throw_dynamite(*this);
    case flamethrower:
      state = states::flamethrower;
      hsp = 0;
      sound_event_one_shot_3d("event:/sfx/vigilante/flamestart", x, y);
      return show(spr_vigilante_flamethrowerintro);
    case uzi:
      state = states::machinegun;
      create_particle(x, y, Puff::jumpcloud);
      volley = {};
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
      reposition = stays;
      attackspeed = 2;
      return show(spr_playerV_mach1);
    case wait:
      state = states::wait;
      if (!puts_revolver_away()) sprite = spr_playerV_idle;
  }
}

// ---- The kick ----------------------------------------------------------------------------------

void obj_vigilanteboss::run_up() {
  constexpr double top_speed = 8, speed_of_kick = 12;  // pixels a frame
  const double gain = sprite == spr_playerV_bootsmove ? 0.1 : 0.5;
  hsp = facing() * attackspeed;
  if (attackspeed < top_speed) attackspeed += gain;
  if (sprite == spr_playerV_mach1 && at_last_frame()) show(spr_playerV_bootsmove);
  --waitbuffer;
  if (waitbuffer > 0) return;
  sound_event_instance_play(snd_slide.event);
  attackspeed = speed_of_kick;
  state = states::crouchslide;
  show(spr_playerV_divekickstart);
}

void obj_vigilanteboss::scr_vigilante_crouchslide() {
  hsp = facing() * attackspeed;
  if (attackspeed > 0) attackspeed -= 0.15;
  if (sprite == spr_playerV_divekickstart && at_last_frame()) show(spr_playerV_divekick);
  if (scr_solid(x + sign(hsp), y)) scale_x = -scale_x;
  if (sunk_to(attackspeed, 0)) {
    sprite = spr_playerV_idle;
    state = states::walk;
  }
}

// ---- Attacks from the ground -------------------------------------------------------------------

static void fire_revolver(obj_vigilanteboss& boss) {
  const int way = boss.facing();
  sound_event_one_shot_3d("event:/sfx/enemies/killingblow", boss.x, boss.y);
  boss.show(spr_playerV_revolvershoot);
  boss.hsp = 4 * way;
  auto& bullet = make<obj_vigilanteshot>(boss.x + 80 * way, boss.y + 10);
  bullet.scale_x = way;
  if (boss.phase == 1) return;
  constexpr int looks_fast = 9;  // drawing
  bullet.woosh = false;  // in the dark it is fast at once
  bullet.spd = 10;
  bullet.frame = looks_fast;
}

// The gunslinger draws, aims and shoots. Right after another shot the revolver is still up, and he only aims.
void obj_vigilanteboss::scr_vigilante_revolver() {
  hsp = Approach(hsp, 0, 1);
  if (sprite == spr_playerV_revolverstart && at_last_frame()) {
    show(spr_playerV_revolverhold);
  } else if (sprite == spr_playerV_revolverhold) {
    --waitbuffer;
    if (waitbuffer <= 0) fire_revolver(*this);
  } else if (sprite == spr_playerV_revolvershoot && at_last_frame()) {
    state = states::walk;
    show(spr_playerV_revolverend);
  }
}

void obj_vigilanteboss::scr_vigilante_dynamite() {
  hsp = Approach(hsp, 0, 1);
  if (at_last_frame()) state = states::walk;
}

void obj_vigilanteboss::scr_vigilante_wait() {
  hsp = Approach(hsp, 0, 1);
  if (puts_revolver_away()) sprite = spr_playerV_revolverhold;
  --waitbuffer;
  if (waitbuffer > 0) return;
  state = states::walk;
  if (sprite == spr_playerV_revolverhold) show(spr_playerV_revolverend);
}

// The gunslinger walks behind his flame, and turns at walls. The flame that he leaves there burns on.
void obj_vigilanteboss::scr_vigilante_flamethrower() {
  if (sprite == spr_vigilante_flamethrower) return walk_behind_flame();
  const bool raises_weapon = sprite == spr_vigilante_flamethrowerintro;
  if (raises_weapon) hsp = 0;
  if (!at_last_frame()) return;
  if (raises_weapon) {
    show(spr_vigilante_flamethrower);
    flameID = make<obj_flamethrowerhurtbox>(x, y);
    flameID->scale_x = facing();
  } else if (sprite == spr_vigilante_flamethrowerend) {
    state = states::walk;
  } else {
    constexpr int goes_on = 13;  // drawing: after a turn the weapon is out already
    show(spr_vigilante_flamethrowerintro);
    frame = goes_on;
    scale_x = -scale_x;
  }
}

void obj_vigilanteboss::walk_behind_flame() {
  if (std::abs(hsp) < 8) hsp += 0.25 * facing();
  if (flameID) {
    flameID->x = x + hsp;
    flameID->y = y;
    flameID->scale_x = facing();
  }
  constexpr int burns = 2;  // first of the drawings that repeat
  if (at_last_frame()) frame = burns;
  if (scr_solid(x + facing(), y)) show(spr_vigilante_flamethrowerturn);
  --waitbuffer;
  if (waitbuffer > 0) return;
  if (flameID) destroy(*flameID);
  hsp = 0;
  show(spr_vigilante_flamethrowerend);
}

// The gunslinger whistles for a crate.
void obj_vigilanteboss::scr_vigilante_crate() {
  constexpr int whistles = 10;  // drawing
  if (picture() >= whistles && !shot) {
    shot = true;
    make<obj_vigilantecrate>(target().x, -64);
  }
  if (at_last_frame()) state = states::walk;
}

// ---- Attacks from the air ----------------------------------------------------------------------

void obj_vigilanteboss::scr_vigilante_machinegun() {
  if (is_twirling()) twirl_guns();
  else shoot_in_jump();
}

// The gunslinger twirls his guns three times, each time faster. Then he jumps.
void obj_vigilanteboss::twirl_guns() {
  hsp = 0;
  face(target());
  const bool twirl_ends = at_last_frame() && !volley.uziprepareshot;
  volley.uziprepareshot = at_last_frame();
  if (!twirl_ends) return;
  if (volley.uziprepare > 0) {
    --volley.uziprepare;
    volley.uzi_speed += 0.4;
    return;
  }
  sound_event_one_shot_3d("event:/sfx/vigilante/uzijump", x, y);
  vsp = -19;
  show(spr_playerV_jump);
}

void obj_vigilanteboss::shoot_in_jump() {
  hsp = 4 * facing();
  const bool meets_wall = scr_solid(x + hsp, y);
  if (meets_wall) scale_x = -scale_x;
  const bool has_slowed = vsp > -10;
  if (sprite == spr_playerV_jump && (at_last_frame() || has_slowed || meets_wall)) show(spr_vigilante_uzi);
  if (sprite == spr_vigilante_uzi) {
    --volley.shootbuffer;
    if (volley.shootbuffer < 0) shoot_down();
  }
  if (stands()) state = states::walk;
}

// Shoots one bullet downwards. Only the first bullet of a jump goes to the left.
void obj_vigilanteboss::shoot_down() {
  constexpr double aims[] = {255, 270, 285, 270};  // degrees, counter-clockwise from the right
  const double angle = radians(aims[volley.dir]);
  volley.dir = volley.dir % 3 + 1;  // after the last aim the round goes on from the second
  volley.shootbuffer = 4;
  auto& bullet = make<obj_uziprojectile>(x, y);
  bullet.hsp = 20 * std::cos(angle);
  bullet.vsp = -20 * std::sin(angle);
  sound_event_one_shot_3d("event:/sfx/vigilante/uzishoot", x, y);
}

// The gunslinger jumps, hangs in the air, and fires a rocket.
void obj_vigilanteboss::scr_vigilante_bazooka() {
  if (sprite == spr_playerV_jump) {
    constexpr int flies = 5, flight_ends = 7;  // the drawings that repeat
    if (frame >= flight_ends) frame = flies;
    if (vsp > -8) show(spr_vigilante_bazooka);
  } else if (sprite == spr_vigilante_bazooka) {
    constexpr int hangs = 5, fires = 11, falls = 14;  // drawings
    if (picture() >= hangs && picture() < falls) vsp = 0;
    if (picture() >= fires && !shot) {
      shot = true;
      vsp = -6;
      make<obj_vigilantebazooka>(x + 10 * facing(), y).scale_x = facing();
      sound_event_one_shot_3d("event:/sfx/vigilante/bazookashoot", x, y);
    }
    if (at_last_frame()) sprite = spr_playerV_fall;
  }
  if (stands()) state = states::walk;
}
