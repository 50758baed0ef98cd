// Placed objects that rest cost no time: only those that pop up, or lie under the cursor, move.
#include "devtools/editor/editor.h"

#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

void idles_in_the_editor(benchmark::State& state, int things) {
  files::use_empty_save_folder();
  Stage stage(room_named("editor_room"));
  stage.run(5);
  stage.find<obj_editor>().new_level();
  for (int i = 0; i < things; ++i) {
    auto& thing = make<obj_editorobject>(i % 100 * 64, i / 100 * 64);
    thing.object_apply_values(*editor_data.find("solid"));
    current_level->current_room->instances.emplace_back(thing);
  }
  stage.run(5);
  for (auto _ : state) run_frame();
}
void edits_50_things(benchmark::State& state) { idles_in_the_editor(state, 50); }
void edits_5000_things(benchmark::State& state) { idles_in_the_editor(state, 5000); }
BENCHMARK(edits_50_things);
BENCHMARK(edits_5000_things);

const Figure placed_things = at_most(2, "times as long a frame of the editor with 5,000 things as with 50",
                                     [] { return ms("edits_5000_things") / ms("edits_50_things"); });

}  // namespace
