#include "input/bindings.h"

#include "engine/files.h"
#include "frame/savesystem.h"
#include "global.h"
#include "input/devices.h"
#include "input/icons.h"
#include "input/read.h"
#include "startup.h"
#include "tests/stage.h"

namespace {
const TerrainText ground{"P..", "###"};

std::string logged;
struct Log {
  Log() {
    set_log_listener([](std::string_view line) {
      logged += line;
      logged += '\n';
    });
  }
  ~Log() {
    set_log_listener(nullptr);
    logged.clear();
  }
};
}  // namespace

struct Bindings : testing::Test {
  ~Bindings() override { scr_initinput(Ini()); }  // brings all defaults back
};

TEST_F(Bindings, SavedKeysApplyAndDamagedOnesFallBackToTheDefault) {
  Stage s(ground);
  Log log;
  // A stored key is its type and its code: "0,87," is W. The other types are 1, a button, and 2, a stick.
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
    logged.clear();
    scr_initinput(Ini("[Input]\nplayer_jump=\"" + one.stored + "\"\n"));
    const bool reported = logged.find("saveData.ini: Input, player_jump: ") != logged.npos;
    EXPECT_EQ(reported, one.damaged) << one.what << ": " << logged;
    s.person.down = {};
    s.run(1);
    s.person.down[one.key] = true;
    s.run(1);
    EXPECT_TRUE(s.player().key_jump2) << one.what;
  }
}

TEST_F(Bindings, AMoveWhoseKeysThePlayerHasRemovedStaysWithoutKeys) {
  Stage s(ground);
  scr_initinput(Ini("[Input]\nplayer_jump=\"\"\n"));
  s.tap(Key::jump).run(1);
  EXPECT_FALSE(s.player().key_jump);
}

TEST_F(Bindings, SavedKeysApplyFromTheStartOfAGame) {
  Stage s(ground);
  const files::Path file = files::save_folder() / "saveData.ini";
  for (const auto& [stored, letter] : {std::pair{"0,87,", 'W'}, std::pair{"0,8x7", 'Z'}}) {
    files::write(file, std::string("[Input]\nplayer_jump=\"") + stored + "\"\n");
    files::finish();
    start_game_in(room_named("moves"));
    s.person.down = {};
    s.run(5);
    s.person.down[letter] = true;
    EXPECT_LT(s.run(1).player().vsp, 0) << letter;
    EXPECT_EQ(qfn_get_tutorial_icon(bind::player_jump)->str, std::string(1, letter));
  }
  std::filesystem::remove(file);
}

TEST_F(Bindings, ImpossibleSettingsFallBackToTheirDefault) {
  Log log;
  scr_initinput(Ini("[InputConfig]\ndeadzone=\"5\"\nsuperjump=\"0\"\n[ControlsKeys]\njump=\"99999\"\n"));
  EXPECT_EQ(global.input_controller_deadzone, 0.4);
  EXPECT_FALSE(global.gamepad_superjump);
  EXPECT_EQ(global.key_jump, 'Z');
  EXPECT_NE(logged.find("saveData.ini: InputConfig, deadzone"), logged.npos);
}

TEST_F(Bindings, SettingsAreSaved) {
  Stage s(ground);
  global.input_controller_deadzone = 0.25;
  global.keyboard_groundpound = false;
  set_controller_config();
  const Ini options(savesystem().ini_str_options.text());
  scr_initinput(Ini());
  scr_initinput(options);
  EXPECT_EQ(global.input_controller_deadzone, 0.25);
  EXPECT_FALSE(global.keyboard_groundpound);
  EXPECT_TRUE(global.keyboard_superjump);
}

struct Stick : testing::Test {
  Stage s{ground};
  obj_player1& player = s.player();
  Stick() { make<obj_inputAssigner>(); }
  void push(double x, double y) {
    s.person.pads[2] = {.connected = true, .axis = {static_cast<float>(x), static_cast<float>(y)}};
    s.run(1);
  }
};

TEST_F(Stick, OnePushPressesOnce) {
  for (const auto& [x, pressed] : {std::pair{0.0, false}, {0.9, true}, {0.9, false}, {0.0, false}, {0.6, true}}) {
    push(x, 0);
    EXPECT_EQ(player.key_right2, pressed) << x;
  }
  EXPECT_NEAR(player.key_right_axis, 0.6, 0.001);
  EXPECT_EQ(player.key_left_axis, 0);
}

TEST_F(Stick, AThumbThatSlipsSidewaysKeepsASuperJumpOrACrouch) {
  struct {
    int state;
    double x = 0, y = 0;  // where the stick is pushed
    int Keys::*key;
    bool held = false;
  } const cases[] = {
      {.state = states::Sjumpprep, .x = 1, .key = &Keys::key_up, .held = true},
      {.state = states::Sjumpprep, .key = &Keys::key_up},
      {.state = states::Sjumpprep, .y = 1, .key = &Keys::key_up},
      {.state = states::normal, .x = 1, .key = &Keys::key_up},
      {.state = states::crouch, .x = 0.9, .y = 0.5, .key = &Keys::key_down, .held = true},
      {.state = states::crouch, .x = 1, .key = &Keys::key_down},
  };
  for (const auto& one : cases) {
    push(1, 0);  // the stick is held to the right before
    player.state = one.state;
    push(one.x, one.y);
    EXPECT_EQ(player.*one.key, one.held) << states::name(one.state) << ": " << one.x << ", " << one.y;
  }
}

TEST_F(Bindings, UpAndDownStartMovesUnlessTheOptionsSayNo) {
  Stage s(ground);
  s.hold(Key::up, Key::down).run(1);
  EXPECT_TRUE(scr_check_superjump(s.player()));
  EXPECT_TRUE(scr_check_groundpound(s.player()));
  global.keyboard_superjump = global.keyboard_groundpound = false;
  EXPECT_FALSE(scr_check_superjump(s.player()));
  EXPECT_FALSE(scr_check_groundpound(s.player()));
}
