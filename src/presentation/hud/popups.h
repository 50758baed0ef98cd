#pragma once
// What comes up on the screen for a moment: praise and points for a combo, numbers, and a face that falls.

#include <string>
#include <vector>

#include "engine/world.h"
#include "frame/marks.h"

Sprite some_topping();  // a random icon for points on their way to the score, see `create_collect`

// ---- For a combo: combo_popups.cpp -------------------------------------------------------------

// Praise for every fifth hit of a combo. After `make`, set `title` and call `step`, which chooses the picture.
struct obj_combotitle : Instance, PartOfRun {
  KIND(obj_combotitle, Instance)
  static constexpr int hits_a_title = 5;
  int title = 0;  // a fifth of the combo's hits
  enum Alarms { ends, leaves_afterimage };
  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  struct Afterimage {
    double x, y, frame, alpha;
  };
  std::vector<Afterimage> afterimages;
  double title_index = 0;  // which of the title's two pictures shows
};

// Shows what a combo was worth, and sends its points to the score.
struct obj_comboend : Instance, PartOfRun {
  KIND(obj_comboend, Instance)
  int combo = 0;          // its hits
  int comboscore = 0;     // points that are still to be paid
  int comboscoremax = 0;  // all its points
  int combominus = 1;     // points that each icon takes to the score
  enum Alarms { leaves };
  void create() override;
  void alarm(int) override { destroy(*this); }
  void step() override;
  void draw_screen() override;

 private:
  int timer = 1;              // frames until the next icon
  double title_index = 0.35;  // which of the title's two pictures shows

  void pay();
};

// ---- Numbers, and the face ---------------------------------------------------------------------

// Points that rise from where they were earned. They are not shown while the HUD is off.
struct obj_smallnumber : Instance {
  KIND(obj_smallnumber, Instance)
  std::string number;
  bool negative = false;  // red, for a loss
  bool flash = false;     // it is all white in this frame
  enum Alarms { ends };
  void create() override;
  void alarm(int) override { destroy(*this); }
  void step() override;
  void draw() override;
};
struct obj_20 : obj_smallnumber { KIND(obj_20, obj_smallnumber) obj_20() { number = "20"; } };
struct obj_40 : obj_smallnumber { KIND(obj_40, obj_smallnumber) obj_40() { number = "40"; } };
struct obj_80 : obj_smallnumber { KIND(obj_80, obj_smallnumber) obj_80() { number = "80"; } };

// Points lost, beside the score.
struct obj_negativenumber : Instance {
  KIND(obj_negativenumber, Instance)
  std::string number = "1";
  enum Alarms { ends };
  void create() override;
  void alarm(int) override { destroy(*this); }
  void step() override;
  void draw_screen() override;
};

// A face that falls off the screen, in the clothes of the player, such as the combo's mascot when the last lap
// begins. The code that makes it sets its sprite.
struct obj_fallingHUDface : Instance {
  KIND(obj_fallingHUDface, Instance)
  double vsp = 0;
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};
