#include "devtools/editor/editor.h"

#include <fstream>

#include "devtools/console.h"
#include "devtools/editor/handles.h"
#include "devtools/editor/json.h"
#include "devtools/editor/level_files.h"
#include "devtools/editor/widgets.h"
#include "engine/app.h"
#include "frame/utilities.h"
#include "global.h"
#include "menus/question.h"
#include "tests/stage.h"

namespace {

// The editor with a new level open. The tests play it with the mouse.
struct EditorTest : testing::Test {
  files::Path folder = files::use_empty_save_folder();
  Stage stage{room_named("editor_room")};
  obj_editor& editor = stage.find<obj_editor>();

  EditorTest() {
    std::filesystem::remove_all(folder / "levels");
    stage.run(20);
    click_row("New");
  }
  const EditorRoom& room() { return *get_current_room(); }
  std::string text() { return room_text(room()); }
  // Places are those of the window. Until the view moves, they are the same in the room.
  void click(int x, int y) { stage.play(concat("mouse:", x, ",", y, " click none")); }
  void drag(int x, int y, int to_x, int to_y) {
    stage.play(concat("mouse:", x, ",", y, " none click*2 mouse:", to_x, ",", to_y, "+click*3 none*2"));
  }
  // Clicks on a button by its tooltip, and waits until its panel has slid in.
  void click_button(std::string_view name) {
    for (const auto& button : all<obj_button>())
      if (button.name == name) {
        click(button.box().left + 8, button.box().top + 8);
        stage.run(20);
        return;
      }
    ADD_FAILURE() << "there is no button " << name;
  }
  // Clicks on a row of the open list, and waits until the panel has slid out.
  void click_row(std::string_view name) {
    for (const auto& list : all<obj_itemlist>())
      for (std::size_t row = 0; row < list.items.size(); ++row)
        if (list.items[row].name == name) {
          click(list.box().left + 8, list.box().top + static_cast<int>(row) * list.item_height + 8);
          stage.run(20);
          return;
        }
    ADD_FAILURE() << "there is no row " << name;
  }
  void open_new() {
    click_button("Menu");
    click_row("New");
  }
  // Places a block 12 cells from the left and from the top.
  obj_editorobject& place_block() {
    click(12 * cell + 21, 12 * cell + 26);
    return *room().instances.at(0);
  }
  void save() {
    stage.play("f3 none*5");
    files::finish();
    stage.run(2);
    files::finish();
  }
  void write(const char* name, std::string_view text) {
    std::filesystem::create_directories(rooms_folder(*current_level));
    std::ofstream(rooms_folder(*current_level) / name, std::ios::binary) << text;
  }
  std::string written(const char* name) { return files::read(rooms_folder(*current_level) / name).text; }
};

TEST_F(EditorTest, AThingIsPlacedAndDraggedOnTheGrid) {
  const obj_editorobject& block = place_block();
  EXPECT_EQ(block.object, "obj_solid");
  EXPECT_EQ(block.x, 12 * cell);
  EXPECT_EQ(block.y, 12 * cell);
  drag(400, 400, 507, 470);
  EXPECT_EQ(block.x, 15 * cell);
  EXPECT_EQ(block.y, 14 * cell);
}

TEST_F(EditorTest, PlacingAndDraggingCanBeUndoneAndRedone) {
  const obj_editorobject& block = place_block();
  drag(400, 400, 507, 470);
  stage.play("Z none");
  EXPECT_EQ(block.x, 12 * cell);
  stage.play("Z none");
  EXPECT_TRUE(block.asleep());
  stage.play("Y none Y none*20");
  EXPECT_FALSE(block.asleep());
  EXPECT_EQ(block.x, 15 * cell);
  EXPECT_NEAR(block.draw_scale_x, 1, 0.01) << "the little jump in size after placing should be over";
  EXPECT_EQ(block.frame, 0) << "things in the editor should not be animated";
}

TEST_F(EditorTest, ADeletedThingIsNotSavedButCanComeBack) {
  const obj_editorobject& block = place_block();
  stage.play("mouse:400,400 none*5 rightclick none");
  EXPECT_TRUE(block.asleep());
  EXPECT_EQ(text().find("obj_solid"), std::string::npos);
  stage.play("mouse:700,100 Z none*20");
  EXPECT_FALSE(block.asleep());
  EXPECT_EQ(block.alpha, 1) << "a block should be see-through only under the cursor";
}

TEST_F(EditorTest, AClickTakesHoldOfAThingOnlyWhileOneIsSelected) {
  click(200, 200);
  click(210, 210);
  EXPECT_EQ(room().instances.size(), 1u);
  editor.select_nothing();
  click(210, 210);
  EXPECT_EQ(room().instances.size(), 2u);
}

TEST_F(EditorTest, ANewEditDropsTheUndoneOnes) {
  click(200, 200);
  click(300, 200);
  const Ref<obj_editorobject> undone = room().instances[1];
  stage.play("Z none");
  EXPECT_TRUE(undone.exists());
  click(400, 200);
  EXPECT_FALSE(undone.exists());
  EXPECT_EQ(room().instances.size(), 2u);
  EXPECT_EQ(editor.command_current, 2u);
}

TEST_F(EditorTest, TwoHundredEditsCanAllBeUndoneAndRedone) {
  for (int i = 0; i < 200; ++i) {
    const int x = chance.whole(70, 950), y = chance.whole(5, 500);
    if (chance.one_in(4)) stage.play(concat("mouse:", x, ",", y, " rightclick none"));
    else stage.play(concat("mouse:", x, ",", y, " click*2 mouse:", chance.whole(70, 950), ",", y, "+click*2 none"));
  }
  const std::string full = text();
  EXPECT_GT(room().instances.size(), 50u);
  while (editor.undo()) {}
  EXPECT_TRUE(outside::parse(text().substr(0, text().size() - 1))["instances"].empty());
  while (editor.redo()) {}
  EXPECT_EQ(text(), full);
}

TEST_F(EditorTest, HandlesStretchAndMirrorAThing) {
  const obj_editorobject& block = place_block();
  drag(13 * cell, 13 * cell, 515, 450);  // at its lower right corner
  EXPECT_EQ(block.scale_x, 4);
  EXPECT_EQ(block.scale_y, 2);
  stage.play("Z none");
  EXPECT_EQ(block.scale_x, 1);

  editor.selected_object = editor_data.find("slope");
  click(640, 320);
  const auto& button = stage.find<obj_buttoncomponent>();
  click(static_cast<int>(button.x) + 8, static_cast<int>(button.y) + 8);
  EXPECT_EQ(room().instances[1]->scale_x, -1);
  EXPECT_EQ(room().instances.size(), 2u);  // a click on the button places nothing
}

TEST_F(EditorTest, HandlesResizeARoomButNotBelowTheSizeOfTheView) {
  editor.editor_state = editor_states::resize_room;
  stage.run(1);
  drag(0, 0, 100, 100);  // the upper left corner
  EXPECT_EQ(room().x, 0);
  EXPECT_EQ(room().width, screen_width);
  EXPECT_EQ(room().height, screen_height);
  editor.zoom = 2;
  stage.run(1);
  drag(screen_width / 2, screen_height / 2, 500, 300);  // the lower right corner, to 1000,600 in the room
  EXPECT_EQ(room().width, 992);
  EXPECT_EQ(room().height, 576);
}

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
  EXPECT_EQ(before.back(), '\0');

