// What the level editor saves and loads, and what it does with files that it cannot use
#include "devtools/editor/json.h"
#include "menus/pause.h"
#include "menus/question.h"
#include "tests/devtools/editor_stage.h"

// ---- Saved levels ------------------------------------------------------------------------------

TEST_F(EditorTest, ASavedLevelComesBackAsItWas) {
  editor.selected_object = editor_data.find("slope");
  click({640, 320});
  // The -3 both mirrors and stretches the slope, so sign and size have to survive.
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
  // The file is written in the background, so it can be read only after this.
  files::finish();
  EXPECT_EQ(editor.editor_state, editor_states::edit);
  EXPECT_EQ(written("Room 0.json"), text());
}

TEST_F(EditorTest, ANewLevelReplacesTheLastOneAndKeepsItsFile) {
  place_block();
  const std::string first = text();
  save();
  // The new level's rooms go to the same files, so the next save meets the file of the first
  // level.
  open_new();
  place_block({500, 100});
  place_block({600, 100});
  const std::string second = text();
  EXPECT_EQ(room().instances.size(), 2u);
  save();
  EXPECT_EQ(written("Room 0.json"), second);
  EXPECT_EQ(written("Room 0.json.kept1"), first);
}

TEST_F(EditorTest, AnOlderLevelStaysWholeIfTheNewOneCannotBeWritten) {
  place_block();
  const std::string first = text();
  save();
  open_new();
  // A folder with the name of the file that is written first makes the save fail before it touches
  // Room 0.json.
  std::filesystem::create_directory(rooms_folder(*current_level) / "Room 0.json.new");
  save();
  EXPECT_TRUE(current_level->changed);
  EXPECT_EQ(written("Room 0.json"), first);
}

TEST_F(EditorTest, WhatTheEditorHasNotWrittenItselfIsKeptAsACopy) {
  place_block();
  save();
  load();
  save();
  EXPECT_EQ(written("Room 0.json.kept1"), "") << "the editor should know its own text";

  std::string with_more = text();
  // Position 1 is just behind the opening brace, so the text stays valid JSON with one key more.
  with_more.insert(1, R"("weather":"rain",)");
  write("Room 0.json", with_more);
  load();
  save();
  EXPECT_EQ(written("Room 0.json.kept1"), with_more) << "the editor drops keys that it does not know";

  const std::string changed_meanwhile = with_more + "\n";
  // The file changes after the load, so the save has to compare it with what it last knew. The
  // name kept1 is taken by now, which makes this copy kept2.
  write("Room 0.json", changed_meanwhile);
  save();
  EXPECT_EQ(written("Room 0.json.kept2"), changed_meanwhile);
}

TEST_F(EditorTest, DamagedFilesAreSkippedAndKeptOnTheDisk) {
  // A reader that calls itself for each bracket could run out of stack on so many.
  const std::string good = text(), deep(100'000, '[');
  write("Room 0.json", "{");
  write("Room 1.json", good.substr(0, 30));  // cut off
  write("Room 2.json", deep);
  // The three files below share this valid end, so that only their beginnings are at fault. 1e308
  // still is a finite double, so a check for infinity would let it pass.
  const std::string rest = R"("y":0,"height":540,"backgrounds":[],"tiles":[]})";
  write("Room 3.json", R"({"x":0,"width":1e308,"instances":[],)" + rest);       // wider than any room may be
  write("Room 4.json", R"({"x":"a","width":960,"instances":[],)" + rest);       // a word in place of a number
  write("Room 5.json", R"({"x":0,"width":960,"instances":[{"x":1}],)" + rest);  // an object without a kind
  write("Room 10.json", good);
  std::filesystem::create_directories(rooms_folder(*current_level) / "x.json");
  load();
  // Only Room 10.json is read. It becomes the first room of the level and is therefore saved as
  // Room 0.json.
  EXPECT_EQ(current_level->rooms.size(), 1u);
  place_block();
  save();
  EXPECT_EQ(written("Room 0.json"), text()) << "the saved room should take the damaged file's place";
  EXPECT_EQ(written("Room 0.json.kept1"), "{");
  EXPECT_EQ(written("Room 2.json.kept1"), deep);
  EXPECT_EQ(written("Room 10.json.kept1"), good) << "a file that is no room of the saved level should be kept";
  load();
  EXPECT_EQ(current_level->rooms.size(), 1u) << "the saved room should not be loaded twice";
}

TEST(EditorFiles, ShowTheirTextsWithoutControlCodes) {
  // The escape byte goes, and so does c2 9b, the control code U+009B in UTF-8. The lone ff is no
  // UTF-8 at all, while c3 a9 is a letter and stays.
  EXPECT_EQ(outside::shown("a\x1b[31m\xc2\x9b\xff\xc3\xa9"), "a[31m\xc3\xa9");
}

// ---- Unsaved work ------------------------------------------------------------------------------

TEST_F(EditorTest, AFailedSaveLeavesTheWorkUnsaved) {
  place_block();
  make_saves_fail();
  save();
  EXPECT_TRUE(current_level->changed);
}

TEST_F(EditorTest, LeavingAPausedEditorRightAfterAFailedSaveAsksFirst) {
  place_block();
  make_saves_fail();
  stage.play("f3 none*3");  // the room is handed to the disk, but the editor has not asked for the result yet
  EXPECT_FALSE(current_level->changed);
  auto& pause = stage.find<obj_pause>();
  pause.pause_open_menu();
  // The level counts as unchanged here, so the question can come only from the result of the
  // failed save.
  app::close_window();
  EXPECT_TRUE(exists<obj_question>());
  pause.resume();
}

TEST_F(EditorTest, UnsavedWorkSurvivesAFailedLoad) {
  place_block();
  load();  // only warns of the unsaved work
  EXPECT_EQ(room().instances.size(), 1u);
  load();  // goes ahead, but finds no saved level
  EXPECT_EQ(room().instances.size(), 1u);
}

TEST_F(EditorTest, ADoubleClickOnNewKeepsUnsavedWork) {
  place_block();
  click_button("Menu");
  const Point new_level = row("New");
  click(new_level);
  // click() lets only a frame or so pass between the two, too short for the second to confirm the
  // warning of the first.
  click(new_level);
  EXPECT_EQ(room().instances.size(), 1u);
}

TEST_F(EditorTest, AChangeAfterAWarningIsWarnedAboutAgain) {
  place_block();
  load();  // warns
  save();
  place_block({500, 300});
  load();  // warns of the new change, and does not count as the second press
  EXPECT_TRUE(current_level->changed);
  // Loading would have brought back the saved level with its single block.
  EXPECT_EQ(room().instances.size(), 2u);
}

TEST_F(EditorTest, AnUndoAfterAWarningIsWarnedAboutAgain) {
  place_block();
  load();  // warns
  save();
  undo();
  load();  // has to warn anew, because the undo is not saved
  EXPECT_TRUE(current_level->changed);
  EXPECT_TRUE(room().instances.at(0)->asleep()) << "the undone block should not come back";
}
