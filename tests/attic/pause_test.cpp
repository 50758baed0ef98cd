// The pause menu of an earlier edition.

#include "attic/menus/pause.h"

#include "global.h"
#include "menus/options/options.h"
#include "menus/pause.h"
#include "tests/attic/menu_keys.h"
#include "tests/frame/slot.h"

// These come on top of the 12 frames that `press` itself runs.
static constexpr int fade_is_over = 30;  // frames after the key that opens or closes the menu

// Leaves the menu fully open with "resume" selected, where the tests start counting their presses.
static void open_pause(Stage& s) {
  s.run(10);
  press(s, Key::start);
  s.run(fade_is_over);
}

TEST(OlderPause, StopsTheWorldUntilThePlayerGoesOn) {
  Stage s(room_named("older_pause"));
  // Today's pause menu is added on purpose: both menus are present when the start key is pressed,
  // and only the older one may open.
  make<obj_pause>();
  const auto& menu = s.find<obj_pauseOLD>();
  const double x = s.player().x;
  open_pause(s);
  // If the menu were not open, the checks below would tell nothing about a stopped world.
  ASSERT_TRUE(menu.pause);
  EXPECT_FALSE(global.pause) << "the pause menu of today should stay shut";
  s.hold(Key::right).run(30);
  s.release();
  press(s, Key::jump);  // "resume" is selected
  s.run(fade_is_over);
  EXPECT_FALSE(menu.pause);
  EXPECT_EQ(s.player().x, x) << "the player should not have moved meanwhile";
  // The same keys must move the player now. Otherwise a wall at his right could explain why he
  // stood still before.
  s.hold(Key::right).run(30);
  EXPECT_GT(s.player().x, x);
}

TEST(OlderPause, TheSelectionStopsAtBothEnds) {
  Stage s(room_named("older_pause"));
  open_pause(s);
  const auto& menu = s.find<obj_pauseOLD>();
  constexpr int more_than_entries = 5;
  // The surplus presses must have no effect. A selection that went round would have left the last
  // entry again.
  for (int i = 0; i < more_than_entries; ++i) press(s, Key::down);
  EXPECT_EQ(menu.selected, obj_pauseOLD::leave);
  for (int i = 0; i < more_than_entries; ++i) press(s, Key::up);
  EXPECT_EQ(menu.selected, obj_pauseOLD::resume);
}

TEST(OlderPause, OpensTheOptionsAndTakesThePlayerBack) {
  Stage s(room_named("older_pause"));
  open_pause(s);
  const auto& menu = s.find<obj_pauseOLD>();
  go_to_row(s, menu.selected, obj_pauseOLD::options);
  press(s, Key::jump);
  ASSERT_TRUE(exists<obj_option>());
  // Slap is the key that goes back. It may close only the options, and the game must still be
  // paused behind them.
  press(s, Key::slap);
  EXPECT_FALSE(exists<obj_option>());
  EXPECT_TRUE(menu.pause);
}

TEST(OlderPause, RestartsAndLeaves) {
  // An empty `level` means that there is none to restart. "Restart" then enters the present room
  // again, and "leave" goes to the main menu and not to the tower.
  const struct {
    int entry;
    const char *room, *level, *ends_in;  // `level`: the one that is restarted
  } cases[] = {
      {.entry = obj_pauseOLD::restart, .room = "older_pause", .level = "", .ends_in = "older_pause"},
      {.entry = obj_pauseOLD::restart, .room = "older_pause", .level = "entrance_1", .ends_in = "entrance_1"},
      {.entry = obj_pauseOLD::leave, .room = "older_pause", .level = "entrance_1", .ends_in = "tower_entrancehall"},
      {.entry = obj_pauseOLD::leave, .room = "tower_1", .level = "", .ends_in = "Mainmenu"}};
  for (const auto& [entry, room, level, ends_in] : cases) {
    SCOPED_TRACE(ends_in);
    // A new stage for each case, as the one before has ended in another room.
    Stage s(room_named(room));
    if (!exists<obj_pauseOLD>()) make<obj_pauseOLD>(0, 0);  // today's rooms have none
    const Id broken_block = s.player().id();  // any identity will do
    // Stands for a block that the player broke. Both restarting and leaving must forget it.
    global.saveroom.add(broken_block);
    if (*level) global.leveltorestart = room_named(level);
    open_pause(s);
    go_to_row(s, s.find<obj_pauseOLD>().selected, entry);
    press(s, Key::jump);
    wait_for_disk(s);
    EXPECT_FALSE(global.saveroom.holds(broken_block)) << "a broken block should be whole again";
    // Leaves time for the change of rooms before the room is compared.
    s.run(200);
    EXPECT_EQ(current_room(), ends_in);
    EXPECT_EQ(global.levelattempts, 0) << "a restart here should not count as an attempt";
  }
}
