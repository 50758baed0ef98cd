#include "presentation/scenery/darkness.h"

#include "frame/utilities.h"
#include "global.h"
#include "sprites.h"

DEFINE_KIND(obj_lightsource)
DEFINE_KIND(obj_lightsource_attach)

void obj_lightsource::create() {
  mask = spr_lightsource;
  visible = false;
}

void obj_lightsource_attach::end_step() {
  if (!objectID) return destroy(*this);
  x = objectID.get()->x;
  y = objectID.get()->y;
}

bool is_dark() { return global.use_dark; }

static std::uint8_t darker(std::uint8_t part, double by) {
  return static_cast<std::uint8_t>(std::max(0.0, part - by));
}

// How far a figure is from its light, as a share of the light's reach. The lights are compared in their order in the
// room: one takes the place of the best so far only if it is nearer, and also nearer in relation to its reach. So a
// figure beside a weak light can be dark although a strong one farther away reaches it.
template <class Distance>
static double share_of_reach(Distance distance_to) {
  const double farther_than_any = static_cast<double>(room_width()) * room_height();
  double best_share = farther_than_any, best_distance = farther_than_any;
  for (auto& light : all<obj_lightsource>()) {
    if (!light.shines()) continue;
    const double distance = distance_to(light), share = distance / light.distance;
    if (distance >= best_distance || share >= best_share) continue;
    best_distance = distance;
    best_share = share;
  }
  return best_share;
}

static Colour darkened(Colour own, double share) {
  constexpr double least_loss = 0.4;  // the share of full brightness that a colour loses even at a light
  const Colour colour = global.dusk.value_or(own);  // at dusk all figures are of one colour
  const double taken = std::clamp((share + least_loss) * 255, 0.0, 255.0);
  return {darker(colour.r, taken), darker(colour.g, taken), darker(colour.b, taken), colour.a};
}

Colour get_dark(Colour colour, const Instance& lit) {
  if (!is_dark()) return colour;
  return darkened(colour, share_of_reach([&](const Instance& light) { return box_distance(light, lit); }));
}
Colour get_dark(Colour colour, Point lit) {
  if (!is_dark()) return colour;
  auto distance_to = [&](const Instance& light) { return std::hypot(light.x - lit.x, light.y - lit.y); };
  return darkened(colour, share_of_reach(distance_to));
}
