// A thousand pauses leave nothing behind.
#include "engine/audio/parts.h"
#include "global.h"
#include "menus/pause.h"
#include "tests/stage.h"
#include "tests/tracks.h"
#include "tools/benches/bench.h"

namespace {

struct Counts {
  long instances, voices;
  long stills;  // last pictures of the world, which the pauses have shown: none may be left
};

long sounding_voices() {  // a silent voice has the turn 0
  const auto turns = audio::live_turns();
  return std::ssize(turns) - std::ranges::count(turns, 0u);
}

// Short sounds in place of those that are played
void add_sounds(Tracks& tracks) {
  tracks.add("music_w1_entrance music_pause_1", 5);              // in the level's first room, and in the pause
  tracks.add("sfx_ui_angelmove sfx_pep_step", 0.05);             // the cursor of the menu, and the player's steps
  tracks.add("sfx_voice_outtransfo_2 sfx_voice_outtransfo_3 sfx_voice_myea_3 sfx_voice_myea_4", 0.05);  // his voice
}

using Stills = std::vector<std::weak_ptr<draw::Picture::Texture>>;

// Opens the pause, and leaves it with these keys. Returns what is there afterwards.
Counts pause_once(Stage& stage, const std::string& keys, Stills& stills) {
  stage.tap(Key::start).run(3);
  const obj_pause& pause = stage.find<obj_pause>();
  if (!global.pause) throw std::logic_error("the pause did not open");
  stills.insert(stills.end(), {pause.still.world.texture(), pause.still.screen.texture()});
  stage.play(keys);
  std::erase_if(stills, [](const auto& still) { return still.expired(); });
  return {.instances = std::ssize(Instance::kind.members),
          .voices = sounding_voices(),
          .stills = std::ssize(stills)};
}

// Opens the pause a thousand times, and leaves it with these keys.
double left_behind_by_1000(const std::string& keys) {
  Tracks tracks;
  add_sounds(tracks);
  Stage stage(room_named("entrance_1"));
  global.leveltosave = "entrance";
  global.leveltorestart = current_room();
  Stills stills;
  stage.run(90);
  const Counts first = pause_once(stage, keys, stills);
  Counts last = first;
  for (int pause = 1; pause < 1000; ++pause) last = pause_once(stage, keys, stills);
  audio::close();
  std::printf("After 1,000 times \"%s\": %ld instances, %ld still pictures, %ld voices\n", keys.c_str(),
              last.instances, last.stills, last.voices);
  return std::abs(last.instances - first.instances) + std::abs(last.voices - first.voices) + last.stills;
}

// The keys from the open pause to the entry of its menu, and until play goes on
const char *const resume = "jump none*12", *const restart = "down none down jump none*12";

const Figure pauses = count_at_most(0, "instances, pictures and voices more after 1,000 pauses",
                                    [] { return left_behind_by_1000(resume); });
const Figure restarts = count_at_most(0, "instances, pictures and voices more after 1,000 restarts",
                                      [] { return left_behind_by_1000(restart); });

}  // namespace
