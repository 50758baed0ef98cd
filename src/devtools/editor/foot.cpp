/*
 * Draws the foot line over the full width of the screen, with a message taking the place of both
 * other texts while its frames last.
 */
#include "devtools/editor/foot.h"

#include "devtools/editor/widgets.h"
#include "engine/draw.h"
#include "frame/screen.h"

void FootLine::draw_foot(const std::string& where, const std::string& keys) const {
  constexpr double margin = 8;
  constexpr Colour ground{18, 22, 34}, good{150, 235, 150}, bad{255, 110, 100};
  const double width = screensizer().actual_width, top = screensizer().actual_height - editor_foot;
  const double middle = top + editor_foot / 2;
  draw::pen.colour = ground;
  draw::rectangle(0, top, width, editor_foot);
  draw::pen.align_y = draw::Align::middle;
  if (shown_message.frames > 0) {
    draw::pen.colour = shown_message.is_bad ? bad : good;
    return draw::text(margin, middle, cut_to(shown_message.text, width - 2 * margin));
  }
  draw::pen.colour = white;
  draw::text(margin, middle, where);
  draw::pen.align_x = draw::Align::right;
  // Four margins are one at each end and two between the texts: with a width of 960 and a place
  // 200 wide, 728 pixels remain.
  draw::text(width - margin, middle, cut_to(keys, width - 4 * margin - draw::text_width(where)));
}
