#include "input/devices.h"

#include "frame/solids.h"
#include "global.h"
#include "input/icons.h"
#include "menus/pause.h"
#include "player/core/player.h"
#include "tests/person.h"
#include "tests/stage.h"

// From an event of the operating system to the player's moves
struct DevicePlay : Person {
  static TerrainText runway() {
    const std::string room = std::string(80, '.') + '#', wall(82, '#');
    return {wall, '.' + room, '.' + room, '.' + room, '.' + room, '.' + room, 'P' + room, wall};
  }
  Stage s{runway()};
  obj_inputAssigner& devices = make<obj_inputAssigner>();
  obj_player1& player = s.player();
  DevicePlay() { play(2); }
  ~DevicePlay() override { static_cast<Options&>(global) = {}; }

  // Presses any button, which makes the pad the player's device.
  static void take_up(VirtualPad& pad) {
    play(1);
    pad.press(SDL_CONTROLLER_BUTTON_B);
    play(1);
  }
  static void run_with(VirtualPad& pad) {
    pad.push(SDL_CONTROLLER_AXIS_LEFTX, 1);
    pad.push(SDL_CONTROLLER_AXIS_TRIGGERRIGHT, 1);
  }
  static void tap(SDL_Scancode place, SDL_Keycode says) {
    key(true, place, says);
    key(false, place, says);
  }
};

TEST_F(DevicePlay, ATapDuringAHitStopJumpsInTheNextFrame) {
  const double ground = player.y;
  tap(SDL_SCANCODE_Z, SDLK_z);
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

  second.press(SDL_CONTROLLER_BUTTON_A, false);
  first.press(SDL_CONTROLLER_BUTTON_B);
  tap(SDL_SCANCODE_X, SDLK_x);
  play(1);
  EXPECT_EQ(devices.player_input_device[0], the_keyboard) << "of two in the same frame, the keyboard should win";
  EXPECT_TRUE(player.key_slap2);
}

TEST_F(DevicePlay, IconsAndVibrationBelongToTheDeviceInUse) {
  VirtualPad pad;
  take_up(pad);
  EXPECT_EQ(qfn_get_tutorial_icon(bind::player_jump)->sprite, global.spr_gamepadbuttons);
  constexpr double left = 1, right = 0.5, decay = 0.9;
  GamepadSetVibration(0, left, right, decay);
  play(1);
  EXPECT_EQ(pad.low, static_cast<Uint16>(left * decay * 0xFFFF));

  tap(SDL_SCANCODE_X, SDLK_x);
  play(1);
  EXPECT_EQ(qfn_get_tutorial_icon(bind::player_slap)->str, "X");
  EXPECT_EQ(pad.low, 0);
}

// A player who runs by a pad, which is then unplugged
struct LostPad : DevicePlay {
  VirtualPad pad;
  LostPad() {
    play(1);
    run_with(pad);
    play(90);
    pad.unplug();
    play(1);
  }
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
};

TEST_F(LostPad, StopsTheWorldUntilEnterIsPressed) {
  const double x = player.x;
  play(3);
  EXPECT_TRUE(devices.deactivated);
  EXPECT_FALSE(player.awake());
  EXPECT_EQ(player.x, x);

  key(true, SDL_SCANCODE_RIGHT, SDLK_RIGHT);
  key(true, SDL_SCANCODE_LSHIFT, SDLK_LSHIFT);
  play(1);
  EXPECT_TRUE(devices.deactivated);
  tap(SDL_SCANCODE_RETURN, SDLK_RETURN);
  play(1);
  expect_he_plays_with(the_keyboard);
  play(2);
  expect_he_runs_on_from(x);
}

TEST_F(LostPad, GoesOnWithTheKeyboardAtTheJumpKeyOfThePlayer) {
  tap(SDL_SCANCODE_Z, SDLK_z);
  play(1);
  expect_he_plays_with(the_keyboard);
}

// Whoever sits at the keyboard can answer the notice, also by the keys of the player who is parked.
TEST_F(LostPad, GoesOnWithTheKeyboardAtTheJumpKeyOfTheSecondPlayer) {
  tap(SDL_SCANCODE_L, SDLK_l);  // his jump key
  play(1);
  expect_he_plays_with(the_keyboard);
}

