// The last fight: its volleys and its blows beside a clock that only floats.
#include "bosses/final/clock.h"
#include "bosses/final/pockets.h"
#include "bosses/final/rush.h"
#include "bosses/final/showman.h"
#include "engine/app.h"
#include "global.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

struct Roof {
  Stage stage{room_named("boss_zerodizaz")};

  Roof() {
    while (stage.find<obj_zerodizazboss>().state != states::walk) stage.run(1);
    global.boss_invincible = true;
    draw::open_offscreen();
    for (const char* group : {"baddiegroup", "bossgroup", "levelstructuregroup", "noisegroup", "playergroup",
                              "smallgroup", "vavevargroup", "vigilantegroup"})
      for (const int page : draw::pages_of(group)) draw::load_page(page);
  }
  ~Roof() { draw::close_offscreen(); }
  void next_round(void (*begin)()) {
    begin();
    remove(stage.find<obj_zerodizazboss>());
  }
  // Waits until `happens` is true, and measures that frame.
  template <class Happens>
  void draw_frame_when(benchmark::State& state, Happens happens) {
    state.PauseTiming();
    while (!happens()) app::unseen_step();
    state.ResumeTiming();
    stage.run(1);
  }
};

void the_clock_floats(benchmark::State& state) {
  Roof roof;
  for (auto _ : state)
    roof.draw_frame_when(state, [&] { return roof.stage.find<obj_zerodizazboss>().attackbuffer > 2; });
}
BENCHMARK(the_clock_floats)->Unit(benchmark::kMicrosecond)->Iterations(200);

void the_keeper_fires(benchmark::State& state) {
  Roof roof;
  roof.next_round([] { begin_revolver_round(*first<obj_zerodizazboss>()); });
  global.pistol = true;
  for (auto _ : state) roof.draw_frame_when(state, [] { return count<obj_zadivadazbullet>() > 5; });
}
BENCHMARK(the_keeper_fires)->Unit(benchmark::kMicrosecond)->Iterations(200);

void blows_hail_in_the_rain(benchmark::State& state) {
  std::optional<Roof> roof;
  for (auto _ : state) {
    state.PauseTiming();
    if (!roof || roof->stage.player().state != states::supergrab) {
      roof.reset();
      roof.emplace().next_round(begin_rush);
    }
    state.ResumeTiming();
    roof->draw_frame_when(state, [&] { return roof->stage.player().state == states::supergrab; });
  }
}
BENCHMARK(blows_hail_in_the_rain)->Unit(benchmark::kMicrosecond)->Iterations(200);

const Figure rounds[] = {
    at_most(3, "times a frame in which the last boss only floats: he fires his minigun",
            [] { return ms("the_keeper_fires") / ms("the_clock_floats"); }),
    at_most(3, "times a frame in which the last boss only floats: blows hail in the rain",
            [] { return ms("blows_hail_in_the_rain") / ms("the_clock_floats"); }),
};

}  // namespace
