#pragma once

#include <string>

#include "engine/room.h"
#include "frame/marks.h"
#include "level/cycle/run/rank.h"

// Whitens the picture at the end of a level, and leads to the rank screen or, without a letter, straight on. Meanwhile
// the clocks stand and no score shows.
struct obj_endlevelfade : Instance, PartOfRun {
  KIND(obj_endlevelfade, Instance)
  enum Alarms { changes_room };
  RunResult result;  // for the rank screen

  obj_endlevelfade() {
    persistent = true;
    depth = -500;
  }
  void go_to_rank(const RunResult& of_run, bool toppins_cheer);
  void go_without_rank(Room room, std::string tip = "");  // ends the run. The tip is shown in that room

  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  Room target;
  bool freed_toppins_cheer = false;  // in a row below the player
  std::string shown_tip;
  int age = 0;       // frames
  double fade = 0;   // opacity of the white

  bool leads_to_rank() const { return target == "rank_room"; }
  void draw_player(const struct obj_player& player) const;
  void draw_toppins(Point player, double alpha) const;
};

// The white, as it clears. It is an instance of its own, because the player's reset removes the fade.
struct obj_whiteclear : Instance, PartOfRun {
  KIND(obj_whiteclear, Instance)
  obj_whiteclear() {
    persistent = true;
    depth = -500;
  }
  void step() override;
  void draw() override {}
  void draw_screen() override;
};
