/*
 * Darkens a colour by the distance to the lights, measured against the reach of each. Both forms
 * of `get_dark` share `darkened` and differ only in how they measure.
 */
#include "presentation/darkness.h"

#include "frame/utilities.h"
#include "presentation/draw_controller.h"
#include "sprites.h"

DEFINE_KIND(obj_lightsource)
DEFINE_KIND(obj_lightsource_expand)
DEFINE_KIND(obj_lightsource_attach)

// ---- Lights ------------------------------------------------------------------------------------

void obj_lightsource::create() {
  mask = spr_lightsource;
  visible = false;
}

// At 0 the light remains, but `darkened` passes over it.
void obj_lightsource_expand::step() { distance = Approach(distance, 0, accel); }

void obj_lightsource_attach::step() {
  if (!objectID) destroy(*this);
}
void obj_lightsource_attach::end_step() {
  if (!objectID) return destroy(*this);
  x = objectID.get()->x;
  y = objectID.get()->y;
}

// ---- What they light ---------------------------------------------------------------------------

bool is_dark() {
  const auto* controller = first<obj_drawcontroller>();
  return controller && controller->use_dark;
}

// Only a light that is nearer than the best one so far can become the best.
template <class Distance>
static Colour darkened(Colour colour, Distance distance_to) {
  if (current_room() == "boss_vigilante") colour = {247, 109, 22};
  const double infinite = static_cast<double>(room_width()) * room_height();
  double best_ratio = infinite, best_distance = infinite;
  for (auto& light : all<obj_lightsource>()) {
    const auto* attached = light.as<obj_lightsource_attach>();
    // A reach of 0 would divide by zero below. An attached light may have lost its object and not
    // be destroyed yet.
    if (light.distance == 0 || (attached && !attached->objectID)) continue;
    const double distance = distance_to(light), ratio = distance / light.distance;
    // Both counts must improve: of one light 50 away with reach 100 and another 60 away with reach
    // 600, the first in the loop stays.
    if (distance >= best_distance || ratio >= best_ratio) continue;
    best_distance = distance;
    best_ratio = ratio;
  }
  // Right at a light, 0.4 * 255 = 102 is still taken. From a ratio of 0.6 on, or with no light at
  // all, everything is.
  const double taken = std::clamp((best_ratio + 0.4) * 255, 0.0, 255.0);
  for (std::uint8_t* part : {&colour.r, &colour.g, &colour.b})
    *part = static_cast<std::uint8_t>(std::max(0.0, *part - taken));
  return colour;
}

Colour get_dark(Colour colour, const Instance& lit) {
  if (!is_dark()) return colour;
  return darkened(colour, [&](const Instance& light) { return box_distance(light, lit); });
}
Colour get_dark(Colour colour, Point lit) {
  if (!is_dark()) return colour;
  return darkened(colour, [&](const Instance& light) { return std::hypot(light.x - lit.x, light.y - lit.y); });
}
