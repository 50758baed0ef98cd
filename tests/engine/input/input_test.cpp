/*
 * Follows input on two paths. The FromTheSystem tests send SDL events or move virtual pads, call
 * next_frame to turn what has arrived into the state of one frame, and then ask the input
 * functions about it. The Input tests skip the system and hand a Snapshot to input::set, which
 * stands for one frame. Whether something is pressed or released depends on the frame before, so
 * the order of these calls matters.
 */
#include "engine/input.h"

#include "engine/draw.h"
#include "tests/log_book.h"
#include "tests/person.h"

// From an event of the operating system to what the next frame sees of it.
struct FromTheSystem : Person {
  // A key has a place on the keyboard, which stays the same, and a label, which depends on the
  // layout.
  struct Key {
    SDL_Scancode place;
    SDL_Keycode label;
  };
  static constexpr Key z{SDL_SCANCODE_Z, SDLK_z};
  static constexpr Key left_shift{SDL_SCANCODE_LSHIFT, SDLK_LSHIFT}, right_shift{SDL_SCANCODE_RSHIFT, SDLK_RSHIFT};
  static void press(Key one) { key(true, one.place, one.label); }
  static void let_go(Key one) { key(false, one.place, one.label); }
};

TEST_F(FromTheSystem, ATapBetweenTwoFramesIsOnePress) {
  press(z);
  platform::take_events();  // a hit-stop: pictures go on, frames do not
  let_go(z);
  next_frame();
  // Press and release both came before this frame. The release is held back until the next one, or
  // the tap would never be seen as down.
  EXPECT_TRUE(input::down('Z'));
  EXPECT_TRUE(input::pressed('Z'));
  EXPECT_FALSE(input::released('Z'));
  EXPECT_EQ(input::last_key(), 'Z');
  next_frame();
  EXPECT_FALSE(input::down('Z'));
  EXPECT_FALSE(input::pressed('Z'));
  EXPECT_TRUE(input::released('Z'));
  next_frame();
  EXPECT_FALSE(input::released('Z'));
}

TEST_F(FromTheSystem, AKeyCountsByItsLabelOrElseByItsPlace) {
  constexpr int minus = 189;
  // A label that has a code decides, as with the German Z at the place of Y. A label without one,
  // such as ζ or ß, leaves it to the place.
  const struct {
    const char* name;
    Key key;
    int code;
  } keys[] = {
      {"German Z", {SDL_SCANCODE_Y, SDLK_z}, 'Z'},
      {"Greek zeta", {SDL_SCANCODE_Z, U'ζ'}, 'Z'},
      {"French 1, which says &", {SDL_SCANCODE_1, SDLK_AMPERSAND}, '1'},
      {"German sharp s", {SDL_SCANCODE_MINUS, U'ß'}, minus},
      {"left Shift", left_shift, key::shift},
      {"right Shift", right_shift, key::shift},
      {"F12", {SDL_SCANCODE_F12, SDLK_F12}, key::f12},
      {"7 on the number pad", {SDL_SCANCODE_KP_7, SDLK_KP_7}, key::pad_0 + 7},
  };
  for (const auto& one : keys) {
    press(one.key);
    next_frame();
    EXPECT_TRUE(input::pressed(one.code)) << one.name;
    let_go(one.key);
    next_frame();
    EXPECT_TRUE(input::released(one.code)) << one.name;
  }
}

TEST_F(FromTheSystem, AKeyComesUpAlsoAfterAChangeOfTheKeyboardLayout) {
  constexpr Key german{SDL_SCANCODE_Y, SDLK_z}, english{SDL_SCANCODE_Y, SDLK_y};  // one key in two layouts
  press(german);
  SDL_Event repeat{.key = {.type = SDL_KEYDOWN, .repeat = 1}};
  // The held key repeats with its new label y and also comes up with it, so only the place can
  // tell that Z has to end.
  repeat.key.keysym = {.scancode = english.place, .sym = english.label};
  SDL_PushEvent(&repeat);
  let_go(english);
  next_frame();
  EXPECT_TRUE(input::down('Z'));
  next_frame();
  EXPECT_FALSE(input::down('Z'));
}

