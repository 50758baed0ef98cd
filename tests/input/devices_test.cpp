/*
 * Plays with virtual pads and key events to check which device steers the player, which icons are
 * shown, and how the world stops when a pad is lost. Events are sent first and take effect when
 * play runs the next frame. Losing the pad in use sets deactivated and freezes the objects until a
 * key or button answers, and the device that answers becomes the player's.
 */
#include "input/devices.h"

#include "global.h"
#include "input/icons.h"
#include "menus/pause.h"
#include "tests/input/device_play.h"

TEST_F(DevicePlay, ATapDuringAHitStopJumpsInTheNextFrame) {
  const double ground = player.y;
  // The key goes down and up before a frame has run, so the press must be kept until the next
  // play.
  tap(jump_key);
  platform::take_events();  // pictures go on, frames do not
  play(1);
  EXPECT_LT(player.y, ground);
  EXPECT_TRUE(player.key_jump);
  play(1);
  EXPECT_FALSE(player.key_jump);
}

TEST_F(DevicePlay, TheFirstPressOfAnotherDevicePlaysAtOnce) {
  VirtualPad first, second;
  play(1);
  second.press(SDL_CONTROLLER_BUTTON_A);
  play(1);
  EXPECT_EQ(devices.player_input_device[0], 1);
  EXPECT_TRUE(player.key_jump);

  // The second pad lets go first, so that only the other pad and the keyboard compete in the next
  // frame.
  second.press(SDL_CONTROLLER_BUTTON_A, false);
  first.press(SDL_CONTROLLER_BUTTON_B);
  tap(grab_key);
  play(1);
  EXPECT_EQ(devices.player_input_device[0], the_keyboard) << "of two in the same frame, the keyboard should win";
  EXPECT_TRUE(player.key_slap2);
}

TEST_F(DevicePlay, IconsShowTheDeviceInUse) {
  VirtualPad pad;
  take_up(pad);
  EXPECT_EQ(qfn_get_tutorial_icon(bind::player_jump)->sprite, global.spr_gamepadbuttons);
  tap(grab_key);
  play(1);
  EXPECT_EQ(qfn_get_tutorial_icon(bind::player_slap)->str, "X");
}

// A player who runs by a pad, which is then unplugged
struct LostPad : DevicePlay {
  VirtualPad pad;
  LostPad() {
    constexpr int until_mach3 = 90;  // frames
    play(1);
    run_with(pad);
    play(until_mach3);
    pad.unplug();
    // The loss is noticed in this frame, so the tests begin with the world already stopped.
    play(1);
  }
  // Expects x to be his place while the world stood still. He must have come further than one
  // frame carries him, so a single frame of movement is not enough.
  void expect_he_runs_on_from(double x) {
    constexpr double a_frame_at_mach3 = 12;  // pixels
    EXPECT_EQ(player.state, states::mach3);
    EXPECT_GT(player.x, x + a_frame_at_mach3);
  }
  void expect_he_plays_with(int device) {
    EXPECT_FALSE(devices.deactivated);
    EXPECT_TRUE(player.awake());
    EXPECT_EQ(devices.player_input_device[0], device);
  }
  void go_on_with_key(const PcKey& answer) {
    tap(answer);
    play(1);
    expect_he_plays_with(the_keyboard);
  }
};

TEST_F(LostPad, StopsTheWorldUntilEnterIsPressed) {
  const double x = player.x;
  play(3);
  EXPECT_TRUE(devices.deactivated);
  EXPECT_FALSE(player.awake());
  EXPECT_EQ(player.x, x);

  // Both keys stay down. They must not answer the notice, but after Enter they keep him running in
  // place of the lost stick and trigger.
  key(true, SDL_SCANCODE_RIGHT, SDLK_RIGHT);
  key(true, SDL_SCANCODE_LSHIFT, SDLK_LSHIFT);
  play(1);
  EXPECT_TRUE(devices.deactivated) << "keys to run with should not answer the notice";
  go_on_with_key(enter_key);
  play(2);
  expect_he_runs_on_from(x);
}

TEST_F(LostPad, GoesOnAtTheJumpKeyOfThePlayer) { go_on_with_key(jump_key); }
TEST_F(LostPad, GoesOnAtTheJumpKeyOfTheSecondPlayer) { go_on_with_key({SDL_SCANCODE_L, SDLK_l}); }

TEST_F(LostPad, GoesOnWithAPadThatIsPluggedInAgain) {
  const double x = player.x;
  VirtualPad again;
  // Stick and trigger are held before the answer, so that he can run on as soon as the world does.
  run_with(again);
  play(2);
  EXPECT_TRUE(devices.deactivated);
  again.press(SDL_CONTROLLER_BUTTON_START);
  play(1);
  expect_he_plays_with(0);
  play(2);
  expect_he_runs_on_from(x);
}

TEST_F(DevicePlay, APauseOutlastsTheNoticeOfALostPad) {
  VirtualPad pad;
  take_up(pad);
  auto& pause = make<obj_pause>();
  // The pause and the notice each freeze objects, and the notice may wake only what it froze
  // itself. Its end therefore wakes the pause menu, while the player sleeps on until the pause's
  // own thaw.
  Frozen by_the_pause = scr_pause_deactivate_objects(pause);
  pad.unplug();
  play(1);
  EXPECT_FALSE(pause.awake()) << "the player should not choose in a menu that the notice hides";
  tap(enter_key);
  play(1);
  EXPECT_FALSE(devices.deactivated);
  EXPECT_TRUE(pause.awake() && !player.awake());
  thaw(by_the_pause);
  EXPECT_TRUE(player.awake());
}
