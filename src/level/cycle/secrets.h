#pragma once
// Secret rooms: the rules that open them, the portals into and out of them.

#include <functional>
#include <vector>

#include "engine/room.h"

struct obj_secretmanager : Instance {
  KIND(obj_secretmanager, Instance)
  std::vector<std::function<void()>> secrettriggers;  // checked every frame
  std::vector<Id> touchall;
  int touchrequirement = 0, touchedtriggers = 0;
  bool init = false;  // this run's rules are known

  obj_secretmanager() { persistent = true; }
};

struct obj_secretportal : Instance {
  KIND(obj_secretportal, Instance)
  FIELDS(targetRoom, trigger, active, secret, soundtest)
  Room targetRoom;
  int trigger = 0;
  bool active = true;
  bool secret = false;  // leads back out of one
  bool soundtest = false;
  bool touched = false;
};

// Lets the player out of a portal.
struct obj_secretportalstart : Instance {
  KIND(obj_secretportalstart, Instance)
};

// Runs a chain of secrets against the clock.
struct obj_randomsecret : Instance {
  KIND(obj_randomsecret, Instance)
  bool start = false;  // the clock runs
  int mystery = 0;     // 0 in the secret world, 1 in the rush
};

// Marks a secret room: no clock runs in it.
struct obj_ghostcollectibles : Instance {
  KIND(obj_ghostcollectibles, Instance)
};

bool on_secret_portal(const Instance& who);
