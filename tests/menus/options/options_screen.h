#pragma once
// The options as a person uses them, in the pause of the whole game.

#include <algorithm>
#include <filesystem>
#include <vector>

#include "menus/options/keyconfig.h"
#include "menus/options/screen_question.h"
#include "tests/menus/sitting.h"

// In the menus, "jump" chooses and "slap" goes back. `press` presses and releases one key after the other; `play` holds
// keys frame by frame.
struct OptionsScreen : Sitting {
  OptionsScreen() {
    put(0, "[Option]\nfullscreen=0\n");
    std::filesystem::remove(files::save_folder() / "touch.ini");
  }
  static void open() {
    begin_in("tower_1");
    press("start down jump");
  }
  static std::vector<menu_option>& entries() { return options().menus[options().menu].options; }
  static menu_option& entry() { return entries()[options().optionselected]; }
  static bool has(const std::string& name) { return std::ranges::count(entries(), name, &menu_option::name); }
  static void select(const std::string& name) {
    ASSERT_TRUE(has(name)) << name;
    const int rows = std::ssize(entries());
    for (int i = 0; i < rows && options().optionselected > 0; ++i) press("up");
    for (int i = 0; i < rows && entry().name != name; ++i) press("down");
  }
  // Opens each of these entries in turn, as a person would, but only selects the last.
  static void go_to(std::vector<std::string> names) {
    const std::string last = names.back();
    names.pop_back();
    for (const std::string& name : names) {
      select(name);
      press("jump");
    }
    select(last);
  }
  static void choose(const std::vector<std::string>& names) {
    go_to(names);
    press("jump");
  }
  static void go_back() { press("slap"); }

  // Turns to an entry directly.
  static void show_entry(const menu_record& page, int row) {
    options().menu_goto(page.menu_id);
    options().optionselected = row;
    play("none");
  }
  // Chooses the entry, closes the screens that it opens over the options, and returns the page to which it has led.
  static int follow_entry() {
    play("jump none*3");
    const int page = options().page();
    destroy_all<obj_keyconfig>();
    destroy_all<obj_screenconfirm>();
    return page;
  }
  static const Ini& stored() { return savesystem().ini_str_options; }
};
