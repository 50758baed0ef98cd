// Plays the way from the title into a level and back, and closes the window after each step.
#include <span>

#include "global.h"
#include "level/cycle/escape/exit_followers.h"
#include "level/cycle/hub/gates.h"
#include "story/films/judgement.h"
#include "tests/frame/slot.h"
#include "tests/menus/sitting.h"
#include "tools/rooms/runs.h"

namespace {

// The keys of a keyboard or a pad, by their meaning
struct Hand {
  // `rest` is what is held between two keys. For a pad it is "pad", because "none" means that the
  // pad is gone.
  std::string rest, select, start, up, down, right, dash, back;
};
const Hand keyboard{.rest = "none", .select = "jump", .start = "start", .up = "up", .down = "down", .right = "right",
                    .dash = "attack", .back = "start"};
const Hand pad{.rest = "pad", .select = "pad:face1", .start = "pad:start", .up = "pad:up", .down = "pad:down",
               .right = "pad:right", .dash = "pad:dash", .back = "pad:face2"};

// The steps form one way: each begins where the one before it ended, so a test must play them from
// the first one on, without a gap. They read `hand` when they are played, not when the table is
// built, so assigning `hand` changes the keys of the whole table.
struct Road : Sitting {
  Hand hand = keyboard;

  static void press_each(std::initializer_list<std::string> keys) {
    for (const std::string& key : keys) press(key);
  }
  void wait_for(const std::function<bool()>& there) { wait_until(there, hand.rest.c_str()); }
  // Asks whether there is a player before it asks for his state, because player() throws if there
  // is none. The save system must be idle too, so that the next step does not begin during its
  // work.
  void stand_in(const char* room) {
    wait_for([room] {
      return current_room() == room && exists<obj_player1>() && player().state == states::normal &&
             savesystem().state == obj_savesystem::idle;
    });
  }

  static constexpr int percent_for_three_treasures = 1;
  static constexpr double before_gate = 50;  // pixels from the gate's place to the player who enters it

