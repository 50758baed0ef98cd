#include "presentation/scenery/backgrounds.h"

#include <algorithm>

#include "engine/draw.h"
#include "frame/utilities.h"
#include "global.h"
#include "presentation/scenery/themes.h"

DEFINE_KIND(obj_parrallax)

// ---- The names of layers -----------------------------------------------------------------------

// How far a layer moves for each pixel that the view moves, across or down:
//
//   {0}          it keeps its place in the room
//   {0.2}        it follows the view slowly, as if it were far away
//   {1}          it keeps its place on the screen
//   {-0.1}       it runs past in front of the room
//   slides(0.3)  it keeps its place on the screen. If its picture is larger than the screen, 0.3 of what sticks out
//                passes by while the view crosses the room
struct Share {
  double of = 0;
  bool slides = false;
};
static constexpr Share slides(double share) { return {share, true}; }

struct LayerMotion {
  std::string_view name;
  Share x, y;
  enum Drift { rests, scrolls, falls, zigzags } drift = rests;  // by the layer's own speeds
  // Keeps decorations near their places on the map, although the layer moves: see `pull_back`.
  double spread_x = 0, spread_y = 0;
  bool starts_with_still1 = false;  // it begins where Backgrounds_still1 does
  bool on_floor = false;            // it stands on the room's lower edge
};

static constexpr LayerMotion motions[] = {
    {.name = "Assets_BG", .x = {0.1}, .y = {0.1}, .spread_x = 0.1, .spread_y = 0.1},
    {.name = "Assets_BG1", .x = {0.05}, .y = {0.05}, .spread_x = 0.05, .spread_y = 0.05},
    {.name = "Assets_BG2", .x = {0.1}, .y = {0.1}, .spread_x = 0.1, .spread_y = 0.1},
    {.name = "Assets_stillBG", .x = {0.1}},
    {.name = "Assets_stillBG1", .spread_x = 0.05},
    {.name = "Assets_FG", .x = {-0.1}, .y = {-0.1}, .spread_x = -0.1, .spread_y = -0.1},
    {.name = "Assets_FG1", .x = {-0.05}, .y = {-0.05}, .spread_x = -0.05, .spread_y = -0.05},
    {.name = "Assets_FG2", .x = {-0.1}, .y = {-0.1}, .spread_x = -0.1, .spread_y = -0.1},

    {.name = "Backgrounds_1", .x = {0.25}, .y = {0.25}},
    {.name = "Backgrounds_2", .x = {0.2}, .y = {0.2}},
    {.name = "Backgrounds_3", .x = {0.15}, .y = {0.15}},
    {.name = "Backgrounds_4"},
    {.name = "Backgrounds_5"},
    {.name = "Backgrounds_6"},
    {.name = "Backgrounds_Ground1", .x = {0.2}},
    {.name = "Backgrounds_Ground2", .x = {0.18}},
    {.name = "Backgrounds_Ground3", .x = {0.16}},
    {.name = "Backgrounds_H1", .x = {0.11}, .y = {1}},
    {.name = "Backgrounds_Ring"},
    {.name = "Backgrounds_sky", .x = {0.25}, .y = {0.25}},
    {.name = "Backgrounds_sky2", .x = {1}, .y = {1}},
    {.name = "Backgrounds_sky3", .drift = LayerMotion::falls},
    {.name = "Backgrounds_sky4", .drift = LayerMotion::falls},
    {.name = "Backgrounds_sky5", .drift = LayerMotion::falls},
    {.name = "Backgrounds_rain", .drift = LayerMotion::falls},
    {.name = "Backgrounds_tower1"},
    {.name = "Backgrounds_tower2"},
    {.name = "Backgrounds_tower3"},
    {.name = "Backgrounds_tower4"},
    {.name = "Backgrounds_tower5"},
    {.name = "Backgrounds_towermeteor", .drift = LayerMotion::falls},

    {.name = "Backgrounds_still1", .x = slides(0.3), .y = slides(0.3)},
    {.name = "Backgrounds_still2", .x = slides(0.25), .y = slides(0.25)},
    {.name = "Backgrounds_stillscroll", .x = slides(0.25), .y = slides(0.25), .drift = LayerMotion::scrolls,
     .starts_with_still1 = true},
    {.name = "Backgrounds_stillH1", .x = {0.3}, .y = slides(0.3), .drift = LayerMotion::scrolls},
    {.name = "Backgrounds_stillH2", .x = {0.25}, .y = slides(0.25), .drift = LayerMotion::scrolls},
    {.name = "Backgrounds_stillH3", .x = {0.2}, .y = slides(0.2), .drift = LayerMotion::scrolls},
    {.name = "Backgrounds_stillH4", .x = {0.15}, .y = slides(0.15), .drift = LayerMotion::scrolls},
    {.name = "Backgrounds_scroll", .x = {0.3}, .y = {0.3}, .drift = LayerMotion::scrolls},
    {.name = "Backgrounds_scroll2", .x = {0.25}, .y = {0.25}, .drift = LayerMotion::scrolls},
    {.name = "Backgrounds_scroll3", .x = {0.2}, .y = {0.2}, .drift = LayerMotion::scrolls},
    {.name = "Backgrounds_scroll4", .x = {0.15}, .y = {0.15}, .drift = LayerMotion::scrolls},
    {.name = "Backgrounds_zigzag1", .x = {0.35}, .y = {0.35}, .drift = LayerMotion::zigzags},
    {.name = "Backgrounds_zigzag2", .x = {0.35}, .y = {0.35}, .drift = LayerMotion::zigzags},
    {.name = "Backgrounds_stillZH1", .x = {0.35}, .y = slides(0.35), .drift = LayerMotion::zigzags},
    {.name = "Backgrounds_stillZH2", .x = {0.35}, .y = slides(0.35), .drift = LayerMotion::zigzags},

    {.name = "Foreground_1", .x = {-0.15}, .y = {-0.15}, .drift = LayerMotion::falls},
    {.name = "Foreground_2", .x = {-0.25}, .y = {-0.25}},
    {.name = "Foreground_Ground1", .x = {-0.15}, .on_floor = true},
};

