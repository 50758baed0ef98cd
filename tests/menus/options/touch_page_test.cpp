/*
 * Covers the page that sets the size of the touch controls, and a touch that brings them up during
 * the pause. The fixture opens the page with the size slider selected, so each test can move it at
 * once. Leaving the page is what saves the size.
 */
#include "input/touch.h"
#include "presentation/hud/tips.h"
#include "tests/menus/options/options_screen.h"

namespace {

struct SizeOfTheTouchControls : OptionsScreen {
  static constexpr int steps = 17;  // by which `enlarge` moves the slider
  SizeOfTheTouchControls() {
    open();
    go_to({"option_mobile", "option_touch", "option_size"});
  }
  // The last frame without a key releases the slider, so the next input starts afresh.
  static void enlarge() { play("right*" + std::to_string(steps) + " none"); }
};

TEST_F(SizeOfTheTouchControls, IsShownByItsSliderAndSavedWhenThePageIsLeft) {
  // The 17 steps add 0.2, so one step is a little under 0.012 and the tolerance stays below it.
  constexpr double size_after = 3.5;  // from 3.3
  enlarge();
  EXPECT_NEAR(the<obj_touch>().button_scale, size_after, 0.01);
  const int place = entry().value;

  choose({"option_back"});
  // Waits for the work of the disk, since the file is read directly afterwards.
  files::finish();
  const Ini file(files::read(files::save_folder() / "touch.ini").text);
  EXPECT_NEAR(file.number("CONFIG", "button_scale"), size_after, 0.01);
  go_to({"option_touch", "option_size"});
  EXPECT_EQ(entry().value, place);
}

TEST_F(SizeOfTheTouchControls, GoesBackInAResetWhichIsExplainedOnce) {
  const int place = entry().value;
  for (const bool is_first_reset : {true, false}) {
    SCOPED_TRACE(is_first_reset ? "first reset" : "second reset");
    enlarge();
    EXPECT_EQ(entry().value, place + steps);
    // Removes a tip of an earlier round, so one that exists below can only come from this reset.
    destroy_all<obj_transfotip>();
    choose({"option_reset"});
    go_to({"option_size"});
    EXPECT_EQ(entry().value, place);
    EXPECT_EQ(exists<obj_transfotip>(), is_first_reset) << "the tip should be shown once in a save";
  }
}

TEST_F(OptionsScreen, TheFirstTouchInThePauseShowsTheTouchControls) {
  begin_in("tower_1");
  press("start");
  input::Snapshot finger;
  finger.touches[0] = {.down = true, .x = 600, .y = 50};
  // The touch is set directly as input for a single frame, so the first frame of contact has to be
  // enough.
  input::set_held(finger);
  app::step();
  EXPECT_TRUE(global.pause);
  EXPECT_TRUE(the<obj_touch>().visible);
}

}  // namespace
