#pragma once
// The keys and the pad buttons of the second player. He is parked, but the character select heeds them.

#include "input/globals.h"
#include "input/keys.h"

class Ini;

struct SecondKey {
  const char* name;              // in the options file
  int InputSettings::*key;       // the setting of his key: its name ends in N
  int InputSettings::*button;    // the setting of his pad's button: its name ends in CN
  int Keys::*held = nullptr;     // the field that tells whether it is held; nullptr: there is none
  int Keys::*pressed = nullptr;  // the field that tells whether it was pressed in this frame
};
// The jump's fields are the other way round: see keys.h. The key to shoot can be set, but does nothing.
inline constexpr SecondKey second_keys[] = {
    {"up", &InputSettings::key_upN, &InputSettings::key_upCN, &Keys::key_up, &Keys::key_up2},
    {"down", &InputSettings::key_downN, &InputSettings::key_downCN, &Keys::key_down, &Keys::key_down2},
    {"right", &InputSettings::key_rightN, &InputSettings::key_rightCN, &Keys::key_right, &Keys::key_right2},
    {"left", &InputSettings::key_leftN, &InputSettings::key_leftCN, &Keys::key_left, &Keys::key_left2},
    {"jump", &InputSettings::key_jumpN, &InputSettings::key_jumpCN, &Keys::key_jump2, &Keys::key_jump},
    {"slap", &InputSettings::key_slapN, &InputSettings::key_slapCN, &Keys::key_slap, &Keys::key_slap2},
    {"attack", &InputSettings::key_attackN, &InputSettings::key_attackCN, &Keys::key_attack, &Keys::key_attack2},
    {"shoot", &InputSettings::key_shootN, &InputSettings::key_shootCN},
    {"taunt", &InputSettings::key_tauntN, &InputSettings::key_tauntCN, &Keys::key_taunt, &Keys::key_taunt2},
    {"start", &InputSettings::key_startN, &InputSettings::key_startCN, nullptr, &Keys::key_start},
    {"chainsaw", &InputSettings::key_chainsawN, &InputSettings::key_chainsawCN,
     &Keys::key_chainsaw, &Keys::key_chainsaw2},
};

void scr_initinput2(const Ini& options);    // reads them from the options file
void scr_getinput2(Keys& keys, int state);  // fills his keys; his stick also aims a super jump that `state` prepares
