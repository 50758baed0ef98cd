// Drawing: what the engine itself needs for a full picture, not the graphics card.
#include "engine/draw.h"

#include "engine/room.h"
#include "sprites.h"
#include "tools/benches/bench.h"

namespace {

struct obj_easel : Instance {
  KIND(obj_easel, Instance)
  void (*act)(int number) = nullptr;
  int times = 0;
  void draw() override {
    for (int i = 0; i < times; ++i) act(i);
  }
};
DEFINE_KIND(obj_easel)

void draw_many(int times, void (*act)(int number)) {
  empty_world();
  draw::open_offscreen();
  view = {};  // where another benchmark has left it, most sprites would be out of sight
  auto& easel = make<obj_easel>();
  easel.act = act;
  easel.times = times;
  for (int i = 0; i < 3; ++i) draw::frame();  // the first one loads the pictures
}
double x_of(int number) { return number * 37 % 928; }
double y_of(int number) { return number * 53 % 508; }

void plain(int i) { draw::sprite(spr_solid, 0, x_of(i), y_of(i)); }
void recoloured(int i) {
  draw::sprite(spr_solid, 0, x_of(i), y_of(i), {.effect = draw::palette(spr_player_palette, i % 16)});
}

void frames_of(benchmark::State& state, void (*act)(int number)) {
  draw_many(5000, act);
  for (auto _ : state) draw::frame();
  draw::close_offscreen();
  empty_world();
}
void plain_sprites(benchmark::State& state) { frames_of(state, plain); }
void recoloured_sprites(benchmark::State& state) { frames_of(state, recoloured); }
BENCHMARK(plain_sprites)->Unit(benchmark::kMicrosecond);
BENCHMARK(recoloured_sprites)->Unit(benchmark::kMicrosecond);

const Figure draw_figures[] = {
    at_most(1, "ms for 5,000 sprites of 32 px", [] { return ms("plain_sprites"); }),
    at_most(1.2, "times as long for 5,000 sprites when they are recoloured",
            [] { return ms("recoloured_sprites") / ms("plain_sprites"); }),
};

}  // namespace
