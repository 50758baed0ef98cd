#pragma once
// A value of the save, as the files of the played runs write it: "Tutorial.finished", "halloween.pumpkincount=20".

#include <optional>
#include <string>

#include "devtools/key_script.h"

struct SavedValue {
  std::string section, key;
  std::optional<int> number;  // none: a flag
};

inline SavedValue saved_value(const std::string& text) {
  const std::size_t equals = text.find('='), dot = text.find('.');
  SavedValue value{text.substr(0, dot), text.substr(dot + 1, equals - dot - 1)};
  if (equals != text.npos) value.number = whole_number(text.substr(equals + 1));
  return value;
}
