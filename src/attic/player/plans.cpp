// The older notes. In each frame, they also take care of what the rat has in its mouth.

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
  thing.visible = false;
  thing.grounded = false;
  thing.scale_x = -rider.xscale;
  thing.x = rider.x;
  thing.y = rider.y;
  thing.hsp = thing.vsp = 0;
}

static void spit_out(Thing& thing, const obj_player& rider) {
  thing.visible = true;
  thing.y -= 5;
  thing.hsp = 22 * rider.xscale;
  thing.vsp = -2;
}

// Makes a spat enemy fly like one that the player has thrown. It dies where it lands.
static void fly_as_thrown(obj_baddie& enemy) {
  enemy.state = states::stun;
  enemy.stunned = 200;
  enemy.hp = -1;
  enemy.thrown = enemy.linethrown = true;
  enemy.hithsp = enemy.hsp;
  enemy.hitvsp = enemy.vsp;
  enemy.alarms[obj_baddie::flight_copy] = 5;
}

void OlderNotes::end_step() {
  const auto* rider = first<obj_player1>();
  if (!ratgrabbedID || !rider) return;
  Thing& held = *ratgrabbedID.get();
  auto* enemy = held.as<obj_baddie>();
  if (enemy) enemy->sprite = enemy->stunfallspr;
  carry_in_mouth(held, *rider);

  const bool spits = spits_now(*rider);
  if (spits) {
    spit_out(held, *rider);
    if (enemy) fly_as_thrown(*enemy);
    if (auto* junk = held.as<obj_junk>()) {
      junk->thrown = true;
      junk->unpickable = false;
    }
  }
  const bool has_got_free = enemy && enemy->state != states::ratgrabbed;
  if (spits || has_got_free) ratgrabbedID.reset();
}
