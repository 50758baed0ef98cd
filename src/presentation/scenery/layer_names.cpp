/*
 * Two tables, looked up by the exact name of a layer, say how it moves and how deep it lies. When
 * a room starts, obj_parrallax asks depth_of for each layer and then motion_of, and keeps the rows
 * it finds to place those layers in every step. A name without a row in a table gets nothing from
 * it: no placing by the view, or no fixed depth.
 */
#include "presentation/scenery/layer_names.h"

#include <algorithm>
#include <iterator>

using enum LayerMotion::Drift;

static constexpr LayerMotion motions[] = {
    {.name = "Assets_BG", .x = {0.1}, .y = {0.1}, .pull = {0.1, 0.1}},
    {.name = "Assets_BG1", .x = {0.05}, .y = {0.05}, .pull = {0.05, 0.05}},
    {.name = "Assets_BG2", .x = {0.1}, .y = {0.1}, .pull = {0.1, 0.1}},
    {.name = "Assets_stillBG", .x = {0.1}},
    {.name = "Assets_stillBG1", .pull = {0.05, 0}},
    {.name = "Assets_FG", .x = {-0.1}, .y = {-0.1}, .pull = {-0.1, -0.1}},
    {.name = "Assets_FG1", .x = {-0.05}, .y = {-0.05}, .pull = {-0.05, -0.05}},
    {.name = "Assets_FG2", .x = {-0.1}, .y = {-0.1}, .pull = {-0.1, -0.1}},

    // Layers that stay in their place in the room. A theme can use only names that have a row here.
    {.name = "Backgrounds_4"}, {.name = "Backgrounds_5"}, {.name = "Backgrounds_6"}, {.name = "Backgrounds_Ring"},
    {.name = "Backgrounds_tower1"}, {.name = "Backgrounds_tower2"}, {.name = "Backgrounds_tower3"},
    {.name = "Backgrounds_tower4"}, {.name = "Backgrounds_tower5"},

    {.name = "Backgrounds_sky3", .drift = falls}, {.name = "Backgrounds_sky4", .drift = falls},
    {.name = "Backgrounds_sky5", .drift = falls}, {.name = "Backgrounds_rain", .drift = falls},
    {.name = "Backgrounds_towermeteor", .drift = falls},

    {.name = "Backgrounds_1", .x = {0.25}, .y = {0.25}},
    {.name = "Backgrounds_2", .x = {0.2}, .y = {0.2}},
    {.name = "Backgrounds_3", .x = {0.15}, .y = {0.15}},
    {.name = "Backgrounds_Ground1", .x = {0.2}},
    {.name = "Backgrounds_Ground2", .x = {0.18}},
    {.name = "Backgrounds_Ground3", .x = {0.16}},
    {.name = "Backgrounds_H1", .x = {0.11}, .y = {1}},
    {.name = "Backgrounds_sky", .x = {0.25}, .y = {0.25}},
    {.name = "Backgrounds_sky2", .x = {1}, .y = {1}},

    {.name = "Backgrounds_still1", .x = slides(0.3), .y = slides(0.3)},
    {.name = "Backgrounds_still2", .x = slides(0.25), .y = slides(0.25)},
    {.name = "Backgrounds_stillscroll", .x = slides(0.25), .y = slides(0.25), .drift = scrolls,
     .begins_at = "Backgrounds_still1"},
    {.name = "Backgrounds_stillH1", .x = {0.3}, .y = slides(0.3), .drift = scrolls},
    {.name = "Backgrounds_stillH2", .x = {0.25}, .y = slides(0.25), .drift = scrolls},
    {.name = "Backgrounds_stillH3", .x = {0.2}, .y = slides(0.2), .drift = scrolls},
    {.name = "Backgrounds_stillH4", .x = {0.15}, .y = slides(0.15), .drift = scrolls},
    {.name = "Backgrounds_scroll", .x = {0.3}, .y = {0.3}, .drift = scrolls},
    {.name = "Backgrounds_scroll2", .x = {0.25}, .y = {0.25}, .drift = scrolls},
    {.name = "Backgrounds_scroll3", .x = {0.2}, .y = {0.2}, .drift = scrolls},
    {.name = "Backgrounds_scroll4", .x = {0.15}, .y = {0.15}, .drift = scrolls},
    {.name = "Backgrounds_zigzag1", .x = {0.35}, .y = {0.35}, .drift = zigzags},
    {.name = "Backgrounds_zigzag2", .x = {0.35}, .y = {0.35}, .drift = zigzags},
    {.name = "Backgrounds_stillZH1", .x = {0.35}, .y = slides(0.35), .drift = zigzags},
    {.name = "Backgrounds_stillZH2", .x = {0.35}, .y = slides(0.35), .drift = zigzags},

    {.name = "Foreground_1", .x = {-0.15}, .y = {-0.15}, .drift = falls},
    {.name = "Foreground_2", .x = {-0.25}, .y = {-0.25}},
    {.name = "Foreground_Ground1", .x = {-0.15}, .on_floor = true},
};

// The pointer leads into the static table, so obj_parrallax can keep it for as long as it likes.
// Null means that the layer is not placed at all, whereas a row with only a name still holds the
// layer at its start.
const LayerMotion* motion_of(std::string_view name) {
  const auto* row = std::ranges::find(motions, name, &LayerMotion::name);
  return row != std::end(motions) ? row : nullptr;
}

// Larger depths lie farther back. These values replace a layer's own depth, even after
// behind_it_all was added: Backgrounds_Ground1 ends at 250, in front of backgrounds that were
// moved back by 300 from 0.
static constexpr struct {
  std::string_view name;
  double depth;
} depths[] = {
    {"Tiles_BG", 200}, {"Tiles_BG2", 199}, {"Tiles_BG3", 198}, {"Tiles_1", 100}, {"Tiles_2", 98}, {"Tiles_3", 97},
    {"Tiles_4", 96}, {"Tiles_Foreground1", 99}, {"Tiles_Foreground2", 98}, {"Tiles_Foreground3", 97},
    {"Assets_BG", 201}, {"Assets_BG1", 201}, {"Assets_BG2", 202},
    {"Assets_FG", -350}, {"Assets_FG1", -350}, {"Assets_FG2", -351},
    {"Foreground_1", -400}, {"Foreground_2", -402}, {"Foreground_Ground1", -401},
    {"Backgrounds_Ground1", 250},
};

std::optional<double> depth_of(std::string_view name) {
  for (const auto& row : depths)
    if (row.name == name) return row.depth;
  // Empty rather than 0, which would be a depth like any other; set_depth then leaves the layer's
  // depth alone.
  return {};
}
