// Checks of the party that its played runs (rooms/kidsparty/) do not make

#include "enemies/monsters/alert.h"
#include "enemies/monsters/monsters.h"
#include "level/cycle/finds/secrets.h"
#include "level/objects/passages/doors.h"
#include "menus/achievements/achievements.h"
#include "tests/stage.h"
#include "tools/rooms/runs.h"

namespace {

TEST(Party, AFastRunSetsOffFourAlarms) {
  Stage s{TerrainText{"#"}};
  play_run(run_named("kidsparty", "fast"), [](const RunLine& line) { return line.room != "kidsparty_escape1"; });
  ASSERT_TRUE(global.panic);
  for (auto& deed : s.find<obj_achievementtracker>().achievements_notify)
    if (deed.name == "kidsparty2") {
      EXPECT_EQ(deed.counter("kp2_count"), 4);
    }
}

// The player moves through the whole room, and the monsters cannot catch him.
TEST(Party, NoMonsterFallsOutOfItsRoomInAMinuteOfChase) {
  for (Room room : rooms_with_files()) {
    if (!room.name().starts_with("kidsparty_")) continue;
    Stage s{room};
    if (!exists<obj_monster>()) continue;
    for (auto& passage : all<Passage>()) remove(passage);
    for (auto& portal : all<obj_secretportal>()) remove(portal);
    auto& player = s.player();
    std::vector<Ref<obj_monster>> hunters;
    for (auto& monster : all<obj_monster>()) hunters.emplace_back(monster);
    s.run(120);  // a secret room releases the player late
    scr_monster_activate(player);
    for (int frame = 0; frame < 3600; ++frame) {
      const double across = std::abs(frame % 800 - 400) / 400.0, down = std::abs(frame % 1100 - 550) / 550.0;
      player.x = 48 + across * (room_width() - 96);
      player.y = 48 + down * (room_height() - 96);
      player.hsp = player.vsp = 0;
      player.state = states::actor;  // monsters cannot catch him in this state
      s.run(1);
    }
    ASSERT_EQ(current_room(), room);
    for (auto& hunter : hunters) {
      EXPECT_TRUE(hunter.exists()) << "a monster has fallen out of " << room.name();
      if (!hunter.exists()) continue;
      EXPECT_NE(hunter->state, states::monsteridle) << room.name();
      EXPECT_TRUE(hunter->x > 0 && hunter->x < room_width() && hunter->y > 0 && hunter->y < room_height())
          << room.name() << ": " << hunter->own_kind().name << " at " << hunter->x << "," << hunter->y;
    }
  }
}

}  // namespace
