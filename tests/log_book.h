#pragma once
// What the game writes into its log while a LogBook is open:
//
//   const LogBook log;
//   go_to_room(damaged_room);
//   EXPECT_EQ(log.lines.size(), 1);

#include <string>
#include <string_view>
#include <vector>

#include "engine/log.h"

struct LogBook {
  static inline std::vector<std::string> lines;  // static, because the log's listener is a plain function

  LogBook() {
    lines.clear();
    set_log_listener([](std::string_view line) { lines.emplace_back(line); });
  }
  ~LogBook() { set_log_listener(nullptr); }
  LogBook(const LogBook&) = delete;

  static std::string text() {  // all lines, each with its line break
    std::string all;
    for (const std::string& line : lines) all += line + '\n';
    return all;
  }
};
