// The close-up of a boss who is hit by the last bullet.

#include "bosses/floor/dizirozad.h"
#include "sprites.h"
#include "tests/player/moveset/plays.h"

TEST(LastShot, LeavesASmallRoomInTheMiddleOfTheView) {
  Stage s(plain);
  const obj_player& player = s.enter("small").player();
  auto& boss = make<obj_dizirozad>(player.x, player.y);
  boss.be_shot_down(spr_zadivadaz_hurt);
  int frames = 0;
  for (; boss.hang_on_shot(); ++frames) ASSERT_DOUBLE_EQ(view.x + view.width / 2, room_width() / 2.0);
  EXPECT_EQ(frames, Boss::usual_build_up);
}
