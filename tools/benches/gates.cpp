// The results above a gate are read when the room begins: showing them costs no memory and no look into the save.
#include "level/cycle/hub/gates.h"

#include "frame/savesystem.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

struct BeforeAGate {
  Stage stage{{"..............................",
               "..............P...............",
               "##############################"}};

  // The save has results of so many levels, each in four sections.
  explicit BeforeAGate(int levels_saved) {
    for (int i = levels_saved - 1; i >= 0; --i)  // the gate's own level comes last, where a search finds it last
      for (const char* section : {"Highscore", "Secret", "Treasure", "LHRank"})
        savesystem().ini_str.set(section, tower_levels[i], 1);
    auto& gate = make<obj_startgate>(stage.player().x, -80);
    gate.level = "entrance";
    gate.targetRoom = current_room();
    gate.room_start();
    draw::open_offscreen();
    watch();  // what is only done once should not count
  }
  ~BeforeAGate() { draw::close_offscreen(); }
  void watch() {
    for (int i = 0; i < 100; ++i) {
      stage.find<obj_startgate>().step();
      draw::frame();
    }
  }
};

constexpr int all_levels_saved = std::size(tower_levels);

double comparisons_before_gate(int levels_saved) {
  BeforeAGate hub(levels_saved);
  return comparisons_of_text([&] { hub.watch(); });
}

const Figure gate_figures[] = {
    counted(0, "allocations in 100 frames before a gate and its record", [] {
              BeforeAGate hub(all_levels_saved);
              return double(allocations([&] { hub.watch(); }));
            }),
    counted(0, "more comparisons of text before a gate with 19 levels saved than with one",
            [] { return comparisons_before_gate(all_levels_saved) - comparisons_before_gate(1); }),
};

}  // namespace
