#include "tools/rooms/run_companion.h"

#include "devtools/key_script.h"
#include "engine/app.h"
#include "frame/utilities.h"
#include "level/cycle/hub/gates.h"
#include "level/cycle/run/random_runs.h"
#include "player/core/player.h"
#include "sprites.h"

DEFINE_KIND(RunCompanion)

RunCompanion::RunCompanion() {
  persistent = true;
  visible = false;
}

// The texture groups that are loaded in a level, with the player as he is now
static std::set<std::string> groups_loaded_in(const Level& level) {
  std::set<std::string> loaded{"playergroup", "hudgroup", "smallgroup", "baddiegroup", "levelstructuregroup"};
  loaded.insert("");  // of an object without a sprite
  const std::vector<std::string> own = groups_of_level(level);
  loaded.insert(own.begin(), own.end());
  if (own.empty()) loaded.insert("hubgroup");  // its gate loads nothing, and the hub's stay
  const auto* player = first<obj_player1>();
  const bool has_pranksters_poses = player && player->spr_idle == spr_playerN_idle;
  if (has_pranksters_poses) loaded.insert("noisegroup");
  return loaded;
}

void RunCompanion::enter(const Level& level) {
  loaded_ = groups_loaded_in(level);
  play_keys(concat("none*30 up none@", level.first_room, " none?normal"), [](const input::Snapshot& held) {
    input::set_held(held);
    app::step();
    return true;
  });
}

void RunCompanion::refuse_late_pictures() const {
  for (Instance* one : everyone_to_draw()) {
    const auto* player = one->as<obj_player>();
    const Sprite seen = player ? player->likeness(one->sprite) : one->sprite;
    if (!loaded_.contains(seen->group))
      throw std::runtime_error(concat(seen->name, " of ", seen->group, " would be read in mid-run"));
  }
}

void RunCompanion::room_start() {
  const Level* level = level_of(current_room());
  if (level && exists<obj_randomsecret>()) loaded_ = groups_loaded_in(*level);  // whose rooms are of many levels
}
void RunCompanion::room_end() {
  frames_here_ = 0;
  chance.seed(0);
}
void RunCompanion::begin_step() {
  ++frames_here_;
  chance.seed(frames_here_);
}
