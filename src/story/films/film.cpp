#include "story/films/film.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "player/core/player.h"

void park_players() {
  for (auto& player : all<obj_player>()) player.state = states::titlescreen;
}

void cover_screen(Colour colour, double share) {
  draw::pen = {.colour = colour, .alpha = std::min(share, 1.0)};
  draw::rectangle(0, 0, draw::width(), draw::height());
}

void cover_view(Colour colour, double share) {
  draw::pen = {.colour = colour, .alpha = std::min(share, 1.0)};
  draw::rectangle(view.x - 1, view.y - 1, view.width + 2, view.height + 2);
}

void hide_margins() {
  const double beside = (draw::width() - screen_width) / 2.0, above = (draw::height() - screen_height) / 2.0;
  draw::pen = {.colour = black};
  if (beside > 0)
    for (double left : {0.0, beside + screen_width}) draw::rectangle(left, 0, beside, draw::height());
  if (above > 0)
    for (double top : {0.0, above + screen_height}) draw::rectangle(0, top, draw::width(), above);
}
