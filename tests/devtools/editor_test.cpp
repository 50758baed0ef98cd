/*
 * Plays the level editor from placing a thing to leaving the room, mostly by mouse and keys
 * through the helpers of EditorTest, at times by calling the editor or setting its view directly.
 * The results are read from the current room, from the text that would be saved, or from the
 * picture. Deleted and undone things only fall asleep at first, which is why several tests can
 * hold on to a reference to one and look at it later.
 */
#include "devtools/console.h"
#include "devtools/editor/handles.h"
#include "devtools/editor/json.h"
#include "devtools/editor/panels.h"
#include "engine/app.h"
#include "global.h"
#include "menus/menu_look.h"
#include "menus/question.h"
#include "tests/devtools/editor_stage.h"

// ---- Things ------------------------------------------------------------------------------------

TEST_F(EditorTest, AThingIsPlacedAndDraggedOnTheGrid) {
  const obj_editorobject& block = place_block();
  EXPECT_EQ(block.object, "obj_solid");
  EXPECT_EQ(block.x, placed);
  EXPECT_EQ(block.y, placed);
  // The block moves by 3 and 2 cells, since the 11 and 6 pixels beyond them are lost to the grid.
  pull(block, 3 * cell + 11, 2 * cell + 6);  // lets go beside the grid's lines
  EXPECT_EQ(block.x, placed + 3 * cell);
  EXPECT_EQ(block.y, placed + 2 * cell);
}

TEST_F(EditorTest, AClickTakesHoldOfAThingOnlyWhileOneIsSelected) {
  const Point on_block = middle_of(place_block());
  click(on_block);
  EXPECT_EQ(room().instances.size(), 1u);
  // The kind of thing to place stays chosen, so the next click sets down a second block on the
  // first.
  editor.select_nothing();
  click(on_block);
  EXPECT_EQ(room().instances.size(), 2u);
}

TEST_F(EditorTest, ADeletedThingIsNotSavedButCanComeBack) {
  const obj_editorobject& block = place_block();
  stage.play(mouse_at(middle_of(block)) + " none*5 rightclick none");
  EXPECT_TRUE(block.asleep());
  // The block still exists for the undo, so its kind is missing from the text because sleeping
  // things are skipped.
  EXPECT_EQ(text().find("obj_solid"), std::string::npos);
  stage.play("mouse:700,100");  // away from the block
  undo();
  stage.play("none*20");
  EXPECT_FALSE(block.asleep());
  EXPECT_EQ(block.alpha, 1) << "a block should be see-through only under the cursor";
}

TEST_F(EditorTest, AHandleStretchesAThing) {
  const obj_editorobject& block = place_block();
  constexpr double corner = placed + cell;  // the lower right one
  // The block grows by 3 cells to a width of 4 and by 1 cell to a height of 2. The 3 and 2 pixels
  // beyond are dropped.
  drag({corner, corner}, {corner + 3 * cell + 3, corner + cell + 2});
  EXPECT_EQ(block.scale_x, 4);
  EXPECT_EQ(block.scale_y, 2);
  undo();
  EXPECT_EQ(block.scale_x, 1);
}

TEST_F(EditorTest, AButtonMirrorsAThing) {
  editor.selected_object = editor_data.find("slope");
  click({640, 320});
  const auto& button = stage.find<obj_buttoncomponent>();
  click({button.x + from_edge, button.y + from_edge});
  EXPECT_EQ(room().instances.at(0)->scale_x, -1);
  EXPECT_EQ(room().instances.size(), 1u) << "a click on the button should place nothing";
}

TEST_F(EditorTest, MovingTheViewMovesADraggedThing) {
  const obj_editorobject& block = place_block();
  // The mouse stays where it is in the window while D moves the view, so its place in the room
  // moves along and takes the block with it.
  stage.play(mouse_at(middle_of(block)) + " none click*2 D+click*20 none*2");
  const int moved = 20 * editor.spd;  // pixels
  EXPECT_EQ(editor.cx, moved);
  // Whole-number division rounds the way down to full cells.
  EXPECT_EQ(block.x, placed + moved / cell * cell) << "it should lie on the grid again";
}

// ---- Undo --------------------------------------------------------------------------------------

TEST_F(EditorTest, PlacingAndDraggingCanBeUndoneAndRedone) {
  const obj_editorobject& block = place_block();
  pull(block, 3 * cell, 2 * cell);
  // The first undo takes back the drag, the second one the placing.
  undo();
  EXPECT_EQ(block.x, placed);
  undo();
  EXPECT_TRUE(block.asleep());
  redo();
  redo();
  stage.play("none*20");
  EXPECT_FALSE(block.asleep());
  EXPECT_EQ(block.x, placed + 3 * cell);
  EXPECT_NEAR(block.draw_scale_x, 1, 0.01) << "the little jump in size after placing should be over";
  EXPECT_EQ(block.frame, 0) << "things in the editor should not be animated";
}

