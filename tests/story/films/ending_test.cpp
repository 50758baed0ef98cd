// The ending, from the fall of the tower to the title: past the pillar and the credits, to the verdict on the save

#include "story/films/ending.h"

#include "frame/languages.h"
#include "frame/savesystem.h"
#include "frame/texts.h"
#include "global.h"
#include "menus/achievements/achievements.h"
#include "presentation/music.h"
#include "sprites.h"
#include "story/films/credits.h"
#include "story/films/judgement.h"
#include "story/films/resurrection.h"
#include "tests/menus/real_pictures.h"
#include "tests/stage.h"

namespace {

struct Ending : testing::Test {
  Stage s{room_named("tower_1")};

  void wait_for_room(const char* room, int seconds) {
    run_until(s, [&] { return current_room() == room; }, seconds * 60);
  }
  void go_to(const char* room) {
    go_to_room(room_named(room));
    s.run(1);
  }

  // ---- The tower -------------------------------------------------------------------------------
  // Plays the ending of a save with this verdict.
  bool gives_an_outfit(const char* verdict) {
    savesystem().ini_str_options = {};
    savesystem().ini_str.set("Game", "finalrank", verdict);
    make<obj_achievementtracker>();
    go_to("Endingroom");
    s.run(60);
    return savesystem().ini_str_options.flag("Palettes", "pizza");
  }
  // Begins when the tower is seen: before that, the pictures are loaded.
  obj_ending& watch_tower() {
    go_to("Endingroom");
    run_until(s, [] { return exists<obj_ending>(); });
    return s.find<obj_ending>();
  }
  // Runs until the tower, which trembles by a pixel, has sunk to this height. Returns how many frames it took.
  int run_until_tower_at(const obj_ending& ending, double height) {
    return run_until(s, [&] { return ending.towerID->y >= height; }, 2000);
  }

  // ---- The pillar ------------------------------------------------------------------------------
  // Watches the film about the pillar to its end. Each treasure that arrives makes the room behind the pillar darker.
  int treasures_that_arrive() {
    int arrived = 0;
    double darkness = 0;
    const auto is_over = [&] {
      const auto* pillar = first<obj_johnresurrection_pillar>();
      const double now = pillar ? pillar->blackfade : 0;
      if (now > darkness) ++arrived;
      darkness = now;
      return current_room() != "Johnresurrectionroom";
    };
    run_until(s, is_over, 3000);
    return arrived;
  }
  void expect_revival(bool has_all_treasures) {
    for (const char* level : tower_levels) savesystem().ini_str.set("Treasure", level, 1);
    if (!has_all_treasures) savesystem().ini_str.set("Treasure", "dungeon", 0);
    go_to("Johnresurrectionroom");
    EXPECT_EQ(s.find<obj_johnresurrection>().treasure, has_all_treasures);
    EXPECT_EQ(treasures_that_arrive(), has_all_treasures ? spr_treasure1->frames : 0);
    EXPECT_EQ(current_room().name(), "Creditsroom");
    EXPECT_EQ(savesystem().ini_str.flag("Game", "dara"), has_all_treasures);
    EXPECT_EQ(global.johnresurrection, has_all_treasures);
  }

