#pragma once

#include "engine/world.h"
#include "states.h"

struct obj_pizzaball;

// Where the view looks, how it shakes, and the clocks of a level.
//   shake: `camera->shake_mag = 3, camera->shake_mag_acc = 3 / 60.0;`
struct obj_camera : Instance {
  KIND(obj_camera, Instance)
  double shake_mag = 0, shake_mag_acc = 0;  // pixels, and how many fewer each frame
  bool lock = false;                        // stays where it is
  int state = states::normal;               // cameraglide: follows a rail
  AnyRef followtarget;
  Ref<obj_pizzaball> targetgolf;
  double chargecamera = 0;  // how far it looks ahead
  bool ded = false;         // the player is out: it stays behind
  double targetzoom = 1, max_zoom = 100, zoomspd = 0.01;
  bool bound_camera = false;  // held in a region of the level editor
  bool comboend = false;
  int previousrank = 0;
  double collect_shake = 0;  // of the score, when an icon arrives

  void create() override;
  void step() override;
};
