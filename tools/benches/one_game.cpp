// Measures one whole game with its pictures, from the first start to the verdict: the time of a frame, the files that
// are read during play, and what has piled up by the end.
#include "tests/one_game.h"

#include <epoxy/gl.h>

#include <ctime>
#include <numeric>

#include "engine/audio/inside.h"
#include "frame/loadingscreen.h"
#include "tools/benches/bench.h"

namespace {

struct Share {
  double ms = 0;
  int frames = 0;
  double each() const { return ms / frames; }
};

struct InTower {
  std::string after;
  std::size_t things = 0;
  int voices = 0, pages = 0;
  double mb = 0;
};

int loaded_pages(const std::string& group) {
  const std::vector<int> pages = draw::pages_of(group);
  return static_cast<int>(std::ranges::count_if(pages, draw::page_loaded));
}

struct Watcher {
  bool looks = false;
  std::vector<double> frames;  // milliseconds of each
  std::map<std::string, Share> rooms;
  std::set<std::string> read_in_play;
  std::size_t most_pages = 0;  // bytes
  int pages_in_fullest = 0;
  std::string fullest;  // room, and the groups that are there
  std::vector<InTower> tower;

  void frame(void (*step)());
  void look_at_pages();
  void is_home_from(const std::string& level);
} watcher;

struct WatchedGame : OneGame {
  void TestBody() override { play_to_the_verdict(); }
  void is_home_from(const std::string& level) override {
    OneGame::is_home_from(level);
    watcher.is_home_from(level);
  }
};

// The milliseconds for which this thread has worked, whatever else the machine does
double cpu_ms() {
  timespec time;
  clock_gettime(CLOCK_THREAD_CPUTIME_ID, &time);
  return 1e3 * static_cast<double>(time.tv_sec) + 1e-6 * static_cast<double>(time.tv_nsec);
}

// Play may read the map of the next room, and the title the saves. Without a sound card, this thread also reads sounds,
// see sound.cpp.
bool may_be_read(const files::Path& file) {
  const std::string kind = file.extension();
  return kind == ".tmx" || kind == ".tsx" || kind == ".theme" || kind == ".ogg" || kind == ".lock";
}

void Watcher::frame(void (*step)()) {
  const Room before = current_room();
  const bool loads = exists<obj_loadingscreen>() || exists<obj_textureloading>();
  take_opened_files();
  const double start = cpu_ms();
  step();
  const double ms = cpu_ms() - start;
  const std::vector<std::string> opened = take_opened_files();

  frames.push_back(ms);
  most_pages = std::max(most_pages, draw::bytes_of_pages());
  if (current_room() != before) look_at_pages();
  if (loads || exists<obj_loadingscreen>() || current_room() == "Mainmenu") return;
  Share& room = rooms[before.name()];
  room.ms += ms, ++room.frames;
  for (const files::Path file : opened)
    if (!may_be_read(file)) read_in_play.insert(concat(file.filename().string(), " in ", current_room().name()));
}

void Watcher::look_at_pages() {
  int pages = 0;
  std::string there = current_room().name() + ":";
  for (const std::string& group : draw::groups())
    if (const int loaded = loaded_pages(group)) pages += loaded, there += concat(" ", group, " ", loaded);
  if (pages > pages_in_fullest) pages_in_fullest = pages, fullest = there;
}

void Watcher::is_home_from(const std::string& level) {
  InTower& now = tower.emplace_back(level, Instance::kind.members.size());
  for (const std::uint32_t turn : audio::live_turns()) now.voices += turn != 0;
  for (const std::string& group : draw::groups()) now.pages += loaded_pages(group);
  now.mb = megabytes_held();
}

// The driver that draws nothing never frees a buffer, so it gets one for good.
void keep_one_buffer() {
  glBufferData(GL_ARRAY_BUFFER, 1 << 20, nullptr, GL_STREAM_DRAW);
  epoxy_glBufferData = [](GLenum, GLsizeiptr, const void*, GLenum) {};
}

void tell(const Watcher& game) {
  std::vector<std::pair<double, std::string>> heaviest;
  for (const auto& [name, share] : game.rooms)
    if (share.frames > 100) heaviest.emplace_back(share.each(), name);
  std::ranges::sort(heaviest, std::greater());
  heaviest.resize(5);
  std::printf("One game of %zu frames. Its heaviest rooms:", game.frames.size());
  for (const auto& [ms, name] : heaviest) std::printf(" %s %.2f ms", name.c_str(), ms);
  std::printf("\n");
  std::printf("Most pages, %d, are loaded in %s\n", game.pages_in_fullest, game.fullest.c_str());
  for (const InTower& now : {game.tower.front(), game.tower.back()})
    std::printf("In the tower after %s: %zu things, %d voices, %d pages, %.1f MB\n", now.after.c_str(), now.things,
                now.voices, now.pages, now.mb);
  for (const std::string& file : game.read_in_play) std::printf("Read in mid-play: %s\n", file.c_str());
}

const Watcher& played_game() {
  if (!watcher.frames.empty()) return watcher;
  draw::open_offscreen();
  keep_one_buffer();
  audio::set_folder(files::data("sounds"));
  files::use_empty_save_folder();
  watcher.frames.reserve(1'000'000);  // so that it does not count as piled up
  watcher.looks = true;
  WatchedGame().TestBody();
  watcher.looks = false;
  draw::close_offscreen();
  if (testing::Test::HasFailure()) throw std::runtime_error("the one game is not played to its end: ./test OneGame");
  std::ranges::sort(watcher.frames);
  tell(watcher);
  return watcher;
}

double average() {
  const std::vector<double>& frames = played_game().frames;
  return std::accumulate(frames.begin(), frames.end(), 0.0) / static_cast<double>(frames.size());
}
double more_in_tower(auto InTower::*what) {
  const std::vector<InTower>& tower = played_game().tower;
  return static_cast<double>(tower.back().*what) - static_cast<double>(tower.front().*what);
}

const Figure game_figures[] = {
    at_most(0.5, "ms of the game's own work for a frame of one whole game", average),
    at_most(2, "ms in 99 of 100 frames of it",
            [] { return played_game().frames[played_game().frames.size() * 99 / 100]; }),
    at_most(3, "times a frame of entrance_2, on average",
            [] { return average() / played_game().rooms.at("entrance_2").each(); }),
    counted(0, "pages, saves and other files read in mid-play",
            [] { return static_cast<double>(played_game().read_in_play.size()); }),
    counted(200, "MiB of pages at any time", [] { return static_cast<double>(played_game().most_pages) / (1 << 20); }),
    counted(4, "MB more in the tower after the last level than after the first",
            [] { return more_in_tower(&InTower::mb); }),
    counted(2, "pages more there", [] { return more_in_tower(&InTower::pages); }),
    counted(2, "voices more there", [] { return more_in_tower(&InTower::voices); }),
};

}  // namespace

// The linker leads each `app::step` here.
extern "C" void __real__ZN3app4stepEv();
extern "C" void __wrap__ZN3app4stepEv() {
  watcher.looks ? watcher.frame(__real__ZN3app4stepEv) : __real__ZN3app4stepEv();
}
