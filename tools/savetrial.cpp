// One half of tools/savetrial: a game that saves all the time, and a look at what it left.
//   savetrial play FOLDER TURNS    savetrial check FOLDER
#include <chrono>
#include <iostream>
#include <thread>

#include "frame/savesystem.h"
#include "global.h"
#include "startup.h"

// Every key of a whole save names the same turn, from its first line to its last.
static constexpr int keys = 2000;

static int turn_of(int slot) {
  const Ini game = savesystem().text_of_slot(slot);
  const int turn = static_cast<int>(game.number("first", "key0", 0));
  for (int key = 0; key < keys; ++key)
    if (game.number(key < keys / 2 ? "first" : "last", "key" + std::to_string(key), 0) != turn) return -1;
  return turn;
}

static void play(int turns) {
  auto frames_until = [](auto done) {
    do run_frame(), std::this_thread::sleep_for(std::chrono::microseconds(200));
    while (!done());
  };
  obj_savesystem& store = savesystem();
  for (int turn = 1; turn <= turns; ++turn) {
    global.currentsavefile = turn % 3 + 1;
    gamesave_async_load();
    frames_until([&] { return store.slot == global.currentsavefile; });
    const double next = store.ini_str.number("first", "key0", 0) + 1;
    for (int key = 0; key < keys; ++key)
      store.ini_str.set(key < keys / 2 ? "first" : "last", "key" + std::to_string(key), next);
    gamesave_async_save();
    if (turn % 2) frames_until([&] { return store.all_written(); });
  }
  frames_until([&] { return store.all_written(); });
}

int main(int count, char** words) {
  if (count < 3) return 2;
  set_up_game();
  files::set_save_folder(words[2]);
  if (words[1] == std::string("play")) return play(std::stoi(words[3])), 0;
  bool whole = true;
  for (int slot : {1, 2, 3}) {
    const int turn = turn_of(slot);
    std::cout << (turn < 0 ? "TORN" : std::to_string(turn)) << ' ';
    whole &= turn >= 0;
  }
  std::cout << std::endl;
  return !whole;
}