TEST_F(EditorTest, ANewEditDropsTheUndoneOnes) {
  place_block({200, 200});
  // A Ref can tell that its object is gone, where a plain reference would dangle after the next
  // edit.
  const Ref<obj_editorobject> undone = place_block({300, 200});
  undo();
  EXPECT_TRUE(undone.exists());
  place_block({400, 200});
  EXPECT_FALSE(undone.exists());
  EXPECT_EQ(room().instances.size(), 2u);
  EXPECT_TRUE(editor.undo() && editor.undo());
  EXPECT_FALSE(editor.undo()) << "only the first and the last block should be left to undo";
}

TEST_F(EditorTest, TwoHundredEditsCanAllBeUndoneAndRedone) {
  const auto any_x = []() -> double { return chance.whole(70, 950); };  // to the right of the toolbar
  const auto any_y = []() -> double { return chance.whole(5, 500); };   // above the foot line
  for (int i = 0; i < 200; ++i) {
    const Point from{any_x(), any_y()};
    // About 50 of the 200 steps are right clicks. The others place a block, or drag one if they
    // start on it.
    if (chance.one_in(4)) stage.play(mouse_at(from) + " rightclick none");  // deletes
    else stage.play(mouse_at(from) + " click*2 " + mouse_at({any_x(), from.y}) + "+click*2 none");  // places or drags
  }
  const std::string full = text();
  // Without this, a test whose clicks all missed would pass as well.
  EXPECT_GT(room().instances.size(), 50u);
  while (editor.undo()) {}
  const std::string without_final_zero = text().substr(0, text().size() - 1);  // by which a whole file is known
  EXPECT_TRUE(outside::parse(without_final_zero)["instances"].empty());
  while (editor.redo()) {}
  EXPECT_EQ(text(), full);
}

// ---- Rooms -------------------------------------------------------------------------------------

TEST_F(EditorTest, HandlesResizeARoomButNotBelowTheSizeOfTheView) {
  editor.editor_state = editor_states::resize_room;
  editor.cx = -200;  // so that the toolbar does not cover the room's left edge
  stage.run(1);
  // Pulling the corner inwards by 100 would leave less than a screen, so nothing changes.
  drag({200, 0}, {300, 100});  // the upper left corner
  EXPECT_EQ(room().x, 0);
  EXPECT_EQ(room().width, screen_width);
  EXPECT_EQ(room().height, screen_height);
  editor.cx = 0;
  // At zoom 2 a pixel of the window covers 2 of the room, so the room's corner lies in the middle
  // of the window.
  editor.zoom = 2;
  stage.run(1);
  drag({screen_width / 2, screen_height / 2}, {500, 300});  // the lower right corner, to 1000,600 in the room
  EXPECT_EQ(room().width, 1000 / cell * cell) << "it should end on a line of the grid";
  EXPECT_EQ(room().height, 600 / cell * cell);
}

TEST_F(EditorTest, AHandleThatPullsARoomsHeightAlsoWidensANarrowRoom) {
  get_current_room()->width = 720;  // as in a 4:3 window
  editor.editor_state = editor_states::resize_room;
  stage.run(1);
  drag({360, 0}, {360, 20});  // the middle of the upper edge
  // Only the height is pulled, but the smallest size is enforced for both directions.
  EXPECT_EQ(room().width, screen_width);
}

TEST_F(EditorTest, AnotherRoomResetsTheViewAndANewLevelKeepsIt) {
  editor.cx = 300;
  editor.zoom = 2;
  editor.new_level();
  EXPECT_EQ(editor.cx, 300);
  EXPECT_EQ(editor.zoom, 2);
  editor.change_room(current_level->add_room(64, 0));
  EXPECT_EQ(editor.cx, 0);
  EXPECT_EQ(editor.zoom, 1);
}

TEST_F(EditorTest, AThingThatIsLeftWhileItPopsUpComesBackInItsOwnSize) {
  const obj_editorobject& block = place_block();
  EditorRoom& first_room = *current_level->current_room;
  editor.change_room(current_level->add_room(0, 0));
  stage.run(1);
  EXPECT_GT(block.draw_scale_x, 1.01) << "it should still pop up when the player leaves";
  editor.change_room(first_room);
  stage.run(20);
  EXPECT_NEAR(block.draw_scale_x, 1, 0.01);
}

// ---- Buttons and lists -------------------------------------------------------------------------

TEST_F(EditorTest, AClickFindsTheRowsOfACategoryThatWasJustChosen) {
  click_button("Objects");
  click_button("Enemies");
  // This is the sixth row of Enemies. The next list is too short to have one there, so a pick
  // would come from rows that are no longer shown.
  const Point low_row = row(editor_data.category("Enemies")->objects.at(5).name);
  const EditorObject* picked_before = editor.selected_object;
  // The pad's press comes one frame after that of the mouse.
  stage.play(mouse_at(button("General")) + " none click " + mouse_at(low_row) + "+pad:face1 pad");
  EXPECT_EQ(editor.selected_object, picked_before) << "\"General\" has fewer rows";
}

