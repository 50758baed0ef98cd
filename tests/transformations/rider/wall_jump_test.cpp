/*
 * Checks how a mounted rider clings to walls and leaps off them, in shafts of forty rows. Holding
 * jump together with the direction of the wall makes him cling, and what is held next decides
 * whether he leaps or falls.
 */
#include "tests/transformations/rider/mounted.h"

namespace {

// A shaft of many rows like this one, with the player on its ground
TerrainText shaft(const std::string& row, int player_column) {
  // Round brackets make forty copies of the row; the last two are then changed into the player's
  // row and the ground.
  TerrainText rows(40, row);
  rows[38][player_column] = 'P';
  rows[39] = std::string(row.size(), '#');
  return rows;
}

TEST(RidersWallJump, LeadsUpASingleWall) {
  Stage s(shaft("........#", 6));
  const double floor = s.run(3).player().y;
  mount(s.player());
  // Twenty cells are far more than one jump gives, so he has to return to the same wall
  // repeatedly.
  EXPECT_LT(s.play("right+jump*20 right right+jump*400").player().y, floor - 20 * cell);
}

TEST(RidersWallJump, NeedsJumpAndTheDirectionToClingAndJumpAloneToLeapOff) {
  const struct {
    const char *what, *keys;
    std::string_view becomes;
  } cases[] = {
      {.what = "both keys cling", .keys = "right+jump*15", .becomes = "ratmountclimbwall"},
      {.what = "jump alone does not", .keys = "jump*15", .becomes = "ratmountbounce"},
      {.what = "the direction alone does not", .keys = "right*15", .becomes = "ratmountbounce"},
      {.what = "jump let go before the wall", .keys = "right+jump*3 right*12", .becomes = "ratmountbounce"},
      {.what = "jump held on the wall leaps off", .keys = "right+jump?ratmountclimbwall jump?ratmountbounce",
       .becomes = "ratmountbounce"},
      {.what = "jump let go on the wall falls off", .keys = "right+jump?ratmountclimbwall right?ratmountjump",
       .becomes = "ratmountjump"}};
  for (const auto& [what, keys, becomes] : cases) {
    Stage s(shaft("#.........#", 2));
    s.run(3);
    mount(s.player());
    // The shared beginning brings him past x 200 with jump released, so the cases differ only in
    // what follows.
    s.play(concat("jump*20 none right+jump*4 right>200 ", keys));
    EXPECT_EQ(states::name(s.player().state), becomes) << what;
  }
}

}  // namespace
