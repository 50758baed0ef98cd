#include "engine/app.h"
#include "engine/draw/art.h"

namespace draw {
namespace {

struct Frame {
  int width = screen_width, height = screen_height;
  int next_width = width, next_height = height;
  Picture world, screen;
  Fit fit;
  Cost cost;
  bool seen = true, world_hidden = false;
} now;

// Something that lies at a depth: an instance, or a layer of the room.
struct Drawn {
  double depth;
  std::uint64_t order;
  Instance* instance;  // nullptr: the room's layer with the number `order`
};
bool further_back(const Drawn& a, const Drawn& b) {
  if (a.depth != b.depth) return a.depth > b.depth;
  if (!a.instance != !b.instance) return !a.instance;  // at the same depth, layers lie behind instances
  return a.order < b.order;
}

device::Target target_of(const Picture& picture) { return {now.seen ? picture.texture().get() : nullptr, {}}; }

device::Target world_target() {
  device::Target target = target_of(now.world);
  target.transform.scale_x = now.width / view.width;
  target.transform.scale_y = now.height / view.height;
  target.transform.shift_x = -pixel(view.x * target.transform.scale_x);
  target.transform.shift_y = -pixel(view.y * target.transform.scale_y);
  return target;
}
device::Target screen_target() { return target_of(now.screen); }

template <class Act>
void with_fresh_pen(const device::Target& target, Act act) {
  pen = {};
  device::set_target(target);
  act();
}

// Adds the instances that have this handler or, for `draw`, a sprite.
void list_instances(std::vector<Drawn>& drawn, unsigned handler) {
  const bool with_sprites = handler == handles_draw && (ready() || witness);
  for (Instance* one : everyone_to_draw())
    if (one->own_kind().handles(handler) || (with_sprites && one->sprite->width))
      drawn.push_back({one->depth, one->birth(), one});
}

void draw_world() {
  static std::vector<Drawn> drawn;
  drawn.clear();
  for (std::size_t i = 0; i < all_layers().size(); ++i) drawn.push_back({all_layers()[i].depth, i, nullptr});
  list_instances(drawn, handles_draw);
  std::sort(drawn.begin(), drawn.end(), further_back);
  const device::Target target = world_target();
  for (const Drawn& next : drawn)
    with_fresh_pen(target, [&] {
      if (next.instance) {
        if (next.instance->awake() && next.instance->visible) next.instance->draw();
      } else if (next.order < all_layers().size() && all_layers()[next.order].visible) {
        // An instance that was drawn before may have removed layers.
        draw_layer(all_layers()[next.order]);
      }
    });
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

int width() { return now.width; }
int height() { return now.height; }
void resize(int width, int height) {
  now.next_width = std::clamp(width, 1, 4096);
  now.next_height = std::clamp(height, 1, 4096);
}
void set_fit(Fit fit) { now.fit = fit; }
const Fit& fit() { return now.fit; }
void hide_world() { now.world_hidden = true; }

static void draw_frame(bool seen) {
  now.seen = seen;
  if (app::has_window()) device::open();
  now.width = now.next_width;
  now.height = now.next_height;
  for (Picture* picture : {&now.world, &now.screen}) {
    const bool fits = picture->width() == now.width && picture->height() == now.height;
    const bool kept = picture->texture().use_count() > 1;  // as a Still, which must not be drawn over
    if (seen && (!fits || kept)) *picture = Picture(now.width, now.height);
  }

  device::counted = {};
  with_fresh_pen(world_target(), [] { clear(black); });
  const bool world_hidden = std::exchange(now.world_hidden, false);
  if (!world_hidden) draw_world();
  with_fresh_pen(screen_target(), [] { clear({0, 0, 0, 0}); });
  draw_screen();
  pen = {};
  device::set_target({});
  now.cost = device::counted;
}
void frame() { draw_frame(true); }
void unseen_frame() { draw_frame(false); }

void present() {
  if (!ready() || !now.world) return;
  const app::Size window = app::window_size();
  device::show(*now.world.texture(), *now.screen.texture(), now.fit, window.width, window.height);
}
Cost cost() { return now.cost; }

bool ready() { return device::ready(); }
void open_offscreen() { device::open(); }
void close_offscreen() { device::close(); }

// ---- Pictures to draw into ---------------------------------------------------------------------

Picture::Picture(int width, int height)
    : texture_(std::make_shared<Texture>(std::clamp(width, 1, 4096), std::clamp(height, 1, 4096))) {}
int Picture::width() const { return texture_ ? texture_->width : 0; }
int Picture::height() const { return texture_ ? texture_->height : 0; }

// A picture that is drawn into, held so that it lasts meanwhile, and the target before it.
struct Outer {
  Picture picture;
  device::Target target;
};
static std::vector<Outer> outer;
Into::Into(Picture& picture) { outer.push_back({picture, device::set_target({picture.texture().get(), {}})}); }
Into::~Into() {
  device::set_target(outer.back().target);
  outer.pop_back();
}

Still take_still() { return {now.world, now.screen}; }

// ---- Looking at pixels -------------------------------------------------------------------------

Pixels pixels() {
  Pixels pixels(now.width, now.height);
  if (ready() && now.world) device::read_shown(*now.world.texture(), *now.screen.texture(), pixels);
  return pixels;
}
Pixels pixels(const Picture& picture) {
  Pixels pixels(picture.width(), picture.height());
  if (ready() && picture) device::read(*picture.texture(), pixels);
  return pixels;
}

}  // namespace draw
