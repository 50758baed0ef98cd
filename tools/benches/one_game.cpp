// Measures one whole game with its pictures, from the first start to the verdict: the time of a frame, the files that
// are read during play, and what has piled up by the end.
#include "tests/one_game.h"

#include <epoxy/gl.h>

#include <ctime>
#include <numeric>

#include "engine/audio/parts.h"
#include "frame/loadingscreen.h"
#include "frame/utilities.h"
#include "start_rooms.h"
#include "tools/benches/bench.h"

namespace {

// ---- What is noted -----------------------------------------------------------------------------

struct RoomTime {
  double ms = 0;
  int frames = 0;
  double average() const { return ms / frames; }
};

struct FullestRoom {
  int pages = 0;
  std::string summary;  // the room, and the loaded pages of each group: "farm_3: farm 4 player 9"
};

// What the game holds when the player is back in the tower after a level
struct Homecoming {
  std::string level;
  std::size_t things = 0;
  int voices = 0, pages = 0;
  double mb = 0;
};

// Looks at each frame of the game, and notes what the figures need.
struct Watcher {
  std::vector<double> frames;  // milliseconds of each frame; sorted once the game is over
  std::map<std::string, RoomTime> rooms;
  std::set<std::string> read_in_play;  // files
  std::size_t most_page_bytes = 0;
  FullestRoom fullest;
  std::vector<Homecoming> homecomings;

  void watch_frame(void (*step)());  // `step` plays it
  void note_homecoming(const std::string& level);

