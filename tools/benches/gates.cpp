// The results above a gate are read when the room begins: showing them costs no memory and no look into the save.
#include "level/cycle/hub/gates.h"

#include "frame/savesystem.h"
#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

// Gives the first levels of the tower a result in each of four sections of the save.
void save_results(int levels) {
  for (int i = levels - 1; i >= 0; --i)  // the first level comes last, so that a search has to pass all others
    for (const char* section : {"Highscore", "Secret", "Treasure", "LHRank"})
      savesystem().ini_str.set(section, tower_levels[i], 1);
}

// Counts in 100 frames before the gate of the first level, with the results of so many levels in the save.
double count_before_gate(auto counter, int levels_saved) {
  Stage stage({"..............................",
               "..............P...............",
               "##############################"});
  save_results(levels_saved);
  auto& gate = make<obj_startgate>(stage.player().x, -80);  // stands on the ground, 144 below its origin
  gate.level = tower_levels[0];
  gate.targetRoom = current_room();
  gate.room_start();
  draw::open_offscreen();
  const auto watch = [&] {
    for (int i = 0; i < 100; ++i) {
      gate.step();
      draw::frame();
    }
  };
  watch();  // what is only done once should not count
  const long counted = counter(watch);
  draw::close_offscreen();
  return static_cast<double>(counted);
}

constexpr int all_levels_saved = std::size(tower_levels);

const Figure gate_figures[] = {
    count_at_most(0, "allocations in 100 frames before a gate and its record",
                  [] { return count_before_gate(allocations, all_levels_saved); }),
    count_at_most(0, "more comparisons of text before a gate with all levels saved than with one", [] {
      return count_before_gate(comparisons_of_text, all_levels_saved) - count_before_gate(comparisons_of_text, 1);
    }),
};

}  // namespace
