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

// Kinds with a row of their own in the table of enemies
std::vector<Kind*> kinds_of_enemies() {
  std::vector<Kind*> kinds;
  for (Kind* kind : all_kinds())
    if (kind->is(obj_baddie::kind) && breed_of(*kind).kind == kind) kinds.push_back(kind);
  return kinds;
}

constexpr int floors = 6, floor_height = 300, blocks = 300, width = blocks * cell;
constexpr int ground = 200;  // pixels from the top of a floor's space down to its ground

// Each floor has a low wall every 40 blocks.
void lay_floors() {
  constexpr int blocks_to_wall = 40;
  for (int floor = 0; floor < floors; ++floor)
    for (int i = 0; i < blocks; ++i) {
      const bool is_wall = i % blocks_to_wall == 0;
      make<obj_solid>(i * cell, floor * floor_height + (is_wall ? ground - cell : ground));
    }
}

// Spreads movers of all these kinds over the floors.
void strew_movers(int movers, const std::vector<Kind*>& kinds, int first_kind) {
  constexpr int edge = 100, above_ground = 80;  // pixels
  const double gap = (width - 2.0 * edge) / (movers / floors + 1);  // between two movers on a floor
  for (int i = 0; i < movers; ++i) {
    const double x = edge + i / floors * gap, y = i % floors * floor_height + ground - above_ground;
    Instance& one = make(*kinds[(first_kind + i) % kinds.size()], x, y);
    if (auto* enemy = one.as<obj_baddie>()) enemy->important = true;  // never sleeps
  }
}

// Begins a game in a room full of movers, with a player on the first floor.
void fill_room(int movers, const std::vector<Kind*>& kinds, int first_kind) {
  const Room room = room_named("crowd");
  add_room({.room = room, .width = width, .height = floors * floor_height});
  begin_game(room);
  lay_floors();
  auto& player = make<obj_player1>(width / 2, ground - floor_below);
  player.state = states::actor;  // nobody hurts him
  strew_movers(movers, kinds, first_kind);
  for (int i = 0; i < 60; ++i) run_frame();
}

// Makes a new crowd every five seconds, since enemies wear each other down. Each crowd begins with other kinds, since a
// small one does not hold them all.
void crowd(benchmark::State& state, int movers, const std::vector<Kind*>& kinds) {
  constexpr int smallest_crowd = 20, five_seconds = 300;
  static int first_kind = 0;  // goes on from turn to turn: each benchmark runs in many short ones
  int frame = 0;
  for (auto _ : state) {
    if (frame % five_seconds == 0) {
      state.PauseTiming();
      empty_world();
      first_kind += smallest_crowd;
      fill_room(movers, kinds, first_kind);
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

double cost_of_one(const std::string& crowd, int enemies) { return (ms(crowd) - ms("nobody")) / enemies; }

const Figure enemy_figures[] = {
    at_most(4, "times the frame of 150 plain movers when they are enemies",
            [] { return ms("enemies_150") / ms("plain_movers"); }),
    at_most(1.5, "times the cost of one enemy among 20 when it is among 400",
            [] { return cost_of_one("enemies_400", 400) / cost_of_one("enemies_20", 20); }),
    counted(15, "things more after ten minutes in a room with every spawner",
            [] {
              constexpr int ten_minutes = 10 * 60 * 60, settled = 3000;  // frames
              SpawnerRoom room;
              const int early = room.instances_after(settled);
              return static_cast<double>(room.instances_after(ten_minutes) - early);
            }),
};

}  // namespace
