#include "player/core/rumble.h"

#include "input/devices.h"
#include "player/core/player.h"

struct Rumble {
  double strength;  // of both motors, 0 to 1
  double decay;     // the share that is left after each frame
};
struct StateRumble {
  int state;
  Rumble rumble;
};
static constexpr StateRumble state_rumbles[] = {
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

static constexpr Rumble none = {0, 0};
static constexpr Rumble off_string = {0.7, 0.8};
static constexpr Rumble thunder = {1, 0.9};
static constexpr Rumble blown_up = {1, 0.9};
static constexpr Rumble against_wall = {1, 0.85};

// For a state that was just entered. The end of a swing on a string and a few poses count more than the state.
static Rumble rumble_of(const obj_player& player, int before) {
  if (before == states::stringfall) return off_string;
  if (player.state == states::knightpep) return thunder;
  if (player.state == states::bombpep && player.sprite == player.spr_bombpepend) return blown_up;
  if (player.state == states::bump && player.sprite == player.spr_hitwall) return against_wall;
  for (const auto& [state, rumble] : state_rumbles)
    if (state == player.state) return rumble;
  return none;
}

// Until the bolt strikes a new knight, the pad keeps the rumble of the move in which he drew the sword. Off a string it
// does not wait.
static bool awaits_thunder(const obj_player& player, int before) {
  return player.state == states::knightpep && player.sprite != player.spr_knightpepthunder &&
         before != states::stringfall;
}

void rumble_for_states(obj_inputAssigner& devices) {
  for (auto& player : all<obj_player>()) {
    const int number = player.is<obj_player1>() ? 0 : 1;
    const int before = devices.prevstate[number];
    devices.prevstate[number] = player.state;
    if (player.state == before || awaits_thunder(player, before)) continue;
    const auto [strength, decay] = rumble_of(player, before);
    devices.vibration[number] = {strength, strength, decay};
  }
}
