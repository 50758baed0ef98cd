#pragma once
// Menus as records: a page is a list of entries, each with what it calls. options.h shows and works them.
//
//   menu_record page = create_menu_fixed(pages::game, menu_record::columns, 150, 40);
//   add_option_toggle(page, "option_timer", [](int on) { global.option_timer = on; }).value = global.option_timer;

#include <functional>
#include <string>
#include <vector>

#include "engine/world.h"
#include "sound/events.h"

struct option_choice {
  std::string name;
  int value = 0;
  bool localization = true;  // the name is a text's key; else the text itself
};

using OptionCall = std::function<void(int value)>;

struct menu_option {
  enum Type { toggle, multiple, press, slide } type = press;
  std::string name;  // its text's key
  int value = 0;     // toggle: 0 or 1; multiple: the place in `values`; slide: 0 to 100
  std::vector<option_choice> values;
  std::function<void()> func;  // of a press
  OptionCall on_changed;       // of a slide: once, when it comes to rest

  // Slides only
  OptionCall on_move;  // in every frame of a move
  SoundEvent sound;    // heard meanwhile
  bool moving = false;
  bool moved = false;  // and `on_changed` does not know yet
};

struct menu_record {
  enum Anchor { centred, columns };  // labels alone; labels left and values right
  int menu_id = 0;
  Anchor anchor = centred;
  double xpad = 0, ypad = 0;  // margin of the columns; from row to row
  int backmenu = 0;           // where the back key leads
  std::vector<menu_option> options;
};

menu_record create_menu_fixed(int menu_id, menu_record::Anchor anchor, double xpad, double ypad, int backmenu = 0);
option_choice create_option_value(std::string name, int value, bool localization = true);

// Each returns the new entry, so that its first value can be set. Do that before the next one is added: it may move.
menu_option& add_option_press(menu_record& menu, std::string name, std::function<void()> func);
menu_option& add_option_toggle(menu_record& menu, std::string name, OptionCall on_changed);
menu_option& add_option_multiple(menu_record& menu, std::string name, std::vector<option_choice> values,
                                 OptionCall on_changed);
menu_option& add_option_slide(menu_record& menu, std::string name, OptionCall on_move, OptionCall on_changed = {},
                              const char* sound = nullptr);

// ---- The look that all menus share -------------------------------------------------------------

inline Colour entry_colour(bool chosen) { return chosen ? white : Colour{128, 128, 128}; }
void take_centred_bigfont();       // a fresh pen for it
void draw_yes_and_no(int select);  // under a question in the middle of the screen; 0: yes
