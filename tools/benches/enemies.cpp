// A room full of enemies.
#include "enemies/framework/baddie.h"
#include "frame/solids.h"
#include "player/core/player.h"
#include "sprites.h"
#include "tests/enemies/spawner_room.h"
#include "tools/benches/bench.h"

namespace {

struct obj_mover : Thing {
  KIND(obj_mover, Thing)
  obj_mover() { mask = spr_player_mask; }
  void step() override {
    if (hsp == 0) scale_x = -scale_x;
    hsp = scale_x;
    scr_collide();
  }
};
DEFINE_KIND(obj_mover)

std::vector<Kind*> kinds_of_enemies() {
  std::vector<Kind*> kinds;
  for (Kind* kind : all_kinds())
    if (kind->is(obj_baddie::kind) && breed_of(*kind).kind == kind) kinds.push_back(kind);
  return kinds;
}

// Six floors of 300 blocks each, with a wall every now and then, a player who stands there, and the movers.
void gather(int movers, const std::vector<Kind*>& kinds, int first_kind) {
  constexpr int floors = 6, floor_height = 300;
  RoomData room;
  room.room = room_named("crowd");
  room.width = 9600;
  room.height = floors * floor_height;
  add_room(room);
  begin_game(room.room);
  for (int floor = 0; floor < floors; ++floor)
    for (int i = 0; i < 300; ++i) make<obj_solid>(i * 32, floor * floor_height + (i % 40 ? 200 : 168));
  auto& player = make<obj_player1>(4800, 154);
  player.state = states::actor;
  for (int i = 0; i < movers; ++i) {
    const double x = 100 + i / floors * 9400.0 / (movers / floors + 1), y = i % floors * floor_height + 120;
    Instance& one = make(*kinds[(first_kind + i) % kinds.size()], x, y);
    if (auto* enemy = one.as<obj_baddie>()) enemy->important = true;
  }
  for (int i = 0; i < 60; ++i) run_frame();
}

// Makes a new crowd every five seconds: a small one does not hold all kinds of enemies, and in a large one they would
// wear each other down.
void crowd(benchmark::State& state, int movers, const std::vector<Kind*>& kinds) {
  static int cast = 0;  // goes on from one short turn of the benchmark to the next
  int frame = 0;
  for (auto _ : state) {
    if (frame % 300 == 0) {
      state.PauseTiming();
      empty_world();
      cast += 20;
      gather(movers, kinds, cast);
      state.ResumeTiming();
    }
    run_frame();
    ++frame;
  }
  empty_world();
}
void plain_movers(benchmark::State& state) { crowd(state, 150, {&obj_mover::kind}); }
void enemies_20(benchmark::State& state) { crowd(state, 20, kinds_of_enemies()); }
void enemies_150(benchmark::State& state) { crowd(state, 150, kinds_of_enemies()); }
void enemies_400(benchmark::State& state) { crowd(state, 400, kinds_of_enemies()); }
void nobody(benchmark::State& state) { crowd(state, 0, kinds_of_enemies()); }
BENCHMARK(plain_movers);
BENCHMARK(enemies_20);
BENCHMARK(enemies_150);
BENCHMARK(enemies_400);
BENCHMARK(nobody);

const Figure enemy_figures[] = {
    at_most(4, "times the frame of 150 plain movers when they are enemies",
            [] { return ms("enemies_150") / ms("plain_movers"); }),
    at_most(1.5, "times the cost of one enemy among 20 when it is among 400",
            [] { return (ms("enemies_400") - ms("nobody")) / 400 / ((ms("enemies_20") - ms("nobody")) / 20); }),
    counted(15, "things more after ten minutes in a room with every spawner",
            [] {
              constexpr int ten_minutes = 10 * 60 * 60, settled = 3000;  // frames
              SpawnerRoom room;
              const int early = room.run_and_count(settled);
              return static_cast<double>(room.run_and_count(ten_minutes) - early);
            }),
};

}  // namespace
