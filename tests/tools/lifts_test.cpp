#include <optional>
#include <string>
#include <vector>

#include "tests/stage.h"
#include "tools/checker/reach.h"

namespace {

// Whether the level checker finds a way to a topping so many cells above a small floor, which hangs in the air. On the
// floor stand a door, by which the player comes in, and the things that give him his form.
bool is_reached(int cells_up, const std::vector<std::string>& givers) {
  constexpr int width = 120, height = 70, on_floor = height - 2;  // the room's size, and a row
  constexpr int left_end = 56, floor_width = 8, door = 57, topping = 60, giver = 61;  // columns
  TerrainText rows(height, std::string(width, '.'));
  rows.back().replace(left_end, floor_width, floor_width, '#');
  RoomData data = room_of_terrain(room_named("lift"), rows);
  const auto put = [&](const std::string& kind, int column, int row) {
    const int number = static_cast<int>(data.placed.size()) + 1;
    data.placed.push_back({.object = number, .kind = kind_named(kind), .kind_name = kind, .x = 1.0 * column * cell,
                           .y = 1.0 * row * cell});
  };
  put("obj_doorA", door, on_floor);
  put("obj_collect", topping, on_floor - cells_up);
  for (const std::string& kind : givers) put(kind, giver, on_floor - 1);
  add_room(data);
  Reach reach({data.room}, RunPhase::calm);
  reach.start_at(reach.arrival(data.room, "A"));
  return reach.reaches(*reach.spots(*kind_named("obj_collect")).at(0));
}

TEST(Lifts, EachFormRisesAsHighAsItDoesInPlay) {
  const struct {
    const char* form;
    std::vector<std::string> givers = {};
    int reached;                       // cells up
    std::optional<int> too_high = {};  // the checker is coarse, so nothing is said of the heights between
  } cases[] = {
      {.form = "on foot", .reached = 7, .too_high = 12},
      {.form = "the rider", .givers = {"obj_vavazuzswitch", "obj_vavevarswitch"}, .reached = 12, .too_high = 17},
      {.form = "the dustbin", .givers = {"obj_trash"}, .reached = 20, .too_high = 28},
      {.form = "the balloon", .givers = {"obj_balloongrabbable"}, .reached = 42, .too_high = 50},
      {.form = "the bubble, which flies without end", .givers = {"obj_antigrav"}, .reached = 66},
  };
  for (const auto& one : cases) {
    EXPECT_TRUE(is_reached(one.reached, one.givers)) << one.form;
    if (one.too_high) {
      EXPECT_FALSE(is_reached(*one.too_high, one.givers)) << one.form;
    }
  }
}

// In rooms/practice/forms/rider.tmx, a wall stands between the door and the dash pad, with a booth on either side.
TEST(Lifts, ABoothLeadsToItsPartnerBehindAWall) {
  Reach reach({room_named("rider")}, RunPhase::calm);
  reach.start_at(reach.arrival(room_named("rider"), "A"));
  EXPECT_TRUE(reach.reaches(*reach.spots(*kind_named("obj_dashpad")).at(0)));
}

}  // namespace
