#include "rooms/inlays.h"

#include <algorithm>
#include <map>
#include <numeric>

#include "rooms/ground_tiles.h"

// An inlay takes five cells by three. It lies deep enough to be in the dark, but where the camera can still show it.
static bool has_room_for_inlay(const Mass& mass, int column, int row) {
  constexpr int middle_least = 7, middle_most = 8, edge_least = 5;  // half cells to the air
  const int middle = mass.depth(column, row);
  if (middle < middle_least || middle > middle_most) return false;
  for (int r = row - 1; r <= row + 1; ++r)
    for (int c = column - 2; c <= column + 2; ++c)
      if (mass.depth(c, r) < edge_least) return false;
  return true;
}

// Whether one of these is nearer to the place than `apart`, both across and down.
template <class Thing>
static bool any_near(const std::vector<Thing>& things, Point place, Point apart) {
  return std::ranges::any_of(things, [&](const Thing& thing) {
    return std::abs(thing.x - place.x) < apart.x && std::abs(thing.y - place.y) < apart.y;
  });
}

static std::vector<Point> places_for_inlays(const RoomData& room, const Mass& mass) {
  constexpr Point from_decorations{256, 160}, from_inlays{900, 480};  // least distances, in pixels
  constexpr int one_in = 7;                                           // of the cells with room for an inlay
  std::vector<Decoration> by_hand;
  for (const Layer& layer : room.layers)
    if (layer.depth < ground_depth) by_hand.insert(by_hand.end(), layer.decorations.begin(), layer.decorations.end());

  std::vector<Point> places;
  for (int row = room.terrain.rows - 2; row > 0; --row)  // from below, since players look at floors
    for (int column = 2; column < room.terrain.columns - 2; ++column) {
      const bool is_chosen = luck_at(column, row) % one_in == 0;
      if (!is_chosen || !has_room_for_inlay(mass, column, row)) continue;
      const Point place{(column + 0.5) * cell, (row + 0.5) * cell};
      if (!any_near(by_hand, place, from_decorations) && !any_near(places, place, from_inlays)) places.push_back(place);
    }
  return places;
}

// The inlays of each level, as "spr_inlay_farm_crop". Those of no level, as "spr_inlay_sock", stand under "".
static std::map<std::string, std::vector<Sprite>> inlays_by_level() {
  constexpr std::string_view mark = "spr_inlay_";
  std::map<std::string, std::vector<Sprite>> inlays;
  for (const Sprite sprite : all_sprites()) {
    const std::string_view name = sprite->name;
    if (!name.starts_with(mark)) continue;
    const std::string_view own = name.substr(mark.size());
    const std::size_t end_of_level = own.find('_');
    inlays[end_of_level == own.npos ? "" : std::string(own.substr(0, end_of_level))].push_back(sprite);
  }
  return inlays;
}

// Levels without inlays of their own use those of no level.
static const std::vector<Sprite>& inlays_for(const std::string& room) {
  static const auto by_level = inlays_by_level();
  const auto own = by_level.find(room.substr(0, room.find('_')));
  return own == by_level.end() ? by_level.at("") : own->second;
}

void lay_inlays(RoomData& room, const TerrainText& terrain) {
  const std::vector<Point> places = places_for_inlays(room, Mass(terrain));
  const std::string& name = room.room.name();
  const std::vector<Sprite>& sprites = inlays_for(name);
  // No room shows an inlay twice: with more places than inlays, some places stay empty
  const std::size_t count = std::min(places.size(), sprites.size());
  if (count == 0) return;

  // Adds up the letters of the name, so that rooms with following numbers begin with following inlays
  const int first = std::accumulate(name.begin(), name.end(), 0);
  Layer inlays{.name = "Inlays", .depth = ground_depth - 1, .tint = {160, 152, 168}};  // dark, since they lie deep
  for (std::size_t i = 0; i < count; ++i) {
    const Point& place = places[i * places.size() / count];
    inlays.decorations.push_back({.sprite = sprites[(first + i) % sprites.size()], .x = place.x, .y = place.y});
  }
  room.layers.push_back(std::move(inlays));
}
