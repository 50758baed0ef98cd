/*
 * Runs whole frames with chosen window sizes and key presses, then checks the picture's size, its
 * scale in the window, and how options for resolution and full screen take effect. The fixture
 * starts a game in a wide room; a test writes options to the save system or to `global`, and
 * `frame()` passes the input on and runs one frame. Results are read from `screensizer()`,
 * `draw::fit()` and `app`. Stored options must be set before a test's first `screensizer()` call,
 * which puts them into effect.
 */
#include "frame/screen.h"

#include <gtest/gtest.h>

#include "engine/draw.h"
#include "engine/input.h"
#include "engine/room.h"
#include "frame/options.h"
#include "frame/savesystem.h"
#include "frame/screen_fit.h"
#include "global.h"

struct Screen : testing::Test {
  Screen() {
    // The width of 3000 is what the table row with `room_size` expects as its picture width.
    add_room({.room = room_named("wide"), .width = 3000, .height = 540});
    add_room({.room = room_named("Longintro")});
    begin_game(room_named("wide"), [] { global = {}; });
  }
  ~Screen() override {
    empty_world();
    // This state lives outside the fixture. Without the reset, the 1280 x 720 window of one test
    // would still be there in the next.
    draw::set_fit({});
    draw::resize(screen_width, screen_height);
    app::set_screen(app::Screen::window);
    app::set_window_size({screen_width, screen_height});
  }
  // A frame in a window of this size
  static void frame(int width, int height, std::initializer_list<int> pressed = {}) {
    input::Snapshot input;
    // The snapshot holds 16 bits for each side, so a size above 65535 would wrap around.
    input.window_width = static_cast<std::uint16_t>(width);
    input.window_height = static_cast<std::uint16_t>(height);
    for (int key : pressed) {
      input.down[key] = true;
      // Both flags are set by hand, so two calls in a row count as two presses, with no frame
      // between them in which the key is up.
      input.went_down[key] = true;
    }
    input::set(input);
    run_frame();
  }
  static void start_in_window() {
    // Comes before `screensizer()`, because that call applies the stored mode.
    savesystem().ini_str_options.set("Option", "fullscreen", windowmodes::WINDOW);
    screensizer();
  }
  static void press_alt_enter() { frame(screen_width, screen_height, {key::alt, key::enter}); }
};

TEST_F(Screen, ThePictureFollowsTheWindowInEveryMode) {
  using namespace screenmodes;
  using namespace scalemodes;
  // Each row gives the options and the window, then the picture and scale they must lead to. FIT
  // at 1024 x 768 keeps 960 columns and grows to 720 rows, while FILL keeps 540 rows and cuts the
  // columns to 720. INTEGER rounds 1900 / 960 = 1.98 down to 1, and does not go below 1 when the
  // window is smaller than the picture.
  struct {
    int mode, scale_mode;
    app::Size window, picture;
    Point scale;               // from the picture to the window
    double zoom = 1;           // global.screenmode_scale
    int width = screen_width;  // global.screenmode_w
  } table[] = {
      {.mode = FIT, .window = {1920, 810}, .picture = {1280, 540}, .scale = {1.5, 1.5}},
      {.mode = FIT, .window = {1024, 768}, .picture = {960, 720}, .scale = {1024 / 960.0, 1024 / 960.0}},
      {.mode = FILL, .window = {1024, 768}, .picture = {720, 540}, .scale = {1024 / 720.0, 1024 / 720.0}},
      {.mode = FILL, .window = {1920, 810}, .picture = {960, 405}, .scale = {2, 2}},
      {.mode = SCALE, .scale_mode = NONE, .window = {1920, 1080}, .picture = {960, 540}, .scale = {2, 2}, .zoom = 2},
      {.mode = SCALE, .window = {9000, 300}, .picture = {4096, 300}, .scale = {1, 1}},
      {.mode = FIXED, .window = {1200, 1080}, .picture = {960, 540}, .scale = {1.25, 1.25}},
      {.mode = FIXED, .scale_mode = STRETCH, .window = {1200, 1080}, .picture = {960, 540}, .scale = {1.25, 2}},
      {.mode = FIXED, .scale_mode = INTEGER, .window = {1900, 1060}, .picture = {960, 540}, .scale = {1, 1}},
      {.mode = FIXED, .scale_mode = INTEGER, .window = {800, 450}, .picture = {960, 540}, .scale = {1, 1}},
      {.mode = FIXED, .scale_mode = NONE, .window = {1920, 1080}, .picture = {960, 540}, .scale = {1, 1}},
      {.mode = FIXED, .window = {1500, 540}, .picture = {3000, 540}, .scale = {0.5, 0.5}, .width = room_size},
  };
  static_assert(NORMAL == 0, "rows without a scale mode have this one");
  for (auto& row : table) {
    SCOPED_TRACE(testing::Message() << "mode " << row.mode << ", scale mode " << row.scale_mode << ", window "
                                    << row.window.width << " x " << row.window.height);
    // The options are written straight into `global`, so the screensizer is told by hand that its
    // sizes are out of date.
    screensizer().dirty = true;
    global.screenmode = row.mode;
    global.scalemode = row.scale_mode;
    global.screenmode_scale = row.zoom;
    global.screenmode_w = row.width;
    frame(row.window.width, row.window.height);
    EXPECT_EQ(screensizer().actual_width, row.picture.width);
    EXPECT_EQ(screensizer().actual_height, row.picture.height);
    EXPECT_EQ(view.width, row.picture.width);
    // Factors such as 1024 / 960 have no exact binary form, so the comparison allows for rounding.
    EXPECT_DOUBLE_EQ(draw::fit().scale_x, row.scale.x);
    EXPECT_DOUBLE_EQ(draw::fit().scale_y, row.scale.y);
  }
}

