#pragma once

#include <vector>

#include "engine/world.h"
#include "frame/marks.h"
#include "sound/events.h"

// Mixes, starts and steps all sound events. Lives in every room, also through a pause.
struct obj_soundlayer : Instance, NeverPaused {
  KIND(obj_soundlayer, Instance)
  void create() override;
  void end_step() override;

  static bool is_there() { return !kind.members.empty(); }
  const std::vector<SoundEvent>& sounds() const { return playing; }  // that have started and not ended
  void start_queued();  // starts what was asked for, without waiting for the end step

 private:
  void mix();
  void step_playing();
  std::vector<SoundEvent> playing;
};
