// Checks of the party that its played runs (rooms/kidsparty/) do not make

#include "enemies/monsters/alert.h"
#include "enemies/monsters/monsters.h"
#include "global.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/passages/doors.h"
#include "menus/achievements/achievements.h"
#include "tests/rooms/run_stage.h"

namespace {

TEST(Party, AFastRunSetsOffFourAlarms) {
  RunStage s;
  play_up_to(run_named("kidsparty", "fast"), "kidsparty_escape1");
  ASSERT_TRUE(global.panic);
  auto* deed = achievement_get_struct("kidsparty2");
  ASSERT_TRUE(deed);
  EXPECT_EQ(deed->counter("kp2_count"), 4);
}

// Goes from 1 to 0 and back, again and again.
double to_and_fro(int frame, int period) {
  const double half = period / 2.0;
  return std::abs(frame % period - half) / half;
}

// Moves the player so that he comes to every part of the room: the periods of his two ways do not divide each other.
void fly_through_room(obj_player1& player, int frame) {
  constexpr int margin = 48;                // pixels
  constexpr int across = 800, down = 1100;  // frames of each way
  player.x = margin + to_and_fro(frame, across) * (room_width() - 2 * margin);
  player.y = margin + to_and_fro(frame, down) * (room_height() - 2 * margin);
  player.hsp = player.vsp = 0;
  player.state = states::actor;  // monsters cannot catch him in this state
}

// Lets the monsters of a room hunt the player for a minute, and expects each of them to be there afterwards. Returns
// their number.
std::size_t chase_in(Room room) {
  Stage s{room};
  if (!exists<obj_monster>()) return 0;
  for (auto& passage : all<Passage>()) remove(passage);
  for (auto& portal : all<obj_secretportal>()) remove(portal);
  auto& player = s.player();
  std::vector<Ref<obj_monster>> hunters;
  for (auto& monster : all<obj_monster>()) hunters.emplace_back(monster);
  s.run(120);  // a secret room releases the player late
  scr_monster_activate(player);
  constexpr int a_minute = 3600;  // frames
  for (int frame = 0; frame < a_minute; ++frame) {
    fly_through_room(player, frame);
    s.run(1);
  }
  EXPECT_EQ(current_room(), room);
  for (auto& hunter : hunters) {
    EXPECT_TRUE(hunter.exists()) << "a monster has fallen out of the room";
    if (!hunter.exists()) continue;
    EXPECT_NE(hunter->state, states::monsteridle);
    EXPECT_TRUE(hunter->x > 0 && hunter->x < room_width() && hunter->y > 0 && hunter->y < room_height())
        << hunter->own_kind().name << " at " << hunter->x << "," << hunter->y;
  }
  return hunters.size();
}

TEST(Party, NoMonsterFallsOutOfItsRoomInAMinuteOfChase) {
  std::size_t hunters = 0;
  for (Room room : rooms_with_files()) {
    if (!room.name().starts_with("kidsparty_")) continue;
    SCOPED_TRACE(room.name());
    hunters += chase_in(room);
  }
  EXPECT_GT(hunters, 0u) << "the loop should have found monsters";
}

}  // namespace
