#pragma once

#include "engine/room.h"

// The title cards before a fight in rounds. Both fighters slide in over flames as shadows, and a title from above. Once
// they are in place, all of it flashes, and their faces show.
struct TitleCards {
  double player_x = -415, title_y = -400;  // where the player's card and the title are; both slide to 0
  double foe_x = room_width();             // where the other card is, which comes in from the right edge

  void slide_in(double foe_stops_at);  // a frame of it
  void draw_flames(double width, double height) const;
  bool in_place() const { return player_x >= 0; }
  bool flashes() const { return flash_left > 0; }

 private:
  double flames_y = 0;  // pixels that the flames have moved
  int flash_left = 0;   // frames for which the cards still flash
};
