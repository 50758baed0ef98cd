#pragma once
// The pause menu of an earlier edition: a black page with a pose of the chef, the score as a pizza, and the toppins.

#include "frame/freeze.h"
#include "frame/marks.h"
#include "input/keys.h"

struct obj_pauseOLD : Instance, BarsPause, Keys {
  KIND(obj_pauseOLD, Instance)
  enum Entry { resume, options, restart, leave };
  bool pause = false;
  int selected = resume;
  Frozen stopped;  // the things that the fade has frozen

  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  double shown_ = 0;  // animation frame of the page's pictures
  void choose();
  void restart_level();
  void exit_level();
  void resume_world();
  void draw_entries() const;
  void draw_score() const;
  void draw_toppins() const;
};

// Darkens the picture, opens or closes the pause where it is black, and brightens again.
struct obj_pausefadeout : Instance {
  KIND(obj_pausefadeout, Instance)
  double fadealpha = 0;
  bool fadein = false;  // the picture brightens again

  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  void open_or_close(obj_pauseOLD& menu);
  void stop_world(obj_pauseOLD& menu);
};
