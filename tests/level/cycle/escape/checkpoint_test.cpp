/*
 * Loses laps in a level of two rooms and checks what the checkpoint brings back and what stays
 * lost. Some tests play the whole way, with `be_on_lap()` passing the portal and
 * `lose_and_continue()` losing the lap and returning. Others call `take_checkpoint()` and
 * `return_to_checkpoint()` directly to look at single values. In between they change the state in
 * `global`, the player or the world, so that a restored value cannot simply be one that was never
 * touched. The way back depends on the rules: the plain ones ask the player and pause, the
 * extended ones do neither.
 */
#include "level/cycle/escape/checkpoint.h"

#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/countdown.h"
#include "level/cycle/escape/laps.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/run/losing.h"
#include "level/objects/movers/conveyors.h"
#include "level/objects/toys/delivery.h"
#include "level/objects/toys/farmers.h"
#include "level/objects/toys/warriors.h"
#include "menus/pause.h"
#include "player/core/who_is_played.h"
#include "presentation/effects/effects.h"
#include "presentation/hud/popups.h"
#include "presentation/hud/pumpkins.h"
#include "presentation/hud/tips.h"
#include "presentation/music.h"
#include "presentation/watchers/older_hud.h"
#include "sprites.h"
#include "tests/level/cycle/escape/lap_level.h"

namespace {

struct Checkpoints : LapLevel {
  static constexpr int until_asked = 600;  // frames from the loss until the player can choose whether to go on
  static void use_extended_rules(bool extended) { global.quorvex = extended; }  // of the long laps

  // Loses the lap, and goes on at the checkpoint. The plain rules ask the player first, and pause before he starts.
  void lose_and_continue() {
    lose_the_escape();
    // Under the extended rules there is no question to answer and no pause to end, so waiting for
    // one would fail.
    if (!global.has_extended_laps()) {
      stage.run(until_asked).tap(Key::slap);
      wait_until([&] { return global.pause; });
      // The pause comes after the change of rooms, so the player already is in the first room
      // while the game stands still.
      EXPECT_EQ(current_room(), start);
      stage.find<obj_pause>().resume();
    }
    wait_until_free_in(start);
  }

