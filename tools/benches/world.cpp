// The world: walking over a crowded room, and resting in it.
#include "engine/world.h"

#include "frame/solids.h"
#include "sprites.h"
#include "tools/benches/bench.h"

namespace {

// Answers as `scr_solid` does, but goes through all solids instead of asking the grid.
bool blocked_by_scan(const Thing& mover, double x, double y) {
  const Box there = mover.box_at(x, y);
  for (auto& solid : all<obj_solid>())
    if (solid.box().touches(there)) return true;
  const Box beside = mover.box_at(x, mover.y);  // a platform stops only what was above it
  if (y > mover.y)
    for (auto& platform : all<obj_platform>())
      if (platform.box().touches(there) && !platform.box().touches(beside)) return true;
  for (auto& slope : all<obj_slope>())
    if (slope.box().touches(there)) return mover.check_slope(obj_slope::kind, x, y);
  return false;
}
bool blocked_by_grid(const Thing& mover, double x, double y) { return mover.scr_solid(x, y); }

struct obj_walker : Thing {
  KIND(obj_walker, Thing)
  static constexpr double speed = 2, fastest_fall = 10;  // pixels a frame
  SolidTest blocked = blocked_by_grid;
  obj_walker() { mask = spr_player_mask; }
  void step() override {
    move_y(blocked);
    move_x(blocked);
    if (vsp < fastest_fall) vsp += grav;
    grounded = blocked(*this, x, y + 1);
    if (hsp != 0) return;  // else a wall has stopped it
    scale_x *= -1;
    hsp = speed * scale_x;
  }
};
DEFINE_KIND(obj_walker)

constexpr int storeys = 10, storey_height = 300, storey_width = 4800;  // pixels

// Builds a floor with bumps to walk over, a ceiling of single blocks and platforms between. These are 180 pieces.
void build_storey(int top) {
  constexpr int to_next_slope = 120, to_next_block = 40, to_next_platform = 240;
  constexpr int ceiling = 32, platforms = 96, ground = 200;  // how far they lie below the top
  make<obj_solid>(0, top + ground).scale_x = storey_width / cell;
  for (int i = 0; i < storey_width / to_next_slope; ++i) {
    const bool goes_down = i % 2;  // after the one before has gone up
    auto& slope = make<obj_slope>(i * to_next_slope + (goes_down ? cell : 0), top + ground - cell / 2);
    slope.scale_x = goes_down ? -1 : 1;
    slope.scale_y = 0.5;
  }
  for (int i = 0; i < storey_width / to_next_block - 1; ++i) make<obj_solid>(i * to_next_block, top + ceiling);
  for (int i = 0; i < storey_width / to_next_platform; ++i) make<obj_platform>(i * to_next_platform, top + platforms);
}

void add_walkers(int walkers, SolidTest blocked) {
  constexpr int on_a_storey = 15, apart = 300, edge = 100, below_top = 100;  // the places in pixels
  for (int i = 0; i < walkers; ++i) {
    const int place = i % on_a_storey, storey = i / on_a_storey;
    auto& walker = make<obj_walker>(edge + place * apart, storey * storey_height + below_top);
    walker.hsp = obj_walker::speed;
    walker.blocked = blocked;
  }
}

// Ten storeys with 1,800 pieces
void furnish(int walkers, SolidTest blocked = blocked_by_grid) {
  empty_world();
  for (int storey = 0; storey < storeys; ++storey) build_storey(storey * storey_height);
  add_walkers(walkers, blocked);
  for (int i = 0; i < 60; ++i) run_frame();  // until all have landed and every list has its size
}

constexpr int few_walkers = 20, many_walkers = 150;

void walk(benchmark::State& state, SolidTest blocked) {
  furnish(many_walkers, blocked);
  for (auto _ : state) run_frame();
  empty_world();
}
BENCHMARK_CAPTURE(walk, by_grid, blocked_by_grid);
BENCHMARK_CAPTURE(walk, by_scan, blocked_by_scan);

// Something that only rests
struct obj_ornament : Instance {
  KIND(obj_ornament, Instance)
  obj_ornament() { sprite = spr_solid; }
};
DEFINE_KIND(obj_ornament)

void scatter_ornaments(int count) {
  constexpr int in_a_row = 100, across = 40, down = 100, highest = 400;
  for (int i = 0; i < count; ++i) make<obj_ornament>(i % in_a_row * across, highest + i / in_a_row * down);
}

void walk_beside(benchmark::State& state, int ornaments) {
  furnish(few_walkers);
  scatter_ornaments(ornaments);
  for (auto _ : state) run_frame();
  empty_world();
}
BENCHMARK_CAPTURE(walk_beside, 30_ornaments, 30);
BENCHMARK_CAPTURE(walk_beside, 3000_ornaments, 3000);

// Has no figure: its time shows what it costs to make and to destroy something.
void one_comes_and_goes(benchmark::State& state) {
  furnish(few_walkers);
  scatter_ornaments(3000);
  for (auto _ : state) {
    destroy(make<obj_ornament>());
    run_frame();
  }
  empty_world();
}
BENCHMARK(one_comes_and_goes);

const Figure world_figures[] = {
    at_least(100, "times faster by grid than by plain scan: 150 walkers among 1,800 things",
             [] { return ms("walk/by_scan") / ms("walk/by_grid"); }),
    at_most(3, "% of a frame for 150 walkers among 1,800 things, by grid",
            [] { return percent_of_frame("walk/by_grid"); }),
    at_most(1.2, "times the frame with 30 resting things when 3,000 rest",
            [] { return ms("walk_beside/3000_ornaments") / ms("walk_beside/30_ornaments"); }),
    count_at_most(0, "allocations in 100 frames of walking",
                  [] {
                    furnish(many_walkers);
                    const long asked = allocations([] { for (int i = 0; i < 100; ++i) run_frame(); });
                    empty_world();
                    return static_cast<double>(asked);
                  }),
};

}  // namespace
