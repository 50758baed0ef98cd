#pragma once

#include "frame/marks.h"
#include "level/objects/toys/charswitch.h"

// The television noise that covers the screen while the characters change, and the card that shows the new one.
struct obj_charswitch_intro : Instance, BarsPause {
  KIND(obj_charswitch_intro, Instance)
  enum { comes, shows_card, goes } state = comes;
  Sprite spr;            // the card
  int introbuffer = 50;  // frames for which the card still shows
  Ref<Booth> destination;

  void create() override;
  void step() override;
  void clean_up() override;
  void draw() override {}
  void draw_screen() override;

 private:
  void carry_player() const;
};
