#include "presentation/scenery/backgrounds.h"

#include <algorithm>

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/scenery/layer_names.h"
#include "presentation/scenery/themes.h"

DEFINE_KIND(obj_parrallax)

// ---- Where the view is -------------------------------------------------------------------------

struct Axis {
  double view;          // the view's place in the room
  double screen, room;  // sizes
};
// Takes the view's place in whole pixels, so that layers do not tremble against each other. A room as large as the
// usual screen lies in the middle of a larger screen.
static Axis axis(double view, double screen, double usual_screen, double room) {
  const double beside_room = room == usual_screen ? (screen - usual_screen) / 2 : 0;
  return {.view = pixel(view) + beside_room, .screen = screen, .room = room};
}
static Axis across() { return axis(view.x, draw::width(), screen_width, room_width()); }
static Axis down() { return axis(view.y, draw::height(), screen_height, room_height()); }

// How far the view at this place has moved a layer. `picture` is the size of the layer's picture.
static double moved_by_view(Following layer, const Axis& axis, double picture) {
  if (!layer.slides) return axis.view * layer.share;
  const double way = axis.room - axis.screen;  // of the view, from one end of the room to the other
  const double progress = way > 0 ? axis.view / way : 0;
  const double sticks_out = picture - axis.screen;
  return axis.view - std::max(sticks_out * progress * layer.share, 0.0);
}

// ---- Decorations of layers that move -----------------------------------------------------------

// A decoration is seen in its place on the map when the view begins a quarter of a screen before it. In a layer that
// follows the view by a tenth, it therefore lies at 0.9 * place + 0.1 * (view + screen / 4). `pull_back` takes a tenth
// of its place off the decoration, once. `farther_on` adds a tenth of the quarter to the layer, in every frame.
static void pull_back(Layer& layer, const LayerMotion& motion) {
  for (Decoration& one : layer.decorations) {
    one.x -= one.x * motion.pull.x;
    one.y -= one.y * motion.pull.y;
  }
}
static double farther_on(const Axis& axis, double pull) { return axis.screen / 4 * pull; }

// ---- Moving the layers -------------------------------------------------------------------------

void obj_parrallax::create() {
  if (first<obj_parrallax>() != this) return remove(*this);
  persistent = true;
}

static void show_or_hide_for_pizza_time() {
  for (Layer& layer : all_layers()) {
    if (layer.name.starts_with("Pizza time")) layer.visible = global.panic;
    if (layer.name.starts_with("Calm")) layer.visible = !global.panic;
  }
}

static void set_depth(Layer& layer) {
  if (layer.name.starts_with("Backgrounds_")) layer.depth += behind_it_all;
  if (const auto depth = depth_of(layer.name)) layer.depth = *depth;
}

static Point start_of(const Layer& layer, const LayerMotion& motion) {
  const Layer* from = motion.begins_at.empty() ? &layer : layer_named(motion.begins_at);
  return from ? Point{from->x, from->y} : Point{};
}

void obj_parrallax::find_moved_layers() {
  moved.clear();
  if (current_room() == "Longintro") return;  // this film moves them itself
  for (std::size_t i = 0; i < all_layers().size(); ++i) {
    const Layer& layer = all_layers()[i];
    const LayerMotion* motion = motion_of(layer.name);
    if (!motion) continue;
    const Point start = start_of(layer, *motion);
    moved.push_back({i, motion, start.x, start.y});
  }
}

void obj_parrallax::room_start() {
  for (Layer& layer : all_layers()) set_depth(layer);
  find_moved_layers();
  for (const Moved& one : moved) pull_back(all_layers()[one.layer], *one.motion);
  if (global.hidetiles) show_tiles(false);
  show_or_hide_for_pizza_time();
  escaping = false;
  step();
}

// Makes the layers look as they do in pizza time. They never have to change back, because pizza time ends with a room.
static void dress_for_escape() {
  show_or_hide_for_pizza_time();
  if (!room_has_file(current_room())) return;
  for (const Layer& escape : theme_of(*load_room(current_room())).escape) {
    Layer& worn = layer(escape.name);
    worn.sprite = escape.sprite;
    worn.tint = escape.tint;
    worn.alpha = escape.alpha;
    worn.hspeed = escape.hspeed;
    worn.vspeed = escape.vspeed;
    worn.frame_speed = escape.frame_speed;
  }
}

// How far a layer moves by itself in a frame
static Point drift_of(const Layer& layer, const LayerMotion& motion) {
  switch (motion.drift) {
    case LayerMotion::scrolls: return {layer.hspeed, layer.vspeed};
    case LayerMotion::falls: return {0, layer.vspeed};
    case LayerMotion::zigzags: return {layer.hspeed, 0};
    case LayerMotion::rests: return {};
  }
  return {};
}

// A layer that zigzags also swings up and down, by its vertical speed.
static double swing_of(const Layer& layer, const LayerMotion& motion) {
  constexpr double seconds = 4;  // up and down
  return motion.drift == LayerMotion::zigzags ? Wave(-layer.vspeed, layer.vspeed, seconds, 0) : 0;
}

// Puts a layer, which would lie at `still` without the view, where it is seen now.
static void place(Layer& layer, const LayerMotion& motion, Point still) {
  const Axis x = across(), y = down();
  layer.x = still.x + moved_by_view(motion.x, x, layer.sprite->width) + farther_on(x, motion.pull.x);
  layer.y = still.y + moved_by_view(motion.y, y, layer.sprite->height) + farther_on(y, motion.pull.y) +
            swing_of(layer, motion);
  if (motion.x.slides) layer.x += (x.screen - screen_width) / 2;  // in the middle of a wider screen
  if (motion.on_floor) {
    layer.y = room_height() - layer.sprite->height;
    layer.repeat_y = false;
  }
  layer.x -= layer.hspeed;  // the engine adds the speeds before it draws the layer
  layer.y -= layer.vspeed;
}

void obj_parrallax::step() {
  if (global.panic && !escaping) {
    dress_for_escape();
    escaping = true;
  }
  for (Moved& one : moved) {
    Layer& layer = all_layers()[one.layer];
    const Point drift = drift_of(layer, *one.motion);
    one.x += drift.x;
    one.y += drift.y;
    place(layer, *one.motion, {one.x, one.y});
  }
}

void show_tiles(bool shown) {
  for (Layer& layer : all_layers())
    if (layer.name.starts_with("Tiles_")) layer.visible = shown;
}
