#pragma once
// What the save keeps of a level: the best of all its runs. Nothing in it is ever lowered.

#include <array>
#include <string>
#include <string_view>

inline constexpr std::string_view rank_letters = "dcbasp";  // from the worst up, in the order of the sprites' frames
inline constexpr int no_rank = -1;
int rank_number(std::string_view letter);  // its place there; anything else counts as "d"

using Toppins = std::array<bool, 5>;  // whether each of a level's five toppins is free
Toppins freed_toppins();  // in the present run
int count_of(const Toppins& toppins);

inline constexpr int secrets_in_level = 3;

// The record of a level. All values lie in their ranges, whatever the save says.
struct LevelRecord {
  int score = 0;
  int rank = no_rank;
  int secrets = 0;
  bool treasure = false;
  Toppins toppins{};
  int lap_badge = 0;  // for long laps: a frame of `lap_badge()` (escape/lap_marks.h), counted from 1. 0: none
};
LevelRecord read_record(const std::string& level);

// These write the run into the save's text. The caller then asks for the file to be saved.
void scr_savescore(const std::string& level);   // all of a finished run: points, rank, finds, attempts and tallies
void scr_write_rank(const std::string& level);  // only the rank, also after a fight
void save_attempts(const std::string& level);   // also when the player gives up
void save_hats(const std::string& boss);        // those left after a fight
