#include "presentation/scenery/darkness.h"

#include "frame/marks.h"
#include "frame/utilities.h"
#include "global.h"
#include "sprites.h"

DEFINE_KIND(obj_lightsource)
DEFINE_KIND(obj_lightsource_attach)
DEFINE_KIND(obj_veil)

// ---- Lights ------------------------------------------------------------------------------------

void obj_lightsource::create() {
  mask = spr_lightsource;
  visible = false;
}

void obj_lightsource_attach::step() {
  if (!objectID) destroy(*this);
}
void obj_lightsource_attach::end_step() {
  if (!objectID) return destroy(*this);
  x = objectID.get()->x;
  y = objectID.get()->y;
}

// ---- Colours in the dark -----------------------------------------------------------------------

bool is_dark() { return global.use_dark; }

static constexpr Colour dusk{247, 109, 22};  // the dark of the gunslinger's room is orange

// Darkens the colour by one light: the one with the smallest distance in relation to its reach. A light that is farther
// away than the best one so far is passed over, so a strong light can lose against a weak one that is close.
template <class Distance>
static Colour darkened(Colour colour, Distance distance_to) {
  constexpr double always_lost = 0.4;  // the share of full brightness that a colour loses even inside a light
  if (current_room() == "boss_vigilante") colour = dusk;
  const double infinite = static_cast<double>(room_width()) * room_height();
  double best_ratio = infinite, best_distance = infinite;
  for (auto& light : all<obj_lightsource>()) {
    const auto* attached = light.as<obj_lightsource_attach>();
    if (light.distance == 0 || (attached && !attached->objectID)) continue;
    const double distance = distance_to(light), ratio = distance / light.distance;
    if (distance >= best_distance || ratio >= best_ratio) continue;
    best_distance = distance;
    best_ratio = ratio;
  }
  const double taken = std::clamp((best_ratio + always_lost) * 255, 0.0, 255.0);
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

// ---- The veil of watched rooms -----------------------------------------------------------------

static constexpr double cone_rise = 0.445;  // the tangent of 24 degrees

// Cuts a cone out of the gradient. The cone's point is in the middle of the left edge.
static draw::Picture paint_cone() {
  const Sprite gradient = spr_patrol_lightgradient;
  const double width = gradient->width, middle = gradient->height / 2.0;
  draw::Picture cone(gradient->width, gradient->height);
  const draw::Into into(cone);
  draw::clear({0, 0, 0, 0});
  draw::sprite(gradient, 0, 0, middle);
  draw::pen.blend = draw::Blend::subtract;
  for (const double side : {-1.0, 1.0})
    draw::triangle({0, middle}, {0, middle + side * width}, {width, middle + side * width * cone_rise});
  draw::pen = {};
  return cone;
}

void obj_veil::create() {
  persistent = true;
  depth = -1e6;  // in front of everything but the watchers' countdowns
}

// Calls `act(cone, x, y, facing)` for each cone that shines. x, y is the place of its light in the view.
template <class Act>
static void for_cones(const draw::Picture& light, Act act) {
  for (auto& cone : all<SearchLight>()) {
    if (!cone.shines()) continue;
    const double facing = cone.angle > 90 ? -1 : 1;
    act(cone, cone.x - pixel(view.x), cone.y - pixel(view.y) - light.height() / 2.0, facing);
  }
}

// Paints the veil black, clear in the cone of each watcher, and red in that of one who sees a player.
static void paint_veil(draw::Picture& veil, const draw::Picture& light) {
  const draw::Into into(veil);
  draw::clear(black);
  draw::pen.blend = draw::Blend::subtract;
  for_cones(light, [&](const SearchLight&, double x, double y, double facing) {
    draw::picture(light, x, y, {.scale_x = facing});
  });
  draw::pen.blend = draw::Blend::add;
  for_cones(light, [&](const SearchLight& cone, double x, double y, double facing) {
    if (cone.has_found()) draw::picture(light, x, y, {.scale_x = facing, .tint = {255, 0, 0}, .alpha = 0.3});
  });
  draw::pen = {};
}

void obj_veil::draw() {
  if (!global.kidsparty_lightning) return;
  if (!patrolcone_tex) patrolcone_tex = paint_cone();
  const int width = static_cast<int>(view.width) + 32, height = static_cast<int>(view.height) + 32;
  if (surf2.width() != width || surf2.height() != height) surf2 = draw::Picture(width, height);
  paint_veil(surf2, patrolcone_tex);
  draw::picture(surf2, pixel(view.x), pixel(view.y), {.alpha = 0.5});
}
