#pragma once

#include <string>
#include <vector>

#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"

struct PresentationGlobals {
  std::string roommessage;  // what obj_roomname says
  double p_img = 0;  // the clock of moving patterns

  std::vector<debris_record> debris_list;
  std::vector<collect_record> collect_list;
  std::vector<afterimage_record> afterimage_list;
};
