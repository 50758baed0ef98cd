// The fullest frames of a boss's fight: the copy of the chef has ten clones, who all rise at once.
#include "bosses/copy/clones.h"
#include "bosses/copy/fakepep.h"
#include "global.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

struct CopyFight {
  Stage stage{room_named("boss_fakepep")};

  CopyFight() {
    restart_room();  // the second visit begins without the cards that announce the fight
    draw::open_offscreen();
    global.boss_invincible = true;
    stage.run(60);
  }
  ~CopyFight() { draw::close_offscreen(); }
  void run_quiet_frame() {
    stage.find<obj_fakepepboss>().cooldown = 100;  // frames until the copy attacks by itself: it never does
    stage.run(1);
  }
  static bool a_clone_rises() {
    const auto* clone = first<obj_fakepepclone>();
    return clone && clone->state == states::Sjump;
  }
  // Sends the clones once the last ones are gone, and waits until they rise.
  void raise_clones() {
    while (exists<obj_fakepepclone>() || exists<obj_fakepepspawner>()) run_quiet_frame();
    make<obj_fakepepspawner>(0, 0).attack = {.attack = fakepep_projectile_record::superjumps};
    while (!a_clone_rises()) run_quiet_frame();
  }
};

void the_copy_walks(benchmark::State& state) {
  CopyFight fight;
  for (auto _ : state) fight.run_quiet_frame();
}
BENCHMARK(the_copy_walks)->Unit(benchmark::kMicrosecond);

void ten_clones_rise(benchmark::State& state) {
  CopyFight fight;
  fight.raise_clones();
  while (fight.a_clone_rises()) fight.run_quiet_frame();  // once untimed: the first rise brings its pictures in
  for (auto _ : state) {
    if (!fight.a_clone_rises()) {
      state.PauseTiming();
      fight.raise_clones();
      state.ResumeTiming();
    }
    fight.run_quiet_frame();
  }
}
BENCHMARK(ten_clones_rise)->Unit(benchmark::kMicrosecond);

const Figure rising_clones = at_most(3, "times a frame in which the copy only walks: ten clones rise",
                                     [] { return ms("ten_clones_rise") / ms("the_copy_walks"); });

}  // namespace
