#pragma once
// Where the frames of a texture group lie on its pages. A page is full when its room is, or its table of colours: so
// what takes much of either is spread over as few pages as can hold it all. The other sprites then fill page after page
// in the order of their names, and a page is left a little room: one that changes seldom disturbs another page than its
// own.

#include <cstdint>
#include <map>
#include <vector>

struct Patch {  // some pixels; equal ones have one number
  std::uint64_t number;
  int width, height;
  std::vector<std::uint32_t> colours;  // those that are seen
};
using Patches = std::vector<Patch>;

struct Spot {
  int left, top, width, height;
  bool operator==(const Spot&) const = default;
};
using Layout = std::map<std::uint64_t, Spot>;  // of a page, by the patch's number

constexpr int page_side = 2048;
constexpr std::size_t page_colours = 255;  // and one for the air between them

// Takes the frames of each sprite, none larger or more colourful than a page. Equal ones get one spot.
std::vector<Layout> lay_out(const std::vector<Patches>& sprites);
