#include <cstdio>
#include <random>
#include <stdexcept>

#include "devtools/shot.h"
#include "engine/app.h"
#include "engine/audio.h"
#include "engine/draw.h"
#include "engine/files.h"
#include "engine/replay.h"
#include "sound/event_table.h"
#include "startup.h"

// "--record run.keys" writes the run down, "--replay run.keys" plays it again.
static void begin_run(const std::vector<std::string>& words) {
  chance.seed(std::random_device{}());
  for (std::size_t i = 0; i + 1 < words.size(); ++i) {
    if (words[i] == "--record") replay::record(words[i + 1]);
    if (words[i] == "--replay") replay::play(words[i + 1]);
  }
}

int main(int count, char** words) try {
  app::set_parameters({words + 1, words + count});
  set_up_game();
  draw::add_pictures(files::data("pictures"));
  audio::set_folder(files::data("sounds"));
  if (count > 1 && (words[1] == std::string("--shot") || words[1] == std::string("--wav"))) {
    take_shot({words + 2, words + count});
    return 0;
  }
  if (count > 1 && words[1] == std::string("--sounds")) {
    for (const std::string& line : missing_sounds()) std::puts(line.c_str());
    return 0;
  }
  if (app::has_switch("debug"))
    for (const std::string& line : missing_sounds()) log_line("No sound: " + line);
  begin_run(app::parameters());
  start_game();  // knows what window the player wants
  app::open_window("Vantrell");
  audio::open();
  app::run();
  audio::close();
} catch (const std::exception& error) {
  std::fprintf(stderr, "%s\n", error.what());
  return 1;
}
