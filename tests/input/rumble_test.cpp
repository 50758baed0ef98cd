// How a pad shakes when the player is hit or lands hard
#include "frame/solids.h"
#include "global.h"
#include "tests/input/device_play.h"

static void expect_strength(Uint16 motor, double strength, const std::string& when) {
  EXPECT_NEAR(motor / 65535.0, strength, 1e-4) << when;
}

TEST_F(DevicePlay, EachHitShakesThePadInItsOwnWay) {
  VirtualPad pad;
  take_up(pad);
  const struct {
    const char* what;
    int state;
    Sprite sprite;
    double strength;
    double decay = 1;        // the share of its strength that each frame leaves
    bool on_string = false;  // somebody holds the player on a string
  } hits[] = {
      {.what = "hurt", .state = states::hurt, .sprite = player.spr_hurt, .strength = 1, .decay = 0.85},
      {.what = "against a wall", .state = states::bump, .sprite = player.spr_hitwall, .strength = 1, .decay = 0.85},
      {.what = "a hard landing", .state = states::Sjumpland, .sprite = player.spr_idle, .strength = 1, .decay = 0.9},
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
    expect_strength(pad.low, after_one, hit.what);
    play(1);
    expect_strength(pad.high, after_two, hit.what);
  }
}

// A pad that a call has made shake
struct ShakingPad : DevicePlay {
  VirtualPad pad;
  ShakingPad() {
    constexpr double left = 1, right = 0.5, decay = 0.9;
    take_up(pad);
    GamepadSetVibration(0, left, right, decay);
    play(1);
    expect_strength(pad.low, left * decay, "the left motor");
    expect_strength(pad.high, right * decay, "the right motor");
  }
};

TEST_F(ShakingPad, StopsWhenTheKeyboardIsUsed) {
  tap(grab_key);
  play(1);
  EXPECT_EQ(pad.low, 0);
}

TEST_F(ShakingPad, StopsWhenThePlayerSwitchesVibrationOff) {
  global.option_vibration = false;
  play(1);
  EXPECT_EQ(pad.low, 0);
}

// A player who runs by a pad
struct FeltHits : DevicePlay {
  static constexpr double after_a_hit = 0.85, after_a_landing = 0.9;  // the strength that a frame leaves
  VirtualPad pad;
  FeltHits() {
    play(1);
    run_with(pad);
  }
  void wait_for(int state) {
    for (int i = 0; i < 300 && player.state != state; ++i) play(1);
    EXPECT_EQ(player.state, state);
  }
  void expect_at(int state, double strength) {
    wait_for(state);
    expect_strength(pad.low, strength, states::name(state));
  }
};

TEST_F(FeltHits, AWallShakesThePad) { expect_at(states::bump, after_a_hit); }

TEST_F(FeltHits, TheCeilingShakesThePadAfterASuperJump) {
  wait_for(states::mach2);
  pad.push(SDL_CONTROLLER_AXIS_LEFTX, 0);
  pad.push(SDL_CONTROLLER_AXIS_LEFTY, -1);
  wait_for(states::Sjumpprep);
  constexpr int until_ready = 30;  // frames
  play(until_ready);
  pad.push(SDL_CONTROLLER_AXIS_LEFTY, 0);
  expect_at(states::Sjumpland, after_a_landing);
}

TEST_F(FeltHits, AHurtShakesThePadUntilAKeyIsPressed) {
  play(10);
  player.scr_hurtplayer(make<obj_solid>(player.x + 100, player.y));
  play(1);
  expect_at(states::hurt, after_a_hit);
  tap(grab_key);
  play(1);
  EXPECT_EQ(pad.low, 0);
}
