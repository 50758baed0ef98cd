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
  // Where to click on a button, by its tooltip
  static Point button(std::string_view name) {
    for (const auto& one : all<obj_button>())
      if (one.name == name) return {one.box().left + 8.0, one.box().top + 8.0};
    throw std::logic_error(concat("there is no button ", name));
  }
  // Where to click on a row of the open list
  static Point row(std::string_view name) {
    for (const auto& list : all<obj_itemlist>())
      for (std::size_t row = 0; row < list.items.size(); ++row)
        if (list.items[row].name == name)
          return {list.box().left + 8.0, list.box().top + row * list.item_height + 8.0};
    throw std::logic_error(concat("there is no row ", name));
  }
  // Both wait until the panel has slid in or out.
  void click_button(std::string_view name) {
    click(pixel(button(name).x), pixel(button(name).y));
    stage.run(20);
  }
  void click_row(std::string_view name) {
    click(pixel(row(name).x), pixel(row(name).y));
    stage.run(20);
  }
  void open_new() {
    click_button("Menu");
    click_row("New");
  }
  static constexpr int placed = 12 * cell;  // where `place_block` puts a block, from the left and from the top
  obj_editorobject& place_block() {
    click(placed + 21, placed + 26);  // beside the grid's lines, to which the block snaps
    return *room().instances.at(0);
  }
  // Drags a thing by so many pixels.
  void pull(const obj_editorobject& thing, int right, int down) {
    const int x = pixel(thing.x) + cell / 2, y = pixel(thing.y) + cell / 2;
    drag(x, y, x + right, y + down);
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
  void write(const char* name, std::string_view text) {
    std::filesystem::create_directories(rooms_folder(*current_level));
    std::ofstream(rooms_folder(*current_level) / name, std::ios::binary) << text;
  }
  std::string written(const char* name) { return files::read(rooms_folder(*current_level) / name).text; }
};
