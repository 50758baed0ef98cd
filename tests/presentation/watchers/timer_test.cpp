/*
 * Checks the timer that counts play time in minutes and seconds, the text made from it, and the
 * block of memory that an outside program reads. The fixture builds bare rooms by name and runs
 * frames itself, so a test decides exactly how many frames are counted. Globals, start parameters
 * and the world outlast a test, which is why the destructor resets them.
 */
#include "presentation/watchers/timer.h"

#include <gtest/gtest.h>

#include <cstring>

#include "engine/app.h"
#include "frame/languages.h"
#include "global.h"
#include "level/cycle/run/endlevelfade.h"

struct PlayTime : testing::Test {
  PlayTime() { enter("tower_1"); }
  ~PlayTime() {
    empty_world();
    app::set_parameters({});
    static_cast<Languages&>(global) = {};  // a new game keeps the languages, but the next test should not
    global = {};
  }
  // Registers an empty room under this name before going there. The change takes a frame, which a
  // running timer may count too.
  void enter(std::string_view name) {
    RoomData room;
    room.room = room_named(name);
    add_room(room);
    go_to_room(room.room);
    run_frame();
  }
  void run(int frames) {
    for (int i = 0; i < frames; ++i) run_frame();
  }
};

TEST_F(PlayTime, OnlyOneTimerCounts) {
  make<obj_globaltimer>();
  make<obj_globaltimer>();
  EXPECT_EQ(count<obj_globaltimer>(), 1);
}

TEST_F(PlayTime, AMinuteIsFullAfter3600Frames) {
  make<obj_globaltimer>();
  constexpr int a_minute = 3600, half_a_second = 30;
  // 3630 frames at 60 a second are 60.5 seconds: one full minute and half a second.
  run(a_minute + half_a_second);
  EXPECT_EQ(global.file_minutes, 1);
  EXPECT_NEAR(global.level_seconds, 0.5, 0.02) << "the first frame should count";
}

TEST_F(PlayTime, StopsInAPauseAndOnScreensWithoutPlay) {
  make<obj_globaltimer>();
  auto counts = [&] {
    const double before = global.file_seconds;
    run(2);
    return global.file_seconds != before;
  };
  EXPECT_TRUE(counts());
  global.pause = true;
  EXPECT_FALSE(counts()) << "in a pause";
  // The pause and this option both stay on from here, so the checks below also show that a fade
  // and the rank screen stop the timer in spite of the option.
  global.option_speedrun_timer = true;
  EXPECT_TRUE(counts()) << "in a pause, with the option for speedruns";
  make<obj_endlevelfade>();
  EXPECT_FALSE(counts()) << "while a level fades out";
  destroy_all<obj_endlevelfade>();
  enter("rank_room");
  EXPECT_FALSE(counts()) << "on the rank screen";
  enter("tower_1");
  EXPECT_TRUE(counts()) << "back in the tower";
}

TEST_F(PlayTime, IsShownAsAClock) {
  // 75 minutes turn into 1 hour and 15 minutes, and of the 25 hundredths only the first digit is
  // kept.
  EXPECT_EQ(timer_text(75, 5.25), "01:15:05.2");
  EXPECT_EQ(timer_text(0, 0), "00:00:00.0");
  EXPECT_EQ(timer_text(6000, 59.996), "100:00:59.0") << "the hundredths are rounded, to 1.00, and the seconds are not";
}

TEST_F(PlayTime, IsNeverShownToRunBackwards) {
  make<obj_globaltimer>();
  std::string before;
  for (int frame = 0; frame < 600; ++frame) {
    run(1);
    const std::string now = timer_text(global.level_minutes, global.level_seconds);
    // Comparing texts works as comparing times because every part is padded with zeros to a fixed
    // width. The empty text at the start is less than any other.
    EXPECT_GE(now, before);
    before = now;
  }
}

TEST_F(PlayTime, IsSharedWithATimerOutsideTheGame) {
  constexpr int longest = 63;  // bytes of a text, after which a zero follows
  // The version has 62 bytes before the é, which takes two in UTF-8. With 64 bytes it is one too
  // long, so the whole letter must go. The room's name fills its 63 bytes exactly.
  const std::string version(longest - 1, 'v'), room(longest, 'r');
  lang_parse("lang = \"en\" game_version = \"" + version + "é\"", "");
  app::set_parameters({"--LiveSplit"});
  make<obj_globaltimer>();
  global.level_minutes = 3;
  enter(room);
  make<obj_endlevelfade>();
  run(1);

  // The place at which the outside timer looks for each value, in bytes from the marker's first one: docs/speedrun.md
  constexpr int end_of_marker = 31, version_at = 64, level_minutes_at = 144, room_at = 160, level_ends_at = 224;
  const auto* block = reinterpret_cast<const char*>(obj_globaltimer::ls_buffer.get());
  double level_minutes;
  // Copying the bytes avoids reading them through a pointer to double, which C++ does not allow
  // for memory that holds no double.
  std::memcpy(&level_minutes, block + level_minutes_at, sizeof level_minutes);
  EXPECT_EQ(block[0], '\xC2');
  EXPECT_EQ(block[end_of_marker], '\x64');
  EXPECT_EQ(block + version_at, version) << "no half letter at the end";
  EXPECT_EQ(level_minutes, 3);
  // The comparison runs up to the zero, so it also proves that the name ends at byte 223, just
  // before the next value at 224.
  EXPECT_EQ(block + room_at, room);
  EXPECT_EQ(block[level_ends_at], 1);
}

TEST_F(PlayTime, IsNotSharedWithoutTheSwitch) {
  // The buffer is static and may be left over from another test.
  obj_globaltimer::ls_buffer.reset();
  make<obj_globaltimer>();
  run(1);
  EXPECT_EQ(obj_globaltimer::ls_buffer, nullptr);
}
