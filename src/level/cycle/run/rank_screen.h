#pragma once

#include <string>
#include <vector>

#include "engine/draw.h"
#include "level/cycle/run/rank.h"

// The rank screen. What it shows follows from its age alone, so that a key can show all at once.
struct obj_rank : Instance {
  KIND(obj_rank, Instance)
  RunResult result;

  // The age in frames at which each part comes.
  enum Age {
    letter_comes = 60, letter_lands = 70,  // on the beat that ends the drum roll
    score_comes = 80, score_counted = 125,
    lines_come = 130,
    band_comes = 200, band_risen = 208,  // the dark ground of the toppins
    toppins_come = 210,
    all_shown = 300
  };
  static constexpr int line_comes(std::size_t which) { return lines_come + 20 * static_cast<int>(which); }
  static constexpr int toppin_comes(int which) { return toppins_come + 15 * which; }

  void create() override;
  void room_start() override;
  void step() override;
  void alarm(int which) override;
  void draw() override {}
  void draw_screen() override;

 private:
  enum Alarms { goes_home };
  struct Line {
    std::string name, value;  // without a value: a tick or a dash
    bool earned = false;
  };
  int age = 0;  // frames
  std::vector<Line> lines;
  int money_before = 0;   // dollars, without those that this run has earned
  int toppins_there = 5;  // how many the level has, freed or not
  draw::Picture sheet;    // has the usual size, whatever the window's

  void write_lines();
  void make_sounds() const;
  void leave();

  // rank_backdrop.cpp
  void draw_backdrop() const;
  void draw_weather() const;

  // rank_look.cpp
  void fill_sheet();
  void draw_chef() const;
  void draw_letter() const;
  void draw_score() const;
  void draw_lines() const;
  void draw_toppins() const;
  void draw_go_on() const;
};
