// A room full of enemies.
#include "enemies/framework/baddie.h"
#include "frame/solids.h"
#include "player/core/player.h"
#include "sprites.h"
#include "tests/enemies/spawner_room.h"
#include "tools/benches/bench.h"

namespace {

// Walks to and fro, and does nothing else.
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

// Takes the kinds in turn, and goes on where the last crowd ended: a small one does not hold them all.
std::vector<Kind*> next_crowd(int movers, const std::vector<Kind*>& kinds) {
  static std::size_t next = 0;
  std::vector<Kind*> crowd;
  for (int i = 0; i < movers; ++i) crowd.push_back(kinds[next++ % kinds.size()]);
  return crowd;
}

void spread_over_floors(const std::vector<Kind*>& crowd) {
  constexpr int edge = 100, above_ground = 80;  // pixels
  const int movers = static_cast<int>(crowd.size());
  const double gap = (width - 2.0 * edge) / (movers / floors + 1);  // between two movers on a floor
  for (int i = 0; i < movers; ++i) {
    const int floor = i % floors, place = i / floors;
    Instance& mover = make(*crowd[i], edge + place * gap, floor * floor_height + ground - above_ground);
    if (auto* enemy = mover.as<obj_baddie>()) enemy->important = true;  // never sleeps
  }
}

// Begins a game in a room with this crowd, and with a player on the first floor.
void fill_room(const std::vector<Kind*>& crowd) {
  const Room room = room_named("crowd");
  add_room({.room = room, .width = width, .height = floors * floor_height});
  begin_game(room);
  lay_floors();
  make<obj_player1>(width / 2, ground - floor_below).state = states::actor;  // nobody hurts him
  spread_over_floors(crowd);
  for (int i = 0; i < 60; ++i) run_frame();
}

// Makes a new crowd every five seconds, since enemies wear each other down.
void a_frame_with(benchmark::State& state, int movers, const std::vector<Kind*>& kinds) {
  constexpr int five_seconds = 300;  // frames
  for (int frame = 0; auto _ : state) {
    if (frame % five_seconds == 0) {
      state.PauseTiming();
      empty_world();
      fill_room(next_crowd(movers, kinds));
      state.ResumeTiming();
    }
    run_frame();
    ++frame;
  }
  empty_world();
}
BENCHMARK_CAPTURE(a_frame_with, plain_movers, 150, {&obj_mover::kind});
BENCHMARK_CAPTURE(a_frame_with, 20_enemies, 20, kinds_of_enemies());
BENCHMARK_CAPTURE(a_frame_with, 150_enemies, 150, kinds_of_enemies());
BENCHMARK_CAPTURE(a_frame_with, 400_enemies, 400, kinds_of_enemies());
BENCHMARK_CAPTURE(a_frame_with, nobody, 0, kinds_of_enemies());

double cost_of_one_among(int enemies) {
  return (ms("a_frame_with/" + std::to_string(enemies) + "_enemies") - ms("a_frame_with/nobody")) / enemies;
}

int growth_beside_spawners() {
  constexpr int settled = 3000, ten_minutes = 10 * 60 * 60;  // frames
  SpawnerRoom room;
  const int early = room.instances_after(settled);
  return room.instances_after(ten_minutes) - early;
}

const Figure enemy_figures[] = {
    at_most(4, "times the frame of 150 plain movers when they are enemies",
            [] { return ms("a_frame_with/150_enemies") / ms("a_frame_with/plain_movers"); }),
    at_most(1.5, "times the cost of one enemy among 20 when it is among 400",
            [] { return cost_of_one_among(400) / cost_of_one_among(20); }),
    count_at_most(15, "things more after ten minutes in a room with every spawner", growth_beside_spawners),
};

}  // namespace
