#pragma once

#include "level/objects/piece.h"
#include "menus/achievements/achievements.h"
#include "tests/stage.h"

// The practice room "messes", which has one of each hazard that puts the player into another state.
struct Messes : testing::Test {
  Stage s{room_named("messes")};
  obj_player1& player = s.run(30).player();
  static constexpr double on_floor = 498;
  void put(double x, double y = on_floor) {
    player.x = x;
    player.y = y;
  }
  void put_at(const Instance& thing, double beside = 0) { put(middle(thing.box()).x + beside); }
  // Counts how often the achievements get this notice while the keys are played.
  int count_reports(Notice type, const std::string& keys) {
    int times = 0;
    auto& queue = s.find<obj_achievementtracker>().notify_queue;
    s.play(keys, [&](auto&) {
      for (const notification& one : queue) times += one.type == type;
      queue.clear();
    });
    return times;
  }
};
