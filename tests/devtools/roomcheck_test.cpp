/*
 * Runs the room checker over the whole list of rooms and looks at what it leaves behind. While it
 * exists, notices must not reach their listener, and what the rooms write must not stay in the
 * save. The long test starts it by console command and follows its progress through the log.
 */
#include "devtools/roomcheck.h"

#include <set>

#include "devtools/all_rooms.h"
#include "devtools/console.h"
#include "frame/notifications.h"
#include "frame/savesystem.h"
#include "tests/log_book.h"
#include "tests/stage.h"

TEST(RoomCheck, NothingCountsForAchievementsMeanwhile) {
  Stage stage({"P...", "####"});
  auto& queue = make<Listener>().notify_queue;
  auto& checker = make<obj_roomcheck>();
  notification_push(Notice::fell_out_of_room, {});
  EXPECT_TRUE(queue.empty());
  // The same notice is pushed again with the checker gone, so the queue ends at 1, not 2.
  remove(checker);
  notification_push(Notice::fell_out_of_room, {});
  EXPECT_EQ(queue.size(), 1u);
}

// Adds rooms of these names, each of which writes into the save.
static void add_writing_rooms(const std::vector<Room>& rooms) {
  for (Room room : rooms) {
    RoomData data = room_of_terrain(room, {"..", "##"});
    // Leaves a trace on entry, which the test looks for in the save at the end.
    data.start = [] { savesystem().ini_str.set("Game", "beaten", 1); };
    add_room(data);
  }
}

// What the room checker writes into the log while the game runs for so many frames
static std::vector<std::string> lines_of_roomcheck(Stage& stage, int frames) {
  const LogBook log;
  stage.run(frames);
  std::erase_if(log.lines, [](const std::string& line) { return !line.starts_with("Testing room: "); });
  return log.lines;
}

TEST(RoomCheck, EntersEveryRoomAndLeavesTheSaveAlone) {
  Stage stage({"P...", "####"});
  auto& console = make<obj_debugcontroller>();
  const std::vector<Room> rooms = scr_getallrooms();
  constexpr std::size_t listed_rooms = 413;
  ASSERT_EQ(rooms.size(), listed_rooms) << "the list should not change with the rooms";
  add_writing_rooms(rooms);
  console.DoCommand("roomcheck");
  console.DoCommand("roomcheck");
  EXPECT_EQ(count<obj_roomcheck>(), 1) << "a second one should not begin";
  // One line fewer than rooms is expected: 412 for 413.
  const std::size_t all_but_last = rooms.size() - 1;
  const int frames = static_cast<int>(all_but_last) * obj_roomcheck::frames_in_room + 10;  // some more, so that it ends
  const std::vector<std::string> lines = lines_of_roomcheck(stage, frames);

  EXPECT_FALSE(exists<obj_roomcheck>());
  ASSERT_EQ(lines.size(), all_but_last);
  EXPECT_EQ(lines.front(), "Testing room: tower_entrancehall");
  EXPECT_EQ(lines.back(), "Testing room: Finalintro");
  // A set drops duplicates, so its size falls below 412 if a line repeats.
  EXPECT_EQ(std::set(lines.begin(), lines.end()).size(), all_but_last) << "a room was entered twice";
  EXPECT_FALSE(savesystem().ini_str.has("Game", "beaten"));
  EXPECT_EQ(stage.player().state, states::debugstate);
}