static constexpr struct {
  const char* name;
  double depth;
} depths[] = {
    {"Tiles_BG", 200}, {"Tiles_BG2", 199}, {"Tiles_BG3", 198}, {"Tiles_1", 100}, {"Tiles_2", 98}, {"Tiles_3", 97},
    {"Tiles_4", 96}, {"Tiles_Foreground1", 99}, {"Tiles_Foreground2", 98}, {"Tiles_Foreground3", 97},
    {"Assets_BG", 201}, {"Assets_BG1", 201}, {"Assets_BG2", 202},
    {"Assets_FG", -350}, {"Assets_FG1", -350}, {"Assets_FG2", -351},
    {"Foreground_1", -400}, {"Foreground_2", -402}, {"Foreground_Ground1", -401},
    {"Backgrounds_Ground1", 250},
};

bool is_moved_layer(std::string_view name) { return std::ranges::count(motions, name, &LayerMotion::name); }

// ---- Where the view is -------------------------------------------------------------------------

struct Axis {
  double view;    // the view's place in the room, in whole pixels, so that layers do not tremble against each other
  double screen;  // size of the screen
  double room;    // size of the room
};
// `one_screen` is the usual size of the screen. A room of that size lies in the middle of a larger screen.
static Axis axis(double view, double screen, double room, double one_screen) {
  const bool lies_in_middle = room == one_screen;
  return {pixel(view) + (lies_in_middle ? (screen - one_screen) / 2 : 0), screen, room};
}
static Axis across() { return axis(view.x, draw::width(), room_width(), screen_width); }
static Axis down() { return axis(view.y, draw::height(), room_height(), screen_height); }

// How far the view at this place has moved a layer. `picture` is the size of the layer's picture.
static double moved_by_view(Share share, const Axis& axis, double picture) {
  if (!share.slides) return axis.view * share.of;
  const double progress = axis.room <= axis.screen ? 0 : axis.view / (axis.room - axis.screen);
  return axis.view - std::max((picture - axis.screen) * progress * share.of, 0.0);
}

// ---- Decorations of layers that move -----------------------------------------------------------

// A decoration is seen in its place on the map when the view has come to a quarter of the screen before it: one at 1000
// when the view is at 760. A layer that follows the view by 0.1 has then moved by 76. That is why the decoration is
// pulled back by a tenth of its place, 100, as the room begins, and why the layer always lies a tenth of that quarter,
// 24, farther on.
static void pull_back(Layer& layer, const LayerMotion& motion) {
  for (Decoration& one : layer.decorations) {
    one.x -= one.x * motion.spread_x;
    one.y -= one.y * motion.spread_y;
  }
}
static double farther_on(const Axis& axis, double spread) { return axis.screen / 4 * spread; }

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
  for (const auto& row : depths)
    if (layer.name == row.name) layer.depth = row.depth;
}

void obj_parrallax::find_moved_layers() {
  moved_.clear();
  const bool film_moves_them = current_room() == "Longintro";
  if (film_moves_them) return;
  const Layer* still1 = layer_named("Backgrounds_still1");
  for (std::size_t i = 0; i < all_layers().size(); ++i) {
    Layer& layer = all_layers()[i];
    for (const LayerMotion& motion : motions) {
      if (layer.name != motion.name) continue;
      const Layer* from = motion.starts_with_still1 ? still1 : &layer;
      moved_.push_back({i, &motion, from ? from->x : 0, from ? from->y : 0});
      pull_back(layer, motion);
    }
  }
}

void obj_parrallax::room_start() {
  for (Layer& layer : all_layers()) set_depth(layer);
  find_moved_layers();
  if (global.hidetiles) show_tiles(false);
  show_or_hide_for_pizza_time();
  escaping_ = false;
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
  layer.x = still.x + moved_by_view(motion.x, x, layer.sprite->width) + farther_on(x, motion.spread_x);
  layer.y = still.y + moved_by_view(motion.y, y, layer.sprite->height) + farther_on(y, motion.spread_y) +
            swing_of(layer, motion);
  if (motion.x.slides) layer.x += (x.screen - screen_width) / 2;
  if (motion.on_floor) {
    layer.y = room_height() - layer.sprite->height;
    layer.repeat_y = false;
  }
  layer.x -= layer.hspeed;  // the engine adds the speeds before it draws the layer
  layer.y -= layer.vspeed;
}

void obj_parrallax::step() {
  if (global.panic && !escaping_) {
    dress_for_escape();
    escaping_ = true;
  }
  for (Moved& one : moved_) {
    Layer& layer = all_layers()[one.layer];
    const Point drift = drift_of(layer, *one.motion);
    one.x += drift.x;
    one.y += drift.y;
    place(layer, *one.motion, {one.x, one.y});
  }
}

void show_tiles(bool shown) {
  for (const auto& row : depths)
    if (std::string_view(row.name).starts_with("Tiles_")) layer(row.name).visible = shown;
}
