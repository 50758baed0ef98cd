#pragma once
// For tests that start a program

#include <string>

#include "engine/files.h"

// A path as one word of a shell command, whatever characters it has
inline std::string word(const files::Path& path) {
  std::string quoted = "'";
  for (char letter : path.native()) {
    if (letter == '\'') quoted += "'\\''";
    else quoted += letter;
  }
  return quoted + "'";
}
