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

// Darkens the colour by its distance to one light. The lights are compared in their order in the room: one takes the
// place of the best so far only if it is nearer, and also nearer in relation to its reach. So a figure beside a weak
// light can be dark although a strong one farther away reaches it.
template <class Distance>
static Colour darkened(Colour colour, Distance distance_to) {
  constexpr double least_loss = 0.4;  // the share of full brightness that a colour loses even at a light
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
  const double taken = std::clamp((best_ratio + least_loss) * 255, 0.0, 255.0);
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
