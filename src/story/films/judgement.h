#pragma once
// The last scene: an inspector judges what the save holds by one word, which its slot shows from then on.

#include <array>
#include <string>

#include "engine/draw.h"
#include "input/keys.h"
#include "sound/held.h"

struct obj_endingrank : Instance, Keys {
  KIND(obj_endingrank, Instance)
  enum State { ponders, darkens, counts, reveals, adds_up, waits, leaves } state = ponders;
  enum Alarms { silence };  // stops what else is heard: the music of the pillar and the escape

  obj_endingrank() { depth = -601; }
  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  int introbuffer = 300;  // frames left of the state
  double fade = 1;        // how black the screen is; above 1 it stays black for a while
  HeldSound music{"event:/music/finalrank"}, snd{"event:/sfx/ui/percentagemove"};

  int percentage = 0;               // of the tower: 0 to 100, and 3 more for goals beyond it
  double percvisual = 0;            // the percentage that is shown while it counts up
  int bg_index = 0;                 // the judgement's place in the list, and its frame of the drifting tiles
  double bg_x = 0, bg_y = 0;        // how far the tiles have drifted
  std::array<std::string, 4> text;  // the totals of the save
  int text_pos = 0;                 // how many of them are shown
  bool brown = false;               // the picture turns brown behind the totals
  double brownfade = 0;             // how brown it is

  void judge();
  void ponder();
  void darken();
  void count_up();
  void raise_number();
  void reveal();
  void add_up();
  void wait_for_a_press();
  void leave();
  void draw_verdict(double left, double top, const draw::Look& look) const;
  void draw_totals() const;
  void draw_percentage() const;
};

// The judgement of a save with that percentage and play time. `before`: its last judgement, or "none".
std::string judgement_of(int percentage, double minutes, const std::string& before);
