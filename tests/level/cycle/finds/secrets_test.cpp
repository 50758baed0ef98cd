/*
 * Takes the player through secret portals and back, first undisturbed, then with missing rooms, a
 * lost fade or a reset in between, and at last tests the rules that open portals. On the way in,
 * the portal shrinks the player, a fade changes the room and he is released at full size, so most
 * tests wait for his state instead of counting frames. Used portals and the rules are remembered
 * across rooms until `scr_playerreset`, which is why several tests enter a room twice.
 */
#include "level/cycle/finds/secrets.h"

#include "level/cycle/escape/lap_portal.h"
#include "level/cycle/finds/collectibles.h"
#include "level/cycle/finds/toppins.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/passages/fade.h"
#include "sprites.h"
#include "tests/level/cycle/little_level.h"

namespace {

// Both portals of the hall lead to the same secret. A portal shuts once it is used, so the second
// one is what allows another visit in the same run.
struct Secrets : LittleLevel {
  static constexpr double portal_x = 500, other_portal_x = 1200;  // in the hall
  static constexpr double arrival_x = 300, topping_x = 600, way_out_x = 900, in_the_air = 300;  // in the secret
  const Room secret = furnish("ruin_hideout", {a<obj_secretportalstart>(arrival_x, {}, in_the_air),
                                               a<obj_collect>(topping_x),
                                               a<obj_secretportal>(way_out_x, {{"secret", "true"}})});
  // Takes the fields by value so that the target can be added to whatever the caller gives.
  static Placed portal(double x, Fields fields = {}) {
    fields.emplace_back("targetRoom", "ruin_hideout");
    return a<obj_secretportal>(x, fields);
  }
  const Room hall = furnish("ruin_hall", {portal(portal_x), portal(other_portal_x)});
  void go_in_at(double x) {
    stand_at(x);
    wait_until_free_in(secret);
  }
  void go_back_to(Room room) {
    stand_at(way_out_x);
    wait_until_free_in(room);
  }
};

// ---- Into a secret and back --------------------------------------------------------------------

TEST_F(Secrets, APortalTakesThePlayerAndHisFollowersIntoTheSecret) {
  enter(hall);
  make<obj_pizzakinshroom>(player.x, player.y);
  global.combo = 3;
  global.combotime = 40;
  // Stands beside the portal's middle, which is still near enough to be drawn in.
  stand_at(portal_x - 20, 40);
  EXPECT_LT(std::abs(stage.find<obj_pizzakinshroom>().scale_x), 0.2) << "the follower should vanish with the player";
  wait_until([&] { return player.state == states::freefallprep; });
  EXPECT_EQ(current_room(), secret);
  EXPECT_EQ(player.x, arrival_x);
  EXPECT_EQ(player.scale_xs, 1) << "the player should have his full size again";
  // The journey lasts many frames, so a combo that went on draining would be well below 40 by now.
  EXPECT_NEAR(global.combotime, 40, 1) << "the way should cost no combo";
  EXPECT_EQ(global.secretfound, 1);
}

TEST_F(Secrets, ASecretLeadsBackToThePortalByWhichThePlayerCame) {
  enter(hall);
  make<obj_pizzakinshroom>(player.x, player.y);
  go_in_at(portal_x);
  go_back_to(hall);
  EXPECT_EQ(player.x, portal_x);
  EXPECT_EQ(player.roomstartx, portal_x);
  EXPECT_NEAR(stage.find<obj_pizzakinshroom>().x, portal_x, 30);
  EXPECT_FALSE(exists<SecretRoom>());
}

TEST_F(Secrets, AUsedPortalStaysShutForTheRun) {
  enter(hall);
  go_in_at(portal_x);
  go_back_to(hall);
  enter(hall);
  // Tries to open the portal by force; having been used must weigh more than being told to open.
  secret_open_portal(0);
  stand_at(portal_x, 20);
  EXPECT_EQ(player.state, states::normal);
}

TEST_F(Secrets, ASecretShowsAtTheNextVisitWhatWasTakenThere) {
  enter(hall);
  go_in_at(portal_x);
  stand_at(topping_x);
  go_back_to(hall);
  // The first portal is shut by now, so the second visit has to use the other one. The topping
  // taken on the first visit must show there as one ghost.
  go_in_at(other_portal_x);
  EXPECT_EQ(global.secretfound, 2);
  EXPECT_EQ(stage.find<obj_ghostcollectibles>().ghosts.size(), 1u);
}

// ---- When the way is interrupted ---------------------------------------------------------------

TEST_F(Secrets, NoPortalLeadsToAMissingRoom) {
  global.leveltorestart = furnish("ruin_first", {a<obj_secretportal>(500, {{"targetRoom", "ruin_unbuilt"}})});
  enter(secret);
  // The secret was entered directly and the last room is cleared, so the way out has to fall back
  // on the room where the level restarts. With no portal to return to, the player appears at its
  // door.
  player.lastroom = {};
  go_back_to(global.leveltorestart);  // no room is known to which the player could go back
  EXPECT_EQ(player.x, stage.find<obj_doorA>().x + 16);
  EXPECT_EQ(player.scale_xs, 1);
  secret_open_portal(0);
  stand_at(500, 5);
  EXPECT_EQ(player.state, states::normal) << "the portal to \"ruin_unbuilt\" should stay shut";
}

TEST_F(Secrets, APortalReleasesThePlayerWhenTheRoomDoesNotChange) {
  constexpr double lap_x = 900;
  const Room room = furnish("ruin_hall", {portal(portal_x), a<obj_lapportal>(lap_x, {{"targetRoom", "ruin_hideout"}})});
  // The lap portal opens only in the escape, and this is set before the room is entered.
  global.panic = true;
  enter(room);
  for (const auto& [portal, x] : {std::pair{"the secret portal", portal_x}, {"the lap portal", lap_x}}) {
    SCOPED_TRACE(portal);
    stand_at(x);
    wait_until([] { return exists<obj_fadeout>(); });
    // The fade would have changed the room. Without it the portal has to notice by itself that
    // nothing happens and give the player back, visible and at full size.
    destroy_all<obj_fadeout>();  // as when the file of the next room cannot be read
    stage.run(100);
    EXPECT_EQ(player.state, states::normal);
    EXPECT_TRUE(player.visible);
    EXPECT_EQ(player.scale_xs, 1);
  }
  EXPECT_EQ(current_room(), room);
}

TEST_F(Secrets, APortalDoesNothingDuringAnotherChangeOfRoom) {
  enter(hall);
  // A change of room is already under way, leading to this same hall. The portal must leave the
  // player alone until it is over and may then take him where he stands.
  player.targetRoom = hall;
  make<obj_fadeout>();
  stand_at(portal_x);
  EXPECT_EQ(player.state, states::normal);
  wait_until([&] { return player.state == states::secretportal; });
}

TEST_F(Secrets, AResetFreesThePlayerFromAPortal) {
  enter(hall);
  stand_at(portal_x, 20);
  ASSERT_EQ(player.state, states::secretportal);
  ASSERT_LT(player.scale_xs, 1) << "the portal should be swallowing the player";
  scr_playerreset();
  // Moves the player away, as the portal would otherwise draw him in again. Still being in the
  // hall after 100 frames shows that the interrupted journey does not go on.
  stand_at(100);
  stage.run(100);
  EXPECT_EQ(current_room(), hall);
  EXPECT_EQ(player.scale_xs, 1);
}

// ---- The rules that open portals ---------------------------------------------------------------

TEST_F(Secrets, ATouchedTriggerShakesItsPillar) {
  enter(furnish("ruin_hall", {a<obj_secrettrigger>(300, {{"func", "count"}}), a<obj_pillarentrance>(290, {}, 288)}));
  EXPECT_FALSE(stage.find<obj_pillarentrance>().touched);
  stand_at(300, 10);
  EXPECT_TRUE(stage.find<obj_pillarentrance>().touched);
}

// Two triggers that count open the first portal, and one that activates opens the second, behind a block.
struct SecretRules : Secrets {
  // These are places in the room, 0 and 1, and not the numbers used by the rules below. A rule
  // finds its portal by the `trigger` field, so the second portal answers to 2, and the first,
  // without that field, to 0.
  enum { by_touches, by_trigger };  // the portals, by their places in the room
  static constexpr double counts = 300, counts_too = 500, activates = 700;  // where the triggers are
  const Room room = furnish(
      "ruin_hall",
      {portal(1500, {{"active", "false"}}), portal(1700, {{"active", "false"}, {"trigger", "2"}}),
       a<obj_secretblock>(1700), a<obj_secrettrigger>(counts, {{"func", "count"}}),
       a<obj_secrettrigger>(counts_too, {{"func", "count"}}),
       a<obj_secrettrigger>(activates, {{"func", "activate"}, {"trigger", "2"}})},
      [] { begin_secret_rules({{.portal = 0, .touches = 2}, {.portal = 2, .needs_trigger = true}}); });
  // The idle sprite is taken as the sign of an open portal.
  static bool is_open(int which) { return nth<obj_secretportal>(which)->sprite == spr_secretportal_idle; }
};

TEST_F(SecretRules, OpenPortalsOnceTheirTriggersAreTouched) {
  enter(room);
  stand_at(counts);
  // The second visit tests two things: the same trigger must not count again, and the room's start
  // script, which runs anew, must not add its two rules again.
  enter(room);
  stand_at(counts);
  stand_at(activates, 40);
  EXPECT_FALSE(is_open(by_touches))
      << "a trigger touched twice should count once, and one that activates should not count";
  EXPECT_FALSE(is_open(by_trigger)) << "a portal behind a block should stay shut";
  // The trigger that activates is not touched again after this. Its portal must remember the touch
  // and open as soon as the block is gone.
  destroy_all<obj_secretblock>();
  stand_at(counts_too, 40);
  EXPECT_TRUE(is_open(by_touches));
  EXPECT_TRUE(is_open(by_trigger));
  EXPECT_EQ(secretmanager().secrettriggers.size(), 2u) << "the second visit should add no rule again";
}

TEST_F(SecretRules, BeginAnewWithTheNextRun) {
  enter(room);
  destroy_all<obj_secretblock>();
  for (double trigger : {counts, counts_too, activates}) stand_at(trigger, 40);
  // Both portals must really have opened in the first run, or finding them shut later would prove
  // nothing.
  ASSERT_TRUE(is_open(by_touches) && is_open(by_trigger));

  scr_playerreset();
  global.levelreset = true;  // as a restart does: the second reset comes after the room's start script
  enter(room);
  // Leaves time for a portal to open wrongly. Two rules, not four, show that the old ones were
  // dropped before the new ones were added.
  stage.run(40);
  EXPECT_EQ(secretmanager().secrettriggers.size(), 2u) << "the old rules should be gone";
  EXPECT_FALSE(is_open(by_touches));
  EXPECT_FALSE(is_open(by_trigger));
}

}  // namespace
