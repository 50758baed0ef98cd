#include "presentation/scenery/darkness.h"

#include "frame/marks.h"
#include "frame/utilities.h"
#include "player/core/player.h"
#include "presentation/draw_controller.h"
#include "sprites.h"

DEFINE_KIND(obj_lightsource)
DEFINE_KIND(obj_lightsource_expand)
DEFINE_KIND(obj_lightsource_attach)
DEFINE_KIND(obj_night)
DEFINE_KIND(obj_veil)
DEFINE_KIND(obj_overlay)

// ---- Lights ------------------------------------------------------------------------------------

void obj_lightsource::create() {
  mask = spr_lightsource;
  visible = false;
}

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
    if (light.distance == 0 || (attached && !attached->objectID)) continue;
    const double distance = distance_to(light), ratio = distance / light.distance;
    if (distance >= best_distance || ratio >= best_ratio) continue;
    best_distance = distance;
    best_ratio = ratio;
  }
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

// ---- Night over the scenery --------------------------------------------------------------------

static constexpr double black_from = 0.6;  // of a light's reach: whoever stands beyond is black

void obj_night::create() {
  depth = 97;  // before the ground, and behind whatever is on it
  auto* player = first<obj_player1>();
  if (!player) return;
  auto& match = make<obj_lightsource_attach>(player->x, player->y);
  match.objectID = player;
  match.distance = 260;
}

void obj_night::draw() {
  constexpr int wide = 2048;  // more than a player sees at once
  const int height = static_cast<int>(view.height) + 32;
  if (shade.height() != height) shade = draw::Picture(wide, height);
  for (int left = pixel(view.x); left < view.x + view.width; left += wide) {
    {
      const draw::Into into(shade);
      draw::clear({6, 8, 26});
      draw::pen = {.colour = black, .alpha = 0.24, .blend = draw::Blend::subtract};
      for (auto& light : all<obj_lightsource>())
        for (const double ring : {1.0, 0.88, 0.76, 0.63, 0.49, 0.34})
          draw::circle(light.x - left, light.y - pixel(view.y), light.distance * black_from * ring);
      draw::pen = {};
    }
    draw::picture(shade, left, pixel(view.y), {.alpha = 0.86});
  }
}

// ---- The veil of watched rooms -----------------------------------------------------------------

static constexpr double cone_rise = 0.445;  // the tangent of 24 degrees

// The gradient, without what lies outside the cone. Its point is in the middle of the left edge.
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

static constexpr Colour night{8, 24, 48};

void obj_veil::create() {
  persistent = true;
  depth = 120;  // before all scenery, and behind the ground and whatever is on it
}

// The picture of the room's light: night, and clear where somebody watches; red where he has seen one.
void obj_veil::draw() {
  const auto* controller = first<obj_drawcontroller>();
  if (!controller || !controller->kidsparty_lightning) return;
  if (!patrolcone_tex) patrolcone_tex = paint_cone();
  const int width = static_cast<int>(view.width) + 32, height = static_cast<int>(view.height) + 32;
  if (surf2.width() != width || surf2.height() != height) surf2 = draw::Picture(width, height);

  auto for_cones = [&](auto act) {
    for (auto& cone : all<SearchLight>()) {
      if (!cone.shines()) continue;
      const double way = cone.angle > 90 ? -1 : 1;
      act(cone, cone.x - pixel(view.x), cone.y - pixel(view.y) - patrolcone_tex.height() / 2.0, way);
    }
  };
  {
    const draw::Into into(surf2);
    draw::clear(night);
    draw::pen.blend = draw::Blend::subtract;
    for_cones([&](const SearchLight&, double x, double y, double way) {
      draw::picture(patrolcone_tex, x, y, {.scale_x = way});
    });
    draw::pen.blend = draw::Blend::add;
    for_cones([&](const SearchLight& cone, double x, double y, double way) {
      if (cone.has_found())
        draw::picture(patrolcone_tex, x, y, {.scale_x = way, .tint = {255, 0, 0}, .alpha = 0.3});
    });
    draw::pen = {};
  }
  lie_over(0.5);
}
void obj_veil::lie_over(double alpha) const {
  draw::picture(surf2, pixel(view.x), pixel(view.y), {.alpha = alpha});
}

// ---- Over everything ---------------------------------------------------------------------------

void obj_overlay::create() {
  persistent = true;
  depth = -1e6;
}
void obj_overlay::draw() {
  const auto* controller = first<obj_drawcontroller>();
  if (const auto* veil = first<obj_veil>(); veil && controller && controller->kidsparty_lightning) veil->lie_over(0.2);
}