  // ---- The credits -----------------------------------------------------------------------------
  // The photograph that the credits show, or -1
  static int photograph() {
    const auto* card = first<obj_endingcard>();
    return card ? card->picture_frame : -1;
  }
  // Watches until only a press of jump leads on. Skips all photographs.
  void watch_credits() {
    const auto& ending = s.find<obj_ending>();
    const auto skip_photograph = [this] {
      if (photograph() >= 0) s.tap(Key::jump);
    };
    run_until(s, [&] { return ending.state == obj_ending::waits; }, 300 * 60, skip_photograph);
  }
};

TEST_F(Ending, TheFirstOneOfASaveGivesAnOutfit) { EXPECT_TRUE(gives_an_outfit("none")); }
TEST_F(Ending, ALaterOneGivesNoOutfit) { EXPECT_FALSE(gives_an_outfit("yousuck")); }

TEST_F(Ending, TheTowerTremblesInItsPlaceAndThenSinksAPixelAFrame) {
  const auto& ending = watch_tower();
  const double place = ending.towerID->start_y;
  constexpr int trembles = 90;  // frames
  s.run(trembles);
  EXPECT_NEAR(ending.towerID->y, place, 1);
  const double below_its_place = place + 2;  // where no trembling brings it
  run_until_tower_at(ending, below_its_place);
  constexpr int way = 200;  // pixels
  EXPECT_NEAR(run_until_tower_at(ending, below_its_place + way), way, 3);
}

TEST_F(Ending, GoesOnWhenTheTowerIsOutOfSight) {
  const auto& ending = watch_tower();
  const double deepest = room_height() + 200;
  run_until_tower_at(ending, deepest - 2);
  EXPECT_EQ(ending.state, obj_ending::sinks);
  s.run(50);
  const auto* film = first<obj_ending>();
  EXPECT_FALSE(film && film->state == obj_ending::sinks);
}

TEST_F(Ending, AllTreasuresReviveThePillar) { expect_revival(true); }
TEST_F(Ending, ThePillarStaysBrokenIfOneTreasureIsMissing) { expect_revival(false); }

TEST_F(Ending, APhotographStaysForTwentySecondsAndTheNextRestartsTheNames) {
  global.credits_arr = {"a short list"};
  go_to("Creditsroom");
  const auto run_to = [&](int picture) {
    return run_until(s, [&] { return photograph() == picture; }, 3000);
  };
  constexpr int shown = 20 * 60, fade = 34;  // frames
  run_to(0);
  constexpr int names_have_ended = shown / 2;
  s.run(names_have_ended);
  EXPECT_FALSE(exists<obj_credits>());
  EXPECT_NEAR(names_have_ended + run_to(1), shown + fade, 2) << "from the first photograph to the second";
  EXPECT_TRUE(exists<obj_credits>());
  s.run(names_have_ended);
  s.play("jump none*60");  // skips the other photographs, even when the names have ended
  EXPECT_EQ(s.find<obj_endingcard>().text, lang_get_value_newline("credits_sound"));
}

TEST_F(Ending, EndsWithAVerdictOnTheSave) {
  global.file_minutes = 300;
  go_to("Endingroom");
  wait_for_room("Johnresurrectionroom", 20);
  wait_for_room("Creditsroom", 30);
  watch_credits();
  s.find<obj_music>().music = nullptr;  // the end of the music would lead on, too
  constexpr int quarter_of_a_minute = 900;  // frames
  s.run(quarter_of_a_minute);
  EXPECT_EQ(s.find<obj_ending>().state, obj_ending::waits) << "the ending should wait for the jump key";
  s.play("jump none*200 jump none*60");  // past the last picture
  ASSERT_TRUE(exists<obj_endingrank>());
  EXPECT_EQ(savesystem().ini_str.text("Game", "finalrank", ""), "yousuck");
  run_until(s, [&] { return s.find<obj_endingrank>().state == obj_endingrank::waits; }, 1500);
  s.play("jump none*10");
  wait_for_room("Mainmenu", 10);
}

// Looks at the screen twice a second.
struct Watcher {
  Stage& stage;
  std::vector<Colour> before = {};
  int same = 0;           // looks in a row at which nothing had changed
  int longest_still = 0;  // the most of them

  void watch_a_second(bool presses_jump) {
    for (int look = 0; look < 2; ++look) {
      if (presses_jump) stage.tap(Key::jump);
      constexpr int half_a_second = 29;  // frames. No animation repeats after exactly so many
      stage.run(half_a_second);
      compare_with(stage.picture().rows);
      draw::close_offscreen();  // the frames in between need not be drawn
    }
  }
  void compare_with(const std::vector<Colour>& now) {
    const auto* verdict = first<obj_endingrank>();
    const bool suspense = verdict && verdict->state == obj_endingrank::counts;
    same = now == before && !suspense ? same + 1 : 0;
    longest_still = std::max(longest_still, same);
    before = now;
  }
};

// Plays from the last blow to the title with a few presses of jump. The escape between the two films is left out.
TEST_F(Ending, ChangesThePictureAtLeastEveryTwoSeconds) {
  expect_in_real_pictures([this]() -> std::string {
    draw::close_offscreen();  // the watcher opens it for each look
    constexpr int two_seconds = 4;  // looks
    const struct {
      const char *first, *last;  // rooms
    } films[] = {{"boss_zerodizazfinale", "boss_zerodizazhub"}, {"Endingroom", "Mainmenu"}};
    for (const auto& [first, last] : films) {
      go_to_room(room_named(first));
      Watcher watcher{s};
      for (int second = 1; second <= 400 && current_room() != last; ++second) {
        watcher.watch_a_second(second % 25 == 0);
        if (watcher.longest_still >= two_seconds) return concat(current_room(), " stands still in second ", second);
      }
      if (current_room() != last) return concat(first, " does not lead to ", last);
    }
    return "";
  });
}

}  // namespace
