/*
 * Plays with simulated fingers and checks what reaches the player's key fields. The tests send SDL
 * finger events through `Person` in screen pixels, let the game run some frames with `play()`, and
 * then read the fields or ask the touch layer and the input assigner for their state. The
 * constructor taps an empty spot first, so a test body starts with the controls in view. Events
 * only wait until frames are played, so a `play()` has to stand between a touch and its check.
 */
#include "input/touch.h"

#include "devtools/console.h"
#include "engine/room.h"
#include "frame/savesystem.h"
#include "global.h"
#include "input/bindings.h"
#include "input/devices.h"
#include "sprites.h"
#include "tests/person.h"
#include "tests/stage.h"

// Fingers on the screen. A first tap has brought up the controls.
struct Touching : Person {
  Stage s{{"...........", "...........", "P..........", "###########"}};
  // The stage must be declared before these members, as they are initialised in this order and use
  // it.
  obj_player1& player = s.player();
  obj_inputAssigner& devices = make<obj_inputAssigner>();
  obj_touch& layer = make<obj_touch>();

  static constexpr Point jump_button{845, 430}, dash_button{745, 340}, console_button{830, 50}, nowhere{600, 50};
  static constexpr Point right{230, 400}, left{60, 400}, middle{145, 400}, up_left{50, 300};  // on the joystick

  Touching() {
    savesystem();
    play(1);
    EXPECT_FALSE(layer.visible);
    tap(nowhere);
    play(2);
    EXPECT_TRUE(layer.visible);
  }
  // A test may bind other keys. Reading settings without entries keeps those bindings from
  // reaching the next test.
  ~Touching() override { scr_initinput(Ini()); }

  static void finger_at(Uint32 type, int finger, Point at) {
    // SDL reports a finger's place as a fraction of the window, so pixels are divided by the size
    // of the screen.
    Person::finger(type, finger, static_cast<float>(at.x / screen_width), static_cast<float>(at.y / screen_height));
  }
  static void put(int finger, Point at) { finger_at(SDL_FINGERDOWN, finger, at); }
  static void slide(int finger, Point to) { finger_at(SDL_FINGERMOTION, finger, to); }
  // Without a point the finger lifts at the corner (0, 0). Such a test relies on the finger's
  // number, not on where it leaves the screen.
  static void lift(int finger, Point at = {}) { finger_at(SDL_FINGERUP, finger, at); }
  // Press and release both arrive before the next frame, and the tests still expect that frame to
  // see the press.
  static void tap(Point at) {
    put(9, at);  // a finger that no test puts down itself
    lift(9, at);
  }
};

TEST_F(Touching, ThreeFingersRunAndJump) {
  const double x = player.x, y = player.y;
  put(1, right);
  put(2, dash_button);
  play(1);
  EXPECT_TRUE(player.key_attack);
  EXPECT_TRUE(player.key_right);
  EXPECT_FALSE(player.key_up);
  EXPECT_FALSE(player.key_down);
  put(3, jump_button);
  play(10);
  EXPECT_GT(player.x, x + 50);
  // Heights grow downwards, so a smaller y means that he is in the air.
  EXPECT_LT(player.y, y);
  EXPECT_FALSE(player.key_jump);  // the finger presses only once
  for (int finger : {1, 2, 3}) lift(finger);
  play(1);
  EXPECT_FALSE(player.key_right);
  EXPECT_FALSE(player.key_jump2);
  EXPECT_FALSE(player.key_attack);
}

TEST_F(Touching, AFingerThatSlidesOverTheJoystickSteers) {
  put(1, right);
  play(1);
  slide(1, left);
  play(1);
  // `key_left` counts as -1 and `key_right` as 1, so the sum is the direction: -1 for left, 0 for
  // standing still.
  EXPECT_EQ(player.key_left + player.key_right, -1);
  slide(1, middle);
  play(1);
  EXPECT_EQ(player.key_left + player.key_right, 0);
  slide(1, up_left);
  play(1);
  EXPECT_TRUE(player.key_left);
  EXPECT_TRUE(player.key_up);
  lift(1);
  play(1);
  EXPECT_FALSE(player.key_left);
}

