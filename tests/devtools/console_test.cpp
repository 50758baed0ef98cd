/*
 * Drives the debug console in a small stage, once by typing key by key and otherwise mostly by
 * handing lines to DoCommand(). A command shows its effect in the console's list of texts and in
 * shared state such as global, the save's ini text, the camera or the room, where the tests look
 * for it. Effects that need the game to run, such as a jump to a room, are checked after some
 * frames.
 */
#include "devtools/console.h"

#include <algorithm>

#include "enemies/framework/hardmode_ghost.h"
#include "engine/app.h"
#include "engine/input.h"
#include "frame/savesystem.h"
#include "frame/solids.h"
#include "global.h"
#include "input/bindings.h"
#include "player/core/hardmode.h"
#include "presentation/camera.h"
#include "tests/stage.h"

struct ConsoleTest : testing::Test {
  Stage stage{{"........", "P.......", "########"}};
  obj_debugcontroller& console = make<obj_debugcontroller>();

  const std::string& last() { return console.text_list.back().text; }
  // Types a text within a frame, in which a key goes down.
  void type(std::string_view text, int key = 0) {
    // The new snapshot holds none of the keys of the frame before. A key of 0 stands for none.
    input::Snapshot next;
    std::ranges::copy(text, next.typed.begin());
    if (key) next.down[key] = next.went_down[key] = true;
    input::set(next);
    app::step();
  }
  void press(int key) { type("", key); }
};

TEST_F(ConsoleTest, ALineIsTypedAndRun) {
  type("closed");  // nobody reads this: the console is still closed
  press(key::f5);
  type("noclop", 'P');
  // The text goes from noclop to nocl and then to noclip.
  type("\b\bip", 'I');  // corrects the last two letters
  EXPECT_EQ(console.input_text, "noclip");
  // The z is typed and erased within one frame, so the line is noclip again when it is run.
  type("z\b", 'Z');
  EXPECT_FALSE(pressed(bind::menu_select)) << "the key Z should only type a letter";
  press(key::enter);
  EXPECT_EQ(stage.player().state, states::debugstate);
  EXPECT_FALSE(global.console_active);
  EXPECT_EQ(console.input_text, "");
  EXPECT_EQ(last(), "noclip");
}

TEST_F(ConsoleTest, SuggestionsBeginWithTheTypedWord) {
  // The search goes by the first word alone, so the 1 does not narrow it.
  console.input_text = "p 1";
  const auto found = console.search_commands();
  ASSERT_EQ(found.size(), 3);
  EXPECT_EQ(found[0], "player_room <targetRoom> <targetDoor> - Go to given room");
  EXPECT_TRUE(found[1].starts_with("player_set_state ")) << found[1];
  EXPECT_TRUE(found[2].starts_with("panic ")) << found[2];
  console.input_text = "x";
  EXPECT_TRUE(console.search_commands().empty());
  console.input_text = "";
  EXPECT_EQ(console.search_commands().size(), all_debug_commands().size());
}

TEST_F(ConsoleTest, AFaultyLineChangesNothing) {
  const struct {
    const char *line, *fault;
  } reported[] = {
      {"", "No text typed"},
      {"Noclip", "Invalid command"},
      {"set_combo x", "Not a number"},
      {"unlock_boss_key one", "Not a number"},
      {"unlock_toppins a\"]b", "Not the name of a level"},
  };
  const std::string save = savesystem().ini_str.text();
  for (auto [line, fault] : reported) {
    console.DoCommand(line);
    EXPECT_EQ(last(), fault) << line;
  }
  // A word too few, an unknown room, a controller that is not there and a word too many are passed over in silence.
  for (const char* line : {"unlock_boss_key", "player_room nowhere A", "hardmode 1", "giveheat 1 2 3 4 5 6 7 8"}) {
    console.DoCommand(line);
    // The list also takes in the line itself, and a fault would come after it. Finding the line
    // last means that nothing was reported.
    EXPECT_EQ(last(), line);
  }
  EXPECT_EQ(savesystem().ini_str.text(), save);
  EXPECT_EQ(global.style, 0);
  EXPECT_EQ(global.combo, 0);
}

