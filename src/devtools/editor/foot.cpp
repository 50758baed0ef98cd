#include "devtools/editor/foot.h"

#include "devtools/editor/widgets.h"
#include "engine/draw.h"
#include "frame/screen.h"

void FootLine::say(std::string message, bool bad) {
  message_ = std::move(message);
  message_is_bad_ = bad;
  message_frames_ = 300;
}

void FootLine::draw_foot(const std::string& where, const std::string& keys) const {
  const double width = screensizer().actual_width, top = screensizer().actual_height - editor_foot;
  draw::pen.colour = {18, 22, 34};
  draw::rectangle(0, top, width, editor_foot);
  draw::pen.align_y = draw::Align::middle;
  const double middle = top + editor_foot / 2;
  if (message_frames_ > 0) {
    draw::pen.colour = message_is_bad_ ? Colour{255, 110, 100} : Colour{150, 235, 150};
    return draw::text(8, middle, cut_to(message_, width - 16));
  }
  draw::pen.colour = white;
  draw::text(8, middle, where);
  draw::pen.align_x = draw::Align::right;
  draw::text(width - 8, middle, cut_to(keys, width - 32 - draw::text_width(where)));
}
