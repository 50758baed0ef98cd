#include "player/core/rumble.h"

#include <optional>

#include "input/devices.h"
#include "player/core/player.h"

struct Rumble {
  double strength;  // of both motors, 0 to 1
  double decay;     // the share that is left after each frame
};
struct StateRumble {
  int state;
  Rumble rumble;
  Sprite Poses::*pose = nullptr;  // the row counts in this pose only
};
// The first row that fits counts. Any other state ends the rumble.
static constexpr StateRumble state_rumbles[] = {
    {states::knightpep, {1, 0.9}, &Poses::spr_knightpepthunder},
    {states::bombpep, {1, 0.9}, &Poses::spr_bombpepend},  // explodes
    {states::bump, {1, 0.85}, &Poses::spr_hitwall},
    {states::Sjumpland, {1, 0.9}},
    {states::fireass, {1, 0.85}},
    {states::hurt, {1, 0.85}},
    {states::freefallland, {1, 0.85}},
    {states::shotgunshoot, {0.9, 0.85}},
    {states::jetpackjump, {0.9, 0.8}},
    {states::firemouth, {0.8, 0.85}},
    {states::Sjump, {0.8, 0.85}},
    {states::tumble, {0.8, 0.8}},
    {states::parry, {0.8, 0.65}},
    {states::ratmountpunch, {0.8, 0.65}},
    {states::antigrav, {0.8, 0.65}},
    {states::bombpep, {0.8, 0.6}},
    {states::chainsaw, {0.8, 0.6}},
    {states::tackle, {0.8, 0.6}},
    {states::Sjumpprep, {0.8, 0.6}},
    {states::bump, {0.8, 0.6}},
    {states::stringfling, {0.7, 0.8}},
    {states::stringjump, {0.7, 0.8}},
    {states::stringfall, {0.7, 0.8}},
    {states::cheesepepstick, {0.4, 0.8}},
    {states::cheesepepstickside, {0.4, 0.8}},
    {states::cheesepepstickup, {0.4, 0.8}},
    {states::barrel, {0.4, 0.65}},
    {states::barrelclimbwall, {0.4, 0.65}},
    {states::barrelslide, {0.4, 0.65}},
    {states::grab, {0.2, 0.8}},
    {states::ratmountclimbwall, {0.2, 0.8}},
};

// For a state that was just entered. Unset: the pad goes on as before.
static std::optional<Rumble> rumble_of(const obj_player& player, int before) {
  constexpr Rumble off_string = {0.7, 0.8}, none = {0, 0};
  if (before == states::stringfall) return off_string;
  for (const auto& [state, rumble, pose] : state_rumbles)
    if (state == player.state && (!pose || player.sprite == player.*pose)) return rumble;
  const bool draws_sword = player.state == states::knightpep;  // and the bolt has not struck him yet
  if (draws_sword) return {};
  return none;
}

void rumble_for_states(obj_inputAssigner& devices) {
  for (auto& player : all<obj_player>()) {
    const int number = player.is<obj_player1>() ? 0 : 1;
    const int before = devices.prevstate[number];
    devices.prevstate[number] = player.state;
    if (player.state == before) continue;
    if (const auto rumble = rumble_of(player, before))
      devices.vibration[number] = {rumble->strength, rumble->strength, rumble->decay};
  }
}
