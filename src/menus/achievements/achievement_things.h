#pragma once
// Invisible areas that watch a room for an achievement.

#include <functional>
#include <vector>

#include "engine/world.h"

// An invisible area that sends a notification once a run. `watch` says when: it comes from the room's script, and is
// called in every frame.
struct obj_achievement_custom : Instance {
  KIND(obj_achievement_custom, Instance)
  std::function<void(obj_achievement_custom&)> watch;  // sets `active` when it sends the notification
  bool active = false;                                 // the notification is sent
  obj_achievement_custom();
  void room_start() override;
  void step() override;
};
// Makes the area notify as soon as nothing breakable is left in it.
void scr_custom_notification_destructibles(obj_achievement_custom& area);

// An invisible area that notifies of the end of each enemy that was in it when the room began.
struct obj_achievement_enemiesdead : Instance {
  KIND(obj_achievement_enemiesdead, Instance)
  struct Watched {
    AnyRef enemy;
    const Kind* kind;  // which the notification tells when the enemy is gone
  };
  std::vector<Watched> baddie_arr;
  enum Alarms { enemies_are_there };
  obj_achievement_enemiesdead();
  void create() override { alarms[enemies_are_there] = 2; }  // two frames later the room has made all its enemies
  void alarm(int which) override;  // begins to watch those that are in the area
  void step() override;
};
