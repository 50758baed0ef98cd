#pragma once

#include "enemies/framework/spawners.h"
#include "enemies/roster/throwers/throwers.h"
#include "tests/enemies/hall.h"

// A hall in which every kind of spawner works, and a rancher shoots.
struct SpawnerRoom {
  static constexpr double on_floor = 114;  // y
  Stage stage{hall};
  SpawnerRoom() {
    double x = 300;
    for (Kind* kind : all_kinds()) {
      if (kind->parent != &Spawner::kind) continue;
      x += 150;
      auto& spawner = static_cast<Spawner&>(make(*kind, x, on_floor));
      if (!spawner.content) spawner.content = &obj_pizzagoblin::kind;
    }
    make<obj_rancher>(1200, on_floor);
  }
  // Runs the room, in which all enemies die every 500 frames. Returns how many instances it has then.
  int instances_after(int frames) {
    for (int i = 0; i < frames; ++i) {
      if (i % 500 == 0)
        for (auto& enemy : all<obj_baddie>()) destroy(enemy);
      stage.player().state = states::normal;  // keeps him alive in front of the rancher
      stage.player().x = 900;
      stage.run(1);
    }
    return static_cast<int>(Instance::kind.members.size());
  }
};
