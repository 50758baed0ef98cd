#pragma once

#include <functional>

#include "enemies/framework/baddie.h"
#include "enemies/roster/walkers/slime.h"
#include "level/objects/blocks/blocks.h"
#include "tests/enemies/hall.h"

// Puts enemies beside the player, who stands in the middle of a hall or at the door of a practice room.
struct Meeting {
  Stage stage;
  obj_player1& player = stage.player();
  explicit Meeting(const TerrainText& rows = tall_hall()) : stage(rows) { stage.run(1); }
  explicit Meeting(Room room) : stage(room) { stage.run(2); }

  static TerrainText tall_hall() {
    TerrainText rows = hall;
    rows.insert(rows.begin(), 10, hall.front());
    return rows;
  }

  // ---- Who and what is there -------------------------------------------------------------------

  // `side` is how far to the player's right something is put, and `above` how far above him, in pixels.
  template <class T>
  T& put(double side, double above = 0) { return make<T>(player.x + side, player.y - above); }
  obj_baddie& put(Kind& kind, double side, double above = 0) {
    return static_cast<obj_baddie&>(make(kind, player.x + side, player.y - above));
  }
  template <class T>
  T& put_elite(double side, double above = 0) {
    T& enemy = put<T>(side, above);
    enemy.elite = true;
    return enemy;
  }
  // Two blocks wide and two high, on the floor
  void pile_blocks(double x) {
    const int lowest = player.box().bottom - cell + 1;
    for (int column : {0, 1})
      for (int row : {0, 1}) make<obj_destroyable>(x + column * cell, lowest - row * cell);
  }

  // ---- Waiting ---------------------------------------------------------------------------------

  static constexpr int too_long = 900;  // frames
  static constexpr int never = -1;

  // Runs until `happens` is true. Returns the number of frames, or `never` if that takes too long.
  template <class Test>
  int frames_until(Test happens, int most = too_long) {
    for (int frames = 0; frames <= most; ++frames, stage.run(1))
      if (happens()) return frames;
    return never;
  }
  // Like `frames_until`, but ends the test if it takes too long.
  int run_until(const std::function<bool()>& happens, int most = too_long, const Here& here = Here::current()) {
    return ::run_until(stage, happens, most, [] {}, here);
  }
  // Waits for this state, and returns how long it lasts; 0 if it never comes.
  template <class T>
  int frames_in(const T& one, int state) {
    if (frames_until([&] { return one.state == state; }) == never) return 0;
    return frames_until([&] { return one.state != state; });
  }
  // How many different Ts appear within so many frames
  template <class T>
  int made_within(int frames) {
    IdList seen;
    for (int frame = 0; frame < frames; ++frame) {
      stage.run(1);
      for (auto& one : all<T>()) seen.add(one.id());
    }
    return static_cast<int>(seen.size());
  }

  // ---- What the player does --------------------------------------------------------------------

  void be_safe() { player.invtime = 100000; }  // frames: nothing hurts him
  void throw_slime_at(const Instance& target) {
    auto& slime = make<obj_cheeseslime>(target.x, target.y - 10);
    slime.be_thrown_back(0, 1);
    slime.thrown = true;
    slime.important = true;  // its own death pays nothing
    stage.run(3);
  }
  // Taunts when the shot is about to hit the player.
  void parry(const Instance& shot, const Here& here = Here::current()) {
    constexpr double about_to_hit = 20;  // pixels
    run_until([&] { return box_distance(player, shot) < about_to_hit; }, too_long, here);
    stage.tap(Key::taunt);
    run_until([&] { return player.state == states::parry; }, 10, here);
  }
};

// For test suites in which each test has one meeting
struct Meetings : testing::Test, Meeting {};

// Lets the player come into the practice room anew, by another door.
inline void enter_by(Stage& stage, const char* door) {
  stage.player().targetDoor = door;
  restart_room();
  stage.run(5);
}
