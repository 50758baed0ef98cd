#pragma once
// The white at the end of a level, which leads to the rank screen or, without a letter, straight on.

#include "engine/room.h"
#include "level/cycle/run/rank.h"
#include "level/cycle/run/run.h"

// Whitens the picture at the end of a level. As long as it is there the clocks stand and no score shows.
struct obj_endlevelfade : Instance, PartOfRun {
  KIND(obj_endlevelfade, Instance)
  RunResult result;  // for the rank screen
  std::string tip;   // shown in the next room after a run without a letter

  obj_endlevelfade() {
    persistent = true;
    depth = -500;
  }
  void go_to_rank(const RunResult& result, bool with_toppins);
  void go_without_rank(Room room);  // ends the run without a letter, and leads to that room

  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;

 private:
  enum Alarms { changes_room };
  bool leads_to_rank_ = false;
  bool with_toppins_ = false;  // the freed toppins cheer below the player
  Room target_;
  int age_ = 0;       // frames
  double white_ = 0;  // opacity of the white
  void end_run() const;
  void draw_toppins(double player_x, double player_y, double alpha) const;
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
