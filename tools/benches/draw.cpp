// Drawing: what the engine itself needs for a full picture, not the graphics card.
#include "engine/draw.h"

#include "engine/room.h"
#include "sprites.h"
#include "tools/benches/bench.h"

namespace {

// Draws 5,000 sprites all over the screen.
struct obj_easel : Instance {
  KIND(obj_easel, Instance)
  bool recolours = false;
  void draw() override {
    constexpr int sprites = 5000, palettes = 16;
    for (int i = 0; i < sprites; ++i) {
      const double left = i * 37 % (screen_width - cell), top = i * 53 % (screen_height - cell);
      draw::Look look;
      if (recolours) look.effect = draw::palette(spr_player_palette, i % palettes);
      draw::sprite(spr_solid, 0, left, top, look);
    }
  }
};
DEFINE_KIND(obj_easel)

void draw_sprites(benchmark::State& state, bool recoloured) {
  empty_world();
  draw::open_offscreen();
  view = {};  // where another benchmark has left it, most sprites would be out of sight
  make<obj_easel>().recolours = recoloured;
  draw::frame();  // loads the pictures
  for (auto _ : state) draw::frame();
  draw::close_offscreen();
  empty_world();
}
BENCHMARK_CAPTURE(draw_sprites, plain, false)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(draw_sprites, recoloured, true)->Unit(benchmark::kMicrosecond);

const Figure draw_figures[] = {
    at_most(1, "ms for 5,000 sprites of 32 px", [] { return ms("draw_sprites/plain"); }),
    at_most(1.2, "times as long for 5,000 sprites when they are recoloured",
            [] { return ms("draw_sprites/recoloured") / ms("draw_sprites/plain"); }),
};

}  // namespace
