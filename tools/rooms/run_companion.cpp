#include "tools/rooms/run_companion.h"

#include "devtools/key_script.h"
#include "engine/app.h"
#include "frame/utilities.h"
#include "level/cycle/run/random_runs.h"

DEFINE_KIND(RunCompanion)

RunCompanion::RunCompanion() {
  persistent = true;
  visible = false;
}

void RunCompanion::enter(const Level& level) {
  loaded.expect_groups_of(level);
  play_keys(concat("none*30 up none@", level.first_room, " none?normal"), [](const input::Snapshot& held) {
    input::set_held(held);
    app::step();
    return true;
  });
}

void RunCompanion::room_start() {
  const Level* level = level_of(current_room());
  const bool in_secret_world = exists<obj_randomsecret>();  // there are rooms of many levels
  if (level && in_secret_world) loaded.expect_groups_of(*level);
}
void RunCompanion::room_end() {
  frames_here = 0;
  chance.seed(0);  // the things of the next room are made before its first frame
}
void RunCompanion::begin_step() {
  ++frames_here;
  chance.seed(frames_here);
}
