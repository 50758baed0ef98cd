// The frame: the world and the screen layer, each drawn into a picture of its own, and both shown in the window.

#include <algorithm>

#include "engine/app.h"
#include "engine/draw/device.h"
#include "engine/input.h"

namespace draw {
namespace {

struct Frame {
  int width = screen_width, height = screen_height;  // of both pictures
  int next_width = width, next_height = height;      // from the next frame on
  Picture world, screen;
  Fit fit;
  Cost cost;
  bool seen = true;  // if false, the handlers run, but nothing is drawn
  bool world_hidden = false;
} current;

// ---- The two targets ---------------------------------------------------------------------------

device::Target target_of(const Picture& picture) { return {current.seen ? picture.texture().get() : nullptr, {}}; }

device::Target world_target() {
  device::Target target = target_of(current.world);
  target.transform.scale_x = current.width / view.width;
  target.transform.scale_y = current.height / view.height;
  target.transform.shift_x = -pixel(view.x * target.transform.scale_x);
  target.transform.shift_y = -pixel(view.y * target.transform.scale_y);
  return target;
}
device::Target screen_target() { return target_of(current.screen); }

// Draws on a target, with a fresh pen.
template <class Act>
void draw_on(const device::Target& target, Act act) {
  pen = {};
  device::set_target(target);
  act();
}

// ---- What is drawn, from the back to the front -------------------------------------------------

// Something that lies at a depth: an instance, or a layer of the room.
struct Drawn {
  double depth;
  std::uint64_t order;  // at the same depth: the instance's birth, or the layer's number
  Instance* instance;   // nullptr: it is a layer
  bool is_layer() const { return !instance; }
};
bool further_back(const Drawn& a, const Drawn& b) {
  if (a.depth != b.depth) return a.depth > b.depth;
  if (a.is_layer() != b.is_layer()) return a.is_layer();  // at the same depth, layers lie behind instances
  return a.order < b.order;
}

// Lists the instances that have this handler, from the back to the front. For the world, the list also has the layers
// and, if the screen or a `witness` sees them, the instances that only show their sprite.
const std::vector<Drawn>& back_to_front(unsigned handler) {
  static std::vector<Drawn> drawn;  // keeps its memory from frame to frame
  drawn.clear();
  const bool in_world = handler == handles_draw, with_sprites = in_world && (ready() || witness);
  for (std::size_t i = 0; in_world && i < all_layers().size(); ++i)
    drawn.push_back({all_layers()[i].depth, i, nullptr});
  for (Instance* one : everyone_to_draw())
    if (one->own_kind().handles(handler) || (with_sprites && one->sprite->width))
      drawn.push_back({one->depth, one->birth(), one});
  std::sort(drawn.begin(), drawn.end(), further_back);
  return drawn;
}

// False if an instance that was drawn before has hidden this one, or has put it to sleep.
bool is_still_shown(const Instance& one) { return one.awake() && one.visible; }

void draw_layer_number(std::size_t number) {
  const std::vector<Layer>& layers = all_layers();  // fewer now, if an instance that was drawn before has removed some
  if (number < layers.size() && layers[number].visible) layer(layers[number]);
}

void draw_world() {
  const device::Target target = world_target();
  for (const Drawn& next : back_to_front(handles_draw))
    draw_on(target, [&] {
      if (next.is_layer()) draw_layer_number(next.order);
      else if (is_still_shown(*next.instance)) next.instance->draw();
    });
}

void draw_screen() {
  for (const Drawn& next : back_to_front(handles_draw_screen))
    if (is_still_shown(*next.instance)) draw_on(screen_target(), [&] { next.instance->draw_screen(); });
}

}  // namespace

// ---- The frame ---------------------------------------------------------------------------------

int width() { return current.width; }
int height() { return current.height; }
void resize(int width, int height) {
  current.next_width = device::possible_side(width);
  current.next_height = device::possible_side(height);
}
void set_fit(Fit fit) { current.fit = fit; }
const Fit& fit() { return current.fit; }
void hide_world() { current.world_hidden = true; }

// False for a picture of another size, and for one that somebody keeps as a Still.
static bool can_be_drawn_over(const Picture& picture) {
  const bool fits = picture.width() == current.width && picture.height() == current.height;
  return fits && picture.texture().use_count() <= 1;
}

static void draw_frame(bool seen) {
  current.seen = seen;
  if (app::has_window()) device::open();
  current.width = current.next_width;
  current.height = current.next_height;
  for (Picture* picture : {&current.world, &current.screen})
    if (seen && !can_be_drawn_over(*picture)) *picture = Picture(current.width, current.height);

  device::cost_of_frame = {};
  draw_on(world_target(), [] { clear(black); });
  const bool world_hidden = std::exchange(current.world_hidden, false);  // counts for one frame
  if (!world_hidden) draw_world();
  draw_on(screen_target(), [] { clear({0, 0, 0, 0}); });
  draw_screen();
  pen = {};
  device::set_target({});
  current.cost = device::cost_of_frame;
}
void frame() { draw_frame(true); }
void unseen_frame() { draw_frame(false); }

Fit fit_in(int window_width, int window_height) {
  const input::Snapshot& input = input::now();
  const double share_x = window_width / std::max<double>(input.window_width, 1);
  const double share_y = window_height / std::max<double>(input.window_height, 1);
  const double share = std::min(share_x, share_y);
  return {current.fit.scale_x * share, current.fit.scale_y * share, current.fit.smooth};
}

void present() {
  if (!ready() || !current.world) return;
  const app::Size window = app::window_size();
  const Fit fit = fit_in(window.width, window.height);
  device::show(*current.world.texture(), *current.screen.texture(), fit, window.width, window.height);
}
Cost cost() { return current.cost; }

bool ready() { return device::ready(); }
void open_offscreen() { device::open(); }
void close_offscreen() { device::close(); }

// ---- The last frame ----------------------------------------------------------------------------

Still take_still() { return {current.world, current.screen}; }

Pixels pixels() {
  if (!ready() || !current.world) return {current.width, current.height};
  Pixels pixels(current.world.width(), current.world.height());  // an unseen frame after it may have another size
  device::read_shown(*current.world.texture(), *current.screen.texture(), pixels);
  return pixels;
}

}  // namespace draw
