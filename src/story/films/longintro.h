#pragma once
// The film at the start of the program: an alarm clock orders a pizza. Its scenes stand in longintro.cpp.
//
//   ./play --shot room=Longintro frame=2000 out.png

#include <vector>

#include "input/keys.h"
#include "presentation/hud/icon_text.h"
#include "story/films/introprop.h"

struct obj_longintro : Instance, Keys {
  KIND(obj_longintro, Instance)
  int scene = 0;            // its number. Two logos come before number 0
  int scenebuffer = 0;      // frames left of the scene
  bool time_is_up = false;  // no frames are left of it
  bool showtext = false;    // says that another press skips the film

  // The pictures of the current scene that move, by what they show
  Ref<obj_introprop> vavazuz, vavazuzpizza;  // the chef, and the chef with his pizza
  Ref<obj_introprop> zerodizaz;              // the clock
  Ref<obj_introprop> vavevar, radav;         // the rider and the thin man
  Ref<obj_introprop> slime1, slime2, boss;
  Ref<obj_introprop> tower, clouds, moon, title;
  Ref<obj_introprop> plot, plot_detail;  // what the clock demands, and threatens with
  Ref<obj_introprop> bg, bg1, bg2;       // what lies behind all else: in one piece, or in two halves
  std::vector<Sprite> bossarr;  // portraits to come, the next one last
  int bossdir = 1;              // the next one slides in from below (1) or above (-1)

  void create() override;
  void step() override;
  void alarm(int) override { showtext = false; }
  void draw_screen() override;

 private:
  IconText text_;

  void begin_scene(int number);
  void offer_to_skip();
};
void start_Longintro();
