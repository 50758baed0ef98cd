#pragma once
// The rules that open the portals into secret rooms. Most portals are open from the start. One that its map shuts has a
// number, its `trigger`, and the record of its level says which touches of triggers (secret_triggers.h) open it:
//
//   .secrets = {{.portal = 0, .touches = 4}, {.portal = 2, .needs_trigger = true}}

#include <functional>
#include <vector>

#include "frame/marks.h"
#include "level/cycle/finds/secret_portals.h"
#include "level/cycle/finds/secret_triggers.h"
#include "level/cycle/levels.h"

struct obj_secretmanager;
using SecretRule = std::function<void(obj_secretmanager&)>;

// Holds the secret rules of a run, and comes along from room to room.
struct obj_secretmanager : Instance {
  KIND(obj_secretmanager, Instance)
  std::vector<SecretRule> secrettriggers;  // checked every frame, in every room of the run
  bool init = false;                       // a room of the run has begun: later ones add no rules
  int touchedtriggers = 0;                 // triggers that count, and were touched in this run
  int hittriggers = 0, totems = 0;         // for rules of an earlier test room; nothing raises them

  obj_secretmanager() { persistent = true; visible = false; }
  void create() override;
  void room_start() override { init = true; }
  void room_end() override;
  void step() override;
};
obj_secretmanager& secretmanager();  // the only one; made if it is missing, as in tests

// Begins the rules of a run, in its first room. Does nothing and returns false in later ones: each rule is added once.
bool begin_secret_rules(const std::vector<PortalRule>& rules);
void secret_add(SecretRule every_frame);  // adds a rule that is no PortalRule
void forget_secret_rules();               // between runs

// Both act on all portals with that number. Those that are used up or walled in stay shut.
void secret_open_portal(int trigger);
void secret_close_portal(int trigger, bool instant = false);  // `instant`: without the animation

// Marks a secret room, in which no clock runs. Shows pale copies of the collectibles that were taken there earlier.
struct obj_ghostcollectibles : SecretRoom {
  KIND(obj_ghostcollectibles, SecretRoom)
  struct Ghost {
    double x, y;
    Sprite sprite;
  };
  std::vector<Ghost> ghosts;  // each taken collectible adds its own as the room begins
  obj_ghostcollectibles() { depth = 11; }
  void draw() override;
};
