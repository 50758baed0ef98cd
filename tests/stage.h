#pragma once
// A small stage for a test: draw it, press keys, and look at the result.
//
//   Stage s({"........#",
//            "P.......#",
//            "#########"});
//   s.hold(Key::right, Key::attack).run(90);
//   EXPECT_EQ(s.player().state, states::climbwall);
//
// The letters are explained in rooms/terrain.h. Everything else is made with make<obj_...>(x, y). A cell is 32 pixels
// wide. A stage runs hundreds of times faster than real time, and opens no window.

#include <gtest/gtest.h>

#include <bitset>
#include <functional>
#include <source_location>
#include <stdexcept>
#include <string>

#include "engine/draw.h"
#include "engine/input.h"
#include "player/core/player.h"
#include "rooms/terrain.h"

// The game's default keys, by their meaning in play
enum class Key {
  up = key::up, down = key::down, left = key::left, right = key::right,
  jump = 'Z', slap = 'X', attack = key::shift, taunt = 'C', shoot = 'A', start = key::escape
};

class Stage {
 public:
  // Begins a new game on a drawn stage, in the level with this key: "entrance".
  explicit Stage(const TerrainText& rows, std::string_view level = "");
  explicit Stage(Room room);  // begins in a room of the game, with all its things, at door A
  ~Stage();
  Stage(const Stage&) = delete;

  template <class... Keys>
  Stage& hold(Keys... keys) { return set({keys...}, true); }
  template <class... Keys>
  Stage& release(Keys... keys) { return set({keys...}, false); }
  Stage& release();  // every key
  template <class... Keys>
  Stage& tap(Keys... keys) { return set_tapped({keys...}); }  // down in the next frame only

  Stage& run(int frames);
  Stage& enter(std::string_view room);  // goes to another small stage, which gets this name
  // Plays written keys: "right+attack*60 jump", see devtools/key_script.h. `seen` gets the player after each frame.
  Stage& play(const std::string& keys, const std::function<void(const obj_player1&)>& seen = {});

  // All keys, pads and fingers, for input that the functions above cannot give:
  //   s.person.pads[0] = {.connected = true, .down = 1 << pad::face1};
  input::Snapshot person;

  obj_player1& player();
  draw::Pixels picture();  // the picture as it is now

  // The oldest T. Throws if there is none.
  template <class T>
  T& find() {
    T* found = first<T>();
    if (!found) throw std::logic_error(std::string("this stage has no ") + T::kind.name);
    return *found;
  }

 private:
  Stage& set(std::initializer_list<Key> keys, bool down);
  Stage& set_tapped(std::initializer_list<Key> keys);
  std::bitset<256> tapped_;
};

using Here = std::source_location;             // the line in which a test calls a function
inline constexpr int half_a_minute = 30 * 60;  // frames

// Plays on until `happens` returns true, and returns how many frames that took. Throws after `at_most` frames: ten
// seconds, if the test does not say more. `before_each_frame` may count, or move the player.
int run_until(Stage& stage, const std::function<bool()>& happens, int at_most = 10 * 60,
              const std::function<void()>& before_each_frame = [] {}, const Here& here = Here::current());
