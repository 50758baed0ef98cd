#pragma once
// The end of a run: its letter, and what the rank screen shows of it.

#include <string>

#include "level/cycle/run/record.h"

struct RunEnd {
  bool toppinvisible = true;  // the freed toppins are shown: they cheer below the player
  bool boss = false;          // the run was a fight
};
// Ranks the run, saves it and begins the way to the rank screen. The tutorial and the first way out of the tower end
// here too, but get no letter and no rank screen.
void scr_do_rank(RunEnd how = {});

// Whether this run has done what rank P asks for, besides the points of an S.
bool scr_is_p_rank();

inline constexpr int hats_at_start = 6;  // health cards with which a fight begins

struct RunResult {
  std::string level;
  bool boss = false;
  int rank = 0;  // the place in `rank_letters`
  int score = 0, best_before = 0;  // points of this run, and of the best one before it
  int secrets = 0;
  bool treasure = false;
  Toppins toppins{};  // freed in this run
  int laps = 0;
  int minutes = 0, seconds = 0;
  int hats = 0, extrahats = 0;  // health cards after a fight: those left, and those found with a full bar
};
RunResult result_of_run(bool boss = false);  // call it before the run is saved: it needs the old best
