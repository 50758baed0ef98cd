// What thousands of placed objects cost while they rest. Only those that pop up, or lie under the cursor, move.
#include "devtools/editor/editor.h"

#include "tests/stage.h"
#include "tools/benches/bench.h"

namespace {

void rest_in_the_editor(benchmark::State& state, int things) {
  files::use_empty_save_folder();
  Stage stage(room_named("editor_room"));
  stage.run(5);
  stage.find<obj_editor>().new_level();
  constexpr int columns = 100, apart = 2 * cell;
  for (int i = 0; i < things; ++i) {
    auto& thing = make<obj_editorobject>(i % columns * apart, i / columns * apart);
    thing.object_apply_values(*editor_data.find("solid"));
    current_level->current_room->instances.emplace_back(thing);
  }
  stage.run(5);
  for (auto _ : state) run_frame();
}
void editor_with_50_things(benchmark::State& state) { rest_in_the_editor(state, 50); }
void editor_with_5000_things(benchmark::State& state) { rest_in_the_editor(state, 5000); }
BENCHMARK(editor_with_50_things);
BENCHMARK(editor_with_5000_things);

const Figure placed_things = at_most(2, "times the frame of the editor with 50 things when it has 5,000",
                                     [] { return ms("editor_with_5000_things") / ms("editor_with_50_things"); });

}  // namespace
