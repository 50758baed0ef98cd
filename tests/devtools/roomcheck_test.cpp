#include "devtools/roomcheck.h"

#include "menus/achievements/achievements.h"
#include "tests/stage.h"

TEST(RoomCheck, NothingCountsForAchievementsMeanwhile) {
  Stage s({"P...", "####"});
  if (!exists<obj_achievementtracker>()) make<obj_achievementtracker>();
  auto& queue = s.find<obj_achievementtracker>().notify_queue;
  queue.clear();
  auto& checker = make<obj_roomcheck>();
  notification_push(Notice::fell_out_of_room, {});
  EXPECT_TRUE(queue.empty());
  remove(checker);
  notification_push(Notice::fell_out_of_room, {});
  EXPECT_EQ(queue.size(), 1u);
}
