#include "presentation/camera.h"

#include "player/core/player.h"

DEFINE_KIND(obj_camera)

// STAND-IN: the camera that looks ahead, shakes and zooms
void obj_player1::end_step() {
  draw_scale_x = xscale;
  view.x = std::clamp(x - view.width / 2, 0.0, std::max(room_width() - view.width, 0.0));
  view.y = std::clamp(y - view.height / 2, 0.0, std::max(room_height() - view.height, 0.0));
}
