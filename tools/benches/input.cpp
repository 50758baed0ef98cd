// Input: what one frame of it costs, from the snapshot to the keys that players and menus read.
#include "engine/input.h"

#include "input/devices.h"
#include "input/read.h"
#include "input/touch.h"
#include "player/core/player.h"
#include "tools/benches/bench.h"

namespace {

struct OneFrame {
  obj_inputAssigner& devices = make<obj_inputAssigner>();
  obj_touch& touch = make<obj_touch>();
  obj_player1& player = make<obj_player1>();
  Keys menu;
  int frame = 0;

  OneFrame() {
    for (int i = 0; i < 60; ++i) (*this)();
  }
  ~OneFrame() { empty_world(); }

  // Keys, a pad and two fingers, in turns
  void operator()() {
    ++frame;
    input::Snapshot held;
    held.down['Z'] = frame % 7 == 0;
    held.down[key::right] = true;
    held.pads[3] = {.connected = true, .axis = {0.8f}};
    if (frame % 5 == 0) held.pads[3].down = 1 << pad::face3;
    held.touches[0] = {.down = frame % 11 < 5, .x = 230, .y = 400};
    held.touches[1] = {.down = frame % 13 < 5, .x = 845, .y = 430};
    input::set_held(held);
    devices.begin_step();
    touch.begin_step();
    scr_getinput(player, player.state);
    scr_menu_getinput(menu);
    devices.end_step();
  }
};

void a_frame_of_input(benchmark::State& state) {
  OneFrame one;
  for (auto _ : state) one();
}
BENCHMARK(a_frame_of_input);

const Figure input_figures[] = {
    at_most(0.1, "% of a frame for its input: all bindings, player and menu",
            [] { return percent_of_frame("a_frame_of_input"); }),
    counted(0, "allocations in 100 frames of input",
            [] {
              OneFrame one;
              return static_cast<double>(allocations([&] { for (int i = 0; i < 100; ++i) one(); }));
            }),
    counted(0, "comparisons of text in 100 frames of input",
            [] {
              OneFrame one;
              return static_cast<double>(comparisons_of_text([&] { for (int i = 0; i < 100; ++i) one(); }));
            }),
};

}  // namespace
