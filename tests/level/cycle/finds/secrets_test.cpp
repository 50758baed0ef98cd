#include "level/cycle/finds/secrets.h"

#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/companions.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/run/random_runs.h"
#include "level/objects/blocks/rat_blocks.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "level/objects/passages/fade.h"
#include "level/objects/toys/delivery.h"
#include "level/objects/toys/golf.h"
#include "level/objects/toys/golf_course.h"
#include "level/objects/toys/race.h"
#include "sprites.h"
#include "tests/level/cycle/little_level.h"
#include "transformations/weapons/shotgun.h"

namespace {

constexpr int rooms_a_round = 20;  // of a random run

struct Secrets : LittleLevel {
  static constexpr double arrival_x = 300, topping_x = 600, way_out_x = 900;
  static constexpr double in_the_air = 300;  // y
  const Room secret = furnish("ruin_hideout", {a<obj_secretportalstart>(arrival_x, {}, in_the_air),
                                               a<obj_collect>(topping_x),
                                               a<obj_secretportal>(way_out_x, {{"secret", "true"}})});
  static Placed portal(double x, Fields fields = {}) {
    fields.emplace_back("targetRoom", "ruin_hideout");
    return a<obj_secretportal>(x, fields);
  }
  void go_in_at(double portal_x) {
    stand_at(portal_x);
    wait_until_free_in(secret);
  }
  void go_back_to(Room room) {
    stand_at(way_out_x);
    wait_until_free_in(room);
  }
};

TEST_F(Secrets, APortalTakesThePlayerAndHisFollowersIntoTheSecret) {
  enter(furnish("ruin_hall", {portal(500)}));
  make<obj_pizzakinshroom>(player.x, player.y);
  global.combo = 3;
  global.combotime = 40;
  stand_at(480, 40);
  EXPECT_LT(std::abs(stage.find<obj_pizzakinshroom>().scale_x), 0.2) << "the follower should vanish with the player";
  wait_until([&] { return player.state == states::freefallprep; });
  EXPECT_EQ(current_room(), secret);
  EXPECT_EQ(player.x, arrival_x);
  EXPECT_EQ(player.scale_xs, 1) << "the player should have his full size again";
  EXPECT_NEAR(global.combotime, 40, 1) << "the way should cost no combo";
  EXPECT_EQ(global.secretfound, 1);
}

TEST_F(Secrets, ASecretLeadsBackToThePortalByWhichThePlayerCame) {
  const Room room = furnish("ruin_hall", {portal(500), portal(1200)});
  enter(room);
  make<obj_pizzakinshroom>(player.x, player.y);
  go_in_at(500);
  go_back_to(room);
  EXPECT_EQ(player.x, 500);
  EXPECT_EQ(player.roomstartx, 500);
  EXPECT_NEAR(stage.find<obj_pizzakinshroom>().x, 500, 30);
  EXPECT_FALSE(exists<SecretRoom>());
}

TEST_F(Secrets, APortalIsUsedOnceAndTheSecretRemembersWhatWasTaken) {
  const Room room = furnish("ruin_hall", {portal(500), portal(1200)});
  enter(room);
  go_in_at(500);
  stand_at(topping_x);
  go_back_to(room);
  enter(room);
  secret_open_portal(0);
  stand_at(500, 20);
  EXPECT_EQ(player.state, states::normal) << "a used portal should stay shut";
  go_in_at(1200);
  EXPECT_EQ(global.secretfound, 2);
  EXPECT_EQ(secretmanager().ghosts.size(), 1u) << "the taken topping should be remembered";
}

TEST_F(Secrets, ATouchedTriggerShakesItsPillar) {
  enter(furnish("ruin_hall", {a<obj_secrettrigger>(300, {{"func", "count"}}), a<obj_pillarentrance>(290, {}, 288)}));
  EXPECT_FALSE(stage.find<obj_pillarentrance>().touched);
  stand_at(300, 10);
  EXPECT_TRUE(stage.find<obj_pillarentrance>().touched);
}

// Two triggers that count open the first portal, and one that activates opens the second, behind a block.
struct SecretRules : Secrets {
  static constexpr int by_count = 0, by_area = 2;  // the numbers of the portals
  enum { first_portal, second_portal };            // their places in the room
  static constexpr double counts = 300, counts_too = 500, activates = 700;  // where the triggers are
  const Room room = furnish(
      "ruin_hall",
      {portal(1500, {{"active", "false"}}), portal(1700, {{"active", "false"}, {"trigger", "2"}}),
       a<obj_secretblock>(1700), a<obj_secrettrigger>(counts, {{"func", "count"}}),
       a<obj_secrettrigger>(counts_too, {{"func", "count"}}),
       a<obj_secrettrigger>(activates, {{"func", "activate"}, {"trigger", "2"}})},
      [] {
        if (!begin_secret_rules()) return;
        secret_add([](obj_secretmanager& manager) {
          if (manager.touchedtriggers >= 2) secret_open_portal(by_count);
          if (secret_check_trigger(by_area)) secret_open_portal(by_area);
        });
      });
  static bool is_open(int which) { return nth<obj_secretportal>(which)->sprite == spr_secretportal_idle; }
};

TEST_F(SecretRules, OpenPortalsOnceTheirTriggersAreTouched) {
  enter(room);
  stand_at(counts);
  enter(room);
  stand_at(counts);
  stand_at(activates, 40);
  EXPECT_FALSE(is_open(first_portal))
      << "a trigger touched twice should count once, and one that activates should not count";
  EXPECT_FALSE(is_open(second_portal)) << "a portal behind a block should stay shut";
  destroy_all<obj_secretblock>();
  stand_at(counts_too, 40);
  EXPECT_TRUE(is_open(first_portal));
  EXPECT_TRUE(is_open(second_portal));
  EXPECT_EQ(secretmanager().secrettriggers.size(), 1u) << "the second visit should add no second rule";
}

TEST_F(SecretRules, BeginAnewWithTheNextRun) {
  enter(room);
  destroy_all<obj_secretblock>();
  for (double trigger : {counts, counts_too, activates}) stand_at(trigger, 40);
  ASSERT_TRUE(is_open(first_portal) && is_open(second_portal));

  scr_playerreset();
  global.levelreset = true;  // as a restart does: the second reset comes after the room's start script
  enter(room);
  stage.run(40);
  EXPECT_EQ(secretmanager().secrettriggers.size(), 1u) << "the old rule should be gone";
  EXPECT_FALSE(is_open(first_portal));
  EXPECT_FALSE(is_open(second_portal));
}

TEST_F(Secrets, NoPortalLeadsToAMissingRoom) {
  global.leveltorestart = furnish("ruin_first", {a<obj_secretportal>(500, {{"targetRoom", "ruin_unbuilt"}})});
  enter(secret);
  player.lastroom = {};
  go_back_to(global.leveltorestart);  // no room is known to which the player could go back
  EXPECT_EQ(player.x, stage.find<obj_doorA>().x + 16);
  EXPECT_EQ(player.scale_xs, 1);
  secret_open_portal(0);
  stand_at(500, 5);
  EXPECT_EQ(player.state, states::normal) << "the portal to \"ruin_unbuilt\" should stay shut";
}

TEST_F(Secrets, APortalReleasesThePlayerWhenTheRoomDoesNotChange) {
  const Room room = furnish("ruin_hall", {a<obj_secretportal>(500, {{"targetRoom", "ruin_hideout"}}),
                                          a<obj_lapportal>(900, {{"targetRoom", "ruin_hideout"}})});
  global.panic = true;
  enter(room);
  for (int x : {500, 900}) {
    stand_at(x);
    wait_until([] { return exists<obj_fadeout>(); });
    destroy_all<obj_fadeout>();  // as when the file of the next room cannot be read
    stage.run(100);
    EXPECT_EQ(player.state, states::normal) << x;
    EXPECT_TRUE(player.visible) << x;
    EXPECT_EQ(player.scale_xs, 1) << x;
  }
  EXPECT_EQ(current_room(), room);
}

TEST_F(Secrets, APortalDoesNothingDuringAnotherChangeOfRoom) {
  enter(furnish("ruin_hall", {portal(500)}));
  player.targetRoom = current_room();
  make<obj_fadeout>();
  stand_at(500);
  EXPECT_EQ(player.state, states::normal);
  wait_until([&] { return player.state == states::secretportal; });
  stage.run(20);
  scr_playerreset();
  stand_at(100);
  stage.run(100);
  EXPECT_EQ(current_room(), "ruin_hall");
  EXPECT_EQ(player.scale_xs, 1);
}

struct SecretWorld : Secrets {
  const Room home = furnish("secret_entrance", {a<obj_lapportal>(500), a<obj_lapportalentrance>(200)});

