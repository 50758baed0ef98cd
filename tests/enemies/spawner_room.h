#pragma once

#include "enemies/framework/spawners.h"
#include "enemies/roster/throwers/throwers.h"
#include "tests/enemies/hall.h"

// A hall in which every kind of spawner works, and a rancher shoots at the player.
struct SpawnerRoom {
  static constexpr double first_spawner = 450, apart = 150, players_place = 900, ranchers_place = 1200;  // x
  Stage stage{hall};
  SpawnerRoom() {
    double x = first_spawner;
    for (Kind* kind : all_kinds()) {
      if (kind->parent != &Spawner::kind) continue;
      auto& spawner = static_cast<Spawner&>(make(*kind, x, hall_y));
      if (!spawner.content) spawner.content = &obj_pizzagoblin::kind;
      x += apart;
    }
    make<obj_rancher>(ranchers_place, hall_y);
  }
  // Runs the room, and kills all its enemies now and then. Returns how many instances it has at the end.
  int instances_after(int frames) {
    constexpr int between_kills = 500;
    for (int frame = 0; frame < frames; ++frame) {
      if (frame % between_kills == 0)
        for (auto& enemy : all<obj_baddie>()) destroy(enemy);
      stage.player().state = states::normal;  // keeps him alive in front of the rancher
      stage.player().x = players_place;
      stage.run(1);
    }
    return static_cast<int>(Instance::kind.members.size());
  }
};
