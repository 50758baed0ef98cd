#pragma once
// The tower sinks into the ground. Later, during the credits, everybody who lived there walks home.

#include <string>

#include "input/keys.h"
#include "presentation/hud/icon_text.h"
#include "sound/held.h"
#include "story/films/introprop.h"

struct obj_ending : Instance, Keys {
  KIND(obj_ending, Instance)
  enum State {
    sinks, whitens,                     // the tower, in the room Endingroom
    shows_cards, waits,                 // the credits, in the room Creditsroom
    darkens, shows_end, darkens_again,  // the last picture
    judges                              // obj_endingrank has taken over
  } state = sinks;
  Ref<obj_introprop> towerID;

  obj_ending() { depth = -10; }
  void create() override;
  void step() override;
  void draw() override;
  void draw_screen() override;

 private:
  double whitefade = 0, fade = 0;  // how white and how black the picture is
  double bgalpha = 3;              // opacity of the sky; above 1 it is still whole
  double hitY = 88;  // the line to which the tower has sunk. It begins above the tower, which only trembles until then
  int puffbuffer = 0, spawn_buffer = 90;  // frames until the next dust, and the next walkers
  std::size_t credits_pos = 0;            // index of the next card
  int last_picture_stays = 0;             // frames until it can be left
  IconText skiptext;
  HeldSound snd{"event:/sfx/ending/towercollapse"};

  void build_view();  // the tower: ending.cpp
  void fade_sky();
  void sink();
  void raise_dust();
  void whiten();

  void show_cards();  // the credits: ending_cards.cpp
  void begin_next_card();
  void skip_photographs();
  void wait_for_the_end();
  void send_walkers();  // ending_walkers.cpp

  void darken();  // the last picture: ending.cpp
  void show_end();
  void darken_again();
};

// One card of the credits: a text, or a photograph of what became of somebody.
struct obj_endingcard : Instance {
  KIND(obj_endingcard, Instance)
  int picture_frame = -1;  // of spr_endingcard; -1: the card shows a text
  std::string text;

  obj_endingcard() { alpha = 0, depth = -50; }
  void show_text(std::string words);
  void show_photograph(int number);
  void leave();  // fades out
  void alarm(int) override { leave(); }
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  enum Alarms { leaves };
  double text_alpha = 0;
  bool fadeout = false;

  void fade_in();
  void draw_text() const;
};

// One of those who walk home, to the left
struct obj_endingprop : Instance {
  KIND(obj_endingprop, Instance)
  double spd = 0;  // pixels a frame
  void step() override;
};

void start_Endingroom();
void start_Creditsroom();
