#include "engine/app.h"
#include "engine/draw/art.h"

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

template <class Act>
void with_fresh_pen(const device::Target& target, Act act) {
  pen = {};
  device::set_target(target);
  act();
}

// Adds the instances that have this handler or, for `draw`, a sprite. If neither the screen nor a `witness` sees the
// sprites, they are left out.
void list_instances(std::vector<Drawn>& drawn, unsigned handler) {
  const bool with_sprites = handler == handles_draw && (ready() || witness);
  for (Instance* one : everyone_to_draw())
    if (one->own_kind().handles(handler) || (with_sprites && one->sprite->width))
      drawn.push_back({one->depth, one->birth(), one});
}

void draw_in_world(const Drawn& next) {
  if (!next.is_layer()) {
    if (next.instance->awake() && next.instance->visible) next.instance->draw();
    return;
  }
  const std::vector<Layer>& layers = all_layers();
  if (next.order >= layers.size()) return;  // an instance that was drawn before has removed layers
  if (layers[next.order].visible) layer(layers[next.order]);
}

void draw_world() {
  static std::vector<Drawn> drawn;
  drawn.clear();
  for (std::size_t i = 0; i < all_layers().size(); ++i) drawn.push_back({all_layers()[i].depth, i, nullptr});
  list_instances(drawn, handles_draw);
  std::sort(drawn.begin(), drawn.end(), further_back);
  const device::Target target = world_target();
  for (const Drawn& next : drawn) with_fresh_pen(target, [&] { draw_in_world(next); });
}

void draw_screen() {
  static std::vector<Drawn> drawn;
  drawn.clear();
  list_instances(drawn, handles_draw_screen);
  std::sort(drawn.begin(), drawn.end(), further_back);
  for (const Drawn& next : drawn)
    if (next.instance->awake() && next.instance->visible)
      with_fresh_pen(screen_target(), [&] { next.instance->draw_screen(); });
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

static void draw_frame(bool seen) {
  current.seen = seen;
  if (app::has_window()) device::open();
  current.width = current.next_width;
  current.height = current.next_height;
  for (Picture* picture : {&current.world, &current.screen}) {
    const bool fits = picture->width() == current.width && picture->height() == current.height;
    const bool is_kept = picture->texture().use_count() > 1;  // as a Still, which must not be drawn over
    if (seen && (!fits || is_kept)) *picture = Picture(current.width, current.height);
  }

  device::cost_of_frame = {};
  with_fresh_pen(world_target(), [] { clear(black); });
  const bool world_hidden = current.world_hidden;
  current.world_hidden = false;  // `hide_world` counts for one frame
  if (!world_hidden) draw_world();
  with_fresh_pen(screen_target(), [] { clear({0, 0, 0, 0}); });
  draw_screen();
  pen = {};
  device::set_target({});
  current.cost = device::cost_of_frame;
}
void frame() { draw_frame(true); }
void unseen_frame() { draw_frame(false); }

void present() {
  if (!ready() || !current.world) return;
  const app::Size window = app::window_size();
  device::show(*current.world.texture(), *current.screen.texture(), current.fit, window.width, window.height);
}
Cost cost() { return current.cost; }

bool ready() { return device::ready(); }
void open_offscreen() { device::open(); }
void close_offscreen() { device::close(); }

// ---- The last frame ----------------------------------------------------------------------------

Still take_still() { return {current.world, current.screen}; }

Pixels pixels() {
  Pixels pixels(current.width, current.height);
  if (ready() && current.world) device::read_shown(*current.world.texture(), *current.screen.texture(), pixels);
  return pixels;
}

}  // namespace draw
