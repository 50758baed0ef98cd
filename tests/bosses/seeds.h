#pragma once
// A fight that goes well by luck alone has a seed with which it does, and its test knows that seed. When a move has
// changed, the luck may be gone: the test says so, and `tools/seed` finds another.

#include <gtest/gtest.h>

#include <cstdlib>

// The seed of this test, or the one that is being tried.
inline int seed_or(int own) {
  const char* tried = std::getenv("SEED");
  return tried ? std::atoi(tried) : own;
}

inline std::string find_another_seed(int seed) {
  const auto& test = *testing::UnitTest::GetInstance()->current_test_info();
  return "seed " + std::to_string(seed) + " brings no luck any more. This finds another, to be written in its place: " +
         "tools/seed " + test.test_suite_name() + "." + test.name();
}