TEST_F(ConsoleTest, TheGhostOfTheHardModeLeavesWithIt) {
  // Without this controller the command does nothing, as the test of faulty lines shows.
  make<obj_hardmode>();
  console.DoCommand("hardmode 1");
  stage.run(1);
  EXPECT_TRUE(exists<obj_hardmode_ghost>());
  console.DoCommand("hardmode 0");
  stage.run(1);
  EXPECT_FALSE(exists<obj_hardmode_ghost>());
}

// The console reads a number from the digits of a word alone. A decimal point is no digit.
TEST_F(ConsoleTest, NumbersAreReadFromTheDigitsOfAWord) {
  constexpr double time_without_a_word = 4000;
  // 12.5 has the digits 1, 2 and 5 and gives 125. A leading minus is kept.
  const struct {
    const char* line;
    double time;
  } cases[] = {
      {"panic", time_without_a_word},
      {"panic 12.5", 125},
      {"panic -30", -30},
      {"panic  7", time_without_a_word},  // two spaces make an empty word in between
  };
  for (auto [line, time] : cases) {
    // The command flips the flag, so no fixed value fits all the cases.
    const bool before = global.panic;
    console.DoCommand(line);
    EXPECT_EQ(global.fill, time) << line;
    EXPECT_NE(global.panic, before) << line;
  }
  auto& camera = stage.find<obj_camera>();
  // 0.5 has the digits 0 and 5, which make 5.
  console.DoCommand("camera_zoom 0.5 -2");
  EXPECT_EQ(camera.targetzoom, 5);
  EXPECT_EQ(camera.zoomspd, 2) << "a speed should have no sign";
}

TEST_F(ConsoleTest, ACommandSetsTheComboAndUnlocksToppinsAndKeys) {
  console.DoCommand("set_combo 12");
  EXPECT_EQ(global.combo, 12);
  EXPECT_EQ(global.combotime, 60);
  console.DoCommand("unlock_toppins entrance");
  EXPECT_TRUE(savesystem().ini_str.flag("Toppin", "entrance5"));
  console.DoCommand("unlock_boss_key 2");
  EXPECT_TRUE(savesystem().ini_str.flag("w2radav", "bosskey"));
}

TEST_F(ConsoleTest, AJumpToAnotherRoomKeepsTheConsoleAndItsSettings) {
  add_room(room_of_terrain(room_named("other"), {"P....", "#####"}));
  console.DoCommand("showcollisions 1");
  EXPECT_TRUE(stage.find<obj_solid>().visible);
  console.DoCommand("player_room other A");
  stage.run(15);  // through the fade
  EXPECT_EQ(current_room(), "other");
  EXPECT_EQ(count<obj_debugcontroller>(), 1);
  // This solid belongs to the other room, so the setting has to reach solids made after the
  // command.
  EXPECT_TRUE(stage.find<obj_solid>().visible);
  EXPECT_EQ(count<obj_player1>(), 1);
}

TEST_F(ConsoleTest, AJumpToAnUnknownRoomLeadsNowhere) {
  add_room(room_of_terrain(room_named("other"), {"P....", "#####"}));
  console.DoCommand("player_room nowhere A");
  console.DoCommand("player_room  other A");  // two spaces make an empty name in between
  // The jump in the test before is through after as many frames.
  stage.run(15);
  EXPECT_EQ(current_room(), "stage");
}

TEST_F(ConsoleTest, NoclipFliesThroughWallsUntilAJump) {
  console.DoCommand("noclip");
  // The place is noted after one frame, so that the start of the flight is not measured.
  stage.hold(Key::down, Key::left).run(1);
  const double x = stage.player().x, y = stage.player().y;
  constexpr double speed = 6, speed_with_dash = 10;  // pixels a frame
  stage.run(10);
  EXPECT_EQ(stage.player().x, x - 10 * speed);
  // The player starts on the floor, so these 60 pixels lead through solid ground.
  EXPECT_EQ(stage.player().y, y + 10 * speed);
  stage.hold(Key::attack).run(10);
  // 60 pixels from before and 10 frames at 10 make 160.
  EXPECT_EQ(stage.player().y, y + 10 * speed + 10 * speed_with_dash);
  stage.release().tap(Key::jump).run(1);
  EXPECT_EQ(stage.player().state, states::normal);
}
