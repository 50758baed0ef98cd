#pragma once
// For rooms that are played twice with the same keys: on the keyboard, and on a pad.

#include <gtest/gtest.h>

#include <regex>
#include <string>
#include <utility>

#include "frame/utilities.h"

struct KeysOrPad : testing::TestWithParam<bool> {
  // The keys as they are, or as the buttons of a pad: "right+jump*20 none" becomes "pad:right+pad:face1*20 pad".
  static std::string as_played(std::string keys) {
    constexpr std::pair<const char*, const char*> buttons[] = {  // "$2" is the key that was found
        {"left|right|up|down", "pad:$2"}, {"jump", "pad:face1"}, {"slap", "pad:face3"}, {"attack", "pad:dash"},
        {"none", "pad"}};
    if (!GetParam()) return keys;
    for (const auto& [key, button] : buttons)
      keys = std::regex_replace(keys, std::regex(concat("(^|[ +])(", key, ")")), concat("$1", button));
    return keys;
  }
  static std::string name(const testing::TestParamInfo<bool>& by) { return by.param ? "Pad" : "Keyboard"; }
};
