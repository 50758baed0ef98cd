#pragma once

#include <string>
#include <vector>

#include "engine/draw.h"
#include "frame/marks.h"

// The card with a level's name, between its gate and its first room. The gate writes the destination
// into the players first; the card goes there by itself.
struct obj_titlecard : Instance, BarsPause {
  KIND(obj_titlecard, Instance)

  Sprite titlecard_sprite, title_sprite;  // the picture, and the name on it
  double titlecard_index = 0, title_index = 0;
  std::string title_music;             // a sound event
  std::vector<std::string> group_arr;  // texture groups of the level

  double fadealpha = 0;  // black over everything; 1: it begins in the dark
  bool fadein = false;   // it gets brighter
  bool start = false;    // the card lies there
  bool music = false;    // has been played
  draw::Still still;     // of itself: its picture goes when the level's come

  void create() override;
  void alarm(int which) override;
  void step() override;
  void end_step() override;
  void draw() override {}
  void draw_screen() override;
};
