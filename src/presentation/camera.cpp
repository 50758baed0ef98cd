#include "presentation/camera.h"

#include "frame/utilities.h"
#include "player/core/player.h"

DEFINE_KIND(obj_camera)

void obj_camera::create() {
  if (first<obj_camera>() != this) return remove(*this);
  persistent = true;
}

void obj_camera::step() {
  const auto* player = first<obj_player1>();
  if (!player || lock) return;
  auto edge = [](double wanted, double view_size, double room_size) {
    if (room_size < view_size) return (room_size - view_size) / 2;
    return std::clamp(wanted, 0.0, room_size - view_size);
  };
  view.x = edge(player->x - view.width / 2, view.width, room_width());
  view.y = edge(player->y - view.height / 2 - 50, view.height, room_height());
}
