#pragma once

#include "tests/stage.h"

// A long hall between two walls, with the player in its middle
inline const TerrainText hall = [] {
  const std::string half(20, '.');
  TerrainText rows(4, "#" + half + half + "#");
  rows.push_back("#" + half + "P" + half.substr(1) + "#");
  rows.push_back(std::string(42, '#'));
  return rows;
}();
