/*
 * Follows runs through randomly chosen secret rooms, and a rush in which an exit leads on to
 * another level, until the player is home again. Tests of a whole round start at home and go from
 * exit to exit. The others make obj_randomsecret by hand, set what the run depends on, such as
 * global.laps, and then enter one furnished room, because the run changes a room on entry. What a
 * room asks for stands in the fields of its obj_secretportalstart: side games, a shotgun or a
 * form.
 */
#include "level/cycle/run/random_runs.h"

#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/hub/gates.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/toys/delivery.h"
#include "level/objects/toys/golf/course.h"
#include "level/objects/toys/golf/golf.h"
#include "level/objects/toys/race.h"
#include "sound/sound_event.h"
#include "tests/level/cycle/little_level.h"
#include "transformations/weapons/shotgun.h"

namespace {

// Caps the loops over rooms. If a round never led home, the loop would still end and the check
// after it would fail, instead of the test hanging.
constexpr int rooms_a_round = 20;

struct RandomRuns : LittleLevel {};

struct SecretWorld : RandomRuns {
  const Room home = furnish("secret_entrance", {a<obj_lapportal>(500), a<obj_lapportalentrance>(200)});

  // Takes the portal at home, and returns the run that leads through the secrets.
  obj_randomsecret& set_out() {
    enter(home);
    stand_at(500);
    // Both conditions are needed: the player may already be out of states::actor at home, before
    // the portal has taken him, and the room may change while he is still in that state.
    wait_until([&] { return current_room() != home && player.state != states::actor; });
    return stage.find<obj_randomsecret>();
  }

  // Leaves the secret, and waits until the player has arrived in the next room.
  void take_way_out() {
    // Puts the player right on the portal, so the layout of the random room does not matter.
    for (auto& way_out : all<obj_secretportal>()) {
      player.x = way_out.x;
      player.y = way_out.y;
    }
    // Waits for the passage to begin and then for its end. With the second wait alone, the
    // function would return at once, as the player is not yet in states::actor.
    wait_until([&] { return player.state == states::actor; });
    wait_until([&] { return player.state != states::actor; });
  }
};

TEST_F(SecretWorld, LeadsThroughRandomSecretsAndHome) {
  auto& run = set_out();
  EXPECT_EQ(global.laps, 0);
  const int rooms = static_cast<int>(run.rooms.size()) + 1;  // the list has only those that are still to come
  // With 5 rooms still to come, the loop takes 6 ways out. With 30 it takes 20, and the player
  // must be home by then too.
  for (int room = 0; room < std::min(rooms, rooms_a_round); ++room) {
    ASSERT_TRUE(exists<SecretRoom>()) << current_room().name();
    take_way_out();
  }
  EXPECT_EQ(current_room(), home);
  EXPECT_EQ(global.secretfound, 0);
  EXPECT_GT(run.seconds_left(), 3 * 60) << "each room should add to the three minutes of the start";
  EXPECT_TRUE(player.visible);
  EXPECT_EQ(player.scale_xs, 1);
}

TEST_F(SecretWorld, EndsWhenItsClockRunsOut) {
  auto& run = set_out();
  run.addseconds = 0;
  run.set(1);
  wait_until([] { return current_room() == "timesuproom"; }, 70);
  EXPECT_FALSE(exists<obj_randomsecret>());
}

TEST_F(RandomRuns, RemoveSideGamesUnlessTheRoomIsMadeForThem) {
  make<obj_randomsecret>();
  const std::vector<Placed> pieces = {a<obj_racestart>(500), a<obj_horsey>(550), a<obj_horseyblock>(600),
                                      a<obj_deliverypizzabox>(700), a<obj_pizzaball>(800), a<obj_pizzaballblock>(900)};
  enter(furnish("ruin_hideout", pieces));
  // The list serves twice, to furnish the room and to name the kinds that must be gone from it.
  for (const Placed& piece : pieces) EXPECT_EQ(count(*piece.kind), 0) << piece.kind->name;

  enter(furnish("ruin_golf", {a<obj_secretportalstart>(300, {{"side_games", "true"}}), a<obj_pizzaball>(800),
                              a<obj_pizzaballblock>(900)}));
  EXPECT_TRUE(exists<obj_pizzaball>());
  EXPECT_TRUE(exists<obj_pizzaballblock>());
}

TEST_F(RandomRuns, GiveThePlayerAShotgunWhereTheRoomAsksForIt) {
  make<obj_randomsecret>();
  enter(furnish("ruin_war", {a<obj_secretportalstart>(300, {{"shotgun", "true"}})}), "RUSH");
  EXPECT_TRUE(player.shotgunAnim);
  EXPECT_TRUE(exists<obj_shotgunback>());
}

TEST_F(RandomRuns, GiveTheChefHisOwnVoiceBackAfterTheRidersRoom) {
  make<obj_randomsecret>();
  enter(furnish("ruin_ride", {a<obj_secretportalstart>(300, {{"form", "ratmount"}})}), "RUSH");
  EXPECT_TRUE(player.isvavevar);
  EXPECT_EQ(player.snd_voiceok->name, "sfx/voice/gusok");
  enter(furnish("ruin_walk"), "RUSH");
  EXPECT_FALSE(player.isvavevar);
  EXPECT_EQ(player.snd_voiceok->name, "sfx/voice/ok");
}

TEST_F(RandomRuns, RemoveRatsAndMetalFromTheThirdRoundOn) {
  make<obj_randomsecret>();
  global.laps = 2;  // two rounds are done
  // Two rats give the two fairies below. Of the two metal blocks, the one left is the
  // obj_secretmetalblock, which a count of obj_metalblock includes.
  enter(furnish("ruin_hideout", {a<obj_ratblock>(600), a<obj_ratblock1x1>(800), a<obj_metalblock>(1000),
                                 a<obj_secretmetalblock>(1200)}));
  EXPECT_FALSE(exists<obj_ratblock>());
  EXPECT_EQ(count<obj_metalblock>(), 1);  // a block that hides a secret stays
  EXPECT_EQ(count<obj_ratfairy>(), 2) << "each rat should leave a fairy";
  EXPECT_EQ(global.combo, 0) << "removed rats should not count as beaten";
}

TEST_F(RandomRuns, InTheRushEachExitLeadsToAnotherLevelAndTheLastOneHome) {
  const Room home = furnish("pizzarush_entrance", {a<obj_exitgate>(80, {}, floor - 96)});
  // Nothing here moves the player to a gate, so the gates must stand within reach of the place
  // where he arrives.
  auto enter_gate = [&] { stage.tap(Key::up).run(2); };
  auto take_exit = [&] {
    enter_gate();
    // The state alone is not enough, as he could be normal while the change of rooms is still
    // under way.
    wait_until([&] { return player.state == states::normal && !leaving_room(); });
  };
  enter(home);
  take_exit();
  EXPECT_TRUE(global.panic);
  EXPECT_TRUE(exists<obj_lapportalentrance>());
  for (int level = 0; level < rooms_a_round && current_room() != home; ++level) {
    // Replaces the level that the rush has chosen with a plain room, so that its exit can be taken
    // without playing the level.
    enter(furnish("ruin_exit", {a<obj_exitgate>(80, {}, floor - 96)}));
    take_exit();
  }
  ASSERT_EQ(current_room(), home);
  // Back at home, the same gate now ends the rush, and the rank is saved under the rush's own
  // name.
  enter_gate();
  EXPECT_EQ(save().text("Ranks", "pizzarush"), "d");
  EXPECT_EQ(global.srank, 140000) << "the rush should ask for points of its own";
}

}  // namespace
