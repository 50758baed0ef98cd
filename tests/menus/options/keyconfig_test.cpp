/*
 * Gives keys, buttons and sticks to moves on the screen of keys, and checks what the bindings hold
 * afterwards. A test puts the cursor on a row, opens the question for a new key with a press, and
 * answers it with another. Presses go through the simulated devices of the stage, frame by frame.
 * The bindings outlive a test, so the fixture sets them back at its end.
 */
#include "menus/options/keyconfig.h"

#include "frame/savesystem.h"
#include "input/devices.h"
#include "menus/options/options.h"
#include "tests/stage.h"

struct KeyConfig : testing::Test {
  // Rows of the list
  static constexpr int back = obj_keyconfig::back, jump = 4, superjump = 9, menu_select = 15;
  // What keys and the pad's buttons do on this screen
  static constexpr int choose = 'Z', leave = 'X', clear = 'C', reset_all = key::f1;
  static constexpr int pad_choose = pad::face1, pad_clear = pad::face4, pad_reset_all = pad::select;
  static constexpr int pause = 6;  // frames: after each new key, the screen ignores all keys for five

  Stage s{{"P..", "###"}};
  obj_savesystem& store = savesystem();
  obj_inputAssigner& devices = make<obj_inputAssigner>();
  // A `Ref` and not a plain reference, because the screen can close during a test and `exists`
  // must still be able to tell.
  Ref<obj_keyconfig> screen = make<obj_keyconfig>();
  KeyConfig() { s.run(3); }
  // An empty Ini brings back the default keys. Without this, a key added in one test would still
  // be bound in the next.
  ~KeyConfig() override { scr_initinput(Ini()); }

  void press(int key) {
    // One frame without any key comes first, so that the key counts as newly pressed even if it
    // was the last one used.
    s.person.down = {};
    s.run(1);
    s.person.down[key] = true;
    s.run(1);
    s.person.down = {};
    s.run(pause);
  }
  void press_pad(int button) {
    s.person.pads[0].connected = true;
    // Each button is one bit of the pad's state, so button 3 would be the value 8. The pad stays
    // connected after the press.
    s.person.pads[0].down = static_cast<std::uint16_t>(1 << button);
    s.run(1);
    s.person.pads[0].down = 0;
    s.run(pause);
  }
  void push_stick(float x) {
    // The stick stays where it is put until the next call, unlike a key or button, so a test has
    // to push it back to 0 itself.
    s.person.pads[0].axis[pad::left_x] = x;
    s.run(1);
  }
  using Codes = std::vector<int>;  // of keys, or of buttons and axes
  static Codes codes_of(int binding) {
    Codes codes;
    for (const qfn_input_action& action : qfn_input_get(binding).actions) codes.push_back(action.value);
    return codes;
  }
};

TEST_F(KeyConfig, TheNextKeyIsAddedToTheChosenMoveOnce) {
  screen->key_select = jump;
  press(choose);
  EXPECT_TRUE(screen->selecting) << "the press that opened the question should not answer it";
  press(reset_all);
  EXPECT_TRUE(screen->selecting) << "the key that resets everything should not be given away";
  press('W');
  press(choose);
  // The list stays at Z and W: a key that the move already has is not added a second time.
  press('W');  // is already there
  EXPECT_EQ(codes_of(bind::player_jump), (Codes{'Z', 'W'}));
}

TEST_F(KeyConfig, LeavingTheScreenSavesItsKeysAndLeavesTheOptionsOpen) {
  screen->key_select = jump;
  press(choose);
  press('W');
  // The options are made while the screen of keys is open, so both are there when the key to leave
  // is pressed.
  const Ref<obj_option> menu = make<obj_option>();
  press(leave);
  EXPECT_FALSE(screen.exists());
  EXPECT_TRUE(menu.exists()) << "one press should not close both";
  // Reads the bindings back from the text of the saved options, which shows that W was stored and
  // not just kept in memory.
  scr_initinput(Ini(store.ini_str_options.text()));
  EXPECT_EQ(codes_of(bind::player_jump), (Codes{'Z', 'W'}));
}

TEST_F(KeyConfig, TheScreenCannotBeLeftWithoutAKeyForJump) {
  // Superjump is cleared as well, so two rows are empty on leaving. The cursor has to stand on
  // jump, the move that must have a key.
  screen->key_select = superjump;
  press(clear);
  screen->key_select = jump;
  press(clear);
  press(leave);
  EXPECT_TRUE(screen.exists());
  EXPECT_EQ(screen->key_select, jump);
  press(reset_all);
  EXPECT_EQ(codes_of(bind::player_jump), Codes{'Z'});
}

TEST_F(KeyConfig, AClearedSelectKeyAsksForANewOneAtOnce) {
  // Without a select key nothing on this screen could be chosen any more, so the question opens by
  // itself. The new key then has to work at once, on the way back out.
  screen->key_select = menu_select;
  press(clear);
  EXPECT_TRUE(screen->selecting);
  press('E');
  EXPECT_EQ(codes_of(bind::menu_select), Codes{'E'});
  press(key::left);
  EXPECT_EQ(screen->key_select, back);
  press('E');
  EXPECT_FALSE(screen.exists());
}

TEST_F(KeyConfig, APadCanCancelTheWaitForAKey) {
  screen->key_select = jump;
  press_pad(pad_choose);
  ASSERT_TRUE(screen->selecting) << "it should wait for a key";
  const int any_button = pad::face3;
  press_pad(any_button);
  EXPECT_FALSE(screen->selecting) << "a player without a keyboard should not wait for ever";
  // The button ends the wait without being bound, since a keyboard row cannot take it.
  EXPECT_EQ(codes_of(bind::player_jump), Codes{'Z'});
}

TEST_F(KeyConfig, ButtonsAndSticksOfAPadCanBeGivenToAMove) {
  constexpr int jump_by_pad = bind::on_pad(bind::player_jump);
  screen->controller = true;
  screen->key_select = jump;
  press_pad(pad_clear);
  EXPECT_EQ(codes_of(jump_by_pad), Codes{});

  press_pad(pad_choose);
  push_stick(0.4f);
  EXPECT_TRUE(screen->selecting) << "less than half a push should not count";
  push_stick(-1);
  // Axes and buttons share one list of codes and are told apart by where their numbers begin. For
  // an axis the direction is kept too, here -1 for left.
  EXPECT_EQ(codes_of(jump_by_pad), Codes{first_axis + pad::left_x});
  EXPECT_EQ(qfn_input_get(jump_by_pad).actions[0].joystick_direction, -1);
  // The stick is still held to the left during these frames.
  s.run(10);
  EXPECT_EQ(screen->key_select, jump) << "the stick should not move through the list now";
  push_stick(0);

  press_pad(pad_choose);
  press_pad(pad_reset_all);
  EXPECT_TRUE(screen->selecting) << "the button that resets everything should not be given away";
  press_pad(pad::trigger_left);
  EXPECT_EQ(codes_of(jump_by_pad), (Codes{first_axis + pad::left_x, first_button + pad::trigger_left}));
}

TEST_F(KeyConfig, EscapeEndsTheWaitForAButtonIfThePadIsGone) {
  // The screen shows the pad's buttons, but no pad was connected in this test, so the keyboard is
  // the one way out.
  screen->controller = true;
  screen->key_select = jump;
  press(choose);
  ASSERT_TRUE(screen->selecting);
  press(key::escape);
  EXPECT_FALSE(screen->selecting);
}