TEST_F(FromTheSystem, ShiftIsDownUntilBothShiftsAreUp) {
  press(left_shift);
  press(right_shift);
  let_go(left_shift);
  // The first frame shows the presses and may hold a release back; only the second would show
  // Shift coming up.
  next_frame();
  next_frame();
  EXPECT_TRUE(input::down(key::shift));
  let_go(right_shift);
  next_frame();
  EXPECT_FALSE(input::down(key::shift));
}

TEST_F(FromTheSystem, AWindowWithoutFocusHoldsNoKey) {
  press({SDL_SCANCODE_RIGHT, SDLK_RIGHT});
  next_frame();
  // The test sends no key-up event, so the loss of focus itself has to release the key.
  lose_focus();
  next_frame();
  EXPECT_TRUE(input::released(key::right));
  EXPECT_FALSE(input::down(key::right));
}

TEST_F(FromTheSystem, FingersKeepTheirPlaceAndCrossTheBlackBars) {
  // A window of 960 x 540 that shows the picture at half its size, from a quarter to three quarters of its sides
  draw::set_fit({.scale_x = 0.5, .scale_y = 0.5});
  constexpr SDL_FingerID first = 11, second = 12;
  finger(SDL_FINGERDOWN, first, 0.25f, 0.25f);
  finger(SDL_FINGERDOWN, second, 0.5f, 0.5f);
  next_frame();
  finger(SDL_FINGERUP, first, 0.25f, 0.25f);
  finger(SDL_FINGERMOTION, second, 0.75f, 0.5f);
  const input::Snapshot& now = next_frame();
  // The fit is shared, so it is put back for later tests; the snapshot already has its places.
  draw::set_fit({});
  EXPECT_TRUE(now.touches[0].went_up);
  EXPECT_FALSE(now.touches[0].down);
  EXPECT_TRUE(now.touches[1].down);
  EXPECT_FALSE(now.touches[1].went_down);
  EXPECT_EQ(now.touches[0].x, 0);
  EXPECT_EQ(now.touches[1].x, screen_width);
}

TEST_F(FromTheSystem, TypedTextWaitsUntilItIsTaken) {
  const std::string text = "player_room tower_1 été A";
  type(text);
  type(text);  // two of them are more than one frame can carry
  press({SDL_SCANCODE_BACKSPACE, SDLK_BACKSPACE});
  std::string seen;
  for (int i = 0; i < 4; ++i) {
    next_frame();
    input::type_into(seen);
  }
  // The Backspace came after the text, so it waits behind it and takes just the last A, which is
  // one byte long.
  EXPECT_EQ(seen, text + text.substr(0, text.size() - 1));
}

TEST_F(FromTheSystem, APadKeepsItsSlotWhenAnotherLeaves) {
  VirtualPad first, second;
  next_frame();
  ASSERT_TRUE(input::pad_connected(0) && input::pad_connected(1));
  second.press(SDL_CONTROLLER_BUTTON_A);
  first.unplug();
  next_frame();
  EXPECT_FALSE(input::pad_connected(0));
  EXPECT_TRUE(input::pad_pressed(1, pad::face1));
  // The new pad takes the slot that the first has left, while the second's button stays down in
  // slot 1.
  VirtualPad third;
  next_frame();
  EXPECT_TRUE(input::pad_connected(0));
  EXPECT_TRUE(input::pad_down(1, pad::face1));
  EXPECT_FALSE(input::pad_down(0, pad::face1));
}

TEST_F(FromTheSystem, EightPadsPlayAndANinthDoesNot) {
  std::array<VirtualPad, pad::slots + 1> pads;
  next_frame();
  for (int slot = 0; slot < pad::slots; ++slot) EXPECT_TRUE(input::pad_connected(slot)) << slot;
  // The ninth pad's press must not turn up in another pad's slot.
  pads.back().press(SDL_CONTROLLER_BUTTON_A);
  next_frame();
  for (int slot = 0; slot < pad::slots; ++slot) EXPECT_FALSE(input::pad_pressed(slot, pad::face1)) << slot;
}

TEST_F(FromTheSystem, AnUnknownJoystickIsReportedAndTakesNoSlot) {
  const LogBook log;
  constexpr int axes = 2, buttons = 3, hats = 0;
  const int strange = SDL_JoystickAttachVirtual(SDL_JOYSTICK_TYPE_THROTTLE, axes, buttons, hats);
  next_frame();
  SDL_JoystickDetachVirtual(strange);
  EXPECT_NE(log.text().find("no button layout is known for the joystick"), std::string::npos) << log.text();
  EXPECT_FALSE(input::pad_connected(0));
}

