#pragma once

#include <string>
#include <vector>

#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"

struct Wearer;

struct PresentationGlobals {
  Ref<Wearer> leader;       // the player who is played, not the parked second one
  std::string roommessage;  // the text of obj_roomname
  double p_img = 0;  // frame of the moving patterns on clothes

  bool use_dark = false;             // the room has lights and darkness, see darkness.h
  bool kidsparty_lightning = false;  // the room is watched, and covered by an obj_veil

  std::vector<debris_record> debris_list;
  std::vector<collect_record> collect_list;
  std::vector<cloud_record> cloud_list;
  std::vector<afterimage_record> afterimage_list;
};