TEST_F(LostPad, GoesOnWithAPadThatIsPluggedInAgain) {
  const double x = player.x;
  VirtualPad again;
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
  Frozen by_the_pause = scr_pause_deactivate_objects(pause);
  pad.unplug();
  play(1);
  EXPECT_FALSE(pause.awake()) << "the player should not choose in a menu that the notice hides";
  tap(SDL_SCANCODE_RETURN, SDLK_RETURN);
  play(1);
  EXPECT_FALSE(devices.deactivated);
  EXPECT_TRUE(pause.awake() && !player.awake());
  thaw(by_the_pause);
  EXPECT_TRUE(player.awake());
}

TEST_F(DevicePlay, EachHitShakesThePadInItsOwnWay) {
  VirtualPad pad;
  take_up(pad);
  struct {
    const char* what;
    int state;
    Sprite sprite;
    double strength;
    double decay = 1;        // the share of its strength that each frame leaves
    bool on_string = false;  // somebody holds the player on a string
  } const hits[] = {
      {.what = "hurt", .state = states::hurt, .sprite = player.spr_hurt, .strength = 1, .decay = 0.85},
      {.what = "against a wall", .state = states::bump, .sprite = player.spr_hitwall,
       .strength = 1, .decay = 0.85},
      {.what = "down from a super jump", .state = states::Sjumpland, .sprite = player.spr_idle,
       .strength = 1, .decay = 0.9},
      {.what = "thrown off a string", .state = states::stringfall, .sprite = player.spr_idle,
       .strength = 0.7, .decay = 0.8, .on_string = true},
      {.what = "hurt right after the string", .state = states::hurt, .sprite = player.spr_hurt,
       .strength = 0.7, .decay = 0.8, .on_string = true},
      {.what = "on his feet", .state = states::normal, .sprite = player.spr_idle, .strength = 0},
  };
  for (const auto& hit : hits) {
    player.state = hit.state;
    player.sprite = hit.sprite;
    player.vsp = -5;  // keeps him off the ground
    player.stringid.reset();
    if (hit.on_string) player.stringid = player;  // anybody will do as the holder of the string
    GamepadSetVibration(0, 0.1, 0.1, 0.1);  // must give way to the vibration of the state
    play(1);
    const double after_one = hit.strength * hit.decay, after_two = after_one * hit.decay;
    EXPECT_NEAR(pad.low / 65535.0, after_one, 1e-4) << hit.what;
    play(1);
    EXPECT_NEAR(pad.high / 65535.0, after_two, 1e-4) << hit.what;
  }
}

TEST_F(DevicePlay, AnOptionSwitchesVibrationOff) {
  VirtualPad pad;
  take_up(pad);
  GamepadSetVibration(0, 1, 1, 1);
  play(1);
  EXPECT_EQ(pad.low, 0xFFFF);
  global.option_vibration = false;
  play(1);
  EXPECT_EQ(pad.low, 0);
}

// A player who runs by a pad
struct FeltHits : DevicePlay {
  VirtualPad pad;
  FeltHits() {
    play(1);
    run_with(pad);
  }
  // Waits for the state, and returns how hard the pad shakes then.
  double felt_at(int state) {
    for (int i = 0; i < 300 && player.state != state; ++i) play(1);
    EXPECT_EQ(player.state, state);
    return pad.low / 65535.0;
  }
};

TEST_F(FeltHits, AWallShakesThePad) { EXPECT_NEAR(felt_at(states::bump), 0.85, 1e-4); }

TEST_F(FeltHits, TheCeilingShakesThePadAfterASuperJump) {
  felt_at(states::mach2);
  pad.push(SDL_CONTROLLER_AXIS_LEFTX, 0);
  pad.push(SDL_CONTROLLER_AXIS_LEFTY, -1);
  felt_at(states::Sjumpprep);
  play(30);
  pad.push(SDL_CONTROLLER_AXIS_LEFTY, 0);
  EXPECT_NEAR(felt_at(states::Sjumpland), 0.9, 1e-4);
}

TEST_F(FeltHits, AHurtShakesThePadUntilAKeyIsPressed) {
  play(10);
  player.scr_hurtplayer(make<obj_solid>(player.x + 100, player.y));
  play(1);
  EXPECT_NEAR(felt_at(states::hurt), 0.85, 1e-4);
  tap(SDL_SCANCODE_X, SDLK_x);
  play(1);
  EXPECT_EQ(pad.low, 0);
}
