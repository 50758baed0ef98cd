/*
 * Gives menus a shared centred pen and draws the two answers to a yes-or-no question, the chosen
 * one white and the other grey.
 */
#include "menus/menu_look.h"

#include "frame/holidays.h"
#include "frame/languages.h"

bool is_halloween() { return is_holiday(holidays::halloween); }

void take_centred_bigfont() {
  draw::pen = {.font = lang_get_font("bigfont"), .align_x = draw::Align::centre, .align_y = draw::Align::middle};
}

void draw_yes_and_no(bool yes_is_chosen) {
  const double x = draw::width() / 2.0, y = draw::height() / 2.0 + answers::below_middle;
  take_centred_bigfont();
  draw::pen.colour = entry_colour(yes_is_chosen);
  draw::text(x - answers::beside_middle, y, lang_get_value("option_yes"));
  // Only the colour changes here; font and alignment stay as set above.
  draw::pen.colour = entry_colour(!yes_is_chosen);
  draw::text(x + answers::beside_middle, y, lang_get_value("option_no"));
}
