#pragma once
// The HUD of an earlier edition, for whoever prefers it: the option "toppingals". It takes the place of the
// score and the television, and shouts what tips say. obj_mods makes it.

#include <string>

#include "engine/world.h"

struct obj_player;

// In the corner above: his face, his speed, the key. In the middle the time.
struct obj_oldhuddraw : Instance {
  KIND(obj_oldhuddraw, Instance)
  void create() override;
  void room_start() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

// Its television with the score and the combo, and what it has to say. Everybody may say something through
// obj_tv: `message`, `showtext`, and alarm 0 for how long.
struct obj_oldhud : Instance {
  KIND(obj_oldhud, Instance)
  std::string message;
  bool showtext = false;
  double xi = 500, yi = 600;  // of the text
  int alarm0 = 0;             // frames until it is over
  bool chose = false;         // he has cried out for this hurt
  int imageindexstore = 0;
  int hurtcountP = 0, hurtcountG = 0;  // hurts that it knows of, on foot and on the rat
  int oldcombo = 0;
  bool golf = false;  // it shows the strokes, as long as a ball says so every frame

  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  bool hurt_again_ = false;
  std::string lines_, of_message_;  // the message, broken into lines for a picture so wide
  int of_width_ = 0;

  void count_hurts(const obj_player& player);
  void take_over_tips(const obj_player& player);
  void move_text();
  void choose_picture(const obj_player& player);
  void show(Sprite picture, double speed, int frames);
  void shout(std::string text);
  void close_when_over();
  void break_lines();
};
