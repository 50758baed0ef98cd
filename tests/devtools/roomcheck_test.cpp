#include "devtools/roomcheck.h"

#include "frame/notifications.h"
#include "tests/stage.h"

TEST(RoomCheck, NothingCountsForAchievementsWhileItRuns) {
  Stage s({"P...", "####"});
  auto& queue = make<Listener>().notify_queue;
  auto& checker = make<obj_roomcheck>();
  notification_push(Notice::fell_out_of_room, {});
  EXPECT_TRUE(queue.empty());
  remove(checker);
  notification_push(Notice::fell_out_of_room, {});
  EXPECT_EQ(queue.size(), 1u);
}
