#pragma once
// The nine tasks of the early edition KOVA 2019. They do not count as achievements.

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

void forget_demo_tasks(Ini& options);  // no task is done any more, neither here nor in the options

// A sign that tells of a task. The map sets its `sprite`, the task's badge.
struct obj_cowboytask : Instance {
  KIND(obj_cowboytask, Instance)
  obj_cowboytask();
  void room_start() override;
  void step() override;
};

// Shows a task's badge when the task gets done: it rises into the picture from below, and stays for a while.
struct obj_KOVA2019achievementmarker : Instance {
  KIND(obj_KOVA2019achievementmarker, Instance)
  static constexpr int hidden_y = 640, shown_y = 300;
  int picy = hidden_y;  // the badge's top on the screen
  void create() override;
  void alarm(int which) override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
  void forget() { seen = {}; }

 private:
  enum Alarms { hides };  // runs as long as a badge shows
  DemoTasks seen;         // the tasks whose badges have been shown
  void show_next_badge();
};