TEST_F(Screen, AReplayInASmallerWindowShowsAllOfThePicture) {
  screensizer();
  frame(1920, 1080);  // the window of the recording
  // The width would allow 1200 / 960 = 1.25, but the height only 540 / 540 = 1. The smaller factor
  // must win on both axes, or rows would be cut off.
  const draw::Fit fit = draw::fit_in(1200, 540);
  EXPECT_EQ(fit.scale_x, 1);
  EXPECT_EQ(fit.scale_y, 1);
}

TEST_F(Screen, StartRoomsKeepTheirSize) {
  const auto scripts = set_room_scripts({});  // keeps the intro from going on to the next room
  screensizer();
  const auto width_in = [](const char* room) {
    go_to_room(room_named(room));
    frame(1920, 810);  // the room changes at its end
    frame(1920, 810);
    return screensizer().actual_width;
  };
  EXPECT_EQ(width_in("Longintro"), screen_width);
  // The same window gives an ordinary room the wider picture: 540 * 1920 / 810 = 1280.
  EXPECT_EQ(width_in("wide"), 1280);
  // The scripts outlast the test, so they are put back. A failed EXPECT does not leave the
  // function, so this line is still reached.
  set_room_scripts(scripts);
}

TEST_F(Screen, ImpossibleWindowSizesAreIgnored) {
  Ini& options = savesystem().ini_str_options;
  options.set("ExtraScalingOptions", "screenmode_autores", true);  // the window takes the size that the file names
  for (int side : {1000000, 1, 0, -5}) {
    for (const char* key : {"screenmode_w", "screenmode_h"}) options.set("ExtraScalingOptions", key, side);
    // Reads the options again for each bad side, which must leave the usual resolution at its
    // normal size.
    get_options();
    constexpr int usual_resolution = 1;
    EXPECT_EQ(get_resolution_width(usual_resolution), screen_width) << side;
    EXPECT_EQ(get_resolution_height(usual_resolution), screen_height) << side;
  }
}

TEST_F(Screen, AltEnterSwitchesBetweenWindowAndFullScreen) {
  start_in_window();
  press_alt_enter();
  EXPECT_EQ(app::screen(), app::Screen::borderless);
  // The snapshot had enter going down, yet after the frame it must no longer read as pressed.
  EXPECT_FALSE(input::pressed(key::enter)) << "a menu would take the press for a choice";
  press_alt_enter();
  EXPECT_EQ(app::screen(), app::Screen::window);
}

