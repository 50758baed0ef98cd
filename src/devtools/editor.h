#pragma once

#include "engine/world.h"

// A part of an edited level that the camera does not leave.
struct par_camera_editor : Instance {
  KIND(par_camera_editor, Instance)
  double width = 0, height = 0;
};
