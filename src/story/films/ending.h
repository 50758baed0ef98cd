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
    sinks, whitens,                     // the tower
    shows_cards, waits,                 // the credits
    darkens, shows_end, darkens_again,  // the last picture
    judges                              // obj_endingrank has taken over
  } state = sinks;
  double whitefade = 0, fade = 0;  // how white and how black the picture is
  Ref<obj_introprop> towerID;
  double hitY = 88;  // the line to which the tower has sunk. It begins above the tower, which only trembles until then
  std::size_t credits_pos = 0;  // index of the next card

  obj_ending() { depth = -10; }
  void create() override;
  void step() override;
  void draw() override;
  void draw_screen() override;
  void skip_pictures();  // goes on to the text that follows the photographs

 private:
  double bgalpha_ = 3;                      // opacity of the sky; above 1 it is still whole
  int puffbuffer_ = 0, spawn_buffer_ = 90;  // frames until the next dust, and the next walkers
  int last_picture_stays_ = 0;              // frames until it can be left
  IconText skiptext_;
  HeldSound snd_{"event:/sfx/ending/towercollapse"};

  void build_view();  // the tower: ending.cpp
  void fade_sky();
  void sink();
  void raise_dust();
  void whiten();

  void show_cards();  // the credits: ending_cards.cpp
  void begin_next_card();
  void wait_for_the_end();
  void send_walkers();  // ending_walkers.cpp

  void darken();  // the last picture: ending.cpp
  void show_end();
  void darken_again();
};

// One card of the credits: a text, or a snapshot of what became of somebody.
struct obj_endingcard : Instance {
  KIND(obj_endingcard, Instance)
  int picture_frame = -1;  // -1: the card shows a text
  std::string text;
  double text_alpha = 0;
  bool fadeout = false;
  enum Alarms { fades_out };

  bool shows_text() const { return picture_frame < 0; }
  void create() override;
  void step() override;
  void alarm(int) override { fadeout = true; }
  void draw() override {}
  void draw_screen() override;

 private:
  void fade_in();
  void fade_out();
};

// Dust of the tower
struct obj_endingeffect : Instance {
  KIND(obj_endingeffect, Instance)
  void animation_end() override { remove(*this); }
};

// One of those who walk home, to the left
struct obj_endingprop : Instance {
  KIND(obj_endingprop, Instance)
  double spd = 0;  // pixels a frame
  void step() override;
};

void start_Endingroom();
void start_Creditsroom();
