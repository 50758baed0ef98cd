/*
 * Draws a string at the instance's position in its own font and colour, with the alignments
 * clamped to 0 to 2.
 */
#include "attic/presentation/text.h"

#include "engine/draw.h"
#include "frame/languages.h"

DEFINE_KIND(obj_text)

void obj_text::draw() {
  draw::pen.font = lang_get_font(font);
  draw::pen.colour = textcolor;
  draw::pen.align_x = static_cast<draw::Align>(std::clamp(xorigin, 0, 2));
  draw::pen.align_y = static_cast<draw::Align>(std::clamp(yorigin, 0, 2));
  draw::text(x, y, text);
}
