#pragma once
// Counts the play time of the save file and of the level, shows it, and passes it on to external speedrun timers.

#include <memory>
#include <string>

#include "engine/world.h"
#include "frame/marks.h"

// The data for an external speedrun timer, which finds this block in our memory by the marker and reads it during play.
// Every field keeps its place: docs/speedrun.md lists them for those who write such a timer.
struct TimerBlock {
  unsigned char marker[32];
  unsigned char unused[32];
  char version[64];
  double file_minutes, file_seconds, level_minutes, level_seconds;
  char room[64];
  unsigned char level_ends;  // 1 while a level fades out
  unsigned char rest[1823];
};
static_assert(sizeof(TimerBlock) == 2048);

struct obj_globaltimer : Instance, NeverPaused {
  KIND(obj_globaltimer, Instance)
  inline static std::unique_ptr<TimerBlock> ls_buffer;  // keeps its address as long as the program runs

  void create() override;
  void step() override;
  void end_step() override;
  void draw_screen() override;

 private:
  bool use_timer_buffer = false;  // the game was started with --livesplit
  void open_timer_block();        // timer_block.cpp
};

std::string timer_text(double minutes, double seconds);  // 01:15:05.2
std::string clock_text(int seconds);                     // 1:05, for the clocks of pizza time
