/*
 * Changes the entries of the page of mods and checks what happens on leaving it. The page compares
 * its entries with the state it was opened with: if they are the same it leads back to the page
 * above, and if they differ the game restarts. Options from other pages and from the files have to
 * survive this, and an unsaved level of the editor calls for a question first.
 */
#include "devtools/editor/editor.h"
#include "frame/utilities.h"
#include "input/touch.h"
#include "tests/menus/options/options_screen.h"

namespace {

constexpr const char* elevators = "option_loseredup";  // the entry of `global.kestrune`

// The page has only a toggle for the screen's first two modes, but the file can hold a further one.
void save_third_screenmode() {
  files::write(files::save_folder() / "mods.ini", concat("[CONFIG]\nscreenmode=", screenmodes::FILL, "\n"));
}

TEST_F(OptionsScreen, AModThatIsSwitchedOnAndOffAgainRestartsNothing) {
  save_third_screenmode();
  open();
  choose({"option_mobile", "option_mods", elevators});
  press("jump");  // switches them off again
  choose({"option_back"});
  EXPECT_EQ(current_room().name(), "tower_1") << "the saved screen mode should count as unchanged, too";
  EXPECT_TRUE(has("option_touch")) << "the page above should be shown";
  EXPECT_FALSE(has("option_community"));
}

TEST_F(OptionsScreen, AChangedModRestartsTheGameAndKeepsAllOptions) {
  save_third_screenmode();
  open();
  // This option belongs to another page and is changed before the restart, which must not lose it.
  choose({"option_game", "option_timer"});
  go_back();
  choose({"option_mobile", "option_mods", elevators});
  go_to({"option_back"});
  play("jump");  // and no frame more: the game restarts
  wait_until([] { return current_room() == "Loadiingroom"; });
  EXPECT_TRUE(global.kestrune);
  EXPECT_TRUE(global.option_timer);
  EXPECT_EQ(global.screenmode, screenmodes::FILL);
}

TEST_F(OptionsScreen, AnotherShapeOfThePicturePutsMovedTouchButtonsBack) {
  // Both places are moved from where they would be by default. The new shape has to fit the
  // buttons again but keep the joystick's horizontal place.
  files::write(files::save_folder() / "touch.ini", "[CONFIG]\nzx=100\njoy_posx=70\n");
  open();
  EXPECT_EQ(the<obj_touch>().zx, 100);
  choose({"option_mobile", "option_mods", "option_widescreen"});
  go_to({"option_back"});
  play("jump");
  wait_until([] { return current_room() == "Loadiingroom"; });
  EXPECT_TRUE(the<obj_touch>().fitted());
  EXPECT_EQ(the<obj_touch>().joy_posx, 70) << "the joystick should only change its height";
}

TEST_F(OptionsScreen, ARestartAsksBeforeItLosesALevelOfTheEditor) {
  begin_in("editor_room");
  the<obj_editor>().new_level();
  // Marks the level as changed by hand, which is what makes the restart ask.
  current_level->changed = true;
  press("start down jump");  // opens the options
  choose({"option_mobile", "option_mods", elevators});
  choose({"option_back"});
  press("jump");  // "no", which is selected at first
  // Gives a restart that was wrongly begun a second to show itself.
  play("none*60");
  EXPECT_EQ(current_room().name(), "editor_room");
  EXPECT_TRUE(current_level->changed);
  EXPECT_FALSE(global.kestrune);

  // After "no" the page above is open, so the way starts at option_mods. The elevators are
  // switched a single time and end up on, which shows that the refused change was dropped.
  choose({"option_mods", elevators});
  choose({"option_back"});
  press("left");  // "yes"
  play("jump");
  wait_until([] { return current_room() == "Loadiingroom"; });
  EXPECT_TRUE(global.kestrune);
}

}  // namespace