  // Takes the portal at home, and returns the run that leads through the secrets.
  obj_randomsecret& set_out() {
    enter(home);
    stand_at(500);
    wait_until([&] { return current_room() != home && player.state != states::actor; });
    return stage.find<obj_randomsecret>();
  }
};

TEST_F(SecretWorld, LeadsThroughRandomSecretsAndHome) {
  auto& run = set_out();
  EXPECT_EQ(global.laps, 0);
  const int rooms = static_cast<int>(run.rooms.size()) + 1;
  for (int room = 0; room < std::min(rooms, rooms_a_round); ++room) {
    ASSERT_TRUE(exists<SecretRoom>()) << current_room().name();
    for (auto& way_out : all<obj_secretportal>()) {
      player.x = way_out.x;
      player.y = way_out.y;
    }
    wait_until([&] { return player.state == states::actor; });
    wait_until([&] { return player.state != states::actor; });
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

TEST_F(Secrets, ARandomRunRemovesGamesFromSecretsExceptGolf) {
  make<obj_randomsecret>();
  const std::vector<Placed> pieces = {a<obj_racestart>(500), a<obj_horsey>(550), a<obj_horseyblock>(600),
                                      a<obj_deliverypizzabox>(700), a<obj_pizzaball>(800), a<obj_pizzaballblock>(900)};
  enter(furnish("ruin_hideout", pieces));
  for (const Placed& piece : pieces) EXPECT_EQ(count(*piece.kind), 0) << piece.kind->name;

  enter(furnish("minigolf_secret", {a<obj_pizzaball>(800), a<obj_pizzaballblock>(900)}));
  EXPECT_TRUE(exists<obj_pizzaball>());
  EXPECT_TRUE(exists<obj_pizzaballblock>());
}

TEST_F(Secrets, ARandomRunGivesThePlayerAShotgunInTheWar) {
  make<obj_randomsecret>();
  enter(furnish("war_secret1"), "RUSH");
  EXPECT_TRUE(player.shotgunAnim);
  EXPECT_TRUE(exists<obj_shotgunback>());
}

TEST_F(Secrets, ARandomRunRemovesRatsAndMetalFromTheSecondLapOn) {
  make<obj_randomsecret>();
  global.laps = 2;
  enter(furnish("ruin_hideout", {a<obj_ratblock>(600), a<obj_ratblock1x1>(800), a<obj_metalblock>(1000),
                                 a<obj_secretmetalblock>(1200)}));
  EXPECT_FALSE(exists<obj_ratblock>());
  EXPECT_EQ(count<obj_metalblock>(), 1);  // a block that hides a secret stays
  EXPECT_EQ(count<obj_ratfairy>(), 2);
  EXPECT_EQ(global.combo, 0);
}

TEST_F(Secrets, InTheRushEachExitLeadsToAnotherLevelAndTheLastOneHome) {
  const Room home = furnish("pizzarush_entrance", {a<obj_exitgate>(80, {}, floor - 96)});
  auto enter_gate = [&] { stage.tap(Key::up).run(2); };
  auto take_exit = [&] {
    enter_gate();
    wait_until([&] { return player.state == states::normal && !leaving_room(); });
  };
  enter(home);
  take_exit();
  EXPECT_TRUE(global.panic);
  EXPECT_TRUE(exists<obj_lapportalentrance>());
  for (int level = 0; level < rooms_a_round && current_room() != home; ++level) {
    enter(furnish("ruin_exit", {a<obj_exitgate>(80, {}, floor - 96)}));
    take_exit();
  }
  ASSERT_EQ(current_room(), home);
  enter_gate();
  EXPECT_EQ(save().text("Ranks", "pizzarush"), "d");
  EXPECT_EQ(global.srank, 140000) << "the rush should ask for points of its own";
}

}  // namespace
