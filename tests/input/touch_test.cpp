#include "input/touch.h"

#include "devtools/console.h"
#include "engine/room.h"
#include "frame/savesystem.h"
#include "global.h"
#include "input/bindings.h"
#include "input/devices.h"
#include "menus/options/touch_editor.h"
#include "sprites.h"
#include "tests/person.h"
#include "tests/stage.h"

// Fingers on a screen of 960 x 540
struct Touching : Person {
  Stage s{{"...........", "...........", "P..........", "###########"}};
  obj_player1& player = s.player();
  obj_inputAssigner& devices = make<obj_inputAssigner>();
  obj_touch* layer = &make<obj_touch>();

  static constexpr Point jump_button{845, 430}, dash{745, 340}, console_button{830, 50}, nowhere{600, 50};
  static constexpr Point right{230, 400}, left{60, 400}, middle{145, 400}, up_left{50, 300};  // on the joystick

  Touching() {
    savesystem();
    play(1);
    EXPECT_FALSE(layer->visible);
    tap(nowhere);
    play(2);
    EXPECT_TRUE(layer->visible);
  }
  ~Touching() override { scr_initinput(Ini()); }

  static void finger_at(Uint32 type, int finger, Point at) {
    Person::finger(type, finger, static_cast<float>(at.x / 960), static_cast<float>(at.y / 540));
  }
  static void put(int finger, Point at) { finger_at(SDL_FINGERDOWN, finger, at); }
  static void slide(int finger, Point to) { finger_at(SDL_FINGERMOTION, finger, to); }
  static void lift(int finger, Point at = {}) { finger_at(SDL_FINGERUP, finger, at); }
  static void tap(Point at) {
    put(9, at);
    lift(9, at);
  }
};

TEST_F(Touching, ThreeFingersRunAndJump) {
  const double x = player.x, y = player.y;
  put(1, right);
  put(2, dash);
  play(1);
  EXPECT_TRUE(player.key_attack);
  EXPECT_TRUE(player.key_right);
  EXPECT_FALSE(player.key_up);
  EXPECT_FALSE(player.key_down);
  put(3, jump_button);
  play(10);
  EXPECT_GT(player.x, x + 50);
  EXPECT_LT(player.y, y);
  EXPECT_FALSE(player.key_jump);  // the finger presses only once
  lift(1);
  lift(2);
  lift(3);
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
  scr_initinput(Ini("[Input]\nplayer_jump=\"0,87,\"\nplayer_taunt=\"0,90,\"\n"));  // jump on W, taunt on Z
  tap(jump_button);
  play(1);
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
  key(true, SDL_SCANCODE_A, SDLK_a);
  play(1);
  EXPECT_EQ(shown(bind::player_jump), spr_tutorialkey);
}

TEST_F(Touching, TheConsolesButtonAsksForACommand) {
  make<obj_debugcontroller>();
  layer->debugbutton = true;
  play(1);
  tap(console_button);
  play(1);
  EXPECT_TRUE(input::open_question());
}

TEST_F(Touching, AFingerHeldThroughADoorIsNoSecondPress) {
  put(1, jump_button);
  play(2);
  restart_room();
  for (int frame = 0; frame < 3; ++frame) {
    play(1);
    EXPECT_FALSE(player.key_jump) << "pressed in frame " << frame;
    EXPECT_TRUE(player.key_jump2) << "not held in frame " << frame;
  }
  lift(1);
}

TEST_F(Touching, TheDashButtonCanSwitchRunningOnAndOff) {
  layer->shiftlock = true;
  for (bool held : {true, false, true}) {
    tap(dash);
    play(3);
    EXPECT_EQ(player.key_attack, held);
  }
  layer->shiftlock = false;
  play(2);
  EXPECT_FALSE(player.key_attack);
}

TEST_F(Touching, APadHidesTheControlsUntilTheNextTouch) {
  VirtualPad pad;
  play(1);
  pad.press(SDL_CONTROLLER_BUTTON_B);
  play(1);
  EXPECT_TRUE(layer->isoncontroller);
  tap(jump_button);
  play(1);
  EXPECT_FALSE(layer->isoncontroller);
  EXPECT_TRUE(player.key_jump);
}

TEST_F(Touching, TheNoticeOfALostPadHidesTheControls) {
  VirtualPad pad;
  play(1);
  pad.press(SDL_CONTROLLER_BUTTON_X);
  play(1);
  pad.unplug();
  play(1);
  tap(jump_button);
  play(1);
  EXPECT_TRUE(devices.deactivated) << "a touch should not answer the notice";
}

