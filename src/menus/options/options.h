#pragma once
// The options: one screen that shows a page at a time. options.cpp runs and draws the page, options_tree.cpp lists the
// pages with their entries. An entry changes the options text at once, which is written to the disk when the screen
// closes.

#include <array>
#include <string>
#include <vector>

#include "frame/globals.h"
#include "input/globals.h"
#include "input/keys.h"
#include "menus/menu.h"
#include "menus/pause_icons.h"
#include "menus/question.h"

namespace pages {
enum Id { top, audio, video, window, game = 6, controls, controller, keyboard, deadzones, extras = 12, mods, touch,
          credits };
}

inline constexpr double options_depth = -390;  // over the score and its pop-ups, under the key screen and tips

struct obj_option : Instance, Keys, PauseIcons {
  KIND(obj_option, Instance)
  std::vector<menu_record> menus;
  int menu = 0;  // a place in `menus`, not an id
  int optionselected = 0;
  int backbuffer = 0;  // frames for which "select" and "back" are ignored

  std::array<double, 7> bg_alpha{1};  // opacity of the backdrops, one for each group of pages
  double bg_x = 0, bg_y = 0;
  double scrolly = 0;  // how far the credits are scrolled, in pixels

  void create() override;
  void alarm(int which) override;
  void step() override;
  void destroyed() override;
  void clean_up() override;
  void draw_screen() override;

  void menu_goto(int id);  // turns to a page and its first entry; to the top page if there is none of that id
  int page() const { return menus[menu].menu_id; }
  void refresh();  // makes the entries anew two frames later, after other code has changed the settings

 private:
  Mods mods_before_;  // as they were when the screen opened
  int screenmode_before_ = 0;

  void fade_backdrops();
  void work(menu_option& entry, int direction);
  void go_back(menu_record& from);
  bool needs_restart() const;
  void restart();
  void draw_page() const;
  void draw_credits() const;
};

std::vector<menu_record> build_options_tree(obj_option& screen);

// Asks whether to keep a change of the display. Without an answer it is taken back after five seconds.
struct obj_screenconfirm : obj_question {
  KIND(obj_screenconfirm, obj_question)
  int Options::*varname = &Options::option_fullscreen;  // what was changed
  int savedoption = 0;                                  // its value before the change
  std::string section, key;                             // where the new value is kept in the options text
  int timer = 5;                                        // seconds

  void create() override;
  void alarm(int which) override;
  void draw_screen() override;
  void yes() override;
  void no() override;
};
void screen_option_apply_fullscreen(int mode);  // applies the mode, and asks whether to keep it
