#pragma once
// The keys and the pad buttons of the second player. He is parked, but the character select heeds them.

#include "input/globals.h"
#include "input/keys.h"

class Ini;

struct SecondKey {
  const char* name;            // in the options file
  int InputSettings::*key;     // ends in N
  int InputSettings::*button;  // ends in CN, of his pad
};
inline constexpr SecondKey second_keys[] = {
    {"up", &InputSettings::key_upN, &InputSettings::key_upCN},
    {"down", &InputSettings::key_downN, &InputSettings::key_downCN},
    {"right", &InputSettings::key_rightN, &InputSettings::key_rightCN},
    {"left", &InputSettings::key_leftN, &InputSettings::key_leftCN},
    {"jump", &InputSettings::key_jumpN, &InputSettings::key_jumpCN},
    {"slap", &InputSettings::key_slapN, &InputSettings::key_slapCN},
    {"attack", &InputSettings::key_attackN, &InputSettings::key_attackCN},
    {"shoot", &InputSettings::key_shootN, &InputSettings::key_shootCN},
    {"taunt", &InputSettings::key_tauntN, &InputSettings::key_tauntCN},
    {"start", &InputSettings::key_startN, &InputSettings::key_startCN},
    {"chainsaw", &InputSettings::key_chainsawN, &InputSettings::key_chainsawCN},
};

void scr_initinput2(const Ini& options);    // reads them from the options file
void scr_getinput2(Keys& keys, int state);  // fills his keys; his stick also aims a super jump that `state` prepares
