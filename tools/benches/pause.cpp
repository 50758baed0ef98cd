// A pause costs less than a frame, and a thousand of them leave nothing behind.
#include "menus/pause.h"

#include "devtools/key_script.h"
#include "enemies/roster/walkers/slime.h"
#include "engine/app.h"
#include "engine/audio/inside.h"
#include "global.h"
#include "level/cycle/finds/collectibles.h"
#include "level/objects/blocks/blocks.h"
#include "tests/stage.h"
#include "tests/tracks.h"
#include "tools/benches/bench.h"

namespace {

// 2,000 instances, as a large room has them: most rest, some shine, a few walk about.
struct FullRoom {
  const std::string air = std::string(200, '.');
  Stage stage{{air, air, air, "P" + air.substr(1), std::string(200, '#')}};

  FullRoom() {
    for (int i = 0; i < 60; ++i) make<obj_cheeseslime>(800 + i * 90, 80);
    for (int i = 0; i < 440; ++i) make<obj_collect>(800 + i * 12, 0);
    stage.run(30);
    for (int i = 0; count<Instance>() < 2000; ++i) make<obj_destroyable>(i % 100 * 64, 300 + i / 100 * 64);
  }
};

void frame_of_a_full_room(benchmark::State& state) {
  FullRoom room;
  for (auto _ : state) room.stage.run(1);
}
void freeze_and_thaw(benchmark::State& state) {
  FullRoom room;
  auto& pause = make<obj_pause>();
  for (auto _ : state) {
    Frozen stopped = scr_pause_deactivate_objects(pause);
    thaw(stopped);
  }
}
BENCHMARK(frame_of_a_full_room);
BENCHMARK(freeze_and_thaw);

const Figure freezing = at_most(1, "of a frame to freeze and thaw its room of 2,000",
                                [] { return ms("freeze_and_thaw") / ms("frame_of_a_full_room"); });

// ---- What stays behind -------------------------------------------------------------------------

struct Counts {
  long instances, voices;
  long pictures;  // stills of earlier pauses: none may be left
};

long sounding_voices() {  // a silent voice has the turn 0
  const auto turns = audio::live_turns();
  return std::ssize(turns) - std::ranges::count(turns, 0u);
}

void play_in_pause(const char* keys) {
  play_keys(keys, [](const input::Snapshot& held) {
    input::set_held(held);
    app::step();
    return true;
  });
}

// Short sounds in place of those that are played
void add_sounds(Tracks& tracks) {
  tracks.add("music_w1_entrance music_pause_1", 5);              // in the level's first room, and in the pause
  tracks.add("sfx_ui_angelmove sfx_pep_step", 0.05);             // the cursor of the menu, and the player's steps
  tracks.add("sfx_voice_outtransfo_2 sfx_voice_outtransfo_3 sfx_voice_myea_3 sfx_voice_myea_4", 0.05);  // his voice
}

using Stills = std::vector<std::weak_ptr<draw::Picture::Texture>>;

// Opens the pause, and leaves it with these keys. Returns what is there afterwards.
Counts pause_once(Stage& stage, const char* keys, Stills& stills) {
  stage.tap(Key::start).run(3);
  const obj_pause& pause = stage.find<obj_pause>();
  if (!global.pause) throw std::logic_error("the pause did not open");
  stills.insert(stills.end(), {pause.still.world.texture(), pause.still.screen.texture()});
  play_in_pause(keys);
  std::erase_if(stills, [](const auto& still) { return still.expired(); });
  return {.instances = std::ssize(Instance::kind.members),
          .voices = sounding_voices(),
          .pictures = std::ssize(stills)};
}

// Pauses a thousand times. Returns how many instances and voices more or less there are after the last time than after
// the first, with all stills that are left.
double left_behind(const char* keys) {
  Tracks tracks;
  add_sounds(tracks);
  Stage stage(room_named("entrance_1"));
  global.leveltosave = "entrance";
  global.leveltorestart = current_room();
  Stills stills;
  stage.run(90);
  const Counts first = pause_once(stage, keys, stills);
  Counts last = first;
  for (int i = 1; i < 1000; ++i) last = pause_once(stage, keys, stills);
  audio::close();
  std::printf("After 1,000 times \"%s\": %ld instances, %ld still pictures, %ld voices\n", keys, last.instances,
              last.pictures, last.voices);
  const long instances = std::abs(last.instances - first.instances), voices = std::abs(last.voices - first.voices);
  return static_cast<double>(instances + last.pictures + voices);
}

// The keys from the open pause to the entry of its menu, and until play goes on
constexpr const char *resume = "jump none*12", *restart = "down none down jump none*12";

const Figure pauses = counted(0, "instances, pictures and voices more after 1,000 pauses",
                              [] { return left_behind(resume); });
const Figure restarts = counted(0, "instances, pictures and voices more after 1,000 restarts",
                                [] { return left_behind(restart); });

}  // namespace
