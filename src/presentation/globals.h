#pragma once

#include <string>
#include <vector>

#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"

struct PresentationGlobals {
  std::string roommessage;  // what the banner says when a room begins
  double p_img = 0;  // the clock of moving patterns

  std::vector<debris_record> debris_list;
  std::vector<collect_record> collect_list;
  std::vector<afterimage_record> afterimage_list;

  Colour mach_color1{96, 208, 72}, mach_color2{248, 0, 0};
  Colour afterimage_color1{255, 0, 0}, afterimage_color2{0, 255, 0};
  Colour smallnumber_color1{255, 255, 255}, smallnumber_color2{248, 0, 0};
};
