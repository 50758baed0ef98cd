#pragma once
// Invisible areas that watch a room, and report to the achievements what happens there.

#include <functional>
#include <vector>

#include "engine/world.h"

// An area that reports once a run. The room's script says when.
struct obj_achievement_custom : Instance {
  KIND(obj_achievement_custom, Instance)
  std::function<void(obj_achievement_custom&)> watch;  // called every frame until it calls `report`
  obj_achievement_custom();
  void room_start() override;
  void step() override;
  void report();

 private:
  bool active = false;  // it has reported
};
// Makes the area report as soon as nothing breakable is left in it.
void scr_custom_notification_destructibles(obj_achievement_custom& area);

// An area that reports the end of each enemy that was in it when the room began.
struct obj_achievement_enemiesdead : Instance {
  KIND(obj_achievement_enemiesdead, Instance)
  obj_achievement_enemiesdead();
  void create() override { alarms[begins_to_watch] = 2; }  // two frames later the room has made all its enemies
  void alarm(int which) override;
  void step() override;

 private:
  enum Alarms { begins_to_watch };
  struct Watched {
    AnyRef enemy;
    const Kind* kind;  // which can still be told when the enemy is gone
  };
  std::vector<Watched> baddie_arr;
};