  // Takes a topping and a toppin on the lap, and then loses it. Does so three times, under changing rules, and calls
  // `check` each time that the lap has begun anew.
  template <class Check>
  void lose_three_times(Check check) {
    // Goes to the extended rules and back, so that both changes happen between losses. Three
    // losses also show that using the checkpoint does not wear it out.
    for (const bool extended : {false, true, false}) {
      SCOPED_TRACE(extended ? "extended rules" : "plain rules");
      use_extended_rules(extended);
      enter(end);
      for (double x : {escape_topping_x, toppin_x}) stand_at(x, 20);
      // Spoils the combo before the loss, so that `check` can tell whether the checkpoint has
      // repaired it.
      global.combodropped = true;
      lose_and_continue();
      check();
    }
  }
};

TEST_F(Checkpoints, AreGivenOnTheLapsThatTheOptionSays) {
  const struct {
    int option;
    std::vector<int> laps;  // with a checkpoint
  } rows[] = {{.option = Global::checkpoint_on_long_laps, .laps = {3, 4, 5}},
              {.option = Global::checkpoint_on_fourth_lap, .laps = {4}},
              {.option = Global::no_checkpoint, .laps = {}}};
  for (const auto& row : rows)
    for (int lap = 1; lap <= 5; ++lap) {
      // A checkpoint given in an earlier round would otherwise pass for one given now.
      global.checkpointactive = false;
      global.check_type = row.option;
      global.laps = lap - 1;  // it counts portals
      take_checkpoint(start);
      // Laps that the row does not list must give none. With the last option the list is empty, so
      // this holds for all five.
      const bool is_given = std::ranges::count(row.laps, lap) > 0;
      EXPECT_EQ(global.checkpointactive, is_given) << "option " << row.option << ", lap " << lap;
    }
}

// ---- What a checkpoint restores ----------------------------------------------------------------

TEST_F(Checkpoints, RestoreTheScoreAndTheComboAsOftenAsTheLapIsLost) {
  global.treasure = true;
  global.combo = 12;
  // A full bar lets the combo last until the portal is reached.
  global.combotime = full_combotime;
  be_on_lap(4);
  // Counted after the portal. What the player takes on a lost lap must be struck off again, or it
  // could not be taken a second time.
  const std::size_t used = global.saveroom.size();
  lose_three_times([&] {
    EXPECT_EQ(global.collect, 2000) << "only the bonus of the lap portal should be left";
    EXPECT_EQ(global.combo, 12);
    EXPECT_FALSE(global.combodropped);
    EXPECT_EQ(global.saveroom.size(), used);
    EXPECT_TRUE(global.treasure);
  });
}

TEST_F(Checkpoints, RestoreTheEscapeWithItsClockItsChaserAndTheCompanions) {
  global.cheesefollow = global.divovu = true;
  make<obj_pizzakincheese>();
  be_on_lap(4);
  // Worked out once, before the losses. Each return must give the same time, so seconds may
  // neither be lost nor add up from one try to the next.
  const int seconds_at_checkpoint = clock_of_lap(present_lap()) + seconds_for_a_new_room();
  lose_three_times([&] {
    EXPECT_EQ(present_lap(), 4);
    EXPECT_TRUE(global.panic);
    EXPECT_EQ(stage.find<obj_wartimer>().seconds_left(), seconds_at_checkpoint);
    EXPECT_EQ(count<obj_skorvexe>(), 1) << "the chaser of this lap";
    EXPECT_FALSE(global.shroomfollow) << "the toppin of the lost lap should be gone";
    // A third companion would be the toppin that the player picks up on each lost lap.
    EXPECT_EQ(count<Companion>(), 2) << "the freed toppin and the janitor";
  });
}

TEST_F(Checkpoints, RestoreTheClockOfThePointsWhichStopsAtZeroAgain) {
  global.minutes = 0;
  global.seconds = 2;  // each costs 5 points
  be_on_lap(3);
  const int points = global.collect;
  // Lets this clock run out on the lap, so that its two seconds can only come back from the
  // checkpoint.
  global.seconds = 0;
  stage.run(2);
  lose_and_continue();
  // Four seconds pass but the clock has only two, so it costs 2 * 5 = 10 points and must then
  // stop.
  stage.run(4 * 60);
  EXPECT_EQ(global.collect, points - 2 * 5);
}

TEST_F(Checkpoints, RestoreTheKeyAndTheFollowers) {
  // Two portals taken, so this is the third lap.
  global.laps = 2;
  global.key_inv = true;
  global.hasfarmer[1] = true;
  make<obj_farmer2follow>();
  global.haswarrior[3] = true;
  // The flags count warriors from 0 and the objects from 1, so index 3 belongs to warrior 4.
  make<obj_toppinwarrior>().toppinwarrior = 4;
  take_checkpoint(start);

  // From here on the state differs from the checkpoint: the key is gone, and a farmer, a warrior
  // and a toppin have joined.
  global.key_inv = false;
  global.hasfarmer[0] = true;
  make<obj_farmer1follow>();
  global.haswarrior[0] = true;
  make<obj_toppinwarrior>();
  global.shroomfollow = true;
  make<obj_pizzakinshroom>();
  return_to_checkpoint();
  EXPECT_TRUE(global.key_inv);
  // The test has made no such object, so the return has to make it from the restored flag.
  EXPECT_TRUE(exists<obj_keyfollow>());
  EXPECT_EQ(count<obj_farmer1follow>(), 1) << "only the second farmer, whose kind derives from the first's";
  EXPECT_TRUE(exists<obj_farmer2follow>());
  ASSERT_EQ(count<obj_toppinwarrior>(), 1);
  EXPECT_EQ(first<obj_toppinwarrior>()->toppinwarrior, 4);
  EXPECT_FALSE(exists<obj_pizzakinshroom>());
}

TEST_F(Checkpoints, RestoreTriggersPumpkinsAndConveyorsAndEndADelivery) {
  auto& pumpkins = make<obj_pumpkincounter>();
  const int at_first = pumpkins.counter;
  global.laps = 2;
  secretmanager().touchedtriggers = 1;
  take_checkpoint(start);

  secretmanager().touchedtriggers = 4;
  pumpkins.counter = 4;
  // Touching the switch stops the conveyors, which the assertion below confirms before the return
  // is tested.
  make<obj_railswitchnone>(player.x, player.y).touch(player);
  ASSERT_EQ(global.railspeed, 0);
  // Also changed after the checkpoint, but meant to survive the return, unlike the values around
  // it.
  global.player_damage = 3;
  make<obj_deliverytimer>();
  return_to_checkpoint();
  EXPECT_EQ(secretmanager().touchedtriggers, 1);
  EXPECT_EQ(pumpkins.counter, at_first);
  EXPECT_EQ(global.railspeed, global.maxrailspeed);
  EXPECT_EQ(global.player_damage, 3) << "hits should stay counted";
  EXPECT_FALSE(exists<obj_deliverytimer>());
}

TEST_F(Checkpoints, OfTheFourthLapRestoreTheComboBubbleThatTheFifthHasChanged) {
  global.check_type = Global::checkpoint_on_fourth_lap;
  be_on_lap(4);
  // Goes on to the fifth lap. With this option it gives no checkpoint, so the loss must lead back
  // to the fourth.
  take_lap();
  // Makes sure that the fifth lap has changed the bubble, as the last check would otherwise pass
  // without any restoring.
  ASSERT_EQ(stage.find<obj_tv>().combospr, spr_tv_deadcombobubble);
  lose_and_continue();
  EXPECT_EQ(present_lap(), 4);
  EXPECT_FALSE(stage.find<obj_tv>().combospr);
}

TEST_F(Checkpoints, KeepAShotgunOnlyUnderTheExtendedRules) {
  player.shotgunAnim = true;
  be_on_lap(4);
  EXPECT_TRUE(player.shotgunAnim) << "the portal should not take it away";
  for (const bool extended : {true, false}) {
    use_extended_rules(extended);
    // Starts with the opposite of what is expected. Under the extended rules he must get the
    // shotgun back, and under the plain rules he must lose the one he holds.
    player.shotgunAnim = !extended;
    return_to_checkpoint();
    EXPECT_EQ(player.shotgunAnim, extended);
  }
}

TEST_F(Checkpoints, TakeNothingAlongFromTheLostLap) {
  be_on_lap(4);
  use_extended_rules(true);
  for (const bool rides : {false, true}) {
    SCOPED_TRACE(rides ? "on the rat" : "on foot");
    if (rides) {
      scr_switchvavevar();
      // Replaces the checkpoint taken on foot, so that the second round returns to one of a player
      // on the rat.
      take_checkpoint(start);
    }
    enter(end);
    // This combo begins after the checkpoint. The return must drop it silently, without the
    // display that ends a combo.
    global.combo = 1;
    global.combotime = full_combotime;
    stage.run(2);
    stage.find<obj_music>().secret = true;  // as if a portal had just drawn the player in
    player.holycross = 5 * 60;              // frames of protection, as a priest gives them
    lose_the_escape();
    wait_until([&] { return current_room() == start; });
    // Gives late effects time to appear before the checks that they do not exist.
    stage.run(60);
    EXPECT_FALSE(exists<obj_comboend>()) << "the checkpoint had no combo to lose";
    EXPECT_FALSE(global.combodropped);
    EXPECT_FALSE(stage.find<obj_music>().secret);
    EXPECT_EQ(player.holycross, 0);
    EXPECT_FALSE(player.isvavevar);
    EXPECT_FALSE(exists<obj_machalleffect>()) << "these sparkle around a player who has lost";
  }
}

// ---- Ways to lose a lap ------------------------------------------------------------------------

TEST_F(Checkpoints, RestoreALapThatIsLostInAPit) {
  be_on_lap(4);
  // The second fall starts from a restored lap, which must be as complete as the first.
  for (int times = 0; times < 2; ++times) {
    enter(end);
    // Puts the player 400 pixels below the room. The loss follows five frames later.
    fall_into_pit();
    stage.run(5);
    lose_and_continue();
  }
}

// A window may fill half of a wide screen, or a screen on its side. The sign then hits the player below the room.
TEST_F(Checkpoints, RestoreALapAlsoInAHighWindow) {
  global.screenmode = screenmodes::FIT;
  be_on_lap(4);
  for (const int height : {1080, 1920})
    for (const bool extended : {false, true}) {
      SCOPED_TRACE(testing::Message() << height << " pixels, " << (extended ? "extended rules" : "plain rules"));
      stage.person.window_height = static_cast<std::uint16_t>(height);
      use_extended_rules(extended);
      enter(end);
      lose_and_continue();
      EXPECT_EQ(present_lap(), 4);
    }
  // The last frame lets the game take up the usual height again.
  stage.person.window_height = screen_height;
  stage.run(1);
}

// ---- The question after a lost lap -------------------------------------------------------------

TEST_F(Checkpoints, TheQuestionAfterALostLapReplacesTheLastTip) {
  be_on_lap(3);
  lose_the_escape();
  wait_until([&] { return player.state == states::gameover; });
  create_transformation_tip("Lap 4?");
  // The tip would still be shown after this time, so its absence means that the question has
  // removed it.
  constexpr int shorter_than_a_tip = 200;  // frames
  stage.run(shorter_than_a_tip);
  EXPECT_FALSE(exists<obj_transfotip>());
}

TEST_F(Checkpoints, TheQuestionAfterALostLapIsShownEvenWithTheOlderHudTurnedOff) {
  be_on_lap(3);
  global.option_hud = false;
  make<obj_oldhud>();
  lose_the_escape();
  stage.run(until_asked);
  std::set<Sprite> seen;
  draw::witness = &seen;
  stage.picture();
  // The set is local, so the drawing code must not keep a pointer to it.
  draw::witness = nullptr;
  EXPECT_TRUE(seen.contains(spr_tutorialkey));
}

TEST_F(Checkpoints, PauseOnlyOnceBeforeTheLapBegins) {
  be_on_lap(4);
  lose_the_escape();
  stage.run(until_asked).tap(Key::slap);
  wait_until([&] { return current_room() == start; });
  // This press falls into the time before the game's own pause. The two must not add up to a
  // second pause after the first has been ended.
  stage.tap(Key::start);  // while the picture still brightens
  wait_until([&] { return global.pause; });
  stage.find<obj_pause>().resume();
  stage.run(60);
  EXPECT_FALSE(global.pause);
}

TEST_F(Checkpoints, EndWhenThePlayerChoosesToGiveUp) {
  global.cheesefollow = true;
  make<obj_pizzakincheese>();
  be_on_lap(4);
  player.backtohubroom = furnish("hub");
  lose_the_escape();
  // The taunt key gives up, where the slap key would go on.
  stage.run(until_asked).tap(Key::taunt);
  wait_until_free_in(player.backtohubroom);
  EXPECT_FALSE(global.checkpointactive);
  EXPECT_EQ(global.laps, 0);
  EXPECT_FALSE(exists<Companion>());
  // Giving up ends the run, which therefore counts as one attempt.
  EXPECT_EQ(save().whole("Attempts", "ruin"), 1);
}

}  // namespace