// ---- Where the controls lie ----------------------------------------------------------------------

struct TouchFile : testing::Test {
  Stage s{{"P..", "###"}};
  ~TouchFile() override {
    draw::resize(960, 540);
    s.run(1);
  }

  static TouchPlaces places_for(double width, double height) {
    TouchPlaces places;
    places.fit(width, height);
    return places;
  }
  static obj_touch& with(const std::string& file) {
    files::write(files::save_folder() / "touch.ini", file);
    return make<obj_touch>();
  }
  static Ini written() {
    files::finish();
    return Ini(files::read(files::save_folder() / "touch.ini").text);
  }
};

TEST_F(TouchFile, ImpossibleValuesFallBackToTheirDefault) {
  const obj_touch& layer = with(
      "[CONFIG]\nzx=\"500\"\nzy=\"abc\"\nbutton_scale=\"0\"\njoy_scale=\"1e9\"\nblending=\"0.7\"\nskin=\"3\"\n");
  EXPECT_EQ(layer.zx, 500);
  EXPECT_EQ(layer.zy, places_for(960, 540).zy);
  EXPECT_EQ(layer.button_scale, 3.3);
  EXPECT_EQ(layer.joy_scale, 3.3);
  EXPECT_EQ(layer.blending, 0.7);
  EXPECT_EQ(layer.skinselect, 4) << "an odd number is no skin, so the first choice should stay";
}

TEST_F(TouchFile, ControlsThatNobodyHasMovedFollowThePicturesSize) {
  const obj_touch& layer = with("");
  s.run(1);
  draw::resize(1280, 720);
  s.run(2);
  EXPECT_EQ(layer.zx, places_for(1280, 720).zx);
}

struct DraggedButton : TouchFile {
  obj_touch& layer = with("");
  bool closed_too_early = false;
  DraggedButton() { drag_and_wait(); }

  // Drags the jump button, and waits for the editor to close.
  void drag_and_wait() {
    s.run(1);
    make<obj_toucheditor>();
    const float on_button_x = static_cast<float>(layer.zx) + 10, on_button_y = static_cast<float>(layer.zy) + 10;
    s.person.touches[0] = {.down = true, .x = on_button_x, .y = on_button_y};
    s.run(1);
    s.person.touches[0] = {.down = true, .x = 500, .y = 300};
    s.run(1);
    s.person.touches[0].down = false;
    constexpr int countdown = 160;  // frames until the editor closes
    s.run(countdown);
    closed_too_early = !exists<obj_toucheditor>();
    s.run(1);
  }
  void expect_it_where_it_was_dropped() const {
    constexpr double beside_finger = 16;
    EXPECT_NEAR(layer.zx, 500 - touch_pieces[0].grip.x * layer.button_scale + beside_finger, 1e-9);
  }
};

TEST_F(DraggedButton, ClosesTheEditorWhenTheCountdownEnds) {
  EXPECT_FALSE(closed_too_early);
  EXPECT_FALSE(exists<obj_toucheditor>());
  EXPECT_FALSE(layer.vuskeditv2) << "the controls should work again";
}

TEST_F(DraggedButton, IsSavedAndKeepsItsPlaceInAPictureOfAnotherSize) {
  expect_it_where_it_was_dropped();
  EXPECT_EQ(written().number("CONFIG", "zx"), layer.zx);
  draw::resize(1280, 720);
  s.run(2);
  expect_it_where_it_was_dropped();
}

TEST_F(TouchFile, AResetIsSavedWhenItsPageIsLeft) {
  // A reset puts the controls 10 pixels below the places that they have at first.
  const TouchPlaces a_little_lower = places_for(960, 540 + 10);
  obj_touch& layer = with("[CONFIG]\nzx=\"100\"\nshiftlock=\"1\"\n");
  layer.reset = true;
  s.run(1);
  EXPECT_EQ(written().number("CONFIG", "zx"), 100);
  EXPECT_FALSE(written().flag("CONFIG", "shiftlock", true));
  layer.goback = true;
  s.run(1);
  EXPECT_EQ(written().number("CONFIG", "zx"), a_little_lower.zx);
  EXPECT_EQ(written().number("CONFIG", "zy"), a_little_lower.zy);
  EXPECT_EQ(written().number("CONFIG", "blending"), 0.5);

  remove(layer);
  const obj_touch& at_the_next_start = make<obj_touch>();
  s.run(2);
  EXPECT_EQ(at_the_next_start.zy, a_little_lower.zy);
}
