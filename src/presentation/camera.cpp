/*
 * Passes wishes on to the first camera by writing its fields, and does nothing while there is
 * none.
 */
#include "presentation/camera.h"

#include <algorithm>
#include <cmath>

void shake(double pixels, double loss_a_second) {
  auto* camera = first<obj_camera>();
  if (!camera) return;
  camera->shake_mag = pixels;
  // `shake(10, 30)` gives 0.5 here. A new shake replaces a stronger one.
  camera->shake_mag_acc = loss_a_second / 60;
}

void centre_view() {
  if (auto* camera = first<obj_camera>()) camera->chargecamera = 0;
}

void camera_zoom(double zoom, std::optional<double> speed) {
  auto* camera = first<obj_camera>();
  if (!camera) return;
  camera->targetzoom = std::clamp(zoom, 0.0, camera->max_zoom);
  if (speed) camera->zoomspd = std::abs(*speed);
}
