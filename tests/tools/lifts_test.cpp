#include "tests/stage.h"
#include "tools/checker/reach.h"

namespace {

// Whether the level checker reaches a topping so many cells above a short floor, far from any wall, with some things on
// that floor.
bool is_reached(int high, std::vector<std::string> kinds) {
  TerrainText rows(70, std::string(120, '.'));
  rows.back().replace(56, 8, 8, '#');
  RoomData data = room_of_terrain(room_named("lift"), rows);
  auto put = [&](const std::string& kind, int column, int row) {
    const int number = static_cast<int>(data.placed.size()) + 1;
    data.placed.push_back({number, kind_named(kind), kind, column * 32.0, row * 32.0});
  };
  put("obj_doorA", 57, 68);
  put("obj_collect", 60, 68 - high);
  for (const std::string& kind : kinds) put(kind, 61, 67);
  add_room(data);
  Reach reach({data.room}, false);
  reach.start_at(reach.arrival(data.room, "A"));
  return reach.reaches(*reach.spots(*kind_named("obj_collect")).at(0));
}

TEST(Lifts, ReachAsHighAsTheTableOfFormsSaysAndNotMuchHigher) {
  const struct {
    std::vector<std::string> kinds;
    int high, too_high;
  } cases[] = {{{}, 7, 12},
               {{"obj_vavazuzswitch", "obj_vavevarswitch"}, 12, 17},
               {{"obj_trash"}, 20, 28},
               {{"obj_balloongrabbable"}, 42, 50},
               {{"obj_antigrav"}, 66, 0}};
  for (const auto& one : cases) {
    EXPECT_TRUE(is_reached(one.high, one.kinds)) << one.high;
    EXPECT_FALSE(one.too_high && is_reached(one.too_high, one.kinds)) << one.too_high;
  }
}

TEST(Lifts, ABoothLeadsToItsPartnerBehindAWall) {
  Reach reach({room_named("rider")}, false);
  reach.start_at(reach.arrival(room_named("rider"), "A"));
  EXPECT_TRUE(reach.reaches(*reach.spots(*kind_named("obj_dashpad")).at(0)));
}

}  // namespace
