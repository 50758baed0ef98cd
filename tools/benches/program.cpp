// The whole program as a person starts it.
#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <chrono>
#include <fstream>
#include <limits>

#include "engine/files.h"
#include "tools/benches/bench.h"

namespace {

struct Run {
  double ms, mb;
};
constexpr double endless = std::numeric_limits<double>::infinity();
constexpr int tries = 7;  // of which the best counts

// The most memory that a program has held so far
double megabytes(pid_t program) {
  std::ifstream status("/proc/" + std::to_string(program) + "/status");
  for (std::string line; std::getline(status, line);)
    if (constexpr std::string_view most = "VmHWM:"; line.starts_with(most))
      return std::stod(line.substr(most.size())) / 1024;
  return 0;
}

std::string beside_this(const char* program) {
  return std::filesystem::read_symlink("/proc/self/exe").parent_path() / program;
}

// Starts a program whose errors are not shown.
pid_t spawn_silent(const std::string& program, std::vector<const char*> words) {
  words.insert(words.begin(), program.c_str());
  words.push_back(nullptr);
  posix_spawn_file_actions_t silent;
  posix_spawn_file_actions_init(&silent);
  posix_spawn_file_actions_addopen(&silent, STDERR_FILENO, "/dev/null", O_WRONLY, 0);
  pid_t child = 0;
  const int fault = posix_spawn(&child, program.c_str(), &silent, nullptr, const_cast<char**>(words.data()), environ);
  posix_spawn_file_actions_destroy(&silent);
  if (fault) throw std::runtime_error(program + " does not start");
  return child;
}

using Clock = std::chrono::steady_clock;

// Measures a program until it ends or, if it writes a file, until it has begun that.
Run play_once(const std::string& program, const std::vector<const char*>& words, const std::string& file = "") {
  std::filesystem::remove(file);
  const Clock::time_point start = Clock::now();
  const pid_t child = spawn_silent(program, words);
  Run run{0, 0};
  int result = 0;
  // Looks twice a millisecond whether the file is there, and how much memory the program has held.
  while (waitpid(child, &result, WNOHANG) == 0) {
    // The file is begun when the picture is there: packing it and leaving are no part of a start.
    const bool has_begun_file = std::filesystem::exists(file);
    if (!has_begun_file) run.ms = std::chrono::duration<double, std::milli>(Clock::now() - start).count();
    run.mb = std::max(run.mb, megabytes(child));
    usleep(500);
  }
  if (result) throw std::runtime_error(program + " fails");
  return run;
}

// Plays a room for a picture or for its sound. Of several runs the best counts.
Run play(std::vector<const char*> words, const char* ending) {
  const std::string name = "vantrell-bench" + std::to_string(getpid()) + ending;
  const std::string file = std::filesystem::temp_directory_path() / name;
  words.push_back(file.c_str());
  Run best{endless, endless};
  for (int i = 0; i < tries; ++i) {
    const Run run = play_once(beside_this("vantrell"), words, file);
    best = {std::min(best.ms, run.ms), std::min(best.mb, run.mb)};
  }
  std::filesystem::remove(file);
  return best;
}

// A start as a multiple of a program that only opens a window: most of the time is the graphics driver's.
double start_beside_empty_window() {
  double game = endless, window = endless;
  constexpr int rounds = 5;  // of `tries` each, in turns, so that a busy moment of the machine meets both
  for (int i = 0; i < rounds; ++i) {
    game = std::min(game, play({"--shot", "room=Loadiingroom", "frame=1"}, ".png").ms);
    for (int j = 0; j < tries; ++j) window = std::min(window, play_once(beside_this("bench"), {"--window"}).ms);
  }
  std::printf("The first picture comes after %.0f ms, an empty window after %.0f ms.\n", game, window);
  return game / window;
}

const Figure program_figures[] = {
    at_most(1.5, "times the start of an empty window: from the start to the first picture", start_beside_empty_window),
    counted(60, "MB without the graphics driver, with sound",  // a sound is recorded without a window
            [] { return play({"--wav", "room=rm_testing", "frame=600"}, ".wav").mb; }),
};

}  // namespace
