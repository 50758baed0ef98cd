#include "story/films/credits.h"

#include "frame/languages.h"
#include "global.h"
#include "tests/stage.h"

namespace {

using Lines = std::vector<std::string>;

struct Credits : testing::Test {
  Stage stage{{"P...", "####"}};
  Credits() { scr_get_languages(), make_fonts(); }

  obj_credits& roll(Lines lines) { return global.credits_arr = std::move(lines), make<obj_credits>(); }
  int frames_left() {
    int frames = 0;
    for (; exists<obj_credits>() && frames < 5000; ++frames) stage.run(1);
    return frames;
  }
};

TEST_F(Credits, NamesAlternateBetweenTwoColumnsAndAHeadingTakesBoth) {
  const auto& credits = roll({"a", "b", "COOL CUSTOMERS", "c", "d", "WEENIE CUSTOMERS"});
  EXPECT_EQ(credits.credits_arr[obj_credits::left], (Lines{"b", "COOL CUSTOMERS", "c", "WEENIE CUSTOMERS"}));
  EXPECT_EQ(credits.credits_arr[obj_credits::right], (Lines{"a", "ñ", "COOL CUSTOMERS", "d", "WEENIE CUSTOMERS"}));
}

TEST_F(Credits, EndWithAnyFile) {
  const std::pair<Lines, int> cases[] = {
      {{}, 0}, {{""}, 336}, {{std::string(1'000'000, 'x')}, 336}, {{"a", "b", "c"}, 352}};
  for (const auto& [lines, frames] : cases) {
    roll(lines);
    EXPECT_EQ(frames_left(), frames);
  }
}

TEST_F(Credits, TheSelectKeyFadesThemOutAndCallsSkippedOnce) {
  int told = 0;
  roll(global.credits_arr).skipped = [&] { ++told; };
  stage.play("none*100 jump none jump");
  EXPECT_EQ(frames_left(), 7);
  EXPECT_EQ(told, 1);
}

}  // namespace
