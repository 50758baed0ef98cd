#include "presentation/scenery/darkness.h"

#include "frame/utilities.h"
#include "global.h"
#include "sprites.h"

DEFINE_KIND(obj_lightsource)
DEFINE_KIND(obj_lightsource_attach)

// ---- Lights ------------------------------------------------------------------------------------

void obj_lightsource::create() {
  mask = spr_lightsource;
  visible = false;
}

void obj_lightsource_attach::end_step() {
  if (!objectID) return destroy(*this);
  x = objectID.get()->x;
  y = objectID.get()->y;
}

// ---- Colours in the dark -----------------------------------------------------------------------

bool is_dark() { return global.use_dark; }

static std::uint8_t darker(std::uint8_t part, double by) {
  return static_cast<std::uint8_t>(std::max(0.0, part - by));
}

// Darkens the colour by one light: the one with the smallest distance in relation to its reach. The lights are compared
// in their order in the room, and one that is farther away than the best so far is passed over. So next to a weak light
// it can be dark although a strong one would reach there, too.
template <class Distance>
static Colour darkened(Colour colour, Distance distance_to) {
  constexpr double always_lost = 0.4;  // the share of full brightness that a colour loses even inside a light
  if (global.dusk) colour = *global.dusk;  // all figures are of this colour, whatever their own
  const double farther_than_any = static_cast<double>(room_width()) * room_height();
  double best_ratio = farther_than_any, best_distance = farther_than_any;
  for (auto& light : all<obj_lightsource>()) {
    const auto* attached = light.as<obj_lightsource_attach>();
    if (light.distance == 0 || (attached && !attached->objectID)) continue;
    const double distance = distance_to(light), ratio = distance / light.distance;
    if (distance >= best_distance || ratio >= best_ratio) continue;
    best_distance = distance;
    best_ratio = ratio;
  }
  const double taken = std::clamp((best_ratio + always_lost) * 255, 0.0, 255.0);
  return {darker(colour.r, taken), darker(colour.g, taken), darker(colour.b, taken), colour.a};
}

Colour get_dark(Colour colour, const Instance& lit) {
  if (!is_dark()) return colour;
  return darkened(colour, [&](const Instance& light) { return box_distance(light, lit); });
}
Colour get_dark(Colour colour, Point lit) {
  if (!is_dark()) return colour;
  return darkened(colour, [&](const Instance& light) { return std::hypot(light.x - lit.x, light.y - lit.y); });
}
