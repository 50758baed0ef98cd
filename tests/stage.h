#pragma once
// A small stage to play on: draw it, press keys, look what became of it.
//
//   Stage s({"........#",
//            "P.......#",
//            "#########"});
//   s.hold(Key::right, Key::attack).run(90);
//   EXPECT_EQ(s.player().state, states::climbwall);
//
// The letters are those of rooms/terrain.h. Everything else is made with make<obj_...>(x, y), a cell
// being 32 pixels wide. It plays hundreds of times faster than real time and opens no window.

#include <gtest/gtest.h>

#include <functional>

#include "engine/draw.h"
#include "engine/input.h"
#include "player/core/player.h"
#include "rooms/terrain.h"

// Keys by what they mean in play.
enum class Key { up, down, left, right, jump, slap, attack, taunt, shoot, start };

class Stage {
 public:
  // A new game begins on it, in the level whose key is given: "entrance".
  explicit Stage(const TerrainText& rows, std::string_view level = "");
  explicit Stage(Room room);  // one of the game's, with everybody there, at its door A
  ~Stage();
  Stage(const Stage&) = delete;

  template <class... Keys>
  Stage& hold(Keys... keys) { return (set(keys, true), ...), *this; }
  template <class... Keys>
  Stage& release(Keys... keys) { return (set(keys, false), ...), *this; }
  Stage& release();  // every key
  template <class... Keys>
  Stage& tap(Keys... keys) { return (set_tapped(keys), ...), *this; }  // down in the next frame only

  Stage& run(int frames);
  Stage& enter(std::string_view room);  // of that name: another small stage, which he is on then
  // "right+attack*60 jump", see devtools/key_script.h; `seen` looks at him after each frame.
  Stage& play(const std::string& keys, const std::function<void(const obj_player1&)>& seen = {});

  // All that he has in hand, for what the above does not name:
  //   s.person.pads[0] = {.connected = true, .down = 1 << pad::face1};
  input::Snapshot person;

  obj_player1& player();
  draw::Pixels picture();  // of this moment

  // The oldest T there is. Throws when there is none.
  template <class T>
  T& find() {
    T* found = first<T>();
    if (!found) throw std::logic_error(std::string("nobody on this stage is an ") + T::kind.name);
    return *found;
  }

 private:
  void set(Key key, bool down);
  void set_tapped(Key key);
  std::bitset<256> tapped_;
};
