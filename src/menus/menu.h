#pragma once
// Menus as records: a page is a list of entries, each with what it calls. options.h shows and works them.
//
//   menu_record page = create_menu_fixed(pages::game, menu_record::columns, /*xpad=*/150, /*ypad=*/40);
//   add_option_toggle(page, "option_timer", [](int on) { global.option_timer = on; }).value = global.option_timer;

#include <functional>
#include <string>
#include <vector>

#include "engine/world.h"
#include "sound/events.h"

struct option_choice {
  std::string name;
  int value = 0;
  bool localization = true;  // `name` is the key of a text; else it is the text itself
};

using OptionCall = std::function<void(int value)>;

struct menu_option {
  enum Type { toggle, multiple, press, slide } type = press;
  std::string name;  // key of its text
  int value = 0;     // toggle: 0 or 1; multiple: the place in `values`; slide: 0 to 100
  std::vector<option_choice> values;
  std::function<void()> func;  // called by a press
  OptionCall on_changed;       // called with the new value; for a slide, once it comes to rest

  // Slides only
  OptionCall on_move;  // called in every frame in which it moves
  SoundEvent sound;    // heard while it moves
  bool moving = false;
  bool moved = false;  // it has moved, and `on_changed` is still to be called
};

struct menu_record {
  enum Anchor { centred, columns };  // labels without values; labels left and values right
  int menu_id = 0;
  Anchor anchor = centred;
  double xpad = 0;   // margin beside the columns, in pixels
  double ypad = 0;   // pixels from one row to the next
  int backmenu = 0;  // id of the page to which the back key leads
  std::vector<menu_option> options;
};

menu_record create_menu_fixed(int menu_id, menu_record::Anchor anchor, double xpad, double ypad, int backmenu = 0);
option_choice create_option_value(std::string name, int value, bool localization = true);

// Each returns the new entry, so that its first value can be set. The reference is valid until the next entry is added.
menu_option& add_option_press(menu_record& menu, std::string name, std::function<void()> func);
menu_option& add_option_toggle(menu_record& menu, std::string name, OptionCall on_changed);
menu_option& add_option_multiple(menu_record& menu, std::string name, std::vector<option_choice> values,
                                 OptionCall on_changed);
menu_option& add_option_slide(menu_record& menu, std::string name, OptionCall on_move, OptionCall on_changed = {},
                              const char* sound = nullptr);
