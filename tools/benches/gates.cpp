// The results above a gate are read when the room begins: showing them costs no memory and no look into the save.
#include "level/cycle/hub/gates.h"

#include "frame/savesystem.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

// Gives each of the first levels a result in each of four sections of the save.
void save_results(int levels) {
  for (int i = levels - 1; i >= 0; --i)  // the gate's own level comes last, where a search finds it last
    for (const char* section : {"Highscore", "Secret", "Treasure", "LHRank"})
      savesystem().ini_str.set(section, tower_levels[i], 1);
}

struct WatchedGate {
  Stage stage{{"..............................",
               "..............P...............",
               "##############################"}};

  explicit WatchedGate(int levels_saved) {
    save_results(levels_saved);
    auto& gate = make<obj_startgate>(stage.player().x, -80);
    gate.level = "entrance";
    gate.targetRoom = current_room();
    gate.room_start();
    draw::open_offscreen();
    watch();  // what is only done once should not count
  }
  ~WatchedGate() { draw::close_offscreen(); }
  void watch() {
    for (int i = 0; i < 100; ++i) {
      stage.find<obj_startgate>().step();
      draw::frame();
    }
  }
};

constexpr int all_levels_saved = std::size(tower_levels);

double counted_before_gate(auto counter, int levels_saved) {
  WatchedGate gate(levels_saved);
  return counter([&] { gate.watch(); });
}
double comparisons(int levels_saved) { return counted_before_gate(comparisons_of_text, levels_saved); }

const Figure gate_figures[] = {
    count_at_most(0, "allocations in 100 frames before a gate and its record",
                  [] { return counted_before_gate(allocations, all_levels_saved); }),
    count_at_most(0, "more comparisons of text before a gate with 19 levels saved than with one",
                  [] { return comparisons(all_levels_saved) - comparisons(1); }),
};

}  // namespace
