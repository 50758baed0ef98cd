// The whole program as a person starts it.
#include <fcntl.h>
#include <spawn.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <fstream>
#include <limits>
#include <stdexcept>

#include "tools/benches/bench.h"

namespace {

// What a run of a program has taken
struct Run {
  double ms, mb;
};

// The most memory that a program has held so far
double megabytes(pid_t program) {
  constexpr std::string_view most = "VmHWM:";
  std::ifstream status("/proc/" + std::to_string(program) + "/status");
  for (std::string line; std::getline(status, line);)
    if (line.starts_with(most)) return std::stod(line.substr(most.size())) / 1024;
  return 0;  // the program has just ended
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

// Runs a program of the same build to its end. If it writes a file, the time counts only until that is there: packing a
// picture and leaving are no part of a start.
Run run_program(const char* name, const std::vector<const char*>& words, const std::string& file) {
  using Clock = std::chrono::steady_clock;
  std::filesystem::remove(file);
  const std::string program = std::filesystem::read_symlink("/proc/self/exe").parent_path() / name;
  const Clock::time_point start = Clock::now();
  const pid_t child = spawn_silent(program, words);
  Run run{0, 0};
  int result = 0;
  while (waitpid(child, &result, WNOHANG) == 0) {
    const bool is_starting = !std::filesystem::exists(file);
    if (is_starting) run.ms = std::chrono::duration<double, std::milli>(Clock::now() - start).count();
    run.mb = std::max(run.mb, megabytes(child));
    usleep(500);
  }
  if (result) throw std::runtime_error(program + " fails");
  return run;
}

// The least time and the least memory of several runs
Run best_run(const char* name, const std::vector<const char*>& words, const std::string& file = "") {
  constexpr int tries = 7;
  Run best = run_program(name, words, file);
  for (int i = 1; i < tries; ++i) {
    const Run run = run_program(name, words, file);
    best = {std::min(best.ms, run.ms), std::min(best.mb, run.mb)};
  }
  return best;
}

// Plays a room for a picture or for its sound.
Run play(std::vector<const char*> words, const char* ending) {
  const std::string name = "vantrell-bench" + std::to_string(getpid()) + ending;
  const std::string file = std::filesystem::temp_directory_path() / name;
  words.push_back(file.c_str());
  const Run best = best_run("vantrell", words, file);
  std::filesystem::remove(file);
  return best;
}

// A start as a multiple of a program that only opens a window: most of the time is the graphics driver's.
double start_beside_empty_window() {
  double game = std::numeric_limits<double>::infinity(), window = game;
  constexpr int rounds = 5;  // in turns, so that a busy moment of the machine meets both
  for (int i = 0; i < rounds; ++i) {
    game = std::min(game, play({"--shot", "room=Loadiingroom", "frame=1"}, ".png").ms);
    window = std::min(window, best_run("bench", {"--window"}).ms);
  }
  std::printf("The first picture comes after %.0f ms, an empty window after %.0f ms.\n", game, window);
  return game / window;
}

const Figure program_figures[] = {
    at_most(1.5, "times the start of an empty window: from the start to the first picture", start_beside_empty_window),
    // A sound is recorded without a window, and so without the graphics driver.
    count_at_most(60, "MB without the graphics driver, with sound",
                  [] { return play({"--wav", "room=rm_testing", "frame=600"}, ".wav").mb; }),
};

}  // namespace
