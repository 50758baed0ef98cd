/*
 * Checks how the home room trickytreat_1 reacts when a player enters it from the street,
 * trickytreat_2. The fixture walks the stage between both rooms, and the letter of the target door
 * tells a finished run, by the back door, from a return by the front one. A run's results are
 * written straight into the pumpkin counter and `global`, and the home then turns them into saved
 * ranks and badges. The tests compare those, the cleared state of the escape, an achievement and
 * the ending for a ghost.
 */
#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/escape/chasers.h"
#include "menus/achievements/achievements.h"
#include "presentation/hud/pumpkins.h"
#include "presentation/hud/tips.h"
#include "presentation/music.h"
#include "story/softlock.h"
#include "story/story_props.h"
#include "tests/stage.h"

namespace {
constexpr const char *front_door = "B", *back_door = "E";  // of the home, trickytreat_1
constexpr int every_pumpkin = obj_pumpkincounter::pumpkins_a_lap;

// What a run through the street finds
struct Hunt {
  int found = 0;                    // pumpkins in the first round
  int laps = 0, found_on_laps = 0;  // further laps, and the pumpkins found on all of them
};

struct TrickOrTreat : testing::Test {
  Stage stage{room_named("trickytreat_1")};
  // A reference, not a copy: what the game writes while a test runs can be read here at once, and
  // what a test sets is there for the next room.
  Ini& save = savesystem().ini_str;

  void enter(const char* room, const char* letter) {
    stage.player().targetDoor = letter;
    go_to_room(room_named(room));
    stage.run(1);
  }
  void go_out() { enter("trickytreat_2", "B"); }  // to hunt
  // The street has to be entered first, since `find` needs the counter that belongs to it. The
  // counter counts down, so a hunt with found = 2 leaves every_pumpkin - 2 on it. Only a hunt with
  // further laps is in panic, and the back door comes last because the values must be in place by
  // then.
  void come_home_from(const Hunt& hunt) {
    go_out();
    stage.find<obj_pumpkincounter>().counter = every_pumpkin - hunt.found;  // those still to be found
    global.laps = hunt.laps;
    global.lap_pumpkins = hunt.found_on_laps;
    global.panic = hunt.laps > 0;
    stage.run(1);
    enter("trickytreat_1", back_door);
  }
  // Takes every obj_actor in the room for a badge, so it fits only rooms without other actors. The
  // order is that of `all`, and the test of the badges expects the left one first.
  static std::vector<double> badges() {  // the x of each
    std::vector<double> places;
    for (const auto& badge : all<obj_actor>()) places.push_back(badge.x);
    return places;
  }
};
}  // namespace

TEST_F(TrickOrTreat, HomeShowsTheBadgesOfTheBestRun) {
  EXPECT_TRUE(badges().empty());
  enum Rank { ten_pumpkins = 4, every_pumpkin_of_all_laps = 6 };
  enum Mark { no_mark = 0, three_laps = 1, three_perfect_laps = 3, five_laps = 5, five_perfect_laps = 6 };
  // The rows build on each other, because the save is kept from one to the next. So "a worse
  // round" with 2 pumpkins still expects the rank of the 10 before it, and "four perfect laps"
  // keeps the mark 6 of the row above. Five laps without all pumpkins (5) outdo three perfect ones
  // (3), while the rank stays at 6.
  const struct {
    const char* what;
    Hunt hunt;
    Rank best_rank;  // of all runs so far, as the save keeps it
    Mark best_mark = no_mark;
  } runs[] = {{"one round", {.found = 10}, ten_pumpkins},
              {"a worse round", {.found = 2}, ten_pumpkins},
              {"three laps", {.found = 6, .laps = 2}, ten_pumpkins, three_laps},
              {"three perfect laps", {.found = 10, .laps = 2, .found_on_laps = 20}, every_pumpkin_of_all_laps,
               three_perfect_laps},
              {"five laps", {.found = 0, .laps = 4, .found_on_laps = 9}, every_pumpkin_of_all_laps, five_laps},
              {"five perfect laps", {.found = 10, .laps = 4, .found_on_laps = 40}, every_pumpkin_of_all_laps,
               five_perfect_laps},
              {"four perfect laps", {.found = 10, .laps = 3, .found_on_laps = 30}, every_pumpkin_of_all_laps,
               five_perfect_laps}};
  for (const auto& run : runs) {
    SCOPED_TRACE(run.what);
    come_home_from(run.hunt);
    EXPECT_EQ(save.whole("TT", "Rank"), run.best_rank);
    EXPECT_EQ(save.whole("TT", "LHRank"), run.best_mark);
    constexpr double middle = 754;  // of the wall where they hang
    const std::vector<double> one{middle}, two{middle - 40, middle + 40};
    // no_mark is 0 and so counts as false: one badge hangs at 754. With any mark there are two, at
    // 714 and 794.
    EXPECT_EQ(badges(), run.best_mark ? two : one);
  }
}

