#include "attic/player/plans.h"

#include "enemies/framework/baddie.h"
#include "level/objects/hazards/junk.h"
#include "player/core/player.h"

DEFINE_KIND(EarlierPlans)

EarlierPlans& earlier_plans() {
  auto* plans = first<EarlierPlans>();
  return plans ? *plans : make<EarlierPlans>();
}

// ---- In the rat's mouth ------------------------------------------------------------------------

bool take_junk_into_mouth(const obj_player& rider) {
  auto* junk = rider.touching<obj_junk>();
  if (!junk || junk->grabbed || junk->unpickable || junk->is<obj_woodbarrel>()) return false;
  junk->unpickable = true;
  earlier_plans().ratgrabbedID = *junk;
  return true;
}

static bool spits_now(const obj_player& rider) {
  constexpr int mouth_opens = 5;  // drawing of the pose
  return rider.state == states::ratmountspit && rider.picture() >= mouth_opens;
}

// Keeps a thing unseen at the rider's place, until the rat spits it out.
static void carry_or_spit(Thing& thing, const obj_player& rider) {
  const bool spits = spits_now(rider);
  thing.visible = spits;
  thing.grounded = false;
  thing.scale_x = -rider.xscale;
  thing.x = rider.x;
  thing.y = rider.y - (spits ? 5 : 0);
  thing.hsp = spits ? 22 * rider.xscale : 0;
  thing.vsp = spits ? -2 : 0;
}

static void scr_enemy_ratgrabbed(obj_baddie& enemy, const obj_player& rider) {
  enemy.sprite = enemy.stunfallspr;
  carry_or_spit(enemy, rider);
  if (!spits_now(rider)) return;
  enemy.state = states::stun;
  enemy.stunned = 200;
  enemy.hp = -1;  // it dies where it lands
  enemy.thrown = enemy.linethrown = true;
  enemy.hithsp = enemy.hsp;
  enemy.hitvsp = enemy.vsp;
  enemy.alarms[obj_baddie::flight_copy] = 5;
}

static void carry_junk(obj_junk& junk, const obj_player& rider) {
  carry_or_spit(junk, rider);
  if (!spits_now(rider)) return;
  junk.thrown = true;
  junk.unpickable = false;
  earlier_plans().ratgrabbedID.reset();
}

void EarlierPlans::end_step() {
  const auto* rider = first<obj_player1>();
  if (!ratgrabbedID || !rider) return;
  Instance& held = *ratgrabbedID.get();
  if (auto* enemy = held.as<obj_baddie>()) {
    scr_enemy_ratgrabbed(*enemy, *rider);
    if (enemy->state != states::ratgrabbed) ratgrabbedID.reset();
  } else if (auto* junk = held.as<obj_junk>()) {
    carry_junk(*junk, *rider);
  }
}
