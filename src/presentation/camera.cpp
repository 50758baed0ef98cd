#include "presentation/camera.h"

DEFINE_KIND(par_camera_editor)  // obj_camera itself is defined in watchers/view.cpp

void shake(double pixels, double loss_a_second) {
  auto* camera = first<obj_camera>();
  if (!camera) return;
  camera->shake_mag = pixels;
  camera->shake_mag_acc = loss_a_second / 60;
}

void camera_zoom(double zoom, std::optional<double> speed) {
  auto* camera = first<obj_camera>();
  if (!camera) return;
  camera->targetzoom = std::clamp(zoom, 0.0, camera->max_zoom);
  if (speed) camera->zoomspd = std::abs(*speed);
}
