#include "level/objects/blocks/cutoffs.h"

#include "frame/utilities.h"
#include "level/objects/blocks/secret_blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "sprites.h"

DEFINE_KIND(obj_tiledestroy)
DEFINE_KIND(obj_cutoff)
DEFINE_KIND(obj_cutoffsmall)

void scr_destroy_tiles(const Instance& thing, std::string_view layer_name) {
  Layer& tiles = layer(layer_name);
  const Box under = thing.box().moved(pixel(-tiles.x), pixel(-tiles.y));
  for (int row = under.top / cell; row <= under.bottom / cell; ++row)
    for (int column = under.left / cell; column <= under.right / cell; ++column) tiles.set_tile(column, row, 0);
}

void scr_destroy_tile_arr(const Instance& thing, const std::vector<std::string>& layers) {
  for (const std::string& name : layers) scr_destroy_tiles(thing, name);
}

const std::vector<std::string> block_layers = {"Tiles_1", "Tiles_2"};
const std::vector<std::string> ground_layers = {"Tiles_1", "Tiles_2",           "Tiles_3",
                                                "Tiles_4", "Tiles_Foreground1", "Tiles_Foreground2"};

// The walls on all sides of an opening, and the directions in which their edges face it
static constexpr struct {
  int dx, dy;  // from the opening to the wall
  int faces;   // degrees, counter-clockwise from the right
} sides[] = {{.dx = -1, .dy = 0, .faces = 0},
             {.dx = 1, .dy = 0, .faces = 180},
             {.dx = 0, .dy = -1, .faces = 270},
             {.dx = 0, .dy = 1, .faces = 90}};

double scr_cutoff_get_angle(const obj_cutoff& edge) {
  constexpr int up = 90, down = 270;
  const int unturned = edge.scale_y < 0 ? down : up;  // where its picture faces without a turn
  return cycle(edge.angle + unturned, 0, 360);
}

// Whether the edge has the size of the block. A marker takes edges of any size.
static bool fits(const obj_cutoff& edge, const Instance& block) {
  if (block.is<obj_tiledestroy>()) return true;
  const bool large_block = block.is<obj_secretbigblock>() || block.is<obj_secretmetalblock>();
  const bool large_edge = !edge.is<obj_cutoffsmall>();
  return large_edge == large_block;
}

// Shows the edges of the walls around a block or marker that has just disappeared. Removes those that have no wall left
// to belong to.
static void scr_cutoff(const Instance& block) {
  if (auto* inside = block.touching<obj_cutoff>()) remove(*inside);
  for (const auto& side : sides)
    for (auto& edge : block.all_touching<obj_cutoff>(block.x + side.dx, block.y + side.dy)) {
      const bool has_wall = first_in(edge.box(), obj_solid::kind, &block);
      const bool faces_opening = std::abs(scr_cutoff_get_angle(edge) - side.faces) < tolerance;
      if (!has_wall) remove(edge);
      else if (faces_opening && fits(edge, block)) edge.visible = true;
    }
}

void open_wall(const Instance& block, const std::vector<std::string>& tiles) {
  scr_cutoff(block);
  scr_destroy_tile_arr(block, tiles);
  for (const auto& side : sides) {
    const double x = block.x + side.dx, y = block.y + side.dy;
    if (auto* marker = block.touching<obj_tiledestroy>(x, y)) destroy(*marker);
  }
}

obj_tiledestroy::obj_tiledestroy() {
  sprite = spr_tiledestroy;
  visible = false;
}

// Clears the cell beside the opening, except for what stands in front of the ground.
void obj_tiledestroy::destroyed() {
  constexpr std::string_view in_front = "Tiles_4";
  for (const std::string& name : ground_layers)
    if (name != in_front) scr_destroy_tiles(*this, name);
  scr_cutoff(*this);
}

obj_cutoff::obj_cutoff() {
  sprite = spr_cutoff;
  frame_speed = 0;
  visible = false;
}
obj_cutoffsmall::obj_cutoffsmall() { sprite = spr_cutoffsmall; }
void obj_cutoffsmall::create() { frame = chance_of_looks.whole(0, 1); }
