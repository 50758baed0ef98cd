#pragma once
// Finds enemies that behave oddly while the player stands still.

#include <optional>
#include <string>

#include "enemies/framework/baddie.h"

inline constexpr int second = 60;  // frames

class WatchedEnemy {
 public:
  explicit WatchedEnemy(const obj_baddie& enemy);

  // Looks at the enemy after a frame. Returns its first oddity, with its name, and nothing from then on.
  std::string watch();
  Id id() const { return id_; }
  bool is_gone() const { return !self_.exists(); }
  bool is_beaten() const;  // gone, by a player, his explosion, or a ball

 private:
  void count_frame();
  const char* oddity() const;  // nullptr: all is well
  const char* odd_end() const;
  bool falls_at_first() const;
  Box last_place() const;

  Ref<obj_baddie> self_;
  Id id_;
  std::string name_;  // with the place where it was first seen
  Point at_;          // after the last frame
  int facing_;
  int frames_ = 0;                    // since it was first seen
  int turns_ = 0;                     // how often it turned round in this second
  int in_wall_ = 0, in_another_ = 0;  // for how many frames in a row
  std::optional<int> last_chase_;     // the frame in which it last ran after the player
  bool is_reported_ = false;
};
