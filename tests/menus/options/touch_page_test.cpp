#include "input/touch.h"
#include "presentation/hud/tips.h"
#include "tests/menus/options/options_screen.h"

namespace {

TEST_F(OptionsScreen, ATouchSliderShowsItsValueAndLeavingSavesIt) {
  constexpr double size_after = 3.5;  // from 3.3, by 17 steps of the slider
  open();
  go({"option_mobile", "option_touch", "option_size"});
  play("right*17 none");
  EXPECT_NEAR(the<obj_touch>().button_scale, size_after, 0.01);
  const int place = entry().value;

  choose({"option_back"});
  files::finish();
  const Ini file(files::read(files::save_folder() / "touch.ini").text);
  EXPECT_NEAR(file.number("CONFIG", "button_scale"), size_after, 0.01);
  go({"option_touch", "option_size"});
  EXPECT_EQ(entry().value, place);
}

TEST_F(OptionsScreen, AResetOfTheTouchControlsMovesTheirSlidersAndIsExplainedOnce) {
  open();
  go({"option_mobile", "option_touch", "option_size"});
  const int place = entry().value;
  for (const bool is_first_reset : {true, false}) {
    SCOPED_TRACE(is_first_reset ? "first reset" : "second reset");
    play("right*17 none");
    EXPECT_EQ(entry().value, place + 17);
    destroy_all<obj_transfotip>();
    choose({"option_reset"});
    go({"option_size"});
    EXPECT_EQ(entry().value, place);
    EXPECT_EQ(exists<obj_transfotip>(), is_first_reset) << "the tip should be shown once in a save";
  }
}

TEST_F(OptionsScreen, TheFirstTouchInThePauseShowsTheTouchControls) {
  begin_in("tower_1");
  press("start");
  input::Snapshot finger;
  finger.touches[0] = {.down = true, .x = 600, .y = 50};
  input::set_held(finger);
  app::step();
  EXPECT_TRUE(global.pause);
  EXPECT_TRUE(the<obj_touch>().visible);
}

}  // namespace
