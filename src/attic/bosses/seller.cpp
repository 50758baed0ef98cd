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

// The fight calls this in each frame of the pause, until it has worked. A trick that leads through walls goes on
// first, since it may have taken the seller out of the room.
void obj_mrstickboss::end_round() {
  if (colliding) par_boss::end_round();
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
static void flee(obj_mrstickboss& boss) {
  constexpr double flees_within = 400, room_to_flee = 48;  // pixels
  boss.scale_x = boss.way_to_target();
  const bool flees = boss.gap_to_target() < flees_within && !boss.wall_within(-room_to_flee);
  boss.walk(flees ? -boss.way_to_target() : 0, boss.normal_spd);
}

// Mocks a player who stays away for a while.
static void wait_to_mock(obj_mrstickboss& boss) {
  --boss.do_mockery_buffer;
  if (boss.do_mockery_buffer > 0) return;
  boss.do_mockery_buffer = boss.until_mockery;
  boss.mockery_buffer = 360;
  boss.state = states::mockery;
  boss.show(spr_mrstick_tauntanim);
}

static void boss_mrstick_normal(obj_mrstickboss& boss) {
  flee(boss);
  if (boss.attack_cooldown > 0) --boss.attack_cooldown;
  constexpr double attacks_within = 325;  // pixels
  if (boss.gap_to_target() >= attacks_within) return wait_to_mock(boss);
  const bool in_corner = boss.x < left_corner() || boss.x > right_corner();  // only there he strikes back
  if (!in_corner) return;
  boss.do_mockery_buffer = boss.until_mockery;
  if (boss.attack_cooldown <= 0) boss.decide_attack();
}

static void boss_mrstick_mockery(obj_mrstickboss& boss) {
  boss.hsp = boss.targetstunned = 0;
  --boss.mockery_buffer;
  if (boss.mockery_buffer <= 0) boss.state = states::normal;
}

static const AddedRows<MoveOf<obj_mrstickboss>> seller_between_tricks = {
    {states::normal, boss_mrstick_normal},
    {states::mockery, boss_mrstick_mockery},
};

// ---- His cardboard figure ----------------------------------------------------------------------

void obj_mrstickcardboard::destroyed() {
  auto& body = make<obj_sausageman_dead>(x, y);
  body.sprite = sprite;
  body.frame = frame;
  body.frame_speed = 0;
  body.scale_x = scale_x;
  make<obj_spike>(x, y).depth = depth + 10;
}