  open_new();
  stage.play("f4 none*10");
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

TEST_F(EditorTest, MovingTheViewMovesADraggedThing) {
  click(400, 400);
  stage.play("mouse:400,400 none click*2 D+click*20 none*2");
  EXPECT_EQ(editor.cx, 20 * editor.spd);
  EXPECT_EQ(room().instances[0]->x, 12 * cell + 6 * cell);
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
  stage.play("f4 none*20");
  EXPECT_EQ(current_level->rooms.size(), 1u);
  click(300, 300);
  save();
  EXPECT_NE(written("Room 0.json"), "");  // the saved room has taken the damaged file's place
  EXPECT_TRUE(std::filesystem::exists(rooms_folder(*current_level) / "Room 0.json.damaged1"));
  EXPECT_EQ(written("Room 2.json.damaged1"), deep);
  EXPECT_EQ(written("Room 10.json.damaged1"), good);
  stage.play("f4 none*20");
  EXPECT_EQ(current_level->rooms.size(), 1u);  // the saved room is not loaded twice
}

TEST_F(EditorTest, UnsavedWorkSurvivesAFailedLoadAndAFailedSave) {
  click(300, 300);
  stage.play("f4 none*10");
  EXPECT_EQ(room().instances.size(), 1u);  // no level has been saved, so there is nothing to load
  stage.play("f4 none*10");
  EXPECT_EQ(room().instances.size(), 1u);
  std::filesystem::remove_all(folder / "levels");
  std::ofstream(folder / "levels") << "a file where the folder should be";
  save();
  EXPECT_TRUE(current_level->changed);
  std::filesystem::remove(folder / "levels");
}

TEST_F(EditorTest, AChangeAfterAWarningIsWarnedAboutAgain) {
  click(300, 300);
  stage.play("f4 none*10");
  save();
  click(400, 300);
  stage.play("f4 none*10");
  EXPECT_TRUE(current_level->changed);
  EXPECT_EQ(room().instances.size(), 2u);
}

TEST_F(EditorTest, LeavingWithUnsavedWorkAsksFirst) {
  click(300, 300);
  auto& console = make<obj_debugcontroller>();
  console.DoCommand("player_room tower_1 A");
  stage.play("none*2 Z none*60");  // "no" is selected at first
  EXPECT_EQ(current_room(), "editor_room");
  EXPECT_EQ(room().instances.size(), 1u);
  app::close_window();
  stage.play("none*2");
  EXPECT_TRUE(exists<obj_question>() && !end_requested());
  stage.play("mouse:380,300 none click none*2");  // "yes"
  EXPECT_TRUE(end_requested());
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
  EXPECT_EQ(written("Room 0.json.damaged1"), first);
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

TEST_F(EditorTest, APadReplacesTheMouse) {
  stage.play("mouse:480,270 none pad:leandown*5 pad pad:face1 pad*2");  // the pad's cursor starts at the mouse
  ASSERT_EQ(room().instances.size(), 1u);
  stage.play("pad:shoulderleft pad pad:shoulderright pad pad:triggerleft pad");
  EXPECT_FALSE(room().instances[0].get()->asleep());
  EXPECT_EQ(editor.zoom, 1.5);
  EXPECT_EQ(editor.cx, -240);
  stage.play("pad:leanleft*75 pad pad:face1 pad*20");                     // the button "Settings"
  stage.play("pad:leanright*20 pad pad:leanup*37 pad pad:face1 pad*5");  // the button "Save Level"
  files::finish();
  EXPECT_EQ(written("Room 0.json"), text());
}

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
  stage.play("f3 none*3 f4 none*3");
  EXPECT_FALSE(current_level);
}

TEST(EditorLayers, KeepTheirDepthsApartWhenOneMoves) {
  enum Direction { up, down };
  const auto moved = [](std::vector<int> depths, int which, Direction direction) {
    std::vector<RoomLayer> layers;
    for (const int depth : depths) layers.push_back({.depth = depth});
    if (direction == up) layers[which].move_up(layers);
    else layers[which].move_down(layers);
    std::vector<int> after;
    for (const RoomLayer& layer : layers) after.push_back(layer.depth);
    return after;
  };
  using Depths = std::vector<int>;
  EXPECT_EQ(moved({1, 2, 3}, 0, up), (Depths{-1, 1, 2}));
  EXPECT_EQ(moved({-1, 1, 2, -2}, 0, down), (Depths{1, 2, 3, -1}));
  EXPECT_EQ(moved({1, 2, 3}, 1, up), (Depths{2, 1, 3}));
  EXPECT_EQ(moved({1, 2, 3}, 2, down), (Depths{1, 2, 4}));
}

TEST(EditorCatalogue, DropsEntriesThatMakeNoSense) {
  const EditorData data = read_editor_data(R"({"objects": [{"name": "General", "order": 0, "objects": [
      {"ID": "a", "name": "A", "object_index": "obj_solid", "sprite_index": "spr_solid",
       "properties": ["scale_x", "id"]},
      {"ID": "a", "name": "again", "object_index": "obj_solid", "sprite_index": "spr_solid"},
      {"ID": "b", "name": "B", "object_index": "obj_solid", "sprite_index": "spr_nowhere"},
      {"ID": "c", "name": "C", "object_index": "obj_solid", "sprite_index": "spr_solid", "snap": 0},
      {"ID": "d", "name": "D", "object_index": "obj_solid", "sprite_index": "spr_solid",
       "components": [{"type": "wheels"}, {"type": "mirror"}]},
      7]}, {"name": "without things"}], "backgrounds": ["spr_solid", 7]})");
  ASSERT_EQ(data.objects[0].objects.size(), 2u);
  EXPECT_TRUE(data.objects[0].objects[0].keeps_scale_x);
  EXPECT_EQ(data.objects[0].objects[1].components.size(), 1u);
  EXPECT_EQ(data.backgrounds.size(), 1u);
  EXPECT_EQ(outside::shown("a\x1b[31m\xc2\x9b\xff\xc3\xa9"), "a[31m\xc3\xa9");
}

TEST_F(EditorTest, EveryCatalogueEntryIsUsable) {
  std::size_t entries = 0;
  for (const EditorCategory& category : editor_data.objects) {
    entries += category.objects.size();
    for (const EditorObject& entry : category.objects) EXPECT_TRUE(kind_named(entry.object_index)) << entry.ID;
  }
  for (const EditorObject& enemy : editor_data.category("Enemies")->objects)
    EXPECT_EQ(std::fmod(enemy.sprite_index->box.bottom + 1 + enemy.yoffset, 32), 0)
        << enemy.ID << " stands in the floor";
  EXPECT_GE(editor_data.objects.size(), 5u);
  EXPECT_GE(entries, 80u);
  const outside::Json file = outside::parse(files::read(files::data("editor/data.json")).text);
  EXPECT_EQ(editor_data.backgrounds.size(), file["backgrounds"].size()) << "a background has no picture";
}

}  // namespace
