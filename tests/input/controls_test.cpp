/*
 * Follows input from a snapshot to the player's key fields, across keys, sticks, pads and their
 * rumble, and checks that mods survive in their file. A test puts keys or a pad into the input,
 * runs a frame of the stage and reads the result from the player or from obj_inputAssigner. The
 * tests with pads make that object first, since it holds which device the player uses.
 */
#include "engine/files.h"
#include "engine/input.h"
#include "global.h"
#include "input/bindings.h"
#include "input/devices.h"
#include "input/icons.h"
#include "input/mods.h"
#include "player/core/player.h"
#include "tests/stage.h"

namespace {
const TerrainText ground{"P..", "###"};

// A pad in a slot, for the frames to come.
void hold_pad(int slot, int button, double stick_x = 0) {
  // Starts from the present snapshot, so that keys and other slots stay as they are.
  input::Snapshot next = input::now();
  // A button below 0 means that none is pressed. The same bits serve as down and went_down, so
  // each call with a button counts as a new press.
  const std::uint16_t down = button < 0 ? 0 : 1 << button;
  next.pads[slot] = {.connected = true, .down = down, .went_down = down, .axis = {static_cast<float>(stick_x)}};
  input::set(next);
}
}  // namespace

TEST(Controls, StoredKeysHoldAndDamagedOnesAreAsAtFirst) {
  Stage s(ground);
  auto& player = s.find<obj_player1>();
  struct Case {
    const char* stored;
    int key;
  };
  for (const Case& one : {Case{"0,87,", 'W'}, Case{"0,87,0,32,", key::space}, Case{"x,90,", 'Z'}, Case{"7,90,", 'Z'},
                          Case{"2,32786", 'Z'}, Case{"0,999,", 'Z'}}) {
    scr_initinput(Ini("[Input]\nplayer_jump=\"" + std::string(one.stored) + "\"\n"));
    s.run(1);
    input::hold_key(one.key);
    s.run(1);
    EXPECT_TRUE(player.key_jump2) << one.stored;
    // Let go here, or the key would still be down when the next case begins.
    input::let_go(one.key);
  }
  scr_initinput(Ini("[Input]\nplayer_jump=\"\"\n"));
  s.tap(Key::jump).run(1);
  EXPECT_FALSE(player.key_jump);  // taken away on purpose
}

TEST(Controls, OnePushOfTheStickIsOnePress) {
  Stage s(ground);
  make<obj_inputAssigner>();
  auto& player = s.find<obj_player1>();
  std::string presses;
  // Only a push that follows a stick at rest counts: the first 0.9 and the final 0.6 give a 1, and
  // the repeated 0.9 gives a 0.
  for (double push : {0.0, 0.9, 0.9, 0.0, 0.6}) {
    hold_pad(2, -1, push);
    s.run(1);
    presses += player.key_right2 ? '1' : '0';
  }
  EXPECT_EQ(presses, "01001");
  EXPECT_NEAR(player.key_right_axis, 0.6, 0.001);
}

TEST(Controls, FirstPressOfAnotherDevicePlaysAtOnce) {
  Stage s(ground);
  auto& devices = make<obj_inputAssigner>();
  auto& player = s.find<obj_player1>();
  s.tap(Key::jump).run(1);
  EXPECT_TRUE(player.key_jump);
  EXPECT_EQ(qfn_get_tutorial_icon("player_jump")->str, "Z");

  // Slot 3 was empty until now, so the pad appears and presses its button in the same frame.
  hold_pad(3, pad::face1);
  s.run(1);
  EXPECT_EQ(devices.player_input_device[0], 3);
  EXPECT_TRUE(player.key_jump);
  EXPECT_EQ(qfn_get_tutorial_icon("player_jump")->sprite, global.spr_gamepadbuttons);
}

TEST(Controls, LostPadStopsTheWorldUntilSomebodyGoesOn) {
  Stage s(ground);
  auto& devices = make<obj_inputAssigner>();
  auto& player = s.find<obj_player1>();
  hold_pad(0, pad::face2);
  s.run(1);
  // An empty snapshot has no connected pad, which is how the pad gets lost.
  input::set({});
  s.run(1);
  EXPECT_TRUE(devices.deactivated);
  EXPECT_FALSE(player.awake());

  s.tap(Key::jump).run(1);
  EXPECT_TRUE(player.awake());
  // The keyboard is device -1, and pads are numbered by their slots from 0.
  EXPECT_EQ(devices.player_input_device[0], -1);
  EXPECT_FALSE(player.key_jump);  // that press is used up
}

TEST(Controls, RumbleFollowsTheStateAndDiesAway) {
  Stage s(ground);
  auto& devices = make<obj_inputAssigner>();
  auto& player = s.find<obj_player1>();
  player.state = states::stringfall;
  s.run(1);
  // Straight after stringfall, the hurt keeps the string's rumble: 0.7, of which each frame leaves
  // 0.8, so 0.56 and then 0.448. The 0.1 set by the call must not show.
  player.state = states::hurt;
  GamepadSetVibration(0, 0.1, 0.1, 0.1);
  s.run(1);
  EXPECT_NEAR(devices.vibration[0].left, 0.7 * 0.8, 1e-9);
  s.run(1);
  EXPECT_NEAR(devices.vibration[0].left, 0.7 * 0.8 * 0.8, 1e-9);
}

TEST(Mods, LastAsLongAsTheirFile) {
  Stage s(ground);
  make<obj_mods>();
  EXPECT_EQ(global.optimizedbg, 1);
  global.kestrune = global.toppingals = 1;
  savemods();
  files::finish();

  // Clears the switches in memory only, so the new obj_mods has to get them from the file.
  static_cast<Mods&>(global) = {};
  make<obj_mods>();
  EXPECT_EQ(global.kestrune, 1);
  EXPECT_EQ(global.toppingals, 1);
  EXPECT_EQ(global.characterselect, 0);
  // global outlives the test, so the switches are put back for the next one.
  static_cast<Mods&>(global) = {};
}
