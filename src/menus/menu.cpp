#include "menus/menu.h"

#include "engine/draw.h"
#include "frame/languages.h"
#include "frame/utilities.h"

menu_record create_menu_fixed(int menu_id, menu_record::Anchor anchor, double xpad, double ypad, int backmenu) {
  return {menu_id, anchor, xpad, ypad, backmenu};
}

option_choice create_option_value(std::string name, int value, bool localization) {
  return {std::move(name), value, localization};
}

static menu_option& add(menu_record& menu, menu_option option) { return menu.options.emplace_back(std::move(option)); }

menu_option& add_option_press(menu_record& menu, std::string name, std::function<void()> func) {
  return add(menu, {.type = menu_option::press, .name = name, .func = func});
}

menu_option& add_option_toggle(menu_record& menu, std::string name, OptionCall on_changed) {
  return add(menu, {.type = menu_option::toggle, .name = name, .on_changed = on_changed});
}

menu_option& add_option_multiple(menu_record& menu, std::string name, std::vector<option_choice> values,
                                 OptionCall on_changed) {
  return add(menu, {.type = menu_option::multiple, .name = name, .values = values, .on_changed = on_changed});
}

menu_option& add_option_slide(menu_record& menu, std::string name, OptionCall on_move, OptionCall on_changed,
                              const char* sound) {
  return add(menu, {.type = menu_option::slide, .name = name, .value = 100, .on_changed = on_changed,
                    .on_move = on_move, .sound = sound ? sound_event_create_instance(sound) : nullptr});
}

bool is_halloween() { return is_holiday(1); }

void take_centred_bigfont() {
  draw::pen = {.font = lang_get_font("bigfont"), .align_x = draw::Align::centre, .align_y = draw::Align::middle};
}

void draw_yes_and_no(int select) {
  const double x = draw::width() / 2.0, y = draw::height() / 2.0 + 30;
  take_centred_bigfont();
  draw::pen.colour = entry_colour(select == 0);
  draw::text(x - 100, y, lang_get_value("option_yes"));
  draw::pen.colour = entry_colour(select == 1);
  draw::text(x + 100, y, lang_get_value("option_no"));
}
