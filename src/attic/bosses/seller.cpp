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
  // What each attack costs, in points: first the player's, then his own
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

// A seller whom a trick has taken out of the room ends that trick first: this is called again in each frame of the
// pause. Only such tricks lead him through walls.
void obj_mrstickboss::end_round() {
  const bool may_be_outside = !colliding;
  if (!may_be_outside) par_boss::end_round();
}

void obj_mrstickboss::boss_destroy(obj_player& player) {
  par_boss::boss_destroy(player);
  global.mrstickcutscene3 = true;
  savesystem().ini_str.set("cutscene", "mrstick3", 1);
}

// ---- His helpers -------------------------------------------------------------------------------

struct Helper {
  Kind* who = nullptr;
  int phase = 0;  // in which he fights
};
static const Helper helpers[] = {  // one for each of the seller's phases, which rise with the rounds
    {},  // at first he fights alone
    {&obj_dizirozadOLD::kind, 1},
    {&obj_vigilantebossOLD::kind, 1},
    {&obj_noisebossOLD::kind, 1},
    {&obj_dizirozadOLD::kind, 6},
    {&obj_vigilantebossOLD::kind, 6},
    {&obj_noisebossOLD::kind, 6},
};

// The helper drops in beside the seller, on the side of the nearer wall.
void mrstick_start_round() {
  const auto* seller = first<obj_mrstickboss>();
  const Helper helper = seller ? helpers[seller->phase - 1] : Helper{};
  if (!helper.who) return;
  constexpr double gap = 32;  // pixels
  auto& boss = static_cast<par_boss&>(make(*helper.who, seller->x - gap * seller->way_to_centre(), seller->y));
  create_particle(boss.x, boss.y, Puff::poof);
  boss.important = false;
  boss.phase = helper.phase;
  boss.state = states::stun;
  boss.stunned = 50;
  if (auto* gunslinger = boss.as<obj_vigilantebossOLD>()) gunslinger->honor = false;
}

void mrstick_end_round() {
  for (auto& boss : all<par_boss>()) {
    if (boss.is<obj_mrstickboss>()) continue;
    create_particle(boss.x, boss.y, Puff::poof);
    destroy(boss);
  }
  destroy_all<obj_mrstickcardboard>();
}

// ---- He keeps away -----------------------------------------------------------------------------

// The seller stays between these two places, a seventh of the room from each wall.
static double left_corner() { return room_width() / 7; }
static double right_corner() { return room_width() * 6 / 7; }

double obj_mrstickboss::far_side() const { return x > room_width() / 2 ? left_corner() : right_corner(); }

// Backs off from a player who comes near, up to the wall.
void obj_mrstickboss::flee() {
  constexpr double flees_within = 400, room_to_flee = 48;  // pixels
  scale_x = way_to_target();
  const bool flees = gap_to_target() < flees_within && !wall_within(-room_to_flee);
  walk(flees ? -way_to_target() : 0, normal_spd);
}

void obj_mrstickboss::boss_mrstick_normal() {
  flee();
  if (attack_cooldown > 0) --attack_cooldown;
  constexpr double attacks_within = 325;  // pixels
  if (gap_to_target() >= attacks_within) return wait_to_mock();
  const bool in_corner = x < left_corner() || x > right_corner();  // only there he strikes back
  if (!in_corner) return;
  do_mockery_buffer = until_mockery;
  if (attack_cooldown <= 0) decide_attack();
}

// Mocks a player who stays away for a while.
void obj_mrstickboss::wait_to_mock() {
  --do_mockery_buffer;
  if (do_mockery_buffer > 0) return;
  do_mockery_buffer = until_mockery;
  mockery_buffer = 360;
  state = states::mockery;
  show(spr_mrstick_tauntanim);
}

void obj_mrstickboss::boss_mrstick_mockery() {
  hsp = targetstunned = 0;
  --mockery_buffer;
  if (mockery_buffer <= 0) state = states::normal;
}

// ---- His cardboard figure ----------------------------------------------------------------------

void obj_mrstickcardboard::destroyed() {
  auto& body = make<obj_sausageman_dead>(x, y);
  body.sprite = sprite;
  body.frame = frame;
  body.frame_speed = 0;
  body.scale_x = scale_x;
  make<obj_spike>(x, y).depth = depth + 10;
}
