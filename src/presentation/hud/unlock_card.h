#pragma once
// What is seen of an unlock: a card, and confetti.

#include "engine/world.h"
#include "frame/marks.h"

// Slides up at the lower right with an achievement's picture; as spr_newclothes, with the chef in new clothes.
struct obj_cheftask : Instance {
  KIND(obj_cheftask, Instance)
  Sprite achievement_spr;
  int achievement_index = 0;
  int paletteselect = 1;
  Sprite texture;
  double movespeed = 5;
  bool finish = false;  // it slides out
  Ref<obj_cheftask> previousID;  // whose turn comes first

  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};
void show_new_clothes(int palette, Sprite pattern = {});

struct obj_confettieffect : Instance, PartOfRun {
  KIND(obj_confettieffect, Instance)
  double hsp = 0, vsp = 0;
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};
