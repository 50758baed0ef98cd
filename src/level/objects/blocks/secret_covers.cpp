#include "level/objects/blocks/secret_covers.h"

#include "enemies/framework/baddie.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "level/objects/blocks/cutoffs.h"
#include "sprites.h"

DEFINE_KIND(obj_secrettile)

obj_secrettile::obj_secrettile() {
  sprite = spr_secrettile;
  depth = -6;
}

void obj_secrettile::create() {
  shut_depth = depth;  // as the room has set it
  // These two layers, made by the terrain, also cover the edges around the hollow.
  for (auto laid_out : {cover_stones, cover_rims}) take_tiles(laid_out, box().grown(cell));
  for (const char* painted : {"Tiles_Secret1", "Tiles_Secret2", "Tiles_Secret3"}) take_tiles(painted, box());
  if (layers.empty()) remove(*this);
}

void obj_secrettile::take_tiles(std::string_view layer_name, const Box& area) {
  Layer* from = layer_named(layer_name);
  if (!from) return;
  const int first_column = std::max(area.left, 0) / cell, first_row = std::max(area.top, 0) / cell;
  Layer& taken = layers.emplace_back();
  taken.tileset = from->tileset;
  taken.x = first_column * cell;
  taken.y = first_row * cell;
  taken.columns = std::max(area.right / cell - first_column + 1, 1);
  taken.rows = std::max(area.bottom / cell - first_row + 1, 1);
  for (int row = first_row; row < first_row + taken.rows; ++row)
    for (int column = first_column; column < first_column + taken.columns; ++column) {
      taken.tiles.push_back(from->tile(column, row));
      from->set_tile(column, row, 0);
    }
}

void obj_secrettile::open() {
  if (active) return;
  active = true;
  if (!alarms[fades].running()) alarms[fades] = 1;
  for (Point side : {Point{-1, 0}, {1, 0}, {0, -1}, {0, 1}})
    for (auto& next : all_touching<obj_secrettile>(x + side.x, y + side.y)) next.open();
}

// Fades the cover. Runs in every frame until the cover is shut again. This is no `step`, so that all the covers that
// are shut cost no time.
void obj_secrettile::alarm(int) {
  const auto* player = first<obj_player1>();
  if (!player || !player->touching<obj_secrettile>()) active = false;
  alpha = Approach(alpha, active ? 0 : 1, 0.05);
  if (active || alpha < 1) alarms[fades] = 1;
}

// Moves an open cover back until it is right in front of the player. A cover over an enemy hides the enemy, too.
void obj_secrettile::choose_depth() {
  constexpr double before_player = -8, before_enemies = -30;
  depth = active ? std::max(shut_depth, before_player) : shut_depth;
  if (touching<obj_baddie>()) depth = std::min(depth, before_enemies);
}

void obj_secrettile::draw() {
  if (outside_view(cell)) return;
  choose_depth();
  for (Layer& taken : layers) {
    taken.alpha = alpha;
    draw::layer(taken);
  }
  // The cover reaches a cell beyond the hollow, and would hide the edges of a wall that is open.
  for (const auto& edge : all_in<obj_cutoff>(box().grown(cell)))
    if (edge.visible)
      draw::sprite(edge.sprite, edge.frame, edge.x, edge.y, {edge.scale_x, edge.scale_y, edge.angle, edge.tint, alpha});
}
