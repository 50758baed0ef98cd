#pragma once

#include <functional>
#include <vector>

#include "presentation/hud/television.h"

// Pushes prompts to the television once a run, as soon as a condition holds. A room that places it sets both.
struct obj_tvtrigger : Instance {
  KIND(obj_tvtrigger, Instance)
  std::vector<tv_prompt> prompt_array;
  std::function<bool(obj_tvtrigger&)> prompt_condition;  // by default: a player touches it
  void create() override;
  void room_start() override;
  void step() override;
};
