#pragma once
// For rooms that are played twice with the same keys: on the keyboard, and on a pad.

#include <gtest/gtest.h>

#include <algorithm>
#include <map>
#include <sstream>
#include <string>

#include "devtools/key_script.h"

struct KeysOrPad : testing::TestWithParam<bool> {
  // The keys as they are, or as the buttons of a pad: "right+jump*20 none" becomes "pad:right+pad:face1*20 pad".
  static std::string as_played(const std::string& keys) {
    static const std::map<std::string, std::string> buttons = {
        {"left", "pad:left"}, {"right", "pad:right"}, {"up", "pad:up"},       {"down", "pad:down"},
        {"jump", "pad:face1"}, {"slap", "pad:face3"},  {"attack", "pad:dash"}, {"none", "pad"}};
    if (!GetParam()) return keys;
    std::string played;
    std::istringstream steps(keys);
    for (std::string step; steps >> step;) {
      const std::size_t end_of_keys = std::min(step.find_first_of(step_signs), step.size());
      std::istringstream names(step.substr(0, end_of_keys));
      std::string held;
      for (std::string name; std::getline(names, name, '+');) held += (held.empty() ? "" : "+") + buttons.at(name);
      played += held + step.substr(end_of_keys) + ' ';
    }
    return played;
  }
  static std::string name(const testing::TestParamInfo<bool>& by) { return by.param ? "Pad" : "Keyboard"; }
};
