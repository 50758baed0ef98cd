// A super jump goes on until something stops it, and a player who is far above his room counts as fallen out of it.

#include <gtest/gtest.h>

#include <algorithm>

#include "engine/room_data.h"
#include "frame/room_facts.h"
#include "frame/solids.h"
#include "level/objects/passages/hallways.h"
#include "tools/checker/watch.h"

namespace {

bool is_played(Room room) {
  const RoomFacts facts = facts_of(room);
  return !facts.menu && !facts.film && !facts.without_pits;
}

// Whether a ceiling, or the shaft to another room, ends a rise through the column that begins at `left`.
bool is_shut_above(const RoomData& room, double left) {
  return std::ranges::any_of(room.placed, [left](const Placed& thing) {
    const bool ends_rise = thing.kind && (thing.kind->is(obj_solid::kind) || thing.kind->is(obj_slope::kind) ||
                                          thing.kind->is(obj_verticalhallway::kind));
    if (!ends_rise) return false;
    constexpr int lowest_ceiling = 4 * cell;
    const auto [from, to] = std::minmax({thing.x, thing.x + cell * thing.scale_x});
    const double top = std::min(thing.y, thing.y + cell * thing.scale_y);
    return from <= left && left < to && top < lowest_ceiling;
  });
}

TEST(OpenSky, HasACeilingAboveThePicture) {
  for (Room room : rooms_of_play()) {
    if (!is_played(room)) continue;
    const auto data = load_room(room);
    int left = 0;
    while (left < data->width && is_shut_above(*data, left)) left += cell;
    EXPECT_GE(left, data->width) << room.name() << ": put an obj_solid above the room";
  }
}

}  // namespace
