#include "tests/stage.h"
#include "tools/checker/reach.h"

namespace {

// Whether the level checker finds a way to a topping `high` cells above a floor without walls. The things stand on that
// floor.
bool is_reached(int high, const std::vector<std::string>& kinds) {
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

TEST(Lifts, EachFormRisesAsHighAsItDoesInPlay) {
  const struct {
    const char* form;
    std::vector<std::string> givers;
    int reached;
    std::optional<int> too_high;
  } cases[] = {{"on foot", {}, 7, 12},
               {"the rider", {"obj_vavazuzswitch", "obj_vavevarswitch"}, 12, 17},
               {"the dustbin", {"obj_trash"}, 20, 28},
               {"the balloon", {"obj_balloongrabbable"}, 42, 50},
               {"the bubble, which flies without end", {"obj_antigrav"}, 66, {}}};
  for (const auto& one : cases) {
    EXPECT_TRUE(is_reached(one.reached, one.givers)) << one.form;
    if (one.too_high) {
      EXPECT_FALSE(is_reached(*one.too_high, one.givers)) << one.form;
    }
  }
}

// In this room a wall stands between the door and the dash pad, with a booth on either side.
TEST(Lifts, ABoothLeadsToItsPartnerBehindAWall) {
  Reach reach({room_named("rider")}, false);
  reach.start_at(reach.arrival(room_named("rider"), "A"));
  EXPECT_TRUE(reach.reaches(*reach.spots(*kind_named("obj_dashpad")).at(0)));
}

}  // namespace
