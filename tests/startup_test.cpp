#include "startup.h"

#include "engine/app.h"
#include "engine/files.h"
#include "frame/holidays.h"
#include "frame/savesystem.h"
#include "global.h"
#include "menus/title.h"
#include "sprites.h"
#include "start_rooms.h"
#include "tests/stage.h"

namespace {

struct Startup : testing::Test {
  ~Startup() override {
    empty_world();
    global = {};
    frame_clock.use_local_date();
  }
  // Runs until this room is reached, and returns the number of frames.
  static int frames_until(std::string_view room) {
    int frames = 0;
    for (; current_room() != room && frames < 1000; ++frames) {
      app::step();
      files::finish();
    }
    return frames;
  }
};

TEST_F(Startup, LeadsFromTheLoadingBarToTheIntroOnce) {
  start_game();
  EXPECT_EQ(current_room(), "Loadiingroom");
  constexpr int empty_bar_shows = 70;  // frames
  const int pages = first<obj_textureloading>()->tex_max;
  EXPECT_EQ(frames_until("Longintro"), empty_bar_shows + pages) << "one page a frame";
  EXPECT_FALSE(global.longintro);
}

TEST_F(Startup, TheTitleMenuKnowsWhatEachSaveHasReached) {
  files::write(files::save_folder() / "saves/saveData2.ini",
               "[Game]\npercent=\"42.000000\"\nfinalrank=\"wow\"\n[Tutorial]\nfinished=\"1.000000\"\n");
  files::finish();
  start_game();
  frames_until("Longintro");
  go_to_room(room_named("Realtitlescreen"));
  frames_until("Mainmenu");

  EXPECT_EQ(obj_mainmenu::kind.members.size(), 1u);  // `members` also has the menu that its loading screen has frozen
  EXPECT_EQ(global.percentage_2, 42);
  EXPECT_EQ(global.percentage_1, 0);
  constexpr int second = 1, third = 2;  // slots, counted from 0 in these lists
  EXPECT_TRUE(global.game_started[second]);
  EXPECT_EQ(global.game_judgement[second], "wow");
  EXPECT_FALSE(global.game_started[third]);
  EXPECT_EQ(global.game_judgement[third], "none");
}

TEST_F(Startup, TakesTheHolidayFromTheDate) {
  frame_clock.set_today({2026, 10, 31});
  start_game();
  EXPECT_EQ(global.holiday, holidays::halloween);
}

// Anything else in the first picture would have to be read from the disk first.
TEST(FirstPicture, IsTheLoadingBarAlone) {
  Stage s(room_named("Loadiingroom"));
  const draw::Pixels picture = s.run(1).picture();
  int lit = 0;
  for (const Colour& colour : picture.rows) lit += colour != black;
  EXPECT_GT(lit, 0);
  EXPECT_LE(lit, spr_loadingscreen->width * spr_loadingscreen->height);
}

}  // namespace
