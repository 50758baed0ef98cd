// The ending, from the fall of the tower to the title: past the pillar and the credits, to the verdict on the save

#include "story/films/ending.h"

#include "engine/files.h"
#include "frame/languages.h"
#include "frame/savesystem.h"
#include "global.h"
#include "menus/achievements/achievements.h"
#include "presentation/music.h"
#include "sprites.h"
#include "story/films/credits.h"
#include "story/films/judgement.h"
#include "story/films/resurrection.h"
#include "tests/stage.h"

namespace {

struct Ending : testing::Test {
  // Runs until `happened()`, but for at most so many frames. Returns how many it took.
  static int run_until(Stage& s, int most, auto happened) {
    int frames = 0;
    for (; frames < most && !happened(); ++frames) s.run(1);
    return frames;
  }
  static void wait_for_room(Stage& s, const char* room, int seconds) {
    run_until(s, seconds * 60, [&] { return current_room() == room; });
    ASSERT_EQ(current_room().name(), room);
  }
  // To the moment when only a press of jump leads on
  static void watch_to_end_of_credits(Stage& s) {
    const auto& ending = s.find<obj_ending>();
    const auto at_end = [&] { return ending.state >= obj_ending::waits; };
    for (int second = 0; second < 300 && !at_end(); ++second) {
      if (photograph() >= 0) s.tap(Key::jump);  // skips all photographs
      run_until(s, 60, at_end);
    }
    ASSERT_EQ(ending.state, obj_ending::waits);
  }
  // From the moment when the tower is seen: before that, the pictures are loaded
  static obj_ending& watch_tower(Stage& s) {
    go_to_room(room_named("Endingroom"));
    s.run(1);
    run_until(s, 600, [] { return exists<obj_ending>(); });
    return s.find<obj_ending>();
  }
  // Runs until the tower, which trembles by a pixel, has sunk to this height. Returns how many frames it took.
  static int run_until_tower_at(Stage& s, const obj_ending& ending, double height) {
    return run_until(s, 2000, [&] { return ending.towerID->y >= height; });
  }
  // The end of the music would lead on, too.
  static void remove_music(Stage& s) { s.find<obj_music>().music = nullptr; }
  // The photograph that the credits show, or -1
  static int photograph() {
    const auto* card = first<obj_endingcard>();
    return card ? card->picture_frame : -1;
  }
  // Watches the film about the pillar to its end. Each treasure that arrives makes the room behind the pillar darker.
  static int treasures_that_arrive(Stage& s) {
    int arrived = 0;
    double darkness = 0;
    for (int frames = 0; frames < 3000 && current_room() == "Johnresurrectionroom"; ++frames) {
      const auto* pillar = first<obj_johnresurrection_pillar>();
      const double now = pillar ? pillar->blackfade : 0;
      if (now > darkness) ++arrived;
      darkness = now;
      s.run(1);
    }
    return arrived;
  }
};

TEST_F(Ending, ThePillarIsRevivedOnlyWithAllTreasures) {
  for (const bool all : {true, false}) {
    Stage s(room_named("tower_1"));
    for (const char* level : tower_levels)
      savesystem().ini_str.set("Treasure", level, all || level != std::string("dungeon") ? 1 : 0);
    go_to_room(room_named("Johnresurrectionroom"));
    s.run(1);
    EXPECT_EQ(s.find<obj_johnresurrection>().treasure, all);
    EXPECT_EQ(treasures_that_arrive(s), all ? spr_treasure1->frames : 0);
    EXPECT_EQ(current_room().name(), "Creditsroom");
    EXPECT_EQ(savesystem().ini_str.flag("Game", "dara"), all);
    EXPECT_EQ(global.johnresurrection, all);
  }
}

TEST_F(Ending, AnOutfitIsGivenForTheFirstEndingOfASave) {
  for (const char* rank : {"none", "yousuck"}) {
    Stage s(room_named("tower_1"));
    savesystem().ini_str_options = {};
    savesystem().ini_str.set("Game", "finalrank", rank);
    make<obj_achievementtracker>();
    go_to_room(room_named("Endingroom"));
    s.run(60);
    EXPECT_EQ(savesystem().ini_str_options.flag("Palettes", "pizza"), rank == std::string("none"));
  }
}

TEST_F(Ending, TheTowerTremblesInItsPlaceAndThenSinksAPixelAFrame) {
  Stage s(room_named("tower_1"));
  const auto& ending = watch_tower(s);
  const double place = ending.towerID->start_y;
  constexpr int trembles = 90;  // frames
  s.run(trembles);
  EXPECT_NEAR(ending.towerID->y, place, 1);
  const double below_its_place = place + 2;  // where no trembling brings it
  run_until_tower_at(s, ending, below_its_place);
  constexpr int way = 200;  // pixels
  EXPECT_NEAR(run_until_tower_at(s, ending, below_its_place + way), way, 3);
}

TEST_F(Ending, GoesOnWhenTheTowerIsOutOfSight) {
  Stage s(room_named("tower_1"));
  const auto& ending = watch_tower(s);
  const double deepest = room_height() + 200;
  run_until_tower_at(s, ending, deepest - 2);
  EXPECT_EQ(ending.state, obj_ending::sinks);
  s.run(50);
  const auto* film = first<obj_ending>();
  EXPECT_FALSE(film && film->state == obj_ending::sinks);
}

TEST_F(Ending, APhotographStaysForTwentySecondsAndTheNextRestartsTheNames) {
  Stage s(room_named("tower_1"));
  global.credits_arr = {"a short list"};
  go_to_room(room_named("Creditsroom"));
  const auto run_to = [&](int picture) {
    return run_until(s, 3000, [&] { return photograph() == picture; });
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
  Stage s(room_named("tower_1"));
  global.file_minutes = 300;
  go_to_room(room_named("Endingroom"));
  s.run(1);
  wait_for_room(s, "Johnresurrectionroom", 20);
  wait_for_room(s, "Creditsroom", 30);
  watch_to_end_of_credits(s);
  remove_music(s);
  s.play("none*900");
  EXPECT_EQ(s.find<obj_ending>().state, obj_ending::waits) << "the ending should wait for the jump key";
  s.play("jump none*200 jump none*60");
  ASSERT_TRUE(exists<obj_endingrank>());
  EXPECT_EQ(savesystem().ini_str.text("Game", "finalrank", ""), "yousuck");
  s.run(1500);
  s.play("jump none*10");
  wait_for_room(s, "Mainmenu", 10);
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
  constexpr int two_seconds = 4;  // looks
  Stage s(room_named("tower_1"));
  draw::add_pictures(files::data("pictures"));
  const struct {
    const char *first, *last;  // rooms
  } films[] = {{"boss_zerodizazfinale", "boss_zerodizazhub"}, {"Endingroom", "Mainmenu"}};
  for (const auto& [first, last] : films) {
    go_to_room(room_named(first));
    Watcher watcher{s};
    for (int second = 1; second <= 400 && current_room() != last; ++second) {
      watcher.watch_a_second(second % 25 == 0);
      ASSERT_LT(watcher.longest_still, two_seconds) << current_room().name() << ", second " << second;
    }
    EXPECT_EQ(current_room().name(), last);
  }
}

}  // namespace
