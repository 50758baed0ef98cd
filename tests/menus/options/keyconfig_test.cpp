#include "menus/options/keyconfig.h"

#include "frame/savesystem.h"
#include "input/devices.h"
#include "menus/options/options.h"
#include "tests/stage.h"

// Rows of the list
constexpr int back = -1, jump = 4, superjump = 9, menu_select = 15;

struct KeyConfig : testing::Test {
  Stage s{{"P..", "###"}};
  obj_savesystem& store = savesystem();
  obj_inputAssigner& devices = make<obj_inputAssigner>();
  Ref<obj_keyconfig> screen = make<obj_keyconfig>();
  KeyConfig() { s.run(3); }
  ~KeyConfig() override { scr_initinput(Ini()); }

  void press(int key) {
    s.person.down = {};
    s.run(1);
    s.person.down[key] = true;
    s.run(1);
    s.person.down = {};
    s.run(6);  // after each new key, the screen ignores all keys for five frames
  }
  void press_pad(int button) {
    s.person.pads[0].connected = true;
    s.person.pads[0].down = static_cast<std::uint16_t>(1 << button);
    s.run(1);
    s.person.pads[0].down = 0;
    s.run(6);
  }
  void push_stick(float x) {
    s.person.pads[0].axis[pad::left_x] = x;
    s.run(1);
  }
  std::string keys_of(int binding) { return qfn_input_serialize(qfn_input_get(binding).actions); }
};

TEST_F(KeyConfig, AnAddedKeyIsSaved) {
  screen->key_select = jump;
  press('Z');
  EXPECT_TRUE(screen->selecting);  // the press that opened the question does not answer it
  press(key::f1);
  EXPECT_TRUE(screen->selecting);
  press('W');
  press('Z');
  press('W');  // W is already there
  EXPECT_EQ(keys_of(bind::player_jump), "0,90,0,87,");

  Ref<obj_option> menu = make<obj_option>();
  press('X');
  EXPECT_FALSE(screen.exists());
  EXPECT_TRUE(menu.exists());  // that press was not for the options
  scr_initinput(Ini(store.ini_str_options.text()));
  EXPECT_EQ(keys_of(bind::player_jump), "0,90,0,87,");
}

TEST_F(KeyConfig, TheScreenCannotBeLeftWithoutTheKeysForJumpAndTheMenus) {
  screen->key_select = superjump;
  press('C');
  screen->key_select = jump;
  press('C');
  press('X');
  EXPECT_TRUE(screen.exists());
  EXPECT_EQ(screen->key_select, jump);
  press(key::f1);  // resets all keys
  EXPECT_EQ(keys_of(bind::player_jump), "0,90,");

  screen->key_select = menu_select;
  press('C');
  EXPECT_TRUE(screen->selecting);
  press('E');
  EXPECT_EQ(keys_of(bind::menu_select), "0,69,");
  press(key::left);
  EXPECT_EQ(screen->key_select, back);
  press('E');
  EXPECT_FALSE(screen.exists());
}

TEST_F(KeyConfig, APadCanCancelTheWaitForAKey) {
  screen->key_select = jump;
  press_pad(pad::face1);
  ASSERT_TRUE(screen->selecting);  // waits for a key, which a player on a sofa does not have
  press_pad(pad::face3);
  EXPECT_FALSE(screen->selecting);
  EXPECT_EQ(keys_of(bind::player_jump), "0,90,");
}

TEST_F(KeyConfig, APadCanUseButtonsAndSticks) {
  screen->controller = true;
  screen->key_select = jump;
  press_pad(pad::face4);
  EXPECT_EQ(keys_of(bind::player_jump + bind::pad_twin), "");

  press_pad(pad::face1);
  push_stick(0.4f);
  EXPECT_TRUE(screen->selecting);
  push_stick(-1);
  EXPECT_EQ(keys_of(bind::player_jump + bind::pad_twin), "2,32785,-1,");
  s.run(10);
  EXPECT_EQ(screen->key_select, jump);  // the stick does not move through the list now
  push_stick(0);

  press_pad(pad::face1);
  press_pad(pad::select);
  EXPECT_TRUE(screen->selecting);
  press_pad(pad::trigger_left);
  EXPECT_EQ(keys_of(bind::player_jump + bind::pad_twin), "2,32785,-1,1,32775,");

  press('Z');
  press(key::escape);  // escape works even if the pad is gone
  EXPECT_FALSE(screen->selecting);
}
