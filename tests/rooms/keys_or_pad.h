#pragma once
// For rooms that are played twice with the same keys: on the keyboard, and on a pad.

#include <gtest/gtest.h>

#include <map>
#include <string>

struct KeysOrPad : testing::TestWithParam<bool> {
  // The keys as they are, or as the buttons of a pad: "right+jump*20 none" becomes "pad:right+pad:face1*20 pad".
  static std::string as_played(const std::string& keys) {
    static const std::map<std::string, std::string> buttons = {
        {"left", "pad:left"}, {"right", "pad:right"}, {"up", "pad:up"},       {"down", "pad:down"},
        {"jump", "pad:face1"}, {"slap", "pad:face3"},  {"attack", "pad:dash"}, {"none", "pad"}};
    if (!GetParam()) return keys;
    std::string played, name;
    bool in_name = true;  // a key's name ends before what it waits for
    for (char letter : keys + ' ') {
      const bool is_letter = letter >= 'a' && letter <= 'z';
      if (in_name && is_letter) {
        name += letter;
        continue;
      }
      played += (buttons.contains(name) ? buttons.at(name) : name) + letter;
      name.clear();
      in_name = letter == ' ' || letter == '+';
    }
    return played;
  }
  static std::string name(const testing::TestParamInfo<bool>& by) { return by.param ? "Pad" : "Keyboard"; }
};
