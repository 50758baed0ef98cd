#include "attic/bosses/seller.h"

#include "attic/bosses/gunslinger.h"
#include "attic/bosses/painter.h"
#include "attic/bosses/prankster.h"
#include "attic/bosses/rounds.h"
#include "enemies/framework/remains.h"
#include "frame/savesystem.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/objects/blows/spikes.h"
#include "player/core/player.h"
#include "presentation/camera.h"
#include "presentation/effects/effects.h"
#include "presentation/effects/particles.h"
#include "sprites.h"

DEFINE_KIND(obj_mrstickboss)
DEFINE_KIND(obj_mrstickcardboard)

void obj_mrstickboss::create() {
  par_boss::create();
  max_phase = 7;
  hp = max_hp = 3500;
  portrait = 3;
  sprite = idlespr = walkspr = defeatplayerspr = spr_mrstick_idle;
  fallspr = spr_mrstick_fall;
  stunfallspr = bumpspr = spr_dead = spr_mrstick_hurt;
  player_hurtstates = {
      {states::handstandjump, 30}, {states::chainsawbump, 50}, {states::mach2, 20}, {states::mach3, 30}};
  boss_hurtstates = {{states::shield, 30}};
}

bool obj_mrstickboss::attacks() const {
  return in(states::shield, states::jump, states::cardboard, states::cardboardend, states::smokebombstart);
}

void obj_mrstickboss::step() {
  par_boss::step();
  colliding = !in(states::jump, states::cardboard, states::cardboardend);
}

void obj_mrstickboss::run_state() {
  switch (state) {
    case states::normal: return boss_mrstick_normal();
    case states::shield: return boss_mrstick_shield();
    case states::helicopterhat: return boss_mrstick_helicopterhat();
    case states::panicjump: return boss_mrstick_panicjump();
    case states::jump: return boss_mrstick_jump();
    case states::smokebombstart: return boss_mrstick_smokebombstart();
    case states::smokebombcrawl: return boss_mrstick_smokebombcrawl();
    case states::springshoes: return boss_mrstick_springshoes();
    case states::cardboard: return boss_mrstick_cardboard();
    case states::cardboardend: return boss_mrstick_cardboardend();
    case states::mockery: return boss_mrstick_mockery();
    default: return par_boss::run_state();
  }
}

// A seller whom a move has taken out of the room finishes that move first.
void obj_mrstickboss::end_round() {
  if (colliding) par_boss::end_round();
}

void obj_mrstickboss::boss_destroy(obj_player& player) {
  SUPER_boss_destroy(player);
  global.mrstickcutscene3 = true;
  savesystem().ini_str.set("cutscene", "mrstick3", 1);
}

// ---- His helpers -------------------------------------------------------------------------------

struct Ally {
  Kind* who;
  int phase;  // in which he fights
};
static const Ally allies[] = {  // one a round
    {nullptr, 0},  // at first he fights alone
    {&obj_dizirozadOLD::kind, 1},
    {&obj_vigilantebossOLD::kind, 1},
    {&obj_noisebossOLD::kind, 1},
    {&obj_dizirozadOLD::kind, 6},
    {&obj_vigilantebossOLD::kind, 6},
    {&obj_noisebossOLD::kind, 6},
};

void mrstick_start_round() {
  for (auto& seller : all<obj_mrstickboss>()) {
    const Ally& ally = allies[seller.phase - 1];
    if (!ally.who) continue;
    auto& boss = static_cast<par_boss&>(make(*ally.who, seller.x - 32 * seller.way_to_centre(), seller.y));
    create_particle(boss.x, boss.y, Puff::poof);
    boss.important = false;
    boss.phase = ally.phase;
    boss.state = states::stun;
    boss.stunned = 50;
    if (auto* gunslinger = boss.as<obj_vigilantebossOLD>()) gunslinger->honor = false;
  }
}

void mrstick_end_round() {
  for (auto& boss : all<par_boss>())
    if (!boss.is<obj_mrstickboss>()) {
      create_particle(boss.x, boss.y, Puff::poof);
      destroy(boss);
    }
  destroy_all<obj_mrstickcardboard>();
}

// ---- He keeps away -----------------------------------------------------------------------------

