// What the heaviest frames of the last fight cost, compared with those in which its boss only floats.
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
    // Loads all pictures at once, so that no measured frame has to.
    for (const char* group : {"baddiegroup", "bossgroup", "levelstructuregroup", "noisegroup", "playergroup",
                              "smallgroup", "vavevargroup", "vigilantegroup"})
      for (const int page : draw::pages_of(group)) draw::load_page(page);
  }
  ~Roof() { draw::close_offscreen(); }
  // Begins another round, in which a figure of its own takes the boss's place.
  void next_round(void (*begin)()) {
    begin();
    remove(stage.find<obj_zerodizazboss>());
  }
  static void wait_until(auto happens) {
    while (!happens()) app::unseen_step();
  }
  // Measures a frame as soon as this happens.
  void time_frame_when(auto happens, benchmark::State& state) {
    state.PauseTiming();
    wait_until(happens);
    state.ResumeTiming();
    stage.run(1);
  }
};

void the_clock_floats(benchmark::State& state) {
  Roof roof;
  const auto& boss = roof.stage.find<obj_zerodizazboss>();
  const auto only_floats = [&] { return boss.attackbuffer > 2; };  // frames until the next attack
  for (auto _ : state) roof.time_frame_when(only_floats, state);
}
BENCHMARK(the_clock_floats)->Unit(benchmark::kMicrosecond)->Iterations(200);

void the_keeper_fires(benchmark::State& state) {
  Roof roof;
  roof.next_round([] { begin_revolver_round(*first<obj_zerodizazboss>()); });
  global.pistol = true;
  constexpr int heavy_fire = 6;  // bullets at once
  const auto fires_heavily = [] { return count<obj_zadivadazbullet>() >= heavy_fire; };
  for (auto _ : state) roof.time_frame_when(fires_heavily, state);
}
BENCHMARK(the_keeper_fires)->Unit(benchmark::kMicrosecond)->Iterations(200);

// The end of the fight: the player rushes at the keeper, and strikes him again and again in a storm.
void blows_hail_in_the_rain(benchmark::State& state) {
  std::optional<Roof> roof;
  const auto is_striking = [&] { return roof && roof->stage.player().state == states::supergrab; };
  for (auto _ : state) {
    state.PauseTiming();
    if (!is_striking()) {  // the rush is over: begin another one
      roof.reset();
      roof.emplace().next_round(begin_rush);
      roof->wait_until(is_striking);
    }
    state.ResumeTiming();
    roof->stage.run(1);
  }
}
BENCHMARK(blows_hail_in_the_rain)->Unit(benchmark::kMicrosecond)->Iterations(200);

const Figure rounds[] = {
    at_most(3, "times a frame in which the last boss only floats: the keeper fires his revolver",
            [] { return ms("the_keeper_fires") / ms("the_clock_floats"); }),
    at_most(3, "times a frame in which the last boss only floats: blows hail in the rain",
            [] { return ms("blows_hail_in_the_rain") / ms("the_clock_floats"); }),
};

}  // namespace
