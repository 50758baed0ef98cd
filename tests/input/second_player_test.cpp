/*
 * Checks the keys and the pad of the second player, who is made beside the stage's own player and
 * given a pad slot. Each call of hold replaces all that his hands do and reads it at once through
 * scr_getinput2, without running a frame.
 */
#include "input/second_player.h"

#include "global.h"
#include "input/devices.h"
#include "tests/stage.h"

struct SecondPlayersHands : testing::Test {
  static constexpr int slot = 4;  // of his pad
  Stage s{{"P..", "###"}};
  obj_player2& player = make<obj_player2>();
  SecondPlayersHands() { make<obj_inputAssigner>().player_input_device[1] = slot; }

  struct Hands {
    int key = 0;
    std::uint16_t buttons = 0;
    float x = 0, y = 0;  // of the stick
  };
  // What the caller leaves out is let go, so hold({}) releases the buttons and centres the stick.
  void hold(const Hands& hands) {
    s.person.down = {};
    s.person.down[hands.key] = true;
    s.person.pads[slot] = {.connected = true, .down = hands.buttons, .axis = {hands.x, hands.y}};
    input::set_held(s.person);
    scr_getinput2(player, player.state);
  }
};

TEST_F(SecondPlayersHands, HoldKeysOfTheirOwnAndAPad) {
  // One key and one pad button are held together, so both devices must count at the same time: the
  // key jumps and the trigger attacks.
  hold({.key = global.key_jumpN, .buttons = 1 << pad::trigger_right});
  EXPECT_TRUE(player.key_jump);
  EXPECT_TRUE(player.key_jump2);
  EXPECT_TRUE(player.key_attack);
  hold({});
  EXPECT_FALSE(player.key_jump);
  EXPECT_FALSE(player.key_attack);
}

TEST_F(SecondPlayersHands, OnlyTheValueOfLeftIsNegative) {
  hold({.key = global.key_leftN});
  // A check for a value above 0 would miss this key.
  EXPECT_EQ(player.key_left, -1);
  hold({.key = global.key_rightN});
  EXPECT_EQ(player.key_right, 1);
}

TEST_F(SecondPlayersHands, OnePushOfTheStickPressesOnce) {
  hold({.x = 0.9f});
  EXPECT_TRUE(player.key_right2);
  hold({.x = 0.9f, .y = -0.6f});  // pushed on, and not let go since
  EXPECT_TRUE(player.key_up);
  EXPECT_FALSE(player.key_up2);
}

// The player jumps as soon as up is no longer held.
TEST_F(SecondPlayersHands, ANearlyLevelStickEndsASuperJumpsPreparation) {
  player.state = states::Sjumpprep;
  hold({.x = -1, .y = -0.05f});
  EXPECT_FALSE(player.key_up);
}
