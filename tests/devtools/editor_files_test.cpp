// What the level editor saves and loads, and what it does with files that it cannot use
#include "tests/devtools/editor_stage.h"

TEST_F(EditorTest, ASavedLevelComesBackAsItWas) {
  editor.selected_object = editor_data.find("slope");
  click(640, 320);
  room().instances[0]->scale_x = -3;
  add_layer(current_level->current_room->backgrounds, RoomLayer::background);
  current_level->add_room(64, 0);
  const std::string before = text();
  save();
  EXPECT_FALSE(current_level->changed);
  EXPECT_EQ(written("Room 0.json"), before);
  EXPECT_EQ(before.back(), '\0') << "a zero byte should close the text of each room";

  open_new();
  load();
  EXPECT_EQ(current_level->rooms.size(), 2u);
  EXPECT_EQ(text(), before);
  EXPECT_EQ(current_level->rooms[1]->x, 64);
}

TEST_F(EditorTest, SavingFromTheMenuReturnsToEditing) {
  click_button("Settings");
  click_row("Save Level");
  files::finish();
  EXPECT_EQ(editor.editor_state, editor_states::edit);
  EXPECT_EQ(written("Room 0.json"), text());
}

TEST_F(EditorTest, DamagedFilesAreSkippedAndKeptOnTheDisk) {
  const std::string good = text(), deep(100'000, '[');
  write("Room 0.json", "");
  write("Room 1.json", good.substr(0, 30));  // cut off
  write("Room 2.json", deep);
  // A width beyond all limits, a word in place of a number, and a thing without a kind
  write("Room 3.json", R"({"x":0,"y":0,"width":1e308,"height":540,"instances":[],"backgrounds":[],"tiles":[]})");
  write("Room 4.json", R"({"x":"a","y":0,"width":960,"height":540,"instances":[],"backgrounds":[],"tiles":[]})");
  write("Room 5.json", R"({"x":0,"y":0,"width":960,"height":540,"instances":[{"x":1}],"backgrounds":[],"tiles":[]})");
  write("Room 10.json", good);
  std::filesystem::create_directories(rooms_folder(*current_level) / "x.json");
  load();
  EXPECT_EQ(current_level->rooms.size(), 1u);
  click(300, 300);
  save();
  EXPECT_NE(written("Room 0.json"), "");  // the saved room has taken the damaged file's place
  EXPECT_TRUE(std::filesystem::exists(rooms_folder(*current_level) / "Room 0.json.damaged1"));
  EXPECT_EQ(written("Room 2.json.damaged1"), deep);
  EXPECT_EQ(written("Room 10.json.damaged1"), good);  // whole, but no room of the saved level
  load();
  EXPECT_EQ(current_level->rooms.size(), 1u);  // the saved room is not loaded twice
}

TEST_F(EditorTest, UnsavedWorkSurvivesAFailedLoadAndAFailedSave) {
  click(300, 300);
  load();  // only warns of the unsaved work
  EXPECT_EQ(room().instances.size(), 1u);
  load();  // goes ahead, but finds no saved level
  EXPECT_EQ(room().instances.size(), 1u);
  std::filesystem::remove_all(folder / "levels");
  std::ofstream(folder / "levels") << "a file where the folder should be";
  save();
  EXPECT_TRUE(current_level->changed);
  std::filesystem::remove(folder / "levels");
}

TEST_F(EditorTest, AChangeAfterAWarningIsWarnedAboutAgain) {
  click(300, 300);
  load();  // warns
  save();
  click(400, 300);
  load();  // warns of the new change, and does not count as the second press
  EXPECT_TRUE(current_level->changed);
  EXPECT_EQ(room().instances.size(), 2u);
}

TEST_F(EditorTest, ANewLevelReplacesTheLastOneAndKeepsItsFile) {
  click(300, 300);
  const std::string first = text();
  save();
  open_new();
  click(500, 100);
  click(600, 100);
  const std::string second = text();
  EXPECT_EQ(room().instances.size(), 2u);
  save();
  EXPECT_EQ(written("Room 0.json"), second);
  EXPECT_EQ(written("Room 0.json.damaged1"), first);  // each file that gives way is called so
}