// The seller stays between these two places, a seventh of the room from each wall.
static double left_end() { return room_width() / 7; }
static double right_end() { return room_width() * 6 / 7; }

double obj_mrstickboss::far_side() const { return x > room_width() / 2 ? left_end() : right_end(); }

void obj_mrstickboss::boss_mrstick_normal() {
  const int away = -way_to_target();
  bool cornered = false;
  for (int at = 8; at <= 48; at += 8) cornered |= scr_solid(x + away * at, y);
  scale_x = way_to_target();
  constexpr double flees_within = 400, attacks_within = 325;  // pixels
  keep_distance(gap_to_target() < flees_within && !cornered ? away : 0, 6);
  if (attack_cooldown > 0) --attack_cooldown;
  if (gap_to_target() < attacks_within) {
    const bool in_corner = x < left_end() || x > right_end();  // only there he strikes back
    if (!in_corner) return;
    do_mockery_buffer = 300;
    if (attack_cooldown <= 0) decide_attack();
    return;
  }
  --do_mockery_buffer;
  if (do_mockery_buffer > 0) return;
  do_mockery_buffer = 300;
  mockery_buffer = 360;
  state = states::mockery;
  show(spr_mrstick_tauntanim);
}

void obj_mrstickboss::boss_mrstick_mockery() {
  hsp = targetstunned = 0;
  --mockery_buffer;
  if (mockery_buffer <= 0) state = states::normal;
}

void obj_mrstickboss::decide_attack() {
  targetstunned = 0;
  attack_cooldown = attack_max();
  state = chance.one_of<int>({states::shield, states::helicopterhat, states::panicjump, states::jump,
                              states::smokebombstart, states::springshoes, states::cardboard});
  const int inwards = way_to_centre();
  target_x = far_side();  // most tricks take him there
  switch (state) {
    case states::shield:
      movespeed = hsp = 0;
      shield_buffer = 180;
      return show(spr_mrstick_shield);
    case states::helicopterhat:
      leap(14, 0, inwards);
      helicopterstate = rises;
      return show(spr_mrstick_helicopterhat);
    case states::panicjump: return leap(11, 10, inwards);
    case states::jump:
      warped = false;
      return leap(11, 12, -inwards);
    case states::smokebombstart:
      scale_x = inwards;
      return show(spr_mrstick_idle);
    case states::springshoes: return leap(20, 4, inwards);
    default: return hide_behind_cardboard();
  }
}

void obj_mrstickboss::leap(double up, double speed, int way) {
  show(spr_mrstick_jump);
  scale_x = way;
  vsp = -up;
  hsp = 0;
  movespeed = speed;
  grounded = false;
}

// ---- His tricks --------------------------------------------------------------------------------

void obj_mrstickboss::boss_mrstick_shield() {
  --shield_buffer;
  if (shield_buffer <= 0) state = states::normal;
}

// The hat carries him to the other side.
void obj_mrstickboss::boss_mrstick_helicopterhat() {
  hsp = 0;
  x = Approach(x, target_x, movespeed);
  if (helicopterstate == rises && vsp >= 0) {
    helicopterstate = hovers;
    helicoptery = y;
    hover_ = 0;
  }
  if (helicopterstate == hovers) hover();
  if (helicopterstate != sinks) return;
  scale_x = way_to_centre();
  if (stands()) state = states::normal;
  else vsp = 5;
}

void obj_mrstickboss::hover() {
  constexpr double whole_wave = 2 * 3.14159265;  // radians
  vsp = grav = 0;
  ++hover_;
  y = helicoptery + 32 * std::sin(whole_wave * hover_ / 60);  // a wave a second
  movespeed = std::min(movespeed + 0.5, 6.0);
  if (std::floor(x) != std::floor(target_x)) return;
  helicopterstate = sinks;
  movespeed = 0;
}

// The seller shows how he falls as soon as the picture of his leap has ended.
void obj_mrstickboss::fall_after_jump() {
  if (sprite == spr_mrstick_jump && at_last_frame()) show(spr_mrstick_fall);
}

void obj_mrstickboss::boss_mrstick_panicjump() {
  hsp = facing() * movespeed;
  fall_after_jump();
  if (grounded) {
    sprite = spr_mrstick_run;
    movespeed = std::min(movespeed + 0.5, 12.0);
  }
  if (std::abs(x - target_x) <= 16 || scr_solid(x + facing(), y)) state = states::normal;
}

