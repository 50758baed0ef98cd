// What thousands of placed objects cost while they rest. Only those that pop up, or lie under the cursor, move.
#include "devtools/editor/editor.h"

#include "engine/files.h"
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
BENCHMARK_CAPTURE(rest_in_the_editor, 50_things, 50);
BENCHMARK_CAPTURE(rest_in_the_editor, 5000_things, 5000);

const Figure placed_things = at_most(2, "times the frame of the editor with 50 things when it has 5,000", [] {
  return ms("rest_in_the_editor/5000_things") / ms("rest_in_the_editor/50_things");
});

}  // namespace
