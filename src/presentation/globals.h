#pragma once

#include <string>
#include <vector>

#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"

struct Wearer;

struct PresentationGlobals {
  Ref<Wearer> leader;       // the player whom the person at the screen plays
  std::string roommessage;  // what obj_roomname says
  double p_img = 0;  // the clock of moving patterns

  bool use_dark = false;             // the room has lights and darkness, see darkness.h
  bool kidsparty_lightning = false;  // the room is watched, and lies under a veil

  std::vector<debris_record> debris_list;
  std::vector<collect_record> collect_list;
  std::vector<cloud_record> cloud_list;
  std::vector<afterimage_record> afterimage_list;
};
