#pragma once
// What the player sees of an unlock: a card and confetti.

#include "engine/world.h"
#include "frame/marks.h"

// A card that slides up at the lower right with an achievement's medal. As spr_newclothes it shows the chef in new
// clothes.
struct obj_cheftask : Instance {
  KIND(obj_cheftask, Instance)
  Sprite achievement_spr;
  int achievement_index = 0;
  int paletteselect = 1;
  Sprite texture;
  double movespeed = 5;
  bool finish = false;  // it slides out again
  Ref<obj_cheftask> previousID;  // an older card, for whose end it waits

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
