/*
 * Builds the records of which menus are made. The functions for entries each fill in the fields of
 * one type and pass the result to `add`, which moves it to the end of the page. Nothing is called
 * or shown here: the given functions are only stored.
 */
#include "menus/menu.h"

menu_record create_menu_fixed(int menu_id, menu_record::Anchor anchor, double xpad, double ypad, int backmenu) {
  return {menu_id, anchor, xpad, ypad, backmenu};
}

option_choice create_option_value(std::string name, int value, bool localization) {
  return {std::move(name), value, localization};
}

// The new entry may make the vector move its contents, which ends earlier references to entries.
static menu_option& add(menu_record& menu, menu_option option) { return menu.options.emplace_back(std::move(option)); }

menu_option& add_option_press(menu_record& menu, std::string name, std::function<void()> func) {
  return add(menu, {.type = menu_option::press, .name = std::move(name), .func = std::move(func)});
}

menu_option& add_option_toggle(menu_record& menu, std::string name, OptionCall on_changed) {
  return add(menu, {.type = menu_option::toggle, .name = std::move(name), .on_changed = std::move(on_changed)});
}

menu_option& add_option_multiple(menu_record& menu, std::string name, std::vector<option_choice> values,
                                 OptionCall on_changed) {
  return add(menu, {.type = menu_option::multiple, .name = std::move(name), .values = std::move(values),
                    .on_changed = std::move(on_changed)});
}

// A slide starts at 100, unlike the other types, which start at 0. Without a path in `sound` it
// stays silent, as its event is null.
menu_option& add_option_slide(menu_record& menu, std::string name, OptionCall on_move, OptionCall on_changed,
                              const char* sound) {
  return add(menu, {.type = menu_option::slide, .name = std::move(name), .value = 100,
                    .on_changed = std::move(on_changed), .on_move = std::move(on_move),
                    .sound = sound ? sound_event_create_instance(sound) : nullptr});
}