  struct Step {
    std::string name;
    std::function<void()> play;
    // What the files must hold once the step is over. ClosingTheWindowAtAnyStepLosesNothing looks
    // for it among the steps taken.
    enum Change { nothing, vibration, treasures } saves = nothing;
  };
  const std::vector<Step> steps{
      {"switches on the lights", [this] {
         // The title ignores keys until it is in the state `chooses`, so without the wait the next
         // step's keys would be lost.
         press_each({hand.select});
         wait_for([] { return title().state == obj_mainmenu::chooses; });
       }},
      {"switches vibration off", [this] {
         press_each({hand.start});
         press_each({hand.down, hand.down, hand.select});  // the game's options
         press_each({hand.down, hand.select});             // vibration
       }, Step::vibration},
      {"leaves the options", [this] {
         options().menu_goto(pages::top);  // by keys, the pad and the keyboard would need different ones
         press_each({hand.back});
       }},
      {"takes the second slot", [this] {
         // One to the right of the first slot, so the results are at index 1 of
         // `global.game_started` and in `percentage_2`.
         press_each({hand.right, hand.select});
         stand_in("tower_entrancehall");
       }},
      {"runs to the first gate", [this] {
         play(hand.right + "+" + hand.dash + "@tower_johngutterhall");
         stand_in("tower_johngutterhall");
         // Puts him at a known distance from the gate, wherever the dash has carried him.
         player().x = the<obj_startgate>().x + before_gate;
         play(hand.rest + "*60");
       }},
      {"enters the level", [this] {
         play(hand.up + "@entrance_1");
         stand_in("entrance_1");
       }},
      {"saves treasures, and pauses", [this] {
         // Sets the flags in memory instead of collecting the treasures. The 30 frames below give
         // the write its time, since play() finishes the work of the disk before each frame.
         for (const char* level : {"entrance", "ruin", "farm"}) savesystem().ini_str.set("Treasure", level, true);
         gamesave_async_save();
         play(hand.right + "*30");
         press_each({hand.start});
         EXPECT_TRUE(global.pause);
       }, Step::treasures},
      {"restarts the level", [this] {
         press_each({hand.down, hand.down, hand.select});  // the third entry
         stand_in("entrance_1");
         EXPECT_EQ(global.levelattempts, 2);
       }},
      {"leaves the level, while the game loads", [this] {
         press_each({hand.start, hand.up});  // the last entry
         // A single frame without release or wait, unlike press(), so the step ends while the game
         // still loads. If it is the last step taken, the window is closed at that moment.
         play(hand.select);
       }},
      {"is back before the gate", [this] {
         stand_in("tower_johngutterhall");
         EXPECT_NEAR(player().x, the<obj_startgate>().x + before_gate, 60);
       }},
      {"leaves for the title", [this] {
         press_each({hand.start, hand.up, hand.select});  // the last entry
         wait_for(exists<obj_mainmenu>);
       }},
  };
};

TEST_F(Road, CanBePlayedByKeyboardAndByPadAndTheTitleShowsTheProgress) {
  for (const Hand& each : {keyboard, pad}) {
    hand = each;
    start_program();
    for (const Step& step : steps) {
      SCOPED_TRACE(step.name);
      step.play();
    }
    EXPECT_EQ(global.game_started, (std::array{false, true, false}));
    EXPECT_EQ(global.percentage_2, percent_for_three_treasures);
    forget_saves();
  }
}

TEST_F(Road, APadLostWhileTheSlotLoadsDoesNotStopTheGame) {
  start_program();
  play("pad*60 pad:face1 pad*200");         // switches on the lights
  play("pad:face1 pad@hub_loadingscreen");  // takes the first slot
  play("none*10 enter");                    // the pad is gone, and the game waits for a key
  wait_until([] { return current_room() == "tower_entrancehall" && player().state == states::normal; });
}

// The way from the last boss out of the tower, which falls down behind the player
struct LastEscape : Road {
  static void reach_the_hallway() {
    begin_in("boss_zerodizazhub");
    // Walks to the door of each room.
    play("none?normal right>820 none*5 up@tower_zerodizazhall");
    play("none?normal left<1610 none*5 up@tower_finalhallwaytitlecard");
    play("none@tower_finalhallway none?normal");
  }
  // Runs down to the entrance with the keys of rooms/exit/fast.run, and out of the door.
  static void run_out_of_the_tower() {
    // The line for the entrance hall waits for a rank, which this way out does not get. It is left
    // out, and the keys below lead to the door instead.
    for (const RunLine& line : run_named("exit", "fast").lines)
      if (line.room != "tower_entrancehall") play(line.keys);
    EXPECT_EQ(count<obj_exitfollower>(), 9);
    play("left+attack<896 none?normal up*2");  // to the door out of the tower
  }
  // Watches the films, and skips the credits.
  static void wait_for_the_verdict() {
    play("none@Endingroom none@Johnresurrectionroom none@Creditsroom");
    // Each turn takes 60 frames, one with the key and 59 without, so this waits for at most 300 *
    // 60 = 18000 frames.
    for (int seconds = 0; seconds < 300 && !exists<obj_endingrank>(); ++seconds) play("jump none*59");
    ASSERT_TRUE(exists<obj_endingrank>());
  }
};

TEST_F(LastEscape, ItsVerdictIsSavedEvenIfTheWindowIsClosedDuringIt) {
  for (const bool waits_for_the_end : {true, false}) {
    reach_the_hallway();
    run_out_of_the_tower();
    wait_for_the_verdict();
    // In the second round the window is closed as soon as the verdict appears.
    if (waits_for_the_end) play("none*1500 jump none*300");
    end_program();
    start_program();
    EXPECT_NE(global.game_judgement[0], "none") << (waits_for_the_end ? "closed after the end" : "closed during it");
    forget_saves();
  }
}

TEST_F(Road, AFullDiskDoesNotKeepTheProgramFromEnding) {
  begin_in("tower_1");
  // A file with the name of the slots' folder: while it is there, saves/saveData1.ini cannot be
  // written.
  files::write(files::save_folder() / "saves", "in the way");
  gamesave_async_save();
  play("none*5");
  int frames = 0;
  // Counts the frames in which saving is not yet done: 0 would mean that the program gives up at
  // once, and 5 or more that it keeps trying.
  for (; !app::finish_saving(); ++frames) play("none");
  EXPECT_GT(frames, 0) << "there should be one more try";
  EXPECT_LT(frames, 5) << "there should be only one more try";
}

TEST_F(Road, ARestartLosesNothingThatAFullDiskHasRefused) {
  begin_in("tower_1");
  const files::Path in_the_way[] = {path(0).native() + ".new", path(1).native() + ".new"};
  for (const files::Path& folder : in_the_way) std::filesystem::create_directory(folder);
  savesystem().ini_str.set("Game", "palette", 7);
  savesystem().ini_str_options.set("Palettes", "war", 1);
  restart_game();
  wait_until([] { return current_room() == "Loadiingroom"; });
  // The folders are still in the way of both files, so the flag can only have come through the
  // restart in memory.
  EXPECT_TRUE(savesystem().ini_str_options.flag("Palettes", "war"));

  for (const files::Path& folder : in_the_way) std::filesystem::remove(folder);
  wait_until([] { return savesystem().all_written(); });
  EXPECT_EQ(on_disk(1).number("Game", "palette"), 7);
  EXPECT_TRUE(on_disk(0).flag("Palettes", "war"));
}

TEST_F(Road, ClosingTheWindowAtAnyStepLosesNothing) {
  // Plays the first step, then the first two, and so on, each time from a new start. The second
  // round closes the window while the options are still open.
  for (std::size_t count = 1; count <= steps.size(); ++count) {
    const std::span<const Step> taken = std::span(steps).first(count);
    start_program();
    for (const Step& step : taken) {
      SCOPED_TRACE(step.name);
      step.play();
    }
    end_program();
    start_program();
    SCOPED_TRACE("closed when he " + taken.back().name);
    // After step 1 neither change is saved, so vibration is on and the title shows 0 %. From step
    // 2 on vibration is off, and from step 7 on the title shows 1 %.
    const auto saved = [taken](Step::Change what) { return std::ranges::count(taken, what, &Step::saves) > 0; };
    EXPECT_EQ(global.option_vibration, !saved(Step::vibration));
    EXPECT_EQ(global.percentage_2, saved(Step::treasures) ? percent_for_three_treasures : 0);
    forget_saves();
  }
}

}  // namespace