TEST_F(Touching, AButtonDoesWhatItShowsWhateverKeysAreBound) {
  // 87 is the code of W and 90 that of Z.
  constexpr const char* jump_on_w_and_taunt_on_z = "[Input]\nplayer_jump=\"0,87,\"\nplayer_taunt=\"0,90,\"\n";
  scr_initinput(Ini(jump_on_w_and_taunt_on_z));
  tap(jump_button);
  play(1);
  // The jump button shows a Z, which is bound to the taunt here. A button that merely sent its key
  // would make the player taunt.
  EXPECT_TRUE(player.key_jump);
  EXPECT_FALSE(player.key_taunt2);
  EXPECT_TRUE(input::pressed('Z'));  // for code that waits for any key
  EXPECT_EQ(devices.player_input_device[0], the_keyboard);
}

TEST_F(Touching, TextsShowTheButtonsOnTheScreenUntilAKeyIsPressed) {
  const auto shown = [](bind::Name binding) { return qfn_get_tutorial_icon(binding)->sprite; };
  tap(jump_button);
  play(1);
  EXPECT_EQ(shown(bind::player_jump), spr_z_button);
  EXPECT_EQ(shown(bind::player_attack), spr_S_button);
  EXPECT_EQ(shown(bind::menu_back), spr_x_button);
  EXPECT_EQ(shown(bind::menu_start), spr_esc_button);
  EXPECT_EQ(shown(bind::player_left), global.spr_joystick);
  const auto reset = qfn_get_tutorial_icon(bind::menu_reset_binds);
  // An assertion, because the next line reads through the pointer.
  ASSERT_TRUE(reset) << "a key without a button on the screen should show, too";
  EXPECT_EQ(reset->str, "F1");
  key(true, SDL_SCANCODE_A, SDLK_a);
  play(1);
  EXPECT_EQ(shown(bind::player_jump), spr_tutorialkey);
}

TEST_F(Touching, TheConsolesButtonAsksForACommand) {
  make<obj_debugcontroller>();
  layer.debugbutton = true;
  play(1);
  tap(console_button);
  play(1);
  EXPECT_TRUE(input::open_question());
}

TEST_F(Touching, AFingerHeldThroughADoorIsNoSecondPress) {
  put(1, jump_button);
  play(2);
  restart_room();
  // Several frames are checked, as a false second press might come later than the first frame of
  // the new room.
  for (int frame = 0; frame < 3; ++frame) {
    play(1);
    EXPECT_FALSE(player.key_jump) << "pressed in frame " << frame;
    EXPECT_TRUE(player.key_jump2) << "not held in frame " << frame;
  }
  lift(1);
}

TEST_F(Touching, AFingerThatResetsTheControlsPressesOnlyOnce) {
  put(1, jump_button);
  play(1);
  EXPECT_TRUE(player.key_jump);
  // The finger stays down while the bindings are read again, so the game must remember that its
  // press has been counted.
  scr_initinput(Ini());
  play(1);
  EXPECT_FALSE(player.key_jump);
  EXPECT_TRUE(player.key_jump2);
  lift(1);
}

TEST_F(Touching, TheDashButtonCanSwitchRunningOnAndOff) {
  layer.shiftlock = true;
  for (int taps = 1; taps <= 3; ++taps) {
    tap(dash_button);
    play(3);
    // The finger has already left, so only the lock can keep the key down. Odd taps switch it on
    // and even ones off: 1, 0, 1. The loop ends with running on, which gives the check after the
    // lock's removal something to switch off.
    EXPECT_EQ(player.key_attack, taps % 2) << "after " << taps << " taps";
  }
  layer.shiftlock = false;
  play(2);
  EXPECT_FALSE(player.key_attack);
}

TEST_F(Touching, APadHidesTheControlsUntilTheNextTouch) {
  VirtualPad pad;
  play(1);
  pad.press(SDL_CONTROLLER_BUTTON_B);
  play(1);
  EXPECT_TRUE(layer.isoncontroller);
  // This tap only brings the controls back. The second one, after a frame with the controls in
  // view, is the one that jumps.
  tap(jump_button);
  play(1);
  EXPECT_FALSE(layer.isoncontroller);
  EXPECT_FALSE(player.key_jump) << "a hidden button should not be pressed";
  play(1);
  tap(jump_button);
  play(1);
  EXPECT_TRUE(player.key_jump);
}

TEST_F(Touching, TheNoticeOfALostPadHidesTheControls) {
  VirtualPad pad;
  play(1);
  pad.press(SDL_CONTROLLER_BUTTON_X);
  play(1);
  pad.unplug();
  play(1);
  EXPECT_FALSE(layer.awake());
  // The tap lands where the jump button would be, but the layer sleeps and the notice has to stay.
  tap(jump_button);
  play(1);
  EXPECT_TRUE(devices.deactivated) << "a touch should not answer the notice";
}
