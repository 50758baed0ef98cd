#pragma once

#include <gtest/gtest.h>

#include <cstdio>
#include <cstdlib>
#include <filesystem>
#include <functional>
#include <string>

#include "engine/draw.h"
#include "engine/files.h"

// Checks the real pictures in a process of its own, because other tests rely on stand-ins for them. `find_faults`
// returns a line for each fault. A death test serves as that process: it "dies" with code 0 if there is no fault.
inline void expect_in_real_pictures(const std::function<std::string()>& find_faults) {
  GTEST_FLAG_SET(death_test_style, "threadsafe");
  const auto look = [&] {
    draw::add_pictures(files::data("pictures"));
    draw::open_offscreen();
    const std::string found = find_faults();
    std::fputs(found.c_str(), stderr);
    files::finish();  // _Exit runs no destructors, so clean up here
    std::filesystem::remove_all(files::save_folder());
    std::_Exit(!found.empty());
  };
  EXPECT_EXIT(look(), testing::ExitedWithCode(0), "");
}
