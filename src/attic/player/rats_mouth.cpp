// The mouth of the rider's rat, as in earlier editions: the rat bites ahead, carries the junk that it has caught, and
// spits it out.

#include "enemies/framework/baddie.h"
#include "frame/added_rows.h"
#include "frame/marks.h"
#include "frame/utilities.h"
#include "level/objects/hazards/junk.h"
#include "player/core/obstacles.h"
#include "player/core/player.h"
#include "sprites.h"
#include "transformations/form.h"

// The mouth, with what it holds. The rat's first catch makes it.
struct RatsMouth : Instance, PartOfRun {
  KIND(RatsMouth, Instance)
  Ref<Thing> ratgrabbedID;  // junk. An enemy can be held, too, but the rat catches none
  RatsMouth() { persistent = true; }
  void end_step() override;  // when the rider has moved
  void draw() override {}
};
DEFINE_KIND(RatsMouth)

// ---- Biting ------------------------------------------------------------------------------------

static obj_junk* junk_to_catch(const obj_player& rider) {
  auto* junk = rider.touching<obj_junk>();
  const bool can_be_caught = junk && !junk->grabbed && !junk->unpickable && !junk->is<obj_woodbarrel>();
  return can_be_caught ? junk : nullptr;
}

static void take_into_mouth(obj_junk& junk) {
  junk.unpickable = true;
  auto* mouth = first<RatsMouth>();
  if (!mouth) mouth = &make<RatsMouth>();
  mouth->ratgrabbedID = junk;
}

static void jump_out_of_bite(obj_player& player) {
  player.doublejump = true;
  hand_over(player, states::ratmountjump);
  player.show(spr_player_ratmountwalljump);
  player.vsp = player.jump_speed;
}

static void scr_player_ratmountattack(obj_player& player) {
  if (auto* junk = junk_to_catch(player)) {
    take_into_mouth(*junk);
    player.state = states::ratmount;
    return;
  }
  player.hsp = player.xscale * player.movespeed;
  player.vsp = 0;
  constexpr double top_speed = 10;
  player.movespeed = player.grounded ? Approach(player.movespeed, top_speed, 0.5) : top_speed;
  if (meets_wall(player, player.xscale, {Gives::breakable})) player.step_up();
  if (player.key_jump && !player.doublejump) jump_out_of_bite(player);
  else if (player.at_last_frame()) hand_over(player, states::ratmount);
}

// ---- Holding and spitting ----------------------------------------------------------------------

static void carry_in_mouth(Thing& thing, const obj_player& rider) {
  if (auto* enemy = thing.as<obj_baddie>()) enemy->sprite = enemy->stunfallspr;
  thing.visible = false;
  thing.grounded = false;
  thing.scale_x = -rider.xscale;
  thing.x = rider.x;
  thing.y = rider.y;
  thing.hsp = thing.vsp = 0;
}

static bool spits_now(const obj_player& rider) {
  constexpr int mouth_opens = 5;  // drawing of the pose
  return rider.state == states::ratmountspit && rider.picture() >= mouth_opens;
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

void RatsMouth::end_step() {
  const auto* rider = first<obj_player1>();
  if (!ratgrabbedID || !rider) return;
  Thing& held = *ratgrabbedID;
  carry_in_mouth(held, *rider);
  const bool spits = spits_now(*rider);
  if (spits) spit_out(held, *rider);
  if (spits || has_got_free(held)) ratgrabbedID.reset();
}

static void scr_player_ratmountspit(obj_player& player) {
  player.hsp = player.movespeed = 0;
  player.frame_speed = 0.6;
  if (player.at_last_frame()) player.state = states::ratmount;
}

static const AddedRows<StateRow> rats_mouth = {
    {states::ratmountattack, scr_player_ratmountattack, traits::rams | traits::blurred},
    {states::ratmountspit, scr_player_ratmountspit, traits::signed_speed},
};
