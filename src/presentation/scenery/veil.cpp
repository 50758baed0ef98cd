#include "presentation/scenery/veil.h"

#include "frame/marks.h"
#include "global.h"
#include "sprites.h"

DEFINE_KIND(obj_veil)

// Cuts a cone out of the gradient. The cone's point is in the middle of the left edge.
static draw::Picture paint_cone() {
  const Sprite gradient = spr_patrol_lightgradient;
  const double width = gradient->width, middle = gradient->height / 2.0;
  draw::Picture cone(gradient->width, gradient->height);
  const draw::Into into(cone);
  draw::clear({0, 0, 0, 0});
  draw::sprite(gradient, 0, 0, middle);
  constexpr double rise = 0.445;  // of the cone's edges: the tangent of 24 degrees
  const draw::With with({.blend = draw::Blend::subtract});
  for (const double side : {-1.0, 1.0})
    draw::triangle({0, middle}, {0, middle + side * width}, {width, middle + side * width * rise});
  return cone;
}

void obj_veil::create() {
  persistent = true;
  depth = -1e6;  // in front of everything but the sentries' countdowns
}

// Draws the light of a sentry into the veil, whose upper left corner is the view's.
static void draw_light(const draw::Picture& light, const SearchLight& cone, draw::Look look = {}) {
  look.scale_x = cone.angle > 90 ? -1 : 1;
  draw::picture(light, cone.x - pixel(view.x), cone.y - pixel(view.y) - light.height() / 2.0, look);
}

// Paints the veil black, clear in each light, and red in that of a sentry that sees a player.
static void paint_veil(draw::Picture& veil, const draw::Picture& light) {
  const draw::Into into(veil);
  draw::clear(black);
  draw::pen.blend = draw::Blend::subtract;
  for (auto& cone : all<SearchLight>())
    if (cone.shines()) draw_light(light, cone);
  draw::pen.blend = draw::Blend::add;
  for (auto& cone : all<SearchLight>())
    if (cone.has_found()) draw_light(light, cone, {.tint = {255, 0, 0}, .alpha = 0.3});
  draw::pen = {};
}

void obj_veil::draw() {
  if (!global.kidsparty_lightning) return;
  if (!patrolcone_tex) patrolcone_tex = paint_cone();
  constexpr int spare = 32;  // pixels beyond the view
  const int width = static_cast<int>(view.width) + spare, height = static_cast<int>(view.height) + spare;
  if (surf2.width() != width || surf2.height() != height) surf2 = draw::Picture(width, height);
  paint_veil(surf2, patrolcone_tex);
  draw::picture(surf2, pixel(view.x), pixel(view.y), {.alpha = 0.5});
}
