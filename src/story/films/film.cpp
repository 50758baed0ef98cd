/*
 * Lets films put the players into the title screen's state and black out the bars around a centred
 * picture.
 */
#include "story/films/film.h"

#include "engine/draw.h"
#include "frame/utilities.h"
#include "player/core/player.h"

void park_players() {
  for (auto& player : all<obj_player>()) player.state = states::titlescreen;
}

void hide_margins() {
  const double beside = (draw::width() - screen_width) / 2.0, above = (draw::height() - screen_height) / 2.0;
  draw::pen = {.colour = black};
  // A margin of 0 or less means that the picture fills that direction, so nothing is drawn.
  if (beside > 0)
    for (double left : {0.0, beside + screen_width}) draw::rectangle(left, 0, beside, draw::height());
  if (above > 0)
    for (double top : {0.0, above + screen_height}) draw::rectangle(0, top, draw::width(), above);
}
