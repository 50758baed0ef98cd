#pragma once
// Decides where the frames of a texture group lie on its pages. A page is full when its space or its palette is full.
// Sprites that need much of either are spread over as few pages as possible. The others then fill page after page in
// the order of their names. Each page keeps a little space, so that a change in a sprite seldom changes other pages.

#include <cstdint>
#include <map>
#include <vector>

struct Patch {  // a rectangle of pixels; equal ones have the same number
  std::uint64_t number;
  int width, height;
  std::vector<std::uint32_t> colours;  // those of its visible pixels
};
using Patches = std::vector<Patch>;

struct Spot {
  int left, top, width, height;
  bool operator==(const Spot&) const = default;
};
using Layout = std::map<std::uint64_t, Spot>;  // of a page, by the patch's number

constexpr int page_side = 2048;
constexpr std::size_t page_colours = 255;  // one more is for the space between patches

// Takes the frames of each sprite, none larger or more colourful than a page. Equal frames share a spot.
std::vector<Layout> lay_out(const std::vector<Patches>& sprites);
