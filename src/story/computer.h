#pragma once

#include "story/tutorialbook.h"

// A computer with two pages: what this save has found and won, and how often the player was hurt.
struct obj_computer : Instance {
  KIND(obj_computer, Instance)
  Ref<obj_tutorialbook> grannyID;  // the invisible granny whose bubble shows the page

  obj_computer();
  void create() override;
  void room_start() override;
  void step() override;

 private:
  int toppins = 0, secrets = 0, treasure = 0, achievements = 0, palettes = 0;  // what the save has
  int damage = 0;                                                              // how often the player was hurt
  int page = 0;                                                                // the page that is shown: 0 or 1

  void read_save();
  void update_text();
};
