// What the player remembers in older moves (`OlderNotes`). One part of it needs work in each frame: what the rat holds
// in its mouth. The moves with which the rat bites and spits are in rat_moves.cpp.

#include "attic/player/plans.h"

#include "enemies/framework/baddie.h"
#include "level/objects/hazards/junk.h"
#include "player/core/player.h"

DEFINE_KIND(OlderNotes)

OlderNotes& older_notes() {
  auto* notes = first<OlderNotes>();
  return notes ? *notes : make<OlderNotes>();
}

// ---- In the rat's mouth ------------------------------------------------------------------------

bool take_junk_into_mouth(const obj_player& rider) {
  auto* junk = rider.touching<obj_junk>();
  if (!junk || junk->grabbed || junk->unpickable || junk->is<obj_woodbarrel>()) return false;
  junk->unpickable = true;
  older_notes().ratgrabbedID = *junk;
  return true;
}

static bool spits_now(const obj_player& rider) {
  constexpr int mouth_opens = 5;  // drawing of the pose
  return rider.state == states::ratmountspit && rider.picture() >= mouth_opens;
}

static void carry_in_mouth(Thing& thing, const obj_player& rider) {
  if (auto* enemy = thing.as<obj_baddie>()) enemy->sprite = enemy->stunfallspr;
  thing.visible = false;
  thing.grounded = false;
  thing.scale_x = -rider.xscale;
  thing.x = rider.x;
  thing.y = rider.y;
  thing.hsp = thing.vsp = 0;
}

// Makes a spat enemy fly like one that the player has thrown. It dies where it lands.
static void fly_as_thrown(obj_baddie& enemy) {
  enemy.state = states::stun;
  enemy.stunned = 200;  // frames
  enemy.hp = -1;
  enemy.thrown = enemy.linethrown = true;
  enemy.hithsp = enemy.hsp;
  enemy.hitvsp = enemy.vsp;
  enemy.alarms[obj_baddie::flight_copy] = 5;
}

static void spit_out(Thing& thing, const obj_player& rider) {
  thing.visible = true;
  thing.y -= 5;
  thing.hsp = 22 * rider.xscale;
  thing.vsp = -2;
  if (auto* enemy = thing.as<obj_baddie>()) fly_as_thrown(*enemy);
  if (auto* junk = thing.as<obj_junk>()) {
    junk->thrown = true;
    junk->unpickable = false;
  }
}

// An enemy is free as soon as something gives it another state.
static bool has_got_free(Thing& thing) {
  const auto* enemy = thing.as<obj_baddie>();
  return enemy && enemy->state != states::ratgrabbed;
}

void OlderNotes::end_step() {
  const auto* rider = first<obj_player1>();
  if (!ratgrabbedID || !rider) return;
  Thing& held = *ratgrabbedID.get();
  carry_in_mouth(held, *rider);
  const bool spits = spits_now(*rider);
  if (spits) spit_out(held, *rider);
  if (spits || has_got_free(held)) ratgrabbedID.reset();
}
