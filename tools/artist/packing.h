#pragma once
// Decides where the frames of a texture group lie on its pages. A page is full when its space or its palette is full.
// Sprites that need much of either are spread over as few pages as possible. The others then fill page after page in
// the order of their names. Each page keeps a little space, so that a change in a sprite seldom changes other pages.

#include <cstdint>
#include <map>
#include <vector>

#include "engine/draw/device.h"

// The pixels of one frame
struct Patch {
  std::uint64_t number;  // the same for equal pixels
  int width, height;
  std::vector<std::uint32_t> colours;  // those of its visible pixels
};
using Patches = std::vector<Patch>;

// The place of a patch on its page, in pixels
struct PatchPlace {
  int left, top, width, height;
  bool operator==(const PatchPlace&) const = default;
};
using Layout = std::map<std::uint64_t, PatchPlace>;  // one page: the place of each patch, by its number

using draw::device::page_side;
constexpr std::size_t page_colours = draw::most_colours - 1;  // one is for the space between patches

// Takes the frames of each sprite, none larger or more colourful than a page, and returns the pages. Equal frames share
// a place.
std::vector<Layout> lay_out(const std::vector<Patches>& sprites);
