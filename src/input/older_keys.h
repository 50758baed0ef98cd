/*
 * Ties each move's name in the options to the settings that hold the first player's key, the
 * second player's key and his pad button. scr_initinput2 takes these settings from the options,
 * and has to run before scr_getinput2 can turn them into the fields of a Keys.
 */
#pragma once
// Keys as an earlier edition had them: one for each move. The second player, who is parked, still plays
// with his.

#include "input/globals.h"
#include "input/keys.h"

class Ini;

struct OlderKey {
  const char *name, *label;
  int InputSettings::*first, InputSettings::*second, InputSettings::*second_pad;
};
// The rows hold pointers to members, so they work on any InputSettings, be it the one in use or a
// fresh one with defaults. The chainsaw has no label, so code that shows labels has to allow for
// nullptr.
inline constexpr OlderKey older_keys[] = {
    {"up", "control_up", &InputSettings::key_up, &InputSettings::key_upN, &InputSettings::key_upCN},
    {"down", "control_down", &InputSettings::key_down, &InputSettings::key_downN, &InputSettings::key_downCN},
    {"right", "control_right", &InputSettings::key_right, &InputSettings::key_rightN, &InputSettings::key_rightCN},
    {"left", "control_left", &InputSettings::key_left, &InputSettings::key_leftN, &InputSettings::key_leftCN},
    {"jump", "control_jump", &InputSettings::key_jump, &InputSettings::key_jumpN, &InputSettings::key_jumpCN},
    {"slap", "control_slap", &InputSettings::key_slap, &InputSettings::key_slapN, &InputSettings::key_slapCN},
    {"attack", "control_attack", &InputSettings::key_attack, &InputSettings::key_attackN, &InputSettings::key_attackCN},
    {"shoot", "control_shoot", &InputSettings::key_shoot, &InputSettings::key_shootN, &InputSettings::key_shootCN},
    {"taunt", "control_taunt", &InputSettings::key_taunt, &InputSettings::key_tauntN, &InputSettings::key_tauntCN},
    {"start", "control_pause", &InputSettings::key_start, &InputSettings::key_startN, &InputSettings::key_startCN},
    {"chainsaw", nullptr, &InputSettings::key_chainsaw, &InputSettings::key_chainsawN, &InputSettings::key_chainsawCN},
};

void scr_initinput2(const Ini& options);
void scr_getinput2(Keys& keys, int state);
