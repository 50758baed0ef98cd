#pragma once
// Conditions in a table, like "if=ruin,levelcomplete unless=ruin2". Their flags are the hub's stories (flags.h), and a
// few moments of a run.

#include <string>
#include <vector>

struct When {
  std::vector<std::string> any;   // one of these must hold, unless the list is empty
  std::vector<std::string> none;  // none of these may hold
  bool holds() const;
};

bool is_flag(const std::string& name);  // whether a condition may name it
