#pragma once
// What this folder adds to `global`: how the room and the player look, and the effects that are records, not instances.

#include <optional>
#include <string>
#include <vector>

#include "engine/draw.h"
#include "presentation/effects/afterimages.h"
#include "presentation/effects/particles.h"

struct Wearer;

struct PresentationGlobals {
  Ref<Wearer> leader;       // the player who is played, not the parked second one
  std::string roommessage;  // the text of obj_roomname
  double p_img = 0;         // clock of the moving patterns on clothes: the frame that they show

  bool use_dark = false;             // the room has lights and darkness, see darkness.h
  std::optional<Colour> dusk;        // the one colour that all figures have in this room's darkness; unset: their own
  bool kidsparty_lightning = false;  // a veil lies over the room, in "kidsparty" and elsewhere: see obj_veil

  // Functions like `create_debris` add to these lists. The named object ages, draws and removes what is in them.
  std::vector<debris_record> debris_list;          // obj_particlesystem
  std::vector<collect_record> collect_list;        // obj_particlesystem
  std::vector<cloud_record> cloud_list;            // obj_drawcontroller
  std::vector<afterimage_record> afterimage_list;  // obj_afterimagecontroller
};
