#pragma once
// Some fights are won only with a lucky seed, which the test names. A change to a move can break that luck: then the
// test fails and says how `tools/seed` finds another seed.

#include <gtest/gtest.h>

#include <cstdlib>
#include <string>

// The seed of this test, or the one that `tools/seed` tries
inline int seed_or(int own) {
  const char* tried = std::getenv("SEED");
  return tried ? std::atoi(tried) : own;
}

// What a test says when its seed no longer wins
inline std::string out_of_luck(int seed) {
  const auto& test = *testing::UnitTest::GetInstance()->current_test_info();
  return "seed " + std::to_string(seed) + " no longer wins this fight. Find another with: " +
         "tools/seed " + test.test_suite_name() + "." + test.name();
}
