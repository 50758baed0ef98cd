// The program behind tools/savetrial: a game that saves all the time, a game that is played from the first start to the
// verdict, a check of the files that they leave, and two windows that play at once.
//   savetrial save FOLDER TURNS    saves so often, in each slot in turn
//   savetrial turns FOLDER         prints the turn in which each slot was saved, and finds torn saves
//   savetrial play FOLDER FRAMES   plays the whole game, which a signal kills in that frame; 0: never
//   savetrial ranks FOLDER         checks that the save has every rank that the player has seen
//   savetrial windows FOLDER SEED  lets two windows play at once, and checks their files all the time
//   savetrial window FOLDER        is one of them
// Returns 0 if all is well, 1 if not, and 2 for words that it does not understand.
#include <signal.h>
#include <unistd.h>

#include <chrono>
#include <fstream>
#include <iostream>
#include <optional>
#include <random>
#include <thread>

#include "frame/savesystem.h"
#include "global.h"
#include "level/cycle/run/rank_screen.h"
#include "startup.h"
#include "tests/one_game.h"
#include "tools/two_windows.h"

static void play_until(const std::function<bool()>& done) {
  do {
    run_frame();
    std::this_thread::sleep_for(std::chrono::microseconds(200));  // meanwhile, another thread reads and writes files
  } while (!done());
}

// ---- Saving all the time -----------------------------------------------------------------------

// In a save that is whole, all keys have the same value: the turn in which it was written.
static constexpr int keys = 2000;
static const char* section_of(int key) { return key < keys / 2 ? "first" : "last"; }

static std::optional<int> turn_of(int slot) {  // unset: the save is torn
  const Ini game = savesystem().text_of_slot(slot);
  const int turn = game.whole("first", "key0");
  for (int key = 0; key < keys; ++key)
    if (game.number(section_of(key), "key" + std::to_string(key)) != turn) return {};
  return turn;
}

// Saves in each slot in turn, until the program is killed or all turns are over. `print_turns` finds out later whether
// the saves are whole.
static bool save_in_turn(int turns) {
  obj_savesystem& store = savesystem();
  for (int turn = 1; turn <= turns; ++turn) {
    const int slot = turn % 3 + 1;
    global.currentsavefile = slot;
    gamesave_async_load();
    play_until([&] { return store.slot == slot; });
    const double next = store.ini_str.number("first", "key0") + 1;
    for (int key = 0; key < keys; ++key) store.ini_str.set(section_of(key), "key" + std::to_string(key), next);
    gamesave_async_save();
    const bool is_overtaken = turn % 2 == 0;  // by the next load, while it is still being written
    if (!is_overtaken) play_until([&] { return store.all_written(); });
  }
  play_until([&] { return store.all_written(); });
  return true;
}

static bool print_turns(int) {
  bool all_whole = true;
  for (int slot : {1, 2, 3}) {
    const std::optional<int> turn = turn_of(slot);
    std::cout << (turn ? std::to_string(*turn) : "TORN") << ' ';
    if (!turn) all_whole = false;
  }
  std::cout << std::endl;
  return all_whole;
}

// ---- One game ----------------------------------------------------------------------------------

static files::Path seen_ranks() { return files::save_folder() / "seen"; }

// Notes each rank as soon as the player has seen it.
struct NotedGame : OneGame {
  void TestBody() override { play_to_the_verdict(); }
  void expect_saved_rank() override {
    std::ofstream(seen_ranks(), std::ios::app) << global.leveltosave << ' ' << the<obj_rank>().result.rank << std::endl;
  }
};

static int frames_until_kill = 0;  // 0: nothing kills the program

// A thread kills the program after a random moment of up to 20 ms, which is more than a frame.
static void kill_soon() {
  std::thread([] {
    std::this_thread::sleep_for(std::chrono::microseconds(std::random_device()() % 20000));
    kill(getpid(), SIGKILL);
  }).detach();
}

// CMakeLists.txt tells the linker to lead each `app::step` here.
extern "C" void __real__ZN3app4stepEv();
extern "C" void __wrap__ZN3app4stepEv() {
  --frames_until_kill;
  if (frames_until_kill == 0) kill_soon();
  __real__ZN3app4stepEv();
}

static bool play_game(int frames) {
  frames_until_kill = frames;
  NotedGame().TestBody();
  return !testing::Test::HasFailure();
}

// Loads the save as the game does, and compares its ranks with those that were seen.
static bool compare_ranks(int) {
  obj_savesystem& store = savesystem();
  global.currentsavefile = 1;
  gamesave_async_load();
  play_until([&] { return store.state != obj_savesystem::loading; });
  bool kept = store.slot == 1 && store.message.empty();
  int count = 0, rank = 0;
  std::ifstream seen(seen_ranks());
  for (std::string level; seen >> level >> rank; ++count) {
    const std::string saved = store.ini_str.text("Ranks", level);
    if (!saved.empty() && rank_number(saved) >= rank) continue;
    std::cout << "LOST " << level << ", ";
    kept = false;
  }
  std::cout << (store.message.empty() ? "" : store.message + ", ") << count << " ranks" << std::endl;
  return kept;
}

int main(int count, char** words) {
  static constexpr struct {
    std::string_view name;
    bool (*run)(int number);  // returns true if all is well
    bool takes_number = false;
  } commands[] = {{.name = "save", .run = save_in_turn, .takes_number = true},
                  {.name = "turns", .run = print_turns},
                  {.name = "play", .run = play_game, .takes_number = true},
                  {.name = "ranks", .run = compare_ranks},
                  {.name = "windows", .run = try_two_windows, .takes_number = true},
                  {.name = "window", .run = obey_orders}};
  const std::string_view name = count > 1 ? words[1] : "";
  for (const auto& command : commands) {
    const int words_needed = command.takes_number ? 4 : 3;  // program, name, folder, number
    if (command.name != name || count != words_needed) continue;
    set_up_game();
    files::set_save_folder(words[2]);
    const int number = command.takes_number ? std::stoi(words[3]) : 0;
    return command.run(number) ? 0 : 1;
  }
  return 2;
}
