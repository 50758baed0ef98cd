#include "frame/screen.h"

#include <gtest/gtest.h>

#include "engine/draw.h"
#include "engine/input.h"
#include "engine/room.h"
#include "frame/options.h"
#include "frame/savesystem.h"
#include "global.h"

struct Screen : testing::Test {
  Screen() {
    add_room({.room = room_named("wide"), .width = 3000, .height = 540});
    add_room({.room = room_named("Longintro")});
    begin_game(room_named("wide"), [] { global = {}; });
  }
  ~Screen() override {
    empty_world();
    static_cast<Options&>(global) = {};
    draw::set_fit({});
    draw::resize(960, 540);
    app::set_screen(app::Screen::window);
    app::set_window_size({960, 540});
  }
  // A frame in a window of this size
  static void frame(int width, int height, std::initializer_list<int> pressed = {}) {
    input::Snapshot input;
    input.window_width = static_cast<std::uint16_t>(width);
    input.window_height = static_cast<std::uint16_t>(height);
    for (int key : pressed) {
      input.down[key] = true;
      input.went_down[key] = true;
    }
    input::set(input);
    run_frame();
  }
};

TEST_F(Screen, ThePictureFollowsTheWindowInEveryMode) {
  using namespace screenmodes;
  using namespace scalemodes;
  struct {
    int mode, scale_mode;
    app::Size window, picture;
    double scale_x, scale_y;  // from the picture to the window
    double part = 1;          // global.screenmode_scale
    int width = 960;          // global.screenmode_w; -1: as wide as the room
  } table[] = {
      {FIT, NORMAL, {1920, 810}, {1280, 540}, 1.5, 1.5},
      {FIT, NORMAL, {1024, 768}, {960, 720}, 1024 / 960.0, 1024 / 960.0},
      {FILL, NORMAL, {1024, 768}, {720, 540}, 1024 / 720.0, 1024 / 720.0},
      {FILL, NORMAL, {1920, 810}, {960, 405}, 2, 2},
      {SCALE, NONE, {1920, 1080}, {960, 540}, 2, 2, 2},
      {SCALE, NORMAL, {9000, 300}, {4096, 300}, 1, 1},
      {FIXED, NORMAL, {1200, 1080}, {960, 540}, 1.25, 1.25},
      {FIXED, STRETCH, {1200, 1080}, {960, 540}, 1.25, 2},
      {FIXED, INTEGER, {1900, 1060}, {960, 540}, 1, 1},
      {FIXED, INTEGER, {800, 450}, {960, 540}, 1, 1},
      {FIXED, NONE, {1920, 1080}, {960, 540}, 1, 1},
      {FIXED, NORMAL, {1500, 540}, {3000, 540}, 0.5, 0.5, 1, -1},
  };
  for (auto& row : table) {
    SCOPED_TRACE(testing::Message() << "mode " << row.mode << ", scale mode " << row.scale_mode << ", window "
                                    << row.window.width << " x " << row.window.height);
    screensizer().dirty = true;
    global.screenmode = row.mode;
    global.scalemode = row.scale_mode;
    global.screenmode_scale = row.part;
    global.screenmode_w = row.width;
    frame(row.window.width, row.window.height);
    EXPECT_EQ(screensizer().actual_width, row.picture.width);
    EXPECT_EQ(screensizer().actual_height, row.picture.height);
    EXPECT_EQ(view.width, row.picture.width);
    EXPECT_DOUBLE_EQ(draw::fit().scale_x, row.scale_x);
    EXPECT_DOUBLE_EQ(draw::fit().scale_y, row.scale_y);
  }
}

TEST_F(Screen, StartRoomsKeepTheirSize) {
  const auto scripts = set_room_scripts({});  // keeps the intro from going on to the next room
  screensizer();
  go_to_room(room_named("Longintro"));
  frame(1920, 810);  // the room changes at its end
  frame(1920, 810);
  EXPECT_EQ(screensizer().actual_width, 960);
  go_to_room(room_named("wide"));
  frame(1920, 810);
  frame(1920, 810);
  EXPECT_EQ(screensizer().actual_width, 1280);
  set_room_scripts(scripts);
}

TEST_F(Screen, ImpossibleWindowSizesAreIgnored) {
  for (int side : {1000000, 1, 0, -5}) {
    for (const char* key : {"screenmode_w", "screenmode_h", "screenmode_autores"})
      savesystem().ini_str_options.set("ExtraScalingOptions", key, side);
    get_options();
    EXPECT_EQ(get_resolution_width(1), 960) << side;
    EXPECT_EQ(get_resolution_height(1), 540) << side;
  }
}

TEST_F(Screen, AltEnterSwitchesToFullScreenAndIsSaved) {
  savesystem().ini_str_options.set("Option", "fullscreen", 0);
  screensizer();
  frame(960, 540, {key::alt, key::enter});
  EXPECT_EQ(app::screen(), app::Screen::borderless);
  EXPECT_FALSE(input::pressed(key::enter));  // so that no menu takes it for a choice
  frame(960, 540);
  for (int i = 0; i < 100 && !savesystem().all_written(); ++i) {
    files::finish();
    frame(960, 540);
  }
  EXPECT_EQ(Ini(files::read(files::save_folder() / "saveData.ini").text).number("Option", "fullscreen"), 2);
  frame(960, 540, {key::alt, key::enter});
  EXPECT_EQ(app::screen(), app::Screen::window);
}

TEST_F(Screen, SavedOptionsApplyFromTheStart) {
  Ini& options = savesystem().ini_str_options;
  options.set("Option", "fullscreen", 0);
  options.set("Option", "resolution", 3);
  options.set("Option", "scale_mode", 1);
  options.set("Option", "vsync", 1);
  options.set("Option", "lang", "xx");
  screensizer();
  EXPECT_TRUE(app::vsync());
  EXPECT_EQ(app::window_size(), (app::Size{1280, 720}));
  EXPECT_EQ(global.lang, "en");  // there is no language "xx"
  frame(1280, 720);
  EXPECT_EQ(draw::fit().scale_x, 1);  // only whole factors are allowed
  app::set_vsync(false);
}

TEST_F(Screen, FullScreenPicturesFitTheirLayout) {
  struct {
    app::Size window;
    int mode;
    double scale, x, y;  // x, y: where the layout's corner is drawn
  } table[] = {
      {{1280, 540}, 0, 1, 160, 0},            {{960, 720}, 0, 1, 0, 90},
      {{1280, 540}, 1, 1280 / 960.0, 0, -90}, {{960, 720}, 1, 720 / 540.0, -160, 0},
      {{1280, 540}, 2, 1280 / 960.0, 0, -90}, {{960, 720}, 3, 720 / 540.0, -160, 0},
  };
  for (auto& row : table) {
    SCOPED_TRACE(testing::Message() << row.window.width << " x " << row.window.height << ", mode " << row.mode);
    frame(row.window.width, row.window.height);
    screensizer().dirty = true;
    frame(row.window.width, row.window.height);
    const ScreenFit fit = calc_fit(row.mode);
    EXPECT_DOUBLE_EQ(fit.fit_scale, row.scale);
    EXPECT_NEAR(fit.get_fit_x(0), row.x, 1e-9);
    EXPECT_NEAR(fit.get_fit_y(0), row.y, 1e-9);
  }
}
