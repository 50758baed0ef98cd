// Plays the way from the title into a level and back, and closes the window after each step.
#include "global.h"
#include "level/cycle/escape/exit_followers.h"
#include "level/cycle/hub/gates.h"
#include "story/films/judgement.h"
#include "tests/menus/sitting.h"
#include "tools/rooms/runs.h"

namespace {

struct Road : Sitting {
  // The keys of a keyboard or a pad, by their meaning
  struct Hand {
    std::string rest, select, start, up, down, right, dash;
  };
  const Hand keyboard{"none", "jump", "start", "up", "down", "right", "attack"};
  const Hand pad{"pad", "pad:face1", "pad:start", "pad:up", "pad:down", "pad:right", "pad:dash"};

  // Places in the list of steps
  static constexpr std::size_t switches_vibration_off = 1, saves_treasures = 6;

  static std::vector<std::function<void()>> steps_of(const Hand& h) {
    const auto until = [&h](const std::function<bool()>& there) { wait_until(there, h.rest.c_str()); };
    const auto stands_in = [until](const char* room) {
      until([room] {
        return current_room() == room && exists<obj_player1>() && player().state == states::normal &&
               savesystem().state == obj_savesystem::idle;
      });
    };
    const auto keys = [](auto... each) { press((... + (each + " "))); };
    return {
        [=, &h] { keys(h.select), until([] { return title().state == obj_mainmenu::chooses; }); },
        [=, &h] { keys(h.start, h.down, h.down, h.select, h.down, h.select); },  // `switches_vibration_off`
        [=, &h] { options().menu_goto(pages::top); keys(h.rest == "pad" ? std::string("pad:face2") : h.start); },
        [=, &h] { keys(h.right, h.select); stands_in("tower_entrancehall"); },
        [=, &h] {
          play(h.right + "+" + h.dash + "@tower_johngutterhall");
          stands_in("tower_johngutterhall");
          player().x = the<obj_startgate>().x + 50;
          play(h.rest + "*60");
        },
        [=, &h] { play(h.up + "@entrance_1"); stands_in("entrance_1"); },
        [=, &h] {  // `saves_treasures`
          for (const char* level : {"entrance", "ruin", "farm"}) savesystem().ini_str.set("Treasure", level, true);
          gamesave_async_save();
          play(h.right + "*30");
          keys(h.start);
          EXPECT_TRUE(global.pause);
        },
        [=, &h] {
          keys(h.down, h.down, h.select);
          stands_in("entrance_1");
          EXPECT_EQ(global.levelattempts, 2);
        },
        [=, &h] { keys(h.start, h.up); play(h.select); },  // while the game loads
        [=] {
          stands_in("tower_johngutterhall");
          EXPECT_NEAR(player().x, the<obj_startgate>().x + 50, 60) << "the player should be back before the gate";
        },
        [=, &h] { keys(h.start, h.up, h.select), until([] { return exists<obj_mainmenu>(); }); },
    };
  }
};

TEST_F(Road, CanBePlayedByKeyboardAndByPadAndTheTitleShowsTheProgress) {
  for (const Hand* hand : {&keyboard, &pad}) {
    start_program();
    for (const auto& step : steps_of(*hand)) ASSERT_NO_FATAL_FAILURE(step());
    EXPECT_EQ(global.game_started, (std::array{false, true, false}));
    EXPECT_EQ(global.percentage_2, 1);
    files::finish();
    std::filesystem::remove_all(files::save_folder());
  }
}

TEST_F(Road, APadLostWhileTheSlotLoadsDoesNotStopTheGame) {
  start_program();
  play("pad*60 pad:face1 pad*200 pad:face1 pad@hub_loadingscreen none*10 enter");
  wait_until([] { return current_room() == "tower_entrancehall" && player().state == states::normal; });
}

// From the last boss down through the tower, with the keys of rooms/exit/fast.run
TEST_F(Road, TheVerdictAfterTheEscapeIsSavedEvenIfTheWindowIsClosedDuringIt) {
  for (const bool waits_for_the_end : {true, false}) {
    begin_in("boss_zerodizazhub");
    play("none?normal right>820 none*5 up@tower_zerodizazhall "
         "none?normal left<1610 none*5 up@tower_finalhallwaytitlecard");
    play("none@tower_finalhallway none?normal");
    for (const RunLine& line : run_named("exit", "fast").lines)
      if (line.room != "tower_entrancehall") play(line.keys);
    EXPECT_EQ(count<obj_exitfollower>(), 9);
    play("left+attack<896 none?normal up*2 none@Endingroom none@Johnresurrectionroom none@Creditsroom");
    for (int seconds = 0; seconds < 300 && !exists<obj_endingrank>(); ++seconds) play("jump none*59");
    ASSERT_TRUE(exists<obj_endingrank>());
    if (waits_for_the_end) play("none*1500 jump none*300");
    end_program();
    start_program();
    EXPECT_NE(global.game_judgement[0], "none") << waits_for_the_end;
    files::finish();
    std::filesystem::remove_all(files::save_folder());
  }
}

TEST_F(Road, ClosingTheWindowAtAnyStepLosesNothing) {
  const auto steps = steps_of(keyboard);
  for (std::size_t last = 0; last < steps.size(); ++last) {
    start_program();
    for (std::size_t i = 0; i <= last; ++i) ASSERT_NO_FATAL_FAILURE(steps[i]());
    end_program();
    start_program();
    EXPECT_EQ(global.option_vibration, last < switches_vibration_off) << last;
    EXPECT_EQ(global.percentage_2, last >= saves_treasures ? 1 : 0) << last;
    files::finish();
    std::filesystem::remove_all(files::save_folder());
  }
}

}  // namespace