TEST_F(Screen, AltEnterIsSavedTogetherWithTheNextOptions) {
  start_in_window();
  press_alt_enter();
  EXPECT_TRUE(savesystem().all_written()) << "it should not ask for a save";
  gamesave_async_save_options();
  // The store begins to write some frames after the request, so frames and disk work take turns.
  // The limit of 100 ends the loop even if the save never completes.
  for (int i = 0; i < 100 && !savesystem().all_written(); ++i) {
    files::finish();
    frame(screen_width, screen_height);
  }
  // Reads the file itself, since the options in memory would hold the new mode even without a
  // save.
  const Ini saved(files::read(files::save_folder() / "saveData.ini").text);
  EXPECT_EQ(saved.number("Option", "fullscreen"), windowmodes::BORDERLESS);
}

TEST_F(Screen, SavedOptionsApplyFromTheStart) {
  Ini& options = savesystem().ini_str_options;
  constexpr int of_1280_by_720 = 3;  // its place in the list
  options.set("Option", "fullscreen", windowmodes::WINDOW);
  options.set("Option", "resolution", of_1280_by_720);
  options.set("Option", "vsync", 1);
  options.set("Option", "lang", "xx");
  // No frame is run: this call alone must apply the options set above.
  screensizer();
  EXPECT_TRUE(app::vsync());
  EXPECT_EQ(app::window_size(), (app::Size{1280, 720}));
  EXPECT_EQ(global.lang, "en");  // there is no language "xx"
  // The fixture's destructor does not reset vsync, so the test does it.
  app::set_vsync(false);
}

TEST_F(Screen, AScaleModeRulesOutTheSmallestWindowAndScalesNothing) {
  Ini& options = savesystem().ini_str_options;
  options.set("Option", "resolution", 0);
  // With this value, resolution 0 must open the normal window size instead of a smaller one.
  options.set("Option", "scale_mode", no_smallest_window);
  start_in_window();
  EXPECT_EQ(app::window_size(), (app::Size{screen_width, screen_height}));
  frame(1200, 675);
  // 1200 / 960 and 675 / 540 are both 1.25, the plain fit, so the stored scale mode has no
  // influence on it.
  EXPECT_EQ(draw::fit().scale_x, 1.25);
}

TEST_F(Screen, FullScreenPicturesFitTheirLayout) {
  constexpr app::Size wide{1280, 540}, high{960, 720};
  // The layout is 960 x 540 and stays centred. Showing all of it in 1280 x 540 leaves (1280 - 960)
  // / 2 = 160 pixels on each side. Filling that window scales it by 4 / 3 to 720 rows, so its top
  // lies at (540 - 720) / 2 = -90.
  struct {
    ScreenFit::Mode mode;
    app::Size window;
    double scale;
    Point corner;  // where the layout's upper left corner is drawn
  } table[] = {
      {.mode = ScreenFit::shows_all, .window = wide, .scale = 1, .corner = {160, 0}},
      {.mode = ScreenFit::shows_all, .window = high, .scale = 1, .corner = {0, 90}},
      {.mode = ScreenFit::fills, .window = wide, .scale = 1280 / 960.0, .corner = {0, -90}},
      {.mode = ScreenFit::fills, .window = high, .scale = 720 / 540.0, .corner = {-160, 0}},
      {.mode = ScreenFit::fits_width, .window = wide, .scale = 1280 / 960.0, .corner = {0, -90}},
      {.mode = ScreenFit::fits_height, .window = high, .scale = 720 / 540.0, .corner = {-160, 0}},
  };
  for (auto& row : table) {
    SCOPED_TRACE(testing::Message() << row.window.width << " x " << row.window.height << ", mode " << row.mode);
    frame(row.window.width, row.window.height);
    screensizer().dirty = true;
    frame(row.window.width, row.window.height);
    const ScreenFit fit = calc_fit(row.mode);
    EXPECT_DOUBLE_EQ(fit.fit_scale, row.scale);
    EXPECT_NEAR(fit.get_fit_x(0), row.corner.x, 1e-9);
    EXPECT_NEAR(fit.get_fit_y(0), row.corner.y, 1e-9);
  }
}