TEST_F(TrickOrTreat, HomeIgnoresABrokenSave) {
  // One value is a number beyond the ranks, the other no number at all. Neither may bring up a
  // badge.
  save.set("TT", "Rank", 99);
  save.set("TT", "LHRank", "soup");
  enter("trickytreat_1", front_door);
  EXPECT_TRUE(badges().empty());
}

TEST_F(TrickOrTreat, ARunEndsAtTheBackDoorWithATipAndWithoutChasers) {
  go_out();
  // Persistent, so that the ghost comes along through the change of rooms and the home has
  // something to deal with.
  make<obj_ghostfollow>(0, 0).persistent = true;
  come_home_from({.found = every_pumpkin, .laps = 1, .found_on_laps = every_pumpkin});
  EXPECT_FALSE(global.panic);
  EXPECT_FALSE(global.laps);
  EXPECT_FALSE(exists<obj_pumpkincounter>());
  for (const auto& ghost : all<obj_ghostfollow>()) EXPECT_FALSE(ghost.persistent);
  EXPECT_TRUE(exists<obj_transfotip>());
  EXPECT_LT(stage.player().x, 300) << "the player should stand at the back door";
  // A second later the player must still be at home, and not have slipped back out through the
  // door at which he arrived.
  stage.run(60);
  EXPECT_EQ(stage.player().state, states::normal);
  EXPECT_EQ(current_room(), "trickytreat_1");
}

TEST_F(TrickOrTreat, TenPumpkinsCountOnlyIfThePlayerLeavesByTheBackDoor) {
  const auto* door_to_door = achievement_get_struct("halloween2");
  ASSERT_TRUE(door_to_door);
  // Reports each pumpkin by its own index instead of touching it. The notice about the door comes
  // after the change of rooms, when targetDoor already holds the letter that decides.
  auto find_ten_and_leave = [&](const char* letter) {
    go_out();
    for (int i = 0; i < every_pumpkin; ++i) notification_push(Notice::pumpkin_touched, {i});
    enter("trickytreat_1", letter);
    notification_push(Notice::pumpkin_door_entered);
    stage.run(2);
  };
  // The front door has to be tried first: after the back door has unlocked the achievement, this
  // check could no longer fail for the right reason.
  find_ten_and_leave(front_door);
  EXPECT_FALSE(door_to_door->unlocked) << "going back the way in should not count";
  find_ten_and_leave(back_door);
  EXPECT_TRUE(door_to_door->unlocked);
}

TEST_F(TrickOrTreat, APlayerWhoComesHomeAsAGhostEndsTheGame) {
  go_out();
  stage.player().state = states::ghost;
  enter("trickytreat_1", front_door);
  ASSERT_TRUE(exists<obj_softlockcrash>());
  EXPECT_TRUE(stage.find<obj_music>().tunes().empty()) << "the music should stop";
  const double x = stage.player().x;
  constexpr int fright = 100;  // frames, after which the game begins anew
  // `enter` has already run one frame, so this ends 91 frames after the arrival, still short of
  // the fright. The 10 frames below lead past it.
  stage.hold(Key::right).run(fright - 10);
  EXPECT_EQ(stage.player().x, x) << "the keys should do nothing";
  EXPECT_FALSE(restart_requested());
  stage.run(10);
  EXPECT_FALSE(exists<obj_softlockcrash>());
  EXPECT_FALSE(global.softlocked);
}
