/*
 * Checks how the first player's keys and stick turn into moves. push_stick sets the stick of one
 * pad and runs a frame, after which the tests read the player's key fields. What a position means
 * depends on the frame before and on the player's state, so the order of pushes and state changes
 * matters.
 */
#include "input/read.h"

#include "engine/files.h"
#include "global.h"
#include "input/bindings.h"
#include "input/devices.h"
#include "tests/stage.h"

struct ReadKeys : testing::Test {
  // The stage has to be declared before the player, because the reference below is taken from it.
  Stage s{{"P..", "###"}};
  obj_player1& player = s.player();
  ReadKeys() { make<obj_inputAssigner>(); }
  ~ReadKeys() override { scr_initinput(Ini()); }  // brings all defaults back

  void push_stick(double x, double y) {
    constexpr int any_slot = 2;
    s.person.pads[any_slot] = {.connected = true, .axis = {static_cast<float>(x), static_cast<float>(y)}};
    s.run(1);
  }
};

TEST_F(ReadKeys, OnePushOfTheStickPressesOnce) {
  const struct {
    const char* what;
    double x;  // how far the stick is pushed to the right
    bool presses = false;
  } pushes[] = {
      {.what = "at rest", .x = 0},
      {.what = "pushed", .x = 0.9, .presses = true},
      {.what = "still pushed", .x = 0.9},
      {.what = "let go", .x = 0},
      {.what = "pushed again", .x = 0.6, .presses = true},
  };
  // Each push is judged against the one before: 0.9 after 0 is a press, 0.9 after 0.9 is not, and
  // 0.6 after 0 is one again.
  for (const auto& one : pushes) {
    push_stick(one.x, 0);
    EXPECT_EQ(player.key_right2, one.presses) << one.what;
  }
  EXPECT_NEAR(player.key_right_axis, 0.6, 0.001);
  EXPECT_EQ(player.key_left_axis, 0);
}

TEST_F(ReadKeys, AThumbThatSlipsSidewaysKeepsASuperJumpOrACrouch) {
  // A positive y points down. Pushed fully sideways, the stick still holds up in Sjumpprep, but
  // not in normal. A crouch needs some downward push left: 0.5 beside 0.9 keeps it, and 0 beside 1
  // ends it.
  const struct {
    int state;
    double x = 0, y = 0;  // where the stick is pushed
    int Keys::*key;
    bool held = false;
  } cases[] = {
      {.state = states::Sjumpprep, .x = 1, .key = &Keys::key_up, .held = true},
      {.state = states::Sjumpprep, .key = &Keys::key_up},
      {.state = states::Sjumpprep, .y = 1, .key = &Keys::key_up},
      {.state = states::normal, .x = 1, .key = &Keys::key_up},
      {.state = states::crouch, .x = 0.9, .y = 0.5, .key = &Keys::key_down, .held = true},
      {.state = states::crouch, .x = 1, .key = &Keys::key_down},
  };
  for (const auto& one : cases) {
    push_stick(1, 0);  // the stick is held to the right before
    // push_stick runs a frame, so the state is set between the two pushes to be in force for the
    // second.
    player.state = one.state;
    push_stick(one.x, one.y);
    EXPECT_EQ(player.*one.key, one.held) << states::name(one.state) << ": " << one.x << ", " << one.y;
  }
}

TEST_F(ReadKeys, UpAndDownStartMovesUnlessTheOptionsSayNo) {
  s.hold(Key::up, Key::down).run(1);
  EXPECT_TRUE(scr_check_superjump(player));
  EXPECT_TRUE(scr_check_groundpound(player));
  // Up and down are still held and no frame runs in between, so the options alone change the
  // answer.
  global.keyboard_superjump = global.keyboard_groundpound = false;
  EXPECT_FALSE(scr_check_superjump(player));
  EXPECT_FALSE(scr_check_groundpound(player));
}
