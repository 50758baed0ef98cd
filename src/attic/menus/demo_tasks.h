#pragma once
// The nine tasks of the early edition KOVA 2019. They do not count as achievements.

#include <array>

#include "engine/files.h"
#include "engine/world.h"

// Which tasks are done. "Skorv" is a harder way to play the levels, the challenge.
inline struct DemoTasks {
  bool KOVAcombo10 = false;        // a combo of 10
  bool KOVAdungeonbackup = false;  // the dungeon with a spare shotgun
  bool KOVAknight = false;         // a level without the knight's armour
  bool KOVAsecret = false;         // all secrets
  bool KOVAshotgunskorv = false;   // all shotguns of the challenge
  bool KOVAskorvsrank = false;     // rank S in the challenge
  bool KOVAsrank = false;          // rank S in every level
  bool KOVAtoppin = false;         // all toppins
  bool KOVAtreasure = false;       // all treasures
} demo_tasks;

// A sign that tells of a task. Its `sprite`, which the map sets, says of which one.
struct obj_cowboytask : Instance {
  KIND(obj_cowboytask, Instance)
  bool is_done = false;  // the task was done when the room began
  obj_cowboytask();
  void room_start() override;
  void step() override;
};

// Shows a task's badge when the task gets done: it rises into the picture from below.
struct obj_KOVA2019achievementmarker : Instance {
  KIND(obj_KOVA2019achievementmarker, Instance)
  static constexpr int hidden_y = 640, shown_y = 300;
  int picy = hidden_y;    // the badge's top on the screen
  bool is_shown = false;  // a badge rises, or has risen
  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
  void forget() { shown_ = {}; }

 private:
  enum Alarms { hides };
  static constexpr int tasks = 9;
  std::array<bool, tasks> shown_{};  // the tasks whose badges have been seen
  void show_next_badge();
};

void forget_demo_tasks(Ini& options);
