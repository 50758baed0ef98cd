#pragma once
// The options: one screen that shows a page at a time. options.cpp runs the page, options_look.cpp draws it, and
// options_tree.cpp lists the pages with their entries. An entry changes the options text at once, which is written to
// the disk when the screen closes.

#include <array>
#include <string>
#include <vector>

#include "frame/globals.h"
#include "input/globals.h"
#include "input/keys.h"
#include "menus/menu.h"
#include "menus/pause_icons.h"

namespace pages {
enum Id { top, audio, video, window, game, controls, controller, keyboard, deadzones, extras, mods, touch, credits };
}

inline constexpr double options_depth = -390;  // over the score and its pop-ups, under the key screen and tips
inline constexpr double slider_width = 200;    // pixels

struct obj_option : Instance, Keys, PauseIcons {
  KIND(obj_option, Instance)
  std::vector<menu_record> menus;
  int menu = 0;  // a place in `menus`, not an id
  int optionselected = 0;
  int backbuffer = 0;  // frames for which "select" and "back" are ignored

  static constexpr int backdrops = 7;         // one for each group of pages: the frames of one sprite
  std::array<double, backdrops> bg_alpha{1};  // their opacity
  double bg_x = 0, bg_y = 0;                  // their place: they drift by a pixel a frame
  double scrolly = 0;                         // how far the credits are scrolled, in pixels

  void create() override;
  void alarm(int which) override;  // there is only `remakes_entries`
  void step() override;
  void destroyed() override;
  void clean_up() override;
  void draw_screen() override;

  void menu_goto(int id);  // turns to a page and its first entry; to the top page if there is none of that id
  int page() const { return menus[menu].menu_id; }
  void refresh();  // has the entries made anew, because other code has changed the settings

 private:
  enum Alarms { remakes_entries };
  Mods mods_before_;  // as they were when the screen opened
  int screenmode_before_ = 0;

  static bool covered();  // another screen lies over this one
  void end_sounds();
  void choose_row();
  void use(menu_option& entry, int direction);
  void go_back(menu_record& from);
  bool needs_restart() const;
  void restart();

  // options_look.cpp
  void fade_backdrops();
  void draw_backdrops() const;
  void draw_page() const;
  void draw_credits() const;
};

std::vector<menu_record> build_options_tree(obj_option& screen);

void show_tip_over_options(const std::string& text);
