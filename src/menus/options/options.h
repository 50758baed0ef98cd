#pragma once
// The options: one screen that shows a page at a time. options.cpp works and draws whatever page it is
// given, options_tree.cpp says which there are. Entries change the options text at once; it goes to the
// disk when the screen closes.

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

inline constexpr double options_depth = -390;  // over the score and its pop-ups, under key screen and tips

struct obj_option : Instance, Keys, PauseIcons {
  KIND(obj_option, Instance)
  std::vector<menu_record> menus;
  int menu = 0;  // a place in `menus`, not an id
  int optionselected = 0;
  int backbuffer = 0;  // frames in which it hears neither "select" nor "back"

  std::array<double, 7> bg_alpha{1};  // a backdrop for each group of pages
  double bg_x = 0, bg_y = 0;
  double scrolly = 0;  // of the credits

  void create() override;
  void alarm(int which) override;
  void step() override;
  void destroyed() override;
  void clean_up() override;
  void draw_screen() override;

  void menu_goto(int id);  // to its first entry; the top page when there is none of that id
  int page() const { return menus[menu].menu_id; }
  void refresh();  // something else has changed the settings: the entries are soon made anew

 private:
  Mods mods_before_;  // as the screen found them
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

// Asks whether to keep a change of the display, and takes it back after five seconds.
struct obj_screenconfirm : obj_question {
  KIND(obj_screenconfirm, obj_question)
  int Options::*varname = &Options::option_fullscreen;  // what was changed
  int savedoption = 0;                                  // and what it was before
  std::string section, key;                             // where the new value is kept in the options text
  int timer = 5;                                        // seconds

  void create() override;
  void alarm(int which) override;
  void draw_screen() override;
  void yes() override;
  void no() override;
};
void screen_option_apply_fullscreen(int mode);  // applies it, and asks
