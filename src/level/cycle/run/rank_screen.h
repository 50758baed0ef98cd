#pragma once

#include "engine/draw.h"
#include "level/cycle/run/rank.h"
#include "presentation/hud/icon_text.h"

// The rank screen. Everything on it follows from `age`, so that setting it shows all at once.
struct obj_rank : Instance {
  KIND(obj_rank, Instance)
  RunResult result;
  int age = 0;  // frames

  void create() override;
  void room_start() override;
  void step() override;
  void alarm(int which) override;
  void draw() override {}
  void draw_screen() override;

 private:
  struct Line {
    std::string name, value;  // without a value: a tick or a dash
    bool earned = false;
  };
  std::vector<Line> lines_;
  int money_before_ = 0;
  int toppins_there_ = 5;  // how many the level has, freed or not
  IconText go_on_;
  draw::Picture sheet_;  // has the usual size, whatever the window's

  void write_lines();
  void make_sounds() const;

  void draw_sheet();
  void draw_backdrop() const;
  void draw_weather() const;
  void draw_chef() const;
  void draw_letter() const;
  void draw_score() const;
  void draw_lines() const;
  void draw_toppins() const;
};