 private:
  void count_pages();
};

// ---- Watching ----------------------------------------------------------------------------------

bool is_loading() { return exists<obj_loadingscreen>() || exists<obj_textureloading>(); }

int loaded_pages(const std::string& group) {
  const std::vector<int> pages = draw::pages_of(group);
  return static_cast<int>(std::ranges::count_if(pages, draw::page_loaded));
}

// The milliseconds for which this thread has worked. Other programs do not count.
double cpu_ms() {
  timespec time;
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return 1e3 * static_cast<double>(time.tv_sec) + 1e-6 * static_cast<double>(time.tv_nsec);
}

// Play may read the map of the next room, and lock the saves. Without a sound card, this thread also reads sounds.
bool may_be_read(const files::Path& file) {
  const std::string kind = file.extension();
  return kind == ".tmx" || kind == ".tsx" || kind == ".theme" || kind == ".ogg" || kind == ".lock";
}

void Watcher::watch_frame(void (*step)()) {
  const Room before = current_room();
  const bool was_loading = is_loading();
  take_opened_files();
  const double start = cpu_ms();
  step();
  const double ms = cpu_ms() - start;
  const std::vector<std::string> opened = take_opened_files();

  frames.push_back(ms);
  most_page_bytes = std::max(most_page_bytes, draw::bytes_of_pages());
  if (current_room() != before) count_pages();
  const bool is_play = !was_loading && !is_loading() && current_room() != "Mainmenu";
  if (!is_play) return;
  RoomTime& time = rooms[before.name()];
  time.ms += ms;
  ++time.frames;
  for (const files::Path file : opened)
    if (!may_be_read(file)) read_in_play.insert(concat(file.filename().string(), " in ", current_room().name()));
}

void Watcher::count_pages() {
  FullestRoom room{.summary = current_room().name() + ":"};
  for (const std::string& group : draw::groups()) {
    const int loaded = loaded_pages(group);
    room.pages += loaded;
    if (loaded > 0) room.summary += concat(" ", group, " ", loaded);
  }
  if (room.pages > fullest.pages) fullest = room;
}

void Watcher::note_homecoming(const std::string& level) {
  Homecoming& homecoming = homecomings.emplace_back(level, Instance::kind.members.size());
  for (const std::uint32_t turn : audio::live_turns())
    if (turn != 0) ++homecoming.voices;  // a silent voice has the turn 0
  for (const std::string& group : draw::groups()) homecoming.pages += loaded_pages(group);
  homecoming.mb = megabytes_held();
}

// ---- The game ----------------------------------------------------------------------------------

Watcher* watcher = nullptr;  // gets each frame of the one game; null while other benchmarks play

struct WatchedGame : OneGame {
  void TestBody() override { play_to_the_verdict(); }
  void look_around_after(const std::string& level) override {
    OneGame::look_around_after(level);
    watcher->note_homecoming(level);
  }
};

// Without a window, the graphics driver never frees a buffer. So it gets one for good.
void keep_one_buffer() {
  constexpr int size = 1 << 20;  // bytes
  glBufferData(GL_ARRAY_BUFFER, size, nullptr, GL_STREAM_DRAW);
  epoxy_glBufferData = [](GLenum, GLsizeiptr, const void*, GLenum) {};  // later requests do nothing
}

void print_summary(const Watcher& game) {
  constexpr int settled = 100;      // frames from which on a room's average says something
  constexpr std::size_t shown = 5;  // rooms
  std::vector<std::pair<double, std::string>> heaviest;
  for (const auto& [name, time] : game.rooms)
    if (time.frames > settled) heaviest.emplace_back(time.average(), name);
  std::ranges::sort(heaviest, std::greater());
  heaviest.resize(std::min(heaviest.size(), shown));
  std::printf("One game of %zu frames. Its heaviest rooms:", game.frames.size());
  for (const auto& [ms, name] : heaviest) std::printf(" %s %.2f ms", name.c_str(), ms);
  std::printf("\nMost pages, %d, are loaded in %s\n", game.fullest.pages, game.fullest.summary.c_str());
  for (const Homecoming& homecoming : {game.homecomings.front(), game.homecomings.back()})
    std::printf("In the tower after %s: %zu things, %d voices, %d pages, %.1f MB\n", homecoming.level.c_str(),
                homecoming.things, homecoming.voices, homecoming.pages, homecoming.mb);
  for (const std::string& file : game.read_in_play) std::printf("Read in mid-play: %s\n", file.c_str());
}

Watcher play_watched() {
  draw::open_offscreen();
  keep_one_buffer();
  audio::set_folder(files::data("sounds"));
  files::use_empty_save_folder();
  Watcher notes;
  notes.frames.reserve(1'000'000);  // so that it does not count as piled up
  watcher = &notes;
  WatchedGame().TestBody();
  watcher = nullptr;
  draw::close_offscreen();
  if (testing::Test::HasFailure()) throw std::runtime_error("the one game is not played to its end: ./test OneGame");
  std::ranges::sort(notes.frames);
  print_summary(notes);
  return notes;
}

// Plays the game when it is first asked for.
const Watcher& played_game() {
  static const Watcher game = play_watched();
  return game;
}

// ---- Figures -----------------------------------------------------------------------------------

double average_frame() {
  const std::vector<double>& frames = played_game().frames;
  return std::accumulate(frames.begin(), frames.end(), 0.0) / static_cast<double>(frames.size());
}
double slowest_of_99_percent() {
  const std::vector<double>& frames = played_game().frames;
  return frames[frames.size() * 99 / 100];
}
double growth_in_tower(auto Homecoming::*what) {
  const std::vector<Homecoming>& homecomings = played_game().homecomings;
  return static_cast<double>(homecomings.back().*what) - static_cast<double>(homecomings.front().*what);
}

const Figure game_figures[] = {
    at_most(0.5, "ms of the game's own work for a frame of one whole game", average_frame),
    at_most(2, "ms for each of 99 in 100 frames of one whole game", slowest_of_99_percent),
    at_most(3, "times the average frame of entrance_2: the average frame of one whole game",
            [] { return average_frame() / played_game().rooms.at("entrance_2").average(); }),
    count_at_most(0, "pages, saves and other files read in mid-play",
                  [] { return played_game().read_in_play.size(); }),
    count_at_most(200, "MiB of pages at any time of one whole game",
                  [] { return static_cast<double>(played_game().most_page_bytes) / (1 << 20); }),
    count_at_most(4, "MB more in the tower after the last level than after the first",
                  [] { return growth_in_tower(&Homecoming::mb); }),
    count_at_most(2, "pages more in the tower after the last level than after the first",
                  [] { return growth_in_tower(&Homecoming::pages); }),
    count_at_most(2, "voices more in the tower after the last level than after the first",
                  [] { return growth_in_tower(&Homecoming::voices); }),
};

}  // namespace

// The linker sends every call of `app::step` to the second function (--wrap in CMakeLists.txt). `_ZN3app4stepEv` is the
// compiler's name for it.
extern "C" void __real__ZN3app4stepEv();
extern "C" void __wrap__ZN3app4stepEv() {
  if (watcher) watcher->watch_frame(__real__ZN3app4stepEv);
  else __real__ZN3app4stepEv();
}
