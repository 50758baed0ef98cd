#include "transformations/priest.h"

#include "global.h"
#include "tests/transformations/givers.h"
#include "transformations/fire.h"

namespace {

TEST(Priest, EndsEveryFormButPaysOnceAndDoesNotUndoALoss) {
  Stage s(hall_of(60, 20));
  obj_player& player = s.run(3).player();
  auto& priest = make<obj_priest>(0, 0);
  for (const char* form : {"knight", "box"}) {
    give(s, form);
    priest.x = player.x;
    priest.y = player.y;
    EXPECT_EQ(s.run(1).player().state, states::normal) << form;
    EXPECT_EQ(global.collect, 500) << form;
    priest.y = 0;
  }
  player.state = states::gameover;
  priest.y = player.y;
  EXPECT_EQ(s.run(1).player().state, states::gameover);
}

TEST(Priest, KeepsTheDirectionOfABurningPlayer) {
  Stage s(hall_of(80, 30));
  obj_player& player = s.run(3).player();
  set_on_fire(player, 10);
  s.play("left*5 left?ground none*3");
  make<obj_priest>(player.x, player.y);
  EXPECT_EQ(s.run(1).player().state, states::normal);
  EXPECT_EQ(player.xscale, -1);
}

}  // namespace
