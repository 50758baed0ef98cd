#include "player/core/rumble.h"

#include "input/devices.h"
#include "player/core/player.h"

struct StateRumble {
  int state;
  double strength;  // of both motors, 0 to 1
  double decay;     // the share that is left after each frame
};
static constexpr StateRumble state_rumbles[] = {
    {states::tumble, 0.8, 0.8},
    {states::fireass, 1, 0.85},
    {states::firemouth, 0.8, 0.85},
    {states::cheesepepstick, 0.4, 0.8},
    {states::cheesepepstickside, 0.4, 0.8},
    {states::cheesepepstickup, 0.4, 0.8},
    {states::bombpep, 0.8, 0.6},
    {states::chainsaw, 0.8, 0.6},
    {states::shotgunshoot, 0.9, 0.85},
    {states::grab, 0.2, 0.8},
    {states::tackle, 0.8, 0.6},
    {states::Sjump, 0.8, 0.85},
    {states::Sjumpprep, 0.8, 0.6},
    {states::bump, 0.8, 0.6},
    {states::hurt, 1, 0.85},
    {states::freefallland, 1, 0.85},
    {states::barrel, 0.4, 0.65},
    {states::barrelclimbwall, 0.4, 0.65},
    {states::barrelslide, 0.4, 0.65},
    {states::Sjumpland, 1, 0.9},
    {states::parry, 0.8, 0.65},
    {states::ratmountclimbwall, 0.2, 0.8},
    {states::stringfling, 0.7, 0.8},
    {states::stringjump, 0.7, 0.8},
    {states::stringfall, 0.7, 0.8},
    {states::jetpackjump, 0.9, 0.8},
    {states::ratmountpunch, 0.8, 0.65},
    {states::antigrav, 0.8, 0.65},
};

// Shakes the pad for a state that was just entered, in place of any other rumble of this frame. Leaving a cheese string
// and a few poses count more than the state.
static void shake_for_state(const obj_player& player, int before, obj_inputAssigner::Motors& motors) {
  const auto shake = [&](double strength, double decay) { motors = {strength, strength, decay}; };
  const auto* row = std::find_if(std::begin(state_rumbles), std::end(state_rumbles),
                                 [&](const StateRumble& one) { return one.state == player.state; });
  if (before == states::stringfall) {
    shake(0.7, 0.8);
  } else if (player.state == states::knightpep) {
    if (player.sprite == player.spr_knightpepthunder) shake(1, 0.9);
  } else if (player.state == states::bombpep && player.sprite == player.spr_bombpepend) {
    shake(1, 0.9);
  } else if (player.state == states::bump && player.sprite == player.spr_hitwall) {
    shake(1, 0.85);
  } else if (row != std::end(state_rumbles)) {
    shake(row->strength, row->decay);
  } else {
    motors.left = motors.right = 0;
  }
}

void rumble_for_states(obj_inputAssigner& devices) {
  for (auto& player : all<obj_player>()) {
    const int number = player.is<obj_player1>() ? 0 : 1;
    const int before = devices.prevstate[number];
    devices.prevstate[number] = player.state;
    if (player.state != before) shake_for_state(player, before, devices.vibration[number]);
  }
}
