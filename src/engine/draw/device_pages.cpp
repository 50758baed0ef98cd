// The pages on the graphics card: the layers of one texture. Another texture holds their colours, a row for each page.

#include "engine/draw/opengl.h"
#include "engine/draw/programs.h"

namespace draw::device {

static struct {
  unsigned layers_texture = 0, colours_texture = 0;  // OpenGL's numbers
  unsigned scratch_framebuffer = 0;                  // from which `make_layers` copies the old layers
  std::vector<Page*> layers;                         // the page in each layer; nullptr: free
  int side = 0;                                      // of a layer, in pixels
} store;

void bind_pages() { bind(GL_TEXTURE_2D_ARRAY, store.layers_texture, pages_unit); }

void open_pages() {
  constexpr int most_pages = 256;  // a quad names its page in one byte
  glGenFramebuffers(1, &store.scratch_framebuffer);
  glGenTextures(1, &store.colours_texture);
  bind(GL_TEXTURE_2D, store.colours_texture, colours_unit);
  make_nearest(GL_TEXTURE_2D);
  glTexImage2D(GL_TEXTURE_2D, 0, GL_RGBA8, most_colours, most_pages, 0, GL_RGBA, GL_UNSIGNED_BYTE, nullptr);
}

// Makes a texture of so many layers, and copies into it those that there are.
static void make_layers(std::size_t count, int side = page_side) {
  const unsigned old_texture = store.layers_texture;
  glGenTextures(1, &store.layers_texture);
  bind_pages();
  make_nearest(GL_TEXTURE_2D_ARRAY);
  glTexImage3D(GL_TEXTURE_2D_ARRAY, 0, GL_R8, side, side, static_cast<int>(count), 0, GL_RED, GL_UNSIGNED_BYTE,
               nullptr);
  bind_other_framebuffer(store.scratch_framebuffer);
  for (int layer = 0; layer < std::ssize(store.layers); ++layer) {
    glFramebufferTextureLayer(GL_FRAMEBUFFER, GL_COLOR_ATTACHMENT0, old_texture, 0, layer);
    glCopyTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, 0, 0, layer, 0, 0, store.side, store.side);
  }
  glDeleteTextures(1, &old_texture);
  store.side = side;
  store.layers.resize(count);
}

// Returns the number of a free layer. If there is none, it makes some.
static int find_or_make_layer() {
  constexpr int small_side = 512;  // of the first layer, so that the first picture comes sooner
  constexpr int more_layers = 4;   // at once, as each time all layers are copied
  const auto free = std::ranges::find(store.layers, nullptr);
  if (free != store.layers.end()) return static_cast<int>(free - store.layers.begin());
  const std::size_t first_new = store.layers.size();
  if (first_new == 0) make_layers(1, small_side);
  else make_layers(first_new + more_layers);
  return static_cast<int>(first_new);
}

int load(Page& page) {
  if (page.layer >= 0) return page.layer;
  page.layer = find_or_make_layer();
  store.layers[page.layer] = &page;
  page.write_content();
  return page.layer;
}

void reserve(int more_pages) {
  const auto free = static_cast<int>(std::ranges::count(store.layers, nullptr));
  if (more_pages > free) make_layers(store.layers.size() + more_pages - free);
}

void release(Page& page) {
  if (page.layer < 0 || !has_context()) return;
  flush();
  store.layers[page.layer] = nullptr;
  page.layer = -1;
}

void write(Page& page, int x, int y, const Indexed& part) {
  const int layer = load(page);
  const bool fits = x + part.width <= store.side && y + part.height <= store.side;
  if (!fits) make_layers(store.layers.size());  // with their full side, which the first one did not have
  bind_pages();
  glTexSubImage3D(GL_TEXTURE_2D_ARRAY, 0, x, y, layer, part.width, part.height, 1, GL_RED, GL_UNSIGNED_BYTE,
                  part.rows.data());
  bind(GL_TEXTURE_2D, store.colours_texture, colours_unit);
  glTexSubImage2D(GL_TEXTURE_2D, 0, 0, layer, static_cast<int>(part.colours.size()), 1, GL_RGBA, GL_UNSIGNED_BYTE,
                  part.colours.data());
}

std::size_t bytes_of_pages() { return store.layers.size() * store.side * store.side; }

}  // namespace draw::device
