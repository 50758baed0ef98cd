#pragma once
// An instance that writes down every event that reaches it. A test can give it something to do in each handler.
//
//   auto& a = scribe("a");
//   a.does["steps"] = [&] { destroy(a); };
//   EXPECT_EQ(frame("a "), "a begins, a steps, a is destroyed, a cleans up");

#include <gtest/gtest.h>

#include <functional>
#include <map>
#include <string>
#include <vector>

#include "engine/room.h"
#include "engine/world.h"
#include "sprites.h"

struct obj_scribe : Instance {
  KIND(obj_scribe, Instance)
  FIELDS(name)
  std::string name;
  std::map<std::string, std::function<void()>> does;  // what to do in each handler: does["steps"] = ...

  inline static std::vector<std::string> diary;  // "a steps", "b steps", ...
  void note(const std::string& what) {
    diary.push_back(name + " " + what);
    if (const auto told = does.find(what); told != does.end()) {
      const auto act = told->second;  // a copy: it may change `does`
      act();
    }
  }

  void begin_step() override { note("begins"); }
  void alarm(int which) override { note("alarm " + std::to_string(which)); }
  void step() override { note("steps"); }
  void end_step() override { note("ends"); }
  void animation_end() override { note("wraps"); }
  void destroyed() override { note("is destroyed"); }
  void clean_up() override { note("cleans up"); }
  void game_start() override { note("starts the game"); }
  void room_start() override { note("enters"); }
  void room_end() override { note("leaves"); }
};
inline DEFINE_KIND(obj_scribe)

inline obj_scribe& scribe(const std::string& name, double x = 0, double y = 0) {
  auto& one = make<obj_scribe>(x, y);
  one.name = name;
  return one;
}

struct WithScribes : testing::Test {
  void SetUp() override {
    empty_world();
    obj_scribe::diary.clear();
  }
  void TearDown() override { empty_world(); }

  // Returns what was written since the last call. If a word is given, only the entries that contain it.
  static std::string read(const std::string& word = "") {
    std::string text;
    for (const std::string& entry : obj_scribe::diary)
      if (entry.find(word) != std::string::npos) text += (text.empty() ? "" : ", ") + entry;
    obj_scribe::diary.clear();
    return text;
  }
  // Runs a frame, and returns what was written in it.
  static std::string frame(const std::string& word = "") {
    obj_scribe::diary.clear();
    run_frame();
    return read(word);
  }
};
