// Finds signs that cannot be read because something covers them.

#include <set>

#include "enemies/framework/baddie.h"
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

// Moves the view to the area, and makes the screen as large as it.
static draw::Pixels photograph(const Box& area) {
  view = {double(area.left), double(area.top), double(area.columns()), double(area.rows())};
  draw::resize(area.columns(), area.rows());
  draw::frame();
  return draw::pixels(draw::take_still().world);
}

// How far a sign's origin lies to the right of its picture's left side
static int origin_x_of(const Decoration& sign) {
  const bool is_mirrored = sign.scale_x < 0;
  return is_mirrored ? sign.sprite->width - sign.sprite->origin_x : sign.sprite->origin_x;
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

static Box area_of(const Layer& layer, const Decoration& sign) {
  const Sprite shape = sign.sprite;
  const int left = pixel(layer.x + sign.x) - origin_x_of(sign), top = pixel(layer.y + sign.y) - shape->origin_y;
  return {left, top, left + shape->width - 1, top + shape->height - 1};
}

// The share of a sign that nothing covers: the pixels that change when the sign is taken away
static double free_share(const Layer& layer, Decoration& sign) {
  const Box area = area_of(layer, sign);
  const Sprite shape = sign.sprite;
  const draw::Pixels sign_alone = picture_of(sign), with_sign = photograph(area);
  sign.sprite = {};
  const draw::Pixels without_sign = photograph(area);
  sign.sprite = shape;

  constexpr int faint = 128;  // the alpha up to which a pixel does not count
  int all = 0, free = 0;
  for (std::size_t i = 0; i < sign_alone.rows.size(); ++i) {
    if (sign_alone.rows[i].a <= faint) continue;
    ++all;
    if (with_sign.rows[i] != without_sign.rows[i]) ++free;
  }
  return all ? static_cast<double>(free) / all : 1;
}

// Enemies, toppings and moving layers cover no sign for good.
static void hide_what_does_not_stay() {
  for (const Kind* kind : {&obj_baddie::kind, &Collectible::kind})
    for (Instance& one : all(*kind)) one.visible = false;
  for (Layer& layer : all_layers())
    if (layer.hspeed != 0 || layer.vspeed != 0) layer.visible = false;
}

static void find_covered_signs_here(std::set<std::string>& found) {
  constexpr double readable = 0.7;  // share that has to be free
  hide_what_does_not_stay();
  for (Layer& layer : all_layers())
    for (Decoration& sign : layer.decorations)
      if (layer.visible && is_sign(layer, sign) && free_share(layer, sign) < readable)
        found.insert(concat(current_room(), ": ", sign.sprite->name, " at ", sign.x, ",", sign.y,
                            " is covered. Move it, or what hides it"));
}

Faults find_covered_signs(const std::vector<Room>& rooms) {
  if (rooms.empty()) return {};
  std::set<std::string> found;  // each sign once, though it may be covered in both phases
  draw::open_offscreen();
  start_game();
  for (auto& player : all<obj_player>()) remove(player);  // a player could stand in front of a sign
  for (Room room : rooms)
    for (const bool panic : {false, true}) {  // some layers are shown in pizza time only
      global.panic = panic;
      go_to_room(room);
      change_room_now();
      if (current_room() == room) find_covered_signs_here(found);
    }
  draw::resize(screen_width, screen_height);
  empty_world();
  return {found.begin(), found.end()};
}
