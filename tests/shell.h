#pragma once
// For tests that start a program

#include "engine/files.h"

// A path as one word of a shell command, whatever characters it has
inline std::string word(const files::Path& path) {
  std::string word = "'";
  for (char c : path.native()) word += c == '\'' ? "'\\''" : std::string(1, c);
  return word + "'";
}
