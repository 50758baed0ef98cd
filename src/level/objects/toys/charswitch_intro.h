#pragma once

#include "frame/marks.h"
#include "level/objects/toys/charswitch.h"

// The television noise that covers the screen while the characters change, and the card that shows the new one.
struct obj_charswitch_intro : Instance, BarsPause {
  KIND(obj_charswitch_intro, Instance)
  Sprite spr;              // the card
  Ref<Booth> destination;  // the booth from which the new one steps

  bool covers_booths() const { return state != goes; }
  void create() override;
  void step() override;
  void clean_up() override;
  void draw() override {}
  void draw_screen() override;

 private:
  enum { comes, shows_card, goes } state = comes;
  int introbuffer = 50;  // frames for which the card still shows
  void carry_player_and_followers() const;
};
