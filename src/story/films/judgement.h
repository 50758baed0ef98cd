#pragma once
// The last scene: an inspector judges what the save holds by one word, which its slot shows from then on.

#include <array>
#include <string>

#include "engine/world.h"
#include "input/keys.h"
#include "sound/held.h"

namespace draw {
struct Look;
}

struct obj_endingrank : Instance, Keys {
  KIND(obj_endingrank, Instance)
  enum State { ponders, darkens, counts, reveals, adds_up, waits, leaves } state = ponders;
  int percentage = 0;     // of the tower: 0 to 100, and 3 more for goals beyond it
  double percvisual = 0;  // the percentage that is shown while it counts up
  double fade = 1;        // how black the screen is; above 1 it stays black for a while
  std::string judgement;

  obj_endingrank() { depth = -601; }
  void create() override;
  enum Alarms { silence };  // stops what else is heard: the music of the pillar and the escape
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  int frames_left_ = 300;         // of the state
  int bg_index_ = 0;              // the judgement's place in the list, and its frame of the drifting tiles
  double bg_x_ = 0, bg_y_ = 0;    // how far they have drifted
  bool brown_ = false;            // the picture turns brown behind the totals
  double brownfade_ = 0;          // how brown it is
  int lines_ = 0;                 // of `text_` that are shown
  std::array<std::string, 4> text_;
  HeldSound music_{"event:/music/finalrank"}, snd_{"event:/sfx/ui/percentagemove"};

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
