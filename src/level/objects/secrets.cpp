/*
 * Hides a secret room under tiles that fade while the player is inside. `create` moves the tiles
 * from the room's layers into `cells_`, so that `draw` can paint them with an alpha of their own.
 * `open` spreads to the covers that touch this one, and the alarm then runs the fade in both
 * directions.
 */
#include "level/objects/secrets.h"

#include "enemies/framework/baddie.h"
#include "engine/draw.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "rooms/terrain.h"
#include "sprites.h"

DEFINE_KIND(obj_hiddenobject)
DEFINE_KIND(obj_secrettile)

// ---- Covers ------------------------------------------------------------------------------------

obj_secrettile::obj_secrettile() {
  sprite = spr_secrettile;
  depth = -6;
}

void obj_secrettile::create() {
  take_cells(cover_layer, box().grown(cell));  // the hollow's edges are hidden too
  for (const char* painted : {"Tiles_Secret1", "Tiles_Secret2", "Tiles_Secret3"}) take_cells(painted, box());
  if (cells_.empty()) remove(*this);
}

void obj_secrettile::take_cells(std::string_view layer_name, const Box& area) {
  Layer* from = layer_named(layer_name);
  if (!from) return;
  const int left = std::max(area.left, 0) / cell, top = std::max(area.top, 0) / cell;
  Layer& taken = cells_.emplace_back();
  taken.tileset = from->tileset;
  taken.x = left * cell;
  taken.y = top * cell;
  // Counts both end cells: with cells of 32 pixels, an area from 40 to 95 starts in column 1 and
  // takes 95 / 32 - 1 + 1 = 2 columns.
  taken.columns = std::max(area.right / cell - left + 1, 1);
  taken.rows = std::max(area.bottom / cell - top + 1, 1);
  for (int row = top; row < top + taken.rows; ++row)
    for (int column = left; column < left + taken.columns; ++column) {
      taken.tiles.push_back(from->tile(column, row));
      from->set_tile(column, row, 0);
    }
}

void obj_secrettile::open() {
  // An open cover returns at once, which ends the recursion between neighbours that touch each
  // other.
  if (std::exchange(active, true)) return;
  if (!alarms[0].running()) alarms[0] = 1;
  for (Point side : {Point{-1, 0}, {1, 0}, {0, -1}, {0, 1}})
    for (auto& next : all_touching<obj_secrettile>(x + side.x, y + side.y)) next.open();
}

// Every frame until it is shut again.
void obj_secrettile::alarm(int) {
  const auto* player = first<obj_player1>();
  // Touching any cover is enough, so joined covers stay open together.
  if (!player || !player->touching<obj_secrettile>()) active = false;
  alpha = Approach(alpha, active ? 0 : 1, 0.05);
  if (active || alpha < 1) alarms[0] = 1;
}

void obj_secrettile::draw() {
  if (outside_view(cell)) return;
  depth = touching<obj_baddie>() ? -30 : -6;
  for (Layer& taken : cells_) {
    taken.alpha = alpha;
    draw::draw_layer(taken);
  }
}
