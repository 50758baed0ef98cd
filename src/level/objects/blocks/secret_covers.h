#pragma once

#include <string_view>
#include <vector>

#include "player/core/player.h"

// The cover of a secret hollow, as many cells wide and high as its scale says. It fades while the player is under it or
// under a cover that adjoins it. It looks like the ground around it, unless the room paints another look on the layers
// "Tiles_Secret1" to "Tiles_Secret3".
struct obj_secrettile : Instance {
  KIND(obj_secrettile, Instance)
  TOUCHED_BY(obj_player)
  enum Alarms { fades };
  obj_secrettile();
  void create() override;
  void touch(obj_player&) { open(); }
  void alarm(int which) override;
  void draw() override;

 private:
  bool active = false;        // the player is under it, or under one that adjoins
  std::vector<Layer> layers;  // the tiles that it has taken from the room's layers
  double shut_depth = 0;
  void open();
  void take_tiles(std::string_view layer_name, const Box& area);
  void choose_depth();
};

// The layers on which the terrain prepares the look of each obj_secrettile
inline constexpr std::string_view cover_stones = "Tiles_Secret", cover_rims = "Tiles_SecretRims";
