#pragma once

#include <string>
#include <vector>

#include "engine/draw.h"
#include "frame/marks.h"

// The card with a level's name, between its gate and its first room. The gate writes the destination into the players
// first; the card goes there by itself.
struct obj_titlecard : Instance, BarsPause {
  KIND(obj_titlecard, Instance)
  Sprite titlecard_sprite, title_sprite;  // the picture, and the name on it
  double titlecard_index = 0, title_index = 0;
  std::string title_music;             // a sound event
  std::vector<std::string> group_arr;  // texture groups of the level
  bool finalhallway = false;           // leads into the final escape

  double fadealpha = 0;  // opacity of the black over the screen; a card made with 1 begins in the dark
  enum { darkens, clears, plays } phase = darkens;  // the card is on the screen once the black clears
  enum Alarms { goes_on };

  void create() override;
  void alarm(int which) override;
  void step() override;
  void end_step() override;
  void draw_screen() override;

 private:
  draw::Still still;  // a picture of the whole card, which shows while the level's textures replace its own
  void darken();
  void clear();
  void draw_card() const;
};
