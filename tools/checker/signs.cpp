// Finds signs that cannot be read because something covers them.

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "player/core/player.h"
#include "startup.h"
#include "tools/checker/watch.h"

static bool is_sign(const Layer& layer, const Decoration& picture) {
  return layer.name == "Signs" || std::string_view(picture.sprite->name).starts_with("spr_waysign");
}

// Moves the view there, and makes the screen as large as the area.
static draw::Pixels photograph(const Box& area) {
  view = {double(area.left), double(area.top), area.width() + 1.0, area.height() + 1.0};
  draw::resize(area.width() + 1, area.height() + 1);
  draw::frame();
  return draw::pixels(draw::take_still().world);
}

// How far a sign's origin lies to the right of its picture's left side
static int origin_x_of(const Decoration& sign) {
  const Sprite shape = sign.sprite;
  const bool is_mirrored = sign.scale_x < 0;
  return is_mirrored ? shape->width - shape->origin_x : shape->origin_x;
}

static draw::Pixels picture_of(const Decoration& sign) {
  const Sprite shape = sign.sprite;
  draw::Picture alone(shape->width, shape->height);
  {
    const draw::Into into(alone);
    draw::clear({0, 0, 0, 0});
    draw::sprite(shape, 0, origin_x_of(sign), shape->origin_y, {.scale_x = sign.scale_x});
  }
  return draw::pixels(alone);
}

// The share of a sign that nothing covers: the pixels that change when the sign is taken away
static double free_share(const Layer& layer, Decoration& sign) {
  const Sprite shape = sign.sprite;
  const int left = pixel(layer.x + sign.x) - origin_x_of(sign), top = pixel(layer.y + sign.y) - shape->origin_y;
  const Box area{left, top, left + shape->width - 1, top + shape->height - 1};
  const draw::Pixels sign_alone = picture_of(sign), with_sign = photograph(area);
  sign.sprite = {};
  const draw::Pixels without_sign = photograph(area);
  sign.sprite = shape;

  int all = 0, free = 0;
  for (std::size_t i = 0; i < sign_alone.rows.size(); ++i) {
    const bool of_sign = sign_alone.rows[i].a > 128;
    if (!of_sign) continue;
    ++all;
    if (with_sign.rows[i] != without_sign.rows[i]) ++free;
  }
  return all ? static_cast<double>(free) / all : 1;
}

static void find_covered_signs_here(Faults& faults) {
  constexpr double readable = 0.7;  // share that has to be free
  for (const Kind* kind : {&obj_baddie::kind, &Collectible::kind})  // they do not cover a sign for good
    for (Instance& one : all(*kind)) one.visible = false;
  for (Layer& layer : all_layers())  // nor do layers that move
    if (layer.hspeed != 0 || layer.vspeed != 0) layer.visible = false;
  for (Layer& layer : all_layers())
    for (Decoration& sign : layer.decorations)
      if (layer.visible && is_sign(layer, sign) && free_share(layer, sign) < readable)
        faults.push_back(concat(current_room(), ": ", sign.sprite->name, " at ", sign.x, ",", sign.y,
                                " is covered. Move it, or what hides it"));
}

Faults find_covered_signs(const std::vector<Room>& rooms) {
  Faults faults;
  if (rooms.empty()) return faults;
  draw::open_offscreen();
  start_game();
  for (auto& player : all<obj_player>()) remove(player);  // he would stand in front of the signs
  for (Room room : rooms)
    for (const bool panic : {false, true}) {  // some layers are shown in pizza time only
      global.panic = panic;
      go_to_room(room);
      change_room_now();
      if (current_room() == room) find_covered_signs_here(faults);
    }
  draw::resize(screen_width, screen_height);
  empty_world();
  std::ranges::sort(faults);
  faults.erase(std::unique(faults.begin(), faults.end()), faults.end());
  return faults;
}