void obj_mrstickboss::fall_freely() {
  hsp = facing() * movespeed;
  vsp = std::min(vsp + 0.5, 20.0);
}

// Whether he comes down on a floor. On his way he also falls through solids.
bool obj_mrstickboss::lands_now() const { return vsp > 0 && !scr_solid(x, y) && scr_solid(x, y + vsp); }

// The seller jumps out of the room on one side, and comes in again on the other.
void obj_mrstickboss::boss_mrstick_jump() {
  fall_freely();
  fall_after_jump();
  const bool fell_out = y > room_height() + sprite->height;
  if (!warped) {
    leave_room(fell_out);
  } else if (lands_now() && x > 0 && x < room_width()) {
    state = states::normal;
    return;
  }
  if (fell_out) y = room_height() / 4;  // he starts again from above
}

// Takes the seller to the other side as soon as he is out of the room.
void obj_mrstickboss::leave_room(bool fell_out) {
  const double left = -sprite->width, right = room_width() + sprite->width;
  scale_x = -way_to_centre();
  if (x > right || x < left) {
    x = x > right ? left : right;
    scale_x = way_to_centre();
    warped = true;
  } else if (fell_out) {
    x = facing() > 0 ? left : right;
  }
}

void obj_mrstickboss::boss_mrstick_smokebombstart() {
  hsp = 0;
  if (!at_last_frame()) return;
  state = states::smokebombcrawl;
  movespeed = 12;
  target_x = far_side();
  show(spr_mrstick_run);
  auto& smoke = make<obj_chainsawpuff>(x, y);
  smoke.scale_x = smoke.scale_y = 8;
  smoke.alpha = 1;
  smoke.frame_speed = 0.1;
  smoke.vsp = 0;
  smoke.depth = depth - 10;
}

void obj_mrstickboss::boss_mrstick_smokebombcrawl() {
  hsp = facing() * movespeed;
  if (std::abs(x - target_x) > 16 && !scr_solid(x + facing(), y)) return;
  state = states::normal;
  movespeed = 6;
}

// A jump so high that he is dazed when he lands.
void obj_mrstickboss::boss_mrstick_springshoes() {
  hsp = facing() * movespeed;
  fall_after_jump();
  if (std::abs(x - room_width() / 2) <= 16) movespeed = Approach(movespeed, 0, 0.5);
  if (!stands()) return;
  hsp = vsp = 0;
  state = states::stun;
  stunned = 100;
  show(spr_mrstick_hurt);
  shake(3, 3);
}

// ---- The cardboard -----------------------------------------------------------------------------

// Leaves a cardboard figure at his place, and waits outside the room.
void obj_mrstickboss::hide_behind_cardboard() {
  auto& decoy = make<obj_mrstickcardboard>(x, y);
  decoy.sprite = spr_mrstick_cardboard;
  decoy.scale_x = scale_x;
  decoy.depth = depth;
  target_x = x > room_width() / 2 ? -sprite->width : room_width() + sprite->width;
  cardboard_buffer = 180;
  x = y = -400;
}

void obj_mrstickboss::boss_mrstick_cardboard() {
  hsp = vsp = 0;
  --cardboard_buffer;
  if (cardboard_buffer > 0 && exists<obj_mrstickcardboard>()) return;
  destroy_all<obj_mrstickcardboard>();
  state = states::cardboardend;
  movespeed = 8;
  x = target_x;
  y = room_height() / 3;
  scale_x = way_to_centre();
}

// Jumps into the room from the side.
void obj_mrstickboss::boss_mrstick_cardboardend() {
  fall_freely();
  sprite = spr_mrstick_fall;
  if (y > room_height()) y = room_height() / 3;
  if (!lands_now() || x < 0 || x > room_width()) return;
  state = states::normal;
  for (auto& spike : all<obj_spike>()) remove(spike);  // his cardboard figures have left them
}

void obj_mrstickcardboard::destroyed() {
  auto& body = make<obj_sausageman_dead>(x, y);
  body.sprite = sprite;
  body.frame = frame;
  body.frame_speed = 0;
  body.scale_x = scale_x;
  make<obj_spike>(x, y).depth = depth + 10;
}
