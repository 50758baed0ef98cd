// Enemies that throw. The names in the code are older than the figures: an eel is an `obj_smokingpizzaslice`, a fondue
// pot an `obj_cheeserobot`.

#include "enemies/roster/fighters/tank.h"
#include "enemies/roster/flyers/bat.h"
#include "enemies/roster/flyers/santa.h"
#include "enemies/roster/set_pieces/cannon.h"
#include "enemies/roster/set_pieces/turret.h"
#include "enemies/roster/shots.h"
#include "enemies/roster/smoke.h"
#include "enemies/roster/throwers/eel.h"
#include "enemies/roster/throwers/pots.h"
#include "enemies/roster/throwers/throwers.h"
#include "frame/solids.h"
#include "global.h"
#include "tests/enemies/roster/meeting.h"

namespace {

using ThrowersInHall = Meetings;

// The same rancher is counted twice for 60 frames. Only the slope is gone the second time, so the
// one bullet shows that the slope had held it back.
TEST_F(ThrowersInHall, DoNotAimThroughASlope) {
  be_safe();
  auto& slope = make<obj_slope>(player.x + 100, player.y - 16);
  put<obj_rancher>(300);
  EXPECT_EQ(made_within<obj_rancher_bullet>(60), 0);
  remove(slope);
  EXPECT_EQ(made_within<obj_rancher_bullet>(60), 1);
}

TEST_F(ThrowersInHall, AnEelCoughsUntilTheStyleIsHighAndThenShoots) {
  be_safe();
  auto& eel = put<obj_smokingpizzaslice>(200);
  // Takes away its walking speed, so that walking does not change the distance of 200 between the
  // two halves of the test.
  eel.movespeed = 0;
  constexpr int time_of_a_cough = 190;  // frames
  EXPECT_EQ(made_within<obj_smokingprojectile>(time_of_a_cough), 1);
  global.stylethreshold = 3;
  run_until([] { return exists<obj_slugbullet>(); });
  // The eel is to the right of the player, so a bullet aimed at him has a negative speed.
  EXPECT_EQ(stage.find<obj_slugbullet>().hsp, -8);
}

TEST_F(ThrowersInHall, APressureCookerHeedsNoTauntWhileItsMissileFlies) {
  be_safe();
  auto& cooker = put<obj_bazookabaddie>(400);
  // The missile alone is not enough: the cooker must also have gone back to walking, so that its
  // own throw is not what keeps it from heeding the taunt.
  run_until([&] { return cooker.bazookaID.exists() && cooker.state == states::walk; });
  stage.tap(Key::taunt);
  run_until([&] { return player.state == states::backbreaker; }, 10);
  stage.run(1);
  // A wait that is still running is the sign that the taunt did not cut it short.
  EXPECT_GT(cooker.bombreset, 0);
}

TEST_F(ThrowersInHall, AStompOnlyDazesAFonduePot) {
  auto& pot = put<obj_cheeserobot>(0);
  // The pot stands at the player's own x, so from 120 pixels above he comes straight down on it.
  player.y -= 120;
  player.state = states::jump;
  EXPECT_GT(frames_until([&] { return pot.state == states::stun; }, 40), 0);
  // Up is negative, so he has bounced off the pot.
  EXPECT_LT(player.vsp, 0);
  EXPECT_TRUE(pot.alive());
}

TEST_F(ThrowersInHall, FonduePotsPayMoreWithTheCombo) {
  int total = 0;
  // The pay doubles up to 80 and stays there, which is why 80 comes twice. The totals are 10, 30,
  // 70, 150 and 230. No frame runs between a death and its check, so the points must be booked at
  // once.
  for (int pays : {10, 20, 40, 80, 80}) {
    destroy(put<obj_cheeserobot>(300));
    total += pays;
    EXPECT_EQ(global.collect, total);
  }
}

TEST_F(ThrowersInHall, DoNotFillTheRoomWhenTheyThrowForEver) {
  be_safe();
  put<obj_tank>(300);
  put<obj_turret>(-500);
  put<obj_invtrash>(450);
  put<obj_autocanon>(-400);
  put<obj_fakesanta>(0, 150);
  // Returns the highest count of all frames and not the last one, since shots come and go. The
  // state is set anew before each frame, in case the last one changed it.
  auto most_within = [&](int frames) {
    std::size_t most = 0;
    for (int frame = 0; frame < frames; ++frame) {
      player.state = states::actor;  // out of reach of all that they throw
      stage.run(1);
      most = std::max(most, Instance::kind.members.size());  // also those that sleep out of view
    }
    return most;
  };
  const std::size_t early = most_within(1500);
  constexpr int ten_minutes = 36000, passing_effects = 25;  // frames, and instances
  // The second call goes on in the same room. A thrower that left one instance behind every 1,000
  // frames would add 36 in this time, more than the 25 allowed.
  EXPECT_LE(most_within(ten_minutes), early + passing_effects);
}

// ---- Every kind that throws --------------------------------------------------------------------

// Their rows in the tables
std::vector<const Breed*> throwers() {
  std::vector<const Breed*> rows;
  // Where `breed_of` answers with the row of another kind, the kind is skipped, so that no row is
  // tested on behalf of a kind that does not own it.
  for (Kind* kind : all_kinds())
    if (const Breed& breed = breed_of(*kind); breed.kind == kind && breed.throws.frame) rows.push_back(&breed);
  return rows;
}

// Whether the enemy would throw at a player beside it. Others attack in their own way, throw up or down, or are asleep.
bool throws_ahead(const obj_baddie& enemy, const obj_player& player) {
  const Sight& sight = enemy.breed->sight;
  const bool looks_ahead = sight.above == sight.below, is_asleep = enemy.is<obj_pepbat>();
  return enemy.attacks(player) && looks_ahead && !is_asleep;
}

TEST(Throwers, EachThrowsBeforeItsAnimationEnds) {
  // A throw in frame 5 needs an animation of at least 7 frames, so that one more follows it.
  for (const Breed* breed : throwers())
    EXPECT_GT(breed->throws.look->frames, breed->throws.frame + 1) << breed->kind->name;
}

TEST(Throwers, EachThrowsOnceAndThenReloads) {
  int tried = 0;
  for (const Breed* breed : throwers()) {
    SCOPED_TRACE(breed->kind->name);
    Stage stage(hall);
    stage.run(1);
    constexpr double near = 150;  // pixels
    // Stays 10 pixels inside a narrow sight: a width of 100 gives 90, a width of 400 gives 150. A
    // width of 0 sets no bound here and gives 150 too.
    const double in_sight = breed->sight.width ? std::min(breed->sight.width - 10, near) : near;
    auto& enemy = static_cast<obj_baddie&>(make(*breed->kind, stage.player().x - in_sight, stage.player().y));
    if (!throws_ahead(enemy, stage.player())) continue;
    ++tried;
    // Collects ids over all 90 frames: a shot that is gone before the end still counts, and one
    // that stays for many frames counts once. A second throw would make it two.
    IdList thrown;
    for (int frame = 0; frame < 90; ++frame) {
      stage.run(1);
      for (const Instance& thing : all(*breed->throws.what)) thrown.add(thing.id());
    }
    EXPECT_EQ(thrown.size(), 1u) << "If it does something else to a player so near, its `attacks` has to return false.";
    EXPECT_TRUE(enemy.alive());
  }
  // Kinds that do not throw ahead are skipped above, so without this the test could pass with
  // nothing tried.
  EXPECT_GE(tried, 10) << "most kinds should throw at a player beside them";
}

}  // namespace
