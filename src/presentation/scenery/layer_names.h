#pragma once
// What the name of a layer says: how the layer moves with the view, and how deep it lies.

#include <optional>
#include <string_view>

#include "engine/world.h"

// How far a layer moves for each pixel that the view moves, across or down:
//
//   {0}          it keeps its place in the room
//   {0.2}        it follows the view slowly, as if it were far away
//   {1}          it keeps its place on the screen
//   {-0.1}       it runs past in front of the room
//   slides(0.3)  it keeps its place on the screen. If its picture is larger than the screen, 0.3 of what sticks out
//                passes by while the view crosses the room
struct Following {
  double share = 0;
  bool slides = false;
};
constexpr Following slides(double share) { return {share, true}; }

struct LayerMotion {
  std::string_view name;
  Following x, y;
  enum Drift { rests, scrolls, falls, zigzags } drift = rests;  // by its own speeds; zigzags swing up and down, too
  Point pull{};                // draws its decorations together, see `pull_back` in backgrounds.cpp
  std::string_view begins_at;  // the layer at whose place it begins; empty: it begins at its own
  bool on_floor = false;       // it stands on the room's lower edge
};

const LayerMotion* motion_of(std::string_view name);    // nullptr: not the name of a background or of decorations
std::optional<double> depth_of(std::string_view name);  // none: the layer lies as deep as its room says
