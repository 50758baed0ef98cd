/*
 * Checks how the credits share out names between two columns, when they end, and how the jump key
 * cuts them short. Each test puts its lines into `global` through roll, which makes the credits
 * from them, and then counts the frames until they are gone.
 */
#include "story/films/credits.h"

#include "frame/languages.h"
#include "global.h"
#include "tests/stage.h"

namespace {

using Lines = std::vector<std::string>;

struct Credits : testing::Test {
  Stage stage{{"P...", "####"}};
  Credits() {
    scr_get_languages();  // also reads the credits
    make_fonts();
  }

  obj_credits& roll(Lines lines) {
    global.credits_arr = std::move(lines);
    return make<obj_credits>();
  }
  int frames_to_the_end() {
    // The default limit of 600 frames could be too short for credits that scroll by 2 pixels a
    // frame.
    return run_until(stage, [] { return !exists<obj_credits>(); }, /*at_most=*/5000);
  }
};

TEST_F(Credits, NamesAlternateBetweenTwoColumnsAndAHeadingTakesBoth) {
  const std::string blank = "ñ";  // no font has this letter
  // The first name stands on the right.
  const auto& credits = roll({"a", "b", "COOL CUSTOMERS", "c", "d", "WEENIE CUSTOMERS"});
  EXPECT_EQ(credits.credits_arr[obj_credits::left], (Lines{"b", "COOL CUSTOMERS", "c", "WEENIE CUSTOMERS"}));
  EXPECT_EQ(credits.credits_arr[obj_credits::right], (Lines{"a", blank, "COOL CUSTOMERS", "d", "WEENIE CUSTOMERS"}));
}

TEST_F(Credits, EndOnceTheirLastRowHasLeftTheScreen) {
  const struct {
    const char* what;
    Lines lines;
    int rows;  // that the lines fill
  } cases[] = {{.what = "nothing", .lines = {}, .rows = 0},
               {.what = "an empty line", .lines = {""}, .rows = 1},
               {.what = "an endless line, which does not wrap", .lines = {std::string(1'000'000, 'x')}, .rows = 1},
               {.what = "three names", .lines = {"a", "b", "c"}, .rows = 2}};
  for (const auto& [what, lines, rows] : cases) {
    SCOPED_TRACE(what);
    const auto& credits = roll(lines);
    constexpr int row_height = 32, speed = 2;  // pixels, and pixels a frame
    // Read before the credits move. Three names fill 2 rows, 64 pixels, which add 32 frames.
    // Without rows the credits are gone before the first frame, so scroll_y is not read.
    const double way = rows ? credits.scroll_y + rows * row_height : 0;
    EXPECT_EQ(frames_to_the_end(), way / speed);
  }
}

TEST_F(Credits, TheJumpKeyFadesThemOutAndCallsSkippedOnce) {
  int told = 0;
  roll(global.credits_arr).skipped = [&] { ++told; };
  stage.play("none*100 jump none jump");
  constexpr int fade = 10;   // frames
  // "jump none jump" is three frames, so 7 of the 10 remain. The second press falls into the fade
  // and must not call `skipped` again.
  constexpr int played = 3;  // of them, since the first press
  EXPECT_EQ(frames_to_the_end(), fade - played);
  EXPECT_EQ(told, 1);
}

}  // namespace
