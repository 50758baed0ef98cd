#include "presentation/scenery/veil.h"

#include "frame/marks.h"
#include "frame/utilities.h"
#include "global.h"
#include "sprites.h"

DEFINE_KIND(obj_veil)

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

// The light of a watcher
struct Beam {
  Point at;             // its upper left corner, counted from the view's
  double facing;        // -1 to the left, 1 to the right
  bool has_found_prey;  // the watcher sees a player
};

static std::vector<Beam> beams(const draw::Picture& light) {
  std::vector<Beam> found;
  for (auto& cone : all<SearchLight>()) {
    if (!cone.shines()) continue;
    const Point at{cone.x - pixel(view.x), cone.y - pixel(view.y) - light.height() / 2.0};
    found.push_back({.at = at, .facing = cone.angle > 90 ? -1.0 : 1.0, .has_found_prey = cone.has_found()});
  }
  return found;
}

// Paints the veil black, clear in each beam, and red in that of a watcher who sees a player.
static void paint_veil(draw::Picture& veil, const draw::Picture& light) {
  const std::vector<Beam> all_beams = beams(light);
  const draw::Into into(veil);
  draw::clear(black);
  draw::pen.blend = draw::Blend::subtract;
  for (const Beam& beam : all_beams) draw::picture(light, beam.at.x, beam.at.y, {.scale_x = beam.facing});
  draw::pen.blend = draw::Blend::add;
  for (const Beam& beam : all_beams)
    if (beam.has_found_prey)
      draw::picture(light, beam.at.x, beam.at.y, {.scale_x = beam.facing, .tint = {255, 0, 0}, .alpha = 0.3});
  draw::pen = {};
}

void obj_veil::draw() {
  if (!global.kidsparty_lightning) return;
  if (!patrolcone_tex_) patrolcone_tex_ = paint_cone();
  constexpr int spare = 32;  // pixels beyond the view
  const int width = static_cast<int>(view.width) + spare, height = static_cast<int>(view.height) + spare;
  if (surf2_.width() != width || surf2_.height() != height) surf2_ = draw::Picture(width, height);
  paint_veil(surf2_, patrolcone_tex_);
  draw::picture(surf2_, pixel(view.x), pixel(view.y), {.alpha = 0.5});
}
