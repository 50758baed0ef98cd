#pragma once
// The pause menu of an earlier edition: a black page with a pose of the chef, the score as a pizza, and the toppins.

#include "engine/world.h"
#include "frame/marks.h"
#include "input/keys.h"

struct obj_pauseOLD : Instance, BarsPause, Keys {
  KIND(obj_pauseOLD, Instance)
  enum Entry { resume, options, restart, leave };
  bool pause = false;  // the page is open, and the world stands still
  int selected = resume;

  void create() override;
  void step() override;
  void open_or_close(Instance& fade);  // called by its fade, once the picture is black
  void draw() override {}
  void draw_screen() override;

 private:
  Frozen stopped;  // the things that stand still
  void stop_world(Instance& fade);
  void let_world_go_on();

  void choose();
  void restart_level();
  void exit_level();
  void end_run();

  // pause_page.cpp
  double page_frame = 0;  // animation frame of the page's pictures
  void draw_entries() const;
  void draw_score() const;
  void draw_toppins() const;
};
