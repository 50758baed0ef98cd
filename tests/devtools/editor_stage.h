#pragma once
// For tests of the level editor, which play it with the mouse.

#include <gtest/gtest.h>

#include <fstream>

#include "devtools/editor/editor.h"
#include "devtools/editor/itemlist.h"
#include "devtools/editor/level_files.h"
#include "frame/utilities.h"
#include "tests/stage.h"

// The editor with a new level open
struct EditorTest : testing::Test {
  files::Path folder = files::use_empty_save_folder();
  Stage stage{room_named("editor_room")};
  obj_editor& editor = stage.find<obj_editor>();

  static constexpr int panel_slides = 20;  // frames
  EditorTest() {
    stage.run(panel_slides);
    click_row("New");
  }
  const EditorRoom& room() { return *get_current_room(); }
  std::string text() { return room_text(room()); }  // as it would be saved

  // Places are those of the window. Until the view moves, they are the same in the room.
  static std::string mouse_at(Point place) { return concat("mouse:", pixel(place.x), ",", pixel(place.y)); }
  void click(Point place) { stage.play(mouse_at(place) + " click none"); }
  void drag(Point from, Point to) {
    stage.play(mouse_at(from) + " none click*2 " + mouse_at(to) + "+click*3 none*2");
  }

  static constexpr double from_edge = 8;  // pixels to the place that is clicked
  // The place to click on a button, by its tooltip
  static Point button(std::string_view name) {
    for (const auto& button : all<obj_button>())
      if (button.name == name) return {button.box().left + from_edge, button.box().top + from_edge};
    throw std::logic_error(concat("there is no button ", name));
  }
  // The place to click on a row of the open list
  static Point row(std::string_view name) {
    for (const auto& list : all<obj_itemlist>())
      for (std::size_t row = 0; row < list.items.size(); ++row)
        if (list.items[row].name == name)
          return {list.box().left + from_edge, list.box().top + row * list.item_height + from_edge};
    throw std::logic_error(concat("there is no row ", name));
  }
  void click_on_panel(Point place) {
    click(place);
    stage.run(panel_slides);
  }
  void click_button(std::string_view name) { click_on_panel(button(name)); }
  void click_row(std::string_view name) { click_on_panel(row(name)); }
  void open_new() {
    click_button("Menu");
    click_row("New");
  }

  static constexpr int placed = 12 * cell;  // where `place_block()` puts a block, from the left and from the top
  // Places a block, which snaps to the lines of the grid.
  obj_editorobject& place_block(Point place = {placed + 21, placed + 26}) {
    click(place);
    return *room().instances.at(room().instances.size() - 1);
  }
  static Point middle_of(const obj_editorobject& block) { return {block.x + cell / 2, block.y + cell / 2}; }
  void pull(const obj_editorobject& block, int right, int down) {  // drags it by so many pixels
    const Point from = middle_of(block);
    drag(from, {from.x + right, from.y + down});
  }
  void undo() { stage.play("Z none"); }
  void redo() { stage.play("Y none"); }

  void load() { stage.play("f4 none*20"); }  // a frame for each file
  void save() {
    stage.play("f3 none*5");
    files::finish();
    stage.run(2);  // once the rooms are written, the editor puts files of other levels aside
    files::finish();
  }
  void make_saves_fail() { std::ofstream(folder / "levels") << "a file where the folder should be"; }
  void write(const char* name, std::string_view text) {
    std::filesystem::create_directories(rooms_folder(*current_level));
    std::ofstream(rooms_folder(*current_level) / name, std::ios::binary) << text;
  }
  std::string written(const char* name) { return files::read(rooms_folder(*current_level) / name).text; }
};