TEST_F(FromTheSystem, AStickRestsInsideItsDeadZone) {
  VirtualPad one;
  next_frame();
  input::set_dead_zone(0, 0.4);
  one.push(SDL_CONTROLLER_AXIS_LEFTX, 0.39);
  // Each axis has its dead zone for itself: x stays 0 although the stick is pushed all the way
  // along y.
  one.push(SDL_CONTROLLER_AXIS_LEFTY, -1);
  next_frame();
  EXPECT_EQ(input::pad_axis(0, pad::left_x), 0);
  EXPECT_EQ(input::pad_axis(0, pad::left_y), -1);
}

// A trigger is pressed from 0.35 of its way on, and let go only below 0.2.
TEST_F(FromTheSystem, AHalfHeldTriggerIsPressedOnce) {
  VirtualPad one;
  next_frame();
  int presses = 0;
  // 0.4 is past 0.35 and counts as the press; 0.3 and 0.25 stay above 0.2, so the trigger does not
  // come up in between. With 0.35 as the only limit, there would be three presses.
  for (double way : {0.3, 0.4, 0.3, 0.4, 0.25, 0.5}) {
    one.push(SDL_CONTROLLER_AXIS_TRIGGERRIGHT, way * 2 - 1);  // a virtual trigger goes from -1 to 1
    next_frame();
    presses += input::pad_pressed(0, pad::trigger_right);
  }
  EXPECT_EQ(presses, 1);
}

TEST_F(FromTheSystem, RumbleReachesThePadAndEnds) {
  VirtualPad one;
  next_frame();
  input::rumble(0, 1, 0.5);
  next_frame();
  EXPECT_EQ(one.low, 0xFFFF);
  // 0.5 * 65535 is 32767.5, cut to 0x7FFF.
  EXPECT_EQ(one.high, 0x7FFF);
  input::rumble(0, 0, 0);
  next_frame();
  EXPECT_EQ(one.low + one.high, 0);
}

// ---- What code does with a frame's input ---------------------------------------------------------

static input::Snapshot pressing(int key) {
  input::Snapshot snapshot;
  snapshot.down[key] = snapshot.went_down[key] = true;
  return snapshot;
}

TEST(Input, AUsedPressIsNotSeenAgain) {
  input::set(pressing(key::enter));
  input::use(key::enter);
  EXPECT_FALSE(input::pressed(key::enter));
  EXPECT_FALSE(input::any_pressed());
  // Only the press is used up; the key still counts as held.
  EXPECT_TRUE(input::down(key::enter));
}

TEST(Input, CodeCanHoldAKeyDown) {
  std::bitset<256> shift;
  shift[key::shift] = true;
  input::hold_keys(shift);
  EXPECT_TRUE(input::pressed(key::shift));
  // This begins the next frame with the person's keys alone, so hold_keys has to add its own again
  // in each frame.
  input::set({});
  EXPECT_FALSE(input::down(key::shift));  // before `hold_keys`, only the person's keys are down
  input::hold_keys(shift);
  EXPECT_TRUE(input::down(key::shift));
  EXPECT_FALSE(input::pressed(key::shift)) << "a key that stays down is not pressed again";
  input::set({});
  input::hold_keys({});
  EXPECT_TRUE(input::released(key::shift));
}

TEST(Input, ATextQuestionTakesAllKeysUntilItIsAnswered) {
  const int question = input::ask_text("Enter debug command.", "noc");
  input::Snapshot typing = pressing('L');
  // After the given text noc, an i is typed and erased again, then lip follows, which makes
  // noclip.
  typing.typed = {'i', '\b', 'l', 'i', 'p'};
  input::set(typing);
  EXPECT_FALSE(input::pressed('L'));
  std::string another;
  input::type_into(another);
  EXPECT_EQ(another, "");
  EXPECT_FALSE(input::take_answer(question));
  input::set(pressing(key::enter));
  // The Enter that ends the question belongs to it too, so other code does not see it as a press.
  EXPECT_FALSE(input::pressed(key::enter));
  const auto answer = input::take_answer(question);
  ASSERT_TRUE(answer);
  EXPECT_TRUE(answer->confirmed);
  EXPECT_EQ(answer->text, "noclip");
  input::set(pressing('L'));
  EXPECT_TRUE(input::pressed('L'));
}