TEST_F(EditorTest, AButtonShowsItsNameInFrontOfTheListBesideIt) {
  click_button("Tiles");
  const Point add = button("Add");
  stage.play(mouse_at(add) + " none");
  constexpr int to_the_right = 37, down = 8;  // pixels from there to the black edge of the name's box
  // If the list were drawn later than the name, it would cover this black pixel.
  EXPECT_EQ(stage.picture().at(pixel(add.x) + to_the_right, pixel(add.y) + down), black);
}

TEST_F(EditorTest, AChangeOfTheWindowOpensNoMenuAndKeepsThePickerOfBackgrounds) {
  add_layer(current_level->current_room->backgrounds, RoomLayer::background);
  // The layer was added behind the editor's back, so the lists have to be told to take it in.
  mark_lists_dirty();
  click_button("Backgrounds");
  click_row("Background 1");
  click_row("Background 1");  // opens the picker
  global.screenmode = screenmodes::FIT;
  // The last width is that of the screen, so the click below is again given in unscaled pixels.
  for (const int width : {1280, screen_width}) {
    stage.person.window_width = static_cast<std::uint16_t>(width);
    stage.run(2);  // the picture follows the window, then the panels
    EXPECT_FALSE(editor_is_cursor_on_ui(640, 300)) << "the menu should stay closed";
    stage.run(panel_slides);
  }
  click({100, 16});  // the first picture
  EXPECT_TRUE(room().backgrounds.at(0).sprite_index);
}

TEST_F(EditorTest, AChangeOfTheWindowKeepsTheCategoryThatIsShown) {
  click_button("Objects");
  click_button("Enemies");
  global.screenmode = screenmodes::FIT;
  stage.person.window_width = 1280;
  stage.run(panel_slides);
  EXPECT_EQ(list_of(lists::objects).items.at(0).name, editor_data.category("Enemies")->objects.at(0).name);
}

// ---- Coming and leaving ------------------------------------------------------------------------

TEST(EditorRoom, EndsTheRunFromWhichItIsEntered) {
  Stage stage({"P...", "####"}, "entrance");
  global.combo = 12;
  make<obj_debugcontroller>().DoCommand("editor");
  stage.run(60);
  EXPECT_EQ(current_room(), "editor_room");
  EXPECT_EQ(stage.player().state, states::titlescreen);
  EXPECT_FALSE(stage.player().visible);
  EXPECT_EQ(global.combo, 0);
  EXPECT_FALSE(global.leveltorestart);
  // This stage opens no level, unlike EditorTest, so the keys meet an empty current_level.
  stage.play("f3 none*3 f4 none*3");
  EXPECT_FALSE(current_level) << "without a level, F3 and F4 should do nothing";
}

// The place of a question's "yes" on the screen
static constexpr Point yes{screen_width / 2 - answers::beside_middle, screen_height / 2 + answers::below_middle};

TEST_F(EditorTest, LeavingWithUnsavedWorkAsksFirst) {
  place_block();
  auto& console = make<obj_debugcontroller>();
  for (const char* command : {"player_room tower_1 A", "roomcheck"}) {
    console.DoCommand(command);
    stage.play("none*2 Z none*60");  // "no" is selected at first
    // 60 frames would be enough for the jump, so staying here means that it was called off.
    ASSERT_EQ(current_room(), "editor_room") << command;
    EXPECT_EQ(room().instances.size(), 1u);
  }
  // The two refusals do not count for this, and the question comes anew.
  app::close_window();
  stage.play("none*2");
  EXPECT_TRUE(exists<obj_question>() && !end_requested());
  stage.play(mouse_at(yes) + " none click none*2");
  EXPECT_TRUE(end_requested());
}

TEST_F(EditorTest, TheMouseChoosesAnAnswerAlsoWhenItComesStraightDown) {
  place_block();
  // The mouse already has the x of the answer, so the later move changes y alone. If only sideways
  // moves chose an answer, Z would confirm the no.
  stage.play(mouse_at({yes.x, yes.y - 150}) + " none");
  app::close_window();
  stage.play("none*2 " + mouse_at(yes) + " none Z none*2");
  EXPECT_TRUE(end_requested());
}

TEST_F(EditorTest, AWarningGoesWithTheLevelOfWhichItSpeaks) {
  const auto shows_warning = [this] {
    constexpr Colour red{255, 110, 100};
    const draw::Pixels picture = stage.picture();
    // The pixels lie row after row, so the foot is the last editor_foot times width of them.
    const auto foot = picture.rows.end() - static_cast<int>(editor_foot) * picture.width;
    return std::find(foot, picture.rows.end(), red) != picture.rows.end();
  };
  place_block();
  editor.new_level();
  EXPECT_TRUE(shows_warning());
  stage.run(60);
  // The second request goes through, because the first one warned and nothing was changed since.
  editor.new_level();
  EXPECT_TRUE(room().instances.empty());
  EXPECT_FALSE(shows_warning());
}
