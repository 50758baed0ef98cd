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
  std::vector<menu_record> menus;  // all pages
  int menu = 0;                    // the shown page: its place in `menus`, not its id
  int optionselected = 0;          // the chosen entry of that page
  int backbuffer = 0;              // frames for which "select" and "back" are ignored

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
  Mods mods_before;  // as they were when the screen opened
  int screenmode_before = 0;

  static bool covered();  // another screen lies over this one
  void end_sounds();
  void choose_row();
  void use(menu_option& entry);
  void go_back(menu_record& from);
  bool needs_restart() const;
  void restart();

  // options_look.cpp
  std::array<double, 7> bg_alpha{1};  // opacity of the backdrops. Each group of pages has one
  double bg_x = 0, bg_y = 0;          // place of the backdrops, which drift by a pixel a frame
  double scrolly = 0;                 // how far the credits are scrolled, in pixels
  void fade_backdrops();
  void draw_backdrops() const;
  void draw_page() const;
  void draw_centred(int entry, double y) const;
  void scroll_credits();
  void draw_credits() const;
};

std::vector<menu_record> build_options_tree(obj_option& screen);  // also gives the screen its icons
void show_tip_over_options(const std::string& text);
