#pragma once
// What the player sees of an unlock: a card and confetti.

#include "engine/world.h"
#include "frame/marks.h"

// A card that slides up at the lower right with an achievement's medal. With the sprite spr_newclothes it shows the
// chef in new clothes.
struct obj_cheftask : Instance {
  KIND(obj_cheftask, Instance)
  Sprite achievement_spr;     // the medals
  int achievement_index = 0;  // the medal's frame
  int paletteselect = 1;      // colours of the new clothes, a column of the palette
  Sprite texture;             // their pattern
  enum Alarms { leaves };
  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  double movespeed = 5;          // pixels a frame
  bool finish = false;           // it slides out again
  Ref<obj_cheftask> previousID;  // an older card, for whose end it waits
};
void show_new_clothes(int palette, Sprite pattern = {});

// A piece of confetti, which is thrown up and floats down.
struct obj_confettieffect : Instance, PartOfRun {
  KIND(obj_confettieffect, Instance)
  double hsp = 0, vsp = 0;
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};
