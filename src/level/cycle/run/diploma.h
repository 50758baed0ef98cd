#pragma once

#include "engine/draw.h"
#include "level/cycle/run/rank.h"
#include "level/cycle/run/run.h"
#include "presentation/hud/icon_text.h"

// What the school of haste ends in: a paper with a letter for his time, a word of granny's and, for the first one,
// a coin. Over the white of the run's end; a key sends him home.
struct obj_diploma : Instance, PartOfRun {
  KIND(obj_diploma, Instance)
  RunResult result;
  bool coin = false;
  int age = 0;  // frames

  obj_diploma() { depth = -510; }
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  int leaves_ = 0;  // frames since he has had enough of it
  IconText go_on_;
  draw::Picture sheet_;  // 960 x 540, whatever the screen is

  void make_sounds() const;
  void draw_paper() const;
  void draw_granny() const;
};

// The letter, as a number, for so many seconds. The best one wants all friends along.
int diploma_rank(int seconds, int toppins);
