/*
 * Follows an escape from the breaking of the pillar to the exit or to defeat. Most steps are
 * scripts of keys for `play()`, which can also wait for a place, a room or a state. To save time,
 * tests often begin the escape by setting `global.panic`, and bring its end near with a small
 * `global.fill` or a ready alarm clock. When the fill is used up, `obj_zerodizaz` appears. Being
 * caught by it leads to "timesuproom" and from there back to the hub.
 */
#include "level/cycle/escape/escape.h"

#include "enemies/roster/walkers/slime.h"
#include "frame/utilities.h"
#include "level/cycle/escape/chasers.h"
#include "level/cycle/escape/pillar.h"
#include "level/cycle/finds/secrets.h"
#include "level/cycle/levels.h"
#include "level/cycle/run/endlevelfade.h"
#include "level/cycle/run/losing.h"
#include "level/objects/passages/hallways.h"
#include "presentation/hud/television.h"
#include "tests/level/cycle/small_tower.h"

namespace {

struct Escape : testing::Test, SmallTower {
  // Makes the alarm clock reach the player, ready to catch him.
  void send_alarm_clock() {
    auto& alarm_clock = make<obj_zerodizaz>();
    alarm_clock.alpha = 1;
    alarm_clock.y = s.player().y;
  }
  void parry_alarm_clock() {
    send_alarm_clock();
    // Clears what an earlier parry has left, so that the value read afterwards comes from this
    // one.
    global.zerodizazcooldown = 0;
    s.play("taunt");
  }
};

// ---- Pizza time --------------------------------------------------------------------------------

TEST_F(Escape, OnlyAttacksBreakThePillar) {
  // The y of a player who stands on the floor, as his origin lies above his feet.
  constexpr double on_floor = floor_y - floor_below;
  // The two harmless cases have an attacking counterpart: walking into the pillar against dashing
  // into it, and dropping onto it against slamming down.
  const struct {
    const char* what;
    double x, y;
    const char* keys;
    bool breaks;
  } cases[] = {
      {.what = "a walk", .x = pillar_x - 104, .y = on_floor, .keys = "right*60", .breaks = false},
      {.what = "a jump on top", .x = pillar_x, .y = 200, .keys = "none*60", .breaks = false},
      {.what = "a grab dash", .x = pillar_x - 124, .y = on_floor, .keys = "right slap none*40", .breaks = true},
      {.what = "a body slam", .x = pillar_x, .y = 100, .keys = "none*3 down*70", .breaks = true},
      {.what = "an uppercut", .x = pillar_x - 54, .y = on_floor, .keys = "right*10 up+slap none*20", .breaks = true}};
  for (const auto& c : cases) {
    global.panic = false;
    // The room remembers a broken pillar here. Without this the pillar would be missing after the
    // first row that breaks it.
    global.saveroom.clear();
    visit(level);
    // The row before may have ended in the middle of an attack.
    s.player().state = states::normal;
    s.player().x = c.x;
    s.player().y = c.y;
    s.play(c.keys);
    EXPECT_EQ(global.panic, c.breaks) << c.what;
    EXPECT_EQ(exists<obj_hungrypillar>(), !c.breaks) << c.what;
  }
}

TEST_F(Escape, AnEnemyOfTheEscapeAppearsNearThePlayerInPizzaTime) {
  enter_level();
  constexpr int near_enough = slime_x - 500;  // the x from which the player calls the slime
  // Passes the point by 50 pixels before the escape, then goes back behind it. So the slime is
  // first tested with the player near but no escape, then with an escape but the player too far
  // away, and last with both.
  s.play(concat("right>", near_enough + 50));
  EXPECT_FALSE(exists<obj_cheeseslime>()) << "the slime should wait for pizza time";
  s.play(concat("left<", near_enough - 50));
  global.panic = true;
  s.run(5);
  EXPECT_FALSE(exists<obj_cheeseslime>()) << "the slime should wait for the player";
  s.play(concat("right>", near_enough + 5));
  EXPECT_EQ(s.find<obj_cheeseslime>().state, states::stun);
  s.play("right+attack>1300");
  EXPECT_EQ(global.enemykilled, 1);
}

TEST_F(Escape, TheEscapeLastsAsManySecondsAsItsRecordSays) {
  const int seconds = static_cast<int>(level_named("medieval")->pillars[0].seconds);
  visit(lay("medieval_10", {door_a, {"obj_hungrypillar", pillar_x, 96}}));
  // Breaking the pillar starts the escape and fills the clock.
  destroy(s.find<obj_hungrypillar>());
  EXPECT_EQ(s.find<obj_tv>().chunkmax, fill_a_second * seconds);
  auto& clock = s.find<obj_chunktimer>();
  // Only the clock steps, as two minutes of the whole game would take too long.
  for (int frame = 1; frame < 60 * seconds; ++frame) clock.step();
  EXPECT_FALSE(exists<obj_zerodizaz>());
  clock.step();
  EXPECT_EQ(global.fill, 0);
  EXPECT_TRUE(exists<obj_zerodizaz>());
}

TEST_F(Escape, TheEscapesClockStopsInASecret) {
  enter_level();
  // One unit of fill lasts this many frames.
  constexpr int fill = 1, frames_left = fill * 60 / fill_a_second;
  global.panic = true;
  global.fill = fill;
  // While this object exists, the game takes the player to be in a secret.
  auto& secret = make<obj_ghostcollectibles>();
  s.run(30);
  EXPECT_EQ(global.fill, fill);
  remove(secret);
  // The 30 frames in the secret must not have counted, so the whole time is still left, and the
  // alarm clock comes with its last frame.
  s.run(frames_left - 1);
  EXPECT_FALSE(exists<obj_zerodizaz>());
  s.run(1);
  EXPECT_TRUE(exists<obj_zerodizaz>());
}

TEST_F(Escape, AHandHoldsTheExitUpUntilThePlayerComes) {
  enter_level();
  global.panic = true;
  visit(lay("trial_2", {door_a, {"obj_exitgate", 900, 96, {{"drop", "true"}, {"drop_y", "416"}}}}));
  constexpr int lands_at = 416, hand_holds_it_up_by = 400;
  // The gate hangs at 416 - 400 = 16 until the player comes near.
  EXPECT_EQ(s.find<obj_exitgate>().y, lands_at - hand_holds_it_up_by);
  s.play("right>890 none*10 up");
  EXPECT_TRUE(exists<obj_endlevelfade>());
}

// ---- Losing ------------------------------------------------------------------------------------

// Lets time run out, until the player is back in the hub.
struct Caught : Escape {
  void be_caught() {
    global.panic = true;
    global.fill = 1;  // time is almost up
    // Waits for the room first and then for the state, as the sign hits him only after he has
    // arrived there.
    s.play("none@timesuproom none?gameover");
    EXPECT_FALSE(exists<obj_zerodizaz>());
    s.play("none@tower_trial none?backtohub");
  }
};

TEST_F(Caught, APlayerFallsFromTheSkyToTheGate) {
  // Noted before he enters the level, because he must land on this very spot again.
  const Point at_gate{s.player().x, s.player().y};
  enter_level();
  be_caught();
  // Smaller is higher: he starts more than 1000 pixels above the gate.
  EXPECT_LT(s.player().y, at_gate.y - 1000);
  s.play("none?normal none*3");
  EXPECT_EQ(s.player().x, at_gate.x);
  EXPECT_EQ(s.player().y, at_gate.y);
}

TEST_F(Caught, APlayerKeepsHisOldRecord) {
  saved.set("Highscore", "entrance", 700);
  saved.set("Ranks", "entrance", "d");
  saved.set("Attempts", "entrance", 4);
  enter_level();
  // Far above the old 700, so the old record can only stay because a lost run does not count.
  global.collect = 20000;
  global.shroomfollow = true;
  be_caught();
  EXPECT_EQ(s.find<obj_startgate>().record.score, 700);
  EXPECT_EQ(global.pigtotal, 0) << "the toppin of the lost run should pay nothing";
  // The lost run still counts as an attempt: 4 + 1.
  EXPECT_EQ(saved.whole("Attempts", "entrance"), 5);
}

// The player stands in the middle of the picture, so a wider window moves him while the sign falls.
TEST_F(Escape, TheGameOverSignHitsThePlayerEvenIfTheWindowGrows) {
  enter_level();
  global.screenmode = screenmodes::FIT;
  lose_the_escape();
  // Long enough for the sign to be on its way when the window changes.
  s.run(20);
  s.person.window_width = 1920;
  s.run(180);
  EXPECT_EQ(view.width, 1920);
  EXPECT_EQ(s.player().state, states::gameover);
}

TEST_F(Escape, AnExitTakenInTheFrameOfBeingCaughtCounts) {
  enter_level();
  global.panic = true;
  send_alarm_clock();
  // He enters the exit in the same frame in which the clock reaches him. Coming to the rank room
  // straight from the level shows that the exit has won.
  s.play("up none@rank_room");
  EXPECT_EQ(previous_room(), level) << "the player should not see the sign that he has lost";
}

TEST_F(Escape, AHallwayDoesNotSaveAPlayerWhoLosesInTheSameFrame) {
  enter_level();
  global.panic = true;
  // Laid around the player, so that he touches it in the very frame in which he loses.
  make<obj_hallway>(s.player().x - 16, s.player().y - 32).targetRoom = hub;
  lose_the_escape();
  s.run(60);
  EXPECT_EQ(current_room(), "timesuproom");
}

// ---- Parrying the alarm clock ------------------------------------------------------------------

TEST_F(Escape, UnderTheExtendedRulesEachParryDelaysTheAlarmClockLess) {
  enter_level();
  global.quorvex = 1;  // the extended rules
  global.laps = 1;
  for (int frames : {480, 360, 180}) {
    parry_alarm_clock();
    EXPECT_EQ(global.zerodizazcooldown, frames);
    EXPECT_FALSE(exists<obj_zerodizaz>());
    // He must have finished one parry before he can begin the next.
    s.play("none?normal");
  }
  parry_alarm_clock();
  // This time the alarm clock still exists, and its negative speed carries it away from him.
  EXPECT_EQ(s.find<obj_zerodizaz>().speed, -7) << "the fourth parry should only knock the alarm clock back";
}

TEST_F(Escape, UnderThePlainRulesNoParryStopsTheAlarmClock) {
  enter_level();
  global.laps = 1;
  // The extended rules are off here, so the taunt does not help and he is caught.
  parry_alarm_clock();
  EXPECT_EQ(current_room(), "timesuproom");
}

}  // namespace
