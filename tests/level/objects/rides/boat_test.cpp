// The boat, in the practice room "ferry" and on a small stage

#include "level/objects/rides/boat.h"

#include "level/objects/movers/water.h"
#include "tests/level/objects/visit.h"

namespace {

const std::string cross_over = "up none?normal";  // the keys of a player on the boat, until he has landed

TEST(Boat, GoesThereAndBack) {
  Visit v("ferry");
  const auto& boat = v.find<obj_motorboat>();
  const double far_shore = v.find<obj_water>().box().right;
  v.play("right>300 none*20 " + cross_over);
  EXPECT_EQ(boat.box().right, far_shore);
  EXPECT_GT(v.player().x, boat.x) << "the boat should take the player along";
  v.play("none*2 " + cross_over);
  EXPECT_EQ(boat.x, boat.start_x);
}

TEST(Boat, MoorsAtTheEdgeOfTheRoom) {
  Stage s({"....................", ".P..................", "....................", "...................."});
  const auto& boat = make<obj_motorboat>(0, 2 * cell);  // right below the player
  s.play("none*30 " + cross_over);
  EXPECT_EQ(boat.box().right, room_width() - 1);
}

}  // namespace
