#include "input/second_player.h"

#include "input/devices.h"
#include "tests/stage.h"

TEST(SecondPlayer, PlaysWithKeysOfHisOwnAndAPad) {
  Stage s({"P..", "###"});
  make<obj_inputAssigner>().player_input_device[1] = 4;
  auto& player = make<obj_player2>();
  const auto hold = [&](int key, std::uint16_t buttons, float x, float y) {
    s.person.down = {};
    s.person.down[key] = true;
    s.person.pads[4] = {.connected = true, .down = buttons, .axis = {x, y}};
    input::set_held(s.person);
    scr_getinput2(player, player.state);
  };
  hold('L', 1 << pad::trigger_right, 0, 0);
  EXPECT_TRUE(player.key_jump && player.key_jump2 && player.key_attack);
  hold('A', 0, 0.9f, 0);
  EXPECT_EQ(player.key_left + player.key_right, 0);
  EXPECT_TRUE(player.key_right2 && !player.key_jump && !player.key_attack);
  hold(0, 0, 0.9f, -0.6f);
  EXPECT_TRUE(player.key_up && !player.key_up2);  // the stick has not been let go since

  player.state = states::Sjumpprep;
  hold(0, 0, -1, -0.05f);
  EXPECT_FALSE(player.key_up);
}
