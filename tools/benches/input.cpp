// Input: what one frame of it costs, from the snapshot to the keys that players and menus read.
#include "engine/input.h"

#include "input/devices.h"
#include "input/read.h"
#include "input/touch.h"
#include "player/core/player.h"
#include "tools/benches/bench.h"

namespace {

// What a player holds who uses keys, a pad and two fingers, each in a rhythm of its own
input::Snapshot held_in(int frame) {
  input::Snapshot held;
  held.down['Z'] = frame % 7 == 0;
  held.down[key::right] = true;
  held.pads[3] = {.connected = true, .axis = {0.8f}};
  if (frame % 5 == 0) held.pads[3].down = 1 << pad::face3;
  held.touches[0] = {.down = frame % 11 < 5, .x = 230, .y = 400};  // on the joystick
  held.touches[1] = {.down = frame % 13 < 5, .x = 845, .y = 430};  // on the jump button
  return held;
}

struct InputRig {
  obj_inputAssigner& devices = make<obj_inputAssigner>();
  obj_touch& touch = make<obj_touch>();
  obj_player1& player = make<obj_player1>();
  Keys menu;
  int frame = 0;

  InputRig() { run(60); }  // what is only done once should not count
  ~InputRig() { empty_world(); }
  void run(int frames) {
    for (const int last = frame + frames; frame < last; ++frame) {
      input::set_held(held_in(frame));
      devices.begin_step();
      touch.begin_step();
      scr_getinput(player, player.state);
      scr_menu_getinput(menu);
      devices.end_step();
    }
  }
};

void a_frame_of_input(benchmark::State& state) {
  InputRig rig;
  for (auto _ : state) rig.run(1);
}
BENCHMARK(a_frame_of_input);

double in_100_frames(auto counter) {
  InputRig rig;
  return counter([&] { rig.run(100); });
}

const Figure input_figures[] = {
    at_most(0.1, "% of a frame for its input: all bindings, player and menu",
            [] { return percent_of_frame("a_frame_of_input"); }),
    count_at_most(0, "allocations in 100 frames of input", [] { return in_100_frames(allocations); }),
    count_at_most(0, "comparisons of text in 100 frames of input", [] { return in_100_frames(comparisons_of_text); }),
};

}  // namespace
