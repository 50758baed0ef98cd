/*
 * Checks how stored key bindings and input settings become the ones in use. Most tests hand an Ini
 * to scr_initinput, hold a key in the stage's person, run a frame and look at the player's key
 * fields. One test goes the whole way instead, through saveData.ini and the start of a game. The
 * bindings are shared by the whole program, so the fixture resets them after each test.
 */
#include "input/bindings.h"

#include "engine/files.h"
#include "frame/savesystem.h"
#include "global.h"
#include "input/icons.h"
#include "startup.h"
#include "tests/log_book.h"
#include "tests/stage.h"

namespace {

bool was_logged(std::string_view words) { return LogBook::text().find(words) != std::string::npos; }

// An options file with this text as the binding of the jump. A key is stored as its type and its code: "0,87," is W.
// The other types are 1, a button, and 2, a stick.
std::string options_with_jump(const std::string& stored) { return "[Input]\nplayer_jump=\"" + stored + "\"\n"; }

struct Bindings : testing::Test {
  Stage s{{"P..", "###"}};
  ~Bindings() override { scr_initinput(Ini()); }  // brings all defaults back
};

TEST_F(Bindings, SavedKeysApplyAndDamagedOnesFallBackToTheDefault) {
  constexpr int the_default = 'Z';
  const struct {
    const char* what;
    std::string stored;
    int key = the_default;
    bool damaged = true;
  } cases[] = {
      {.what = "a key", .stored = "0,87,", .key = 'W', .damaged = false},
      {.what = "two keys", .stored = "0,87,0,32,", .key = key::space, .damaged = false},
      {.what = "a letter in place of the type", .stored = "x,90,"},
      {.what = "no such type", .stored = "7,90,"},
      {.what = "a stick without a direction, cut off", .stored = "2,32786"},
      {.what = "no such key", .stored = "0,999,"},
      {.what = "no such button", .stored = "1,32768,"},
      {.what = "no such direction", .stored = "2,32785,5,"},
      {.what = "a megabyte", .stored = std::string(1 << 20, '9')},
  };
  for (const auto& one : cases) {
    const LogBook log;
    scr_initinput(Ini(options_with_jump(one.stored)));
    EXPECT_EQ(was_logged("saveData.ini: Input, player_jump: "), one.damaged) << one.what << ": " << log.text();
    // A frame with no key down comes first, so that the key really goes down in the second frame,
    // even where the case before used the same one, as the damaged cases do with Z.
    s.person.down = {};
    s.run(1);
    s.person.down[one.key] = true;
    s.run(1);
    EXPECT_TRUE(s.player().key_jump2) << one.what;
  }
}

TEST_F(Bindings, AMoveWhoseKeysThePlayerHasRemovedStaysWithoutKeys) {
  scr_initinput(Ini(options_with_jump("")));
  s.tap(Key::jump).run(1);
  EXPECT_FALSE(s.player().key_jump);
}

TEST_F(Bindings, SavedKeysApplyFromTheStartOfAGame) {
  const files::Path file = files::save_folder() / "saveData.ini";
  const struct {
    const char* stored;
    char letter;  // with which the player jumps
  } cases[] = {{.stored = "0,87,", .letter = 'W'}, {.stored = "0,8x7", .letter = 'Z'}};  // the second one is damaged
  for (const auto& [stored, letter] : cases) {
    files::write(file, options_with_jump(stored));
    // The write is finished before the game starts, because here the bindings must come from the
    // file and not from a call to scr_initinput.
    files::finish();
    start_game_in(room_named("moves"));
    s.person.down = {};
    s.run(5);
    s.person.down[letter] = true;
    // A negative vsp points upward, so the first frame with the key down must already lift him.
    EXPECT_LT(s.run(1).player().vsp, 0) << stored;
    EXPECT_EQ(qfn_get_tutorial_icon(bind::player_jump)->str, std::string(1, letter)) << stored;
  }
  // The fixture resets the bindings but not the file, which would otherwise stay damaged for later
  // tests.
  std::filesystem::remove(file);
}

TEST_F(Bindings, ImpossibleSettingsFallBackToTheirDefault) {
  const LogBook log;
  // Only two of these are impossible: the deadzone of 5 gives way to 0.4 and the key 99999 to Z.
  // The superjump of 0 is valid and applies as false, so a bad entry does not spoil its
  // neighbours.
  scr_initinput(Ini("[InputConfig]\ndeadzone=\"5\"\nsuperjump=\"0\"\n[ControlsKeys]\njump=\"99999\"\n"));
  EXPECT_EQ(global.input_controller_deadzone, 0.4);
  EXPECT_FALSE(global.gamepad_superjump);
  EXPECT_EQ(global.key_jump, 'Z');
  EXPECT_TRUE(was_logged("saveData.ini: InputConfig, deadzone"));
}

TEST_F(Bindings, SettingsAreSaved) {
  global.input_controller_deadzone = 0.25;
  global.keyboard_groundpound = false;
  set_controller_config();
  const Ini options(savesystem().ini_str_options.text());
  // Puts the defaults back first, so that the 0.25 and the false below can only come from the
  // saved text.
  scr_initinput(Ini());
  scr_initinput(options);
  EXPECT_EQ(global.input_controller_deadzone, 0.25);
  EXPECT_FALSE(global.keyboard_groundpound);
  EXPECT_TRUE(global.keyboard_superjump);
}

}  // namespace
