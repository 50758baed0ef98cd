#pragma once
// Play time of the file and of the level: counted, shown, and told to speedrun timers outside.

#include <memory>

#include "engine/world.h"

// What a speedrun timer finds in our memory by its marker, and reads while we play.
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

struct obj_globaltimer : Instance {
  KIND(obj_globaltimer, Instance)
  bool use_timer_buffer = false;  // the game was started with --livesplit
  inline static std::unique_ptr<TimerBlock> ls_buffer;  // at one address for the whole run

  void create() override;
  void step() override;
  void end_step() override;
  void draw_screen() override;
};

std::string timer_text(double minutes, double seconds);  // 01:15:05.2
