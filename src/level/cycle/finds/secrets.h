#pragma once
// The rules that open the portals into secret rooms. Every portal has a number, `trigger`. In most levels it says when
// the portal opens:
//
//   0  after so many counted touches
//   1  at once
//   2  as soon as a trigger with the same number is active
//
// A trigger is an area. It becomes active when the player touches it; some also count the touch. A level whose portals
// open in another way adds its own rules in its start script:
//
//   if (begin_secret_rules()) {
//     secret_add([](obj_secretmanager& manager) {
//       if (manager.touchedtriggers >= 4) secret_open_portal(0);
//     });
//   }

#include <functional>
#include <vector>

#include "frame/marks.h"
#include "level/cycle/finds/pickup.h"
#include "level/cycle/finds/secret_portals.h"

// ---- Rules (secrets.cpp) -----------------------------------------------------------------------

struct obj_secretmanager;
using SecretRule = std::function<void(obj_secretmanager&)>;

// Holds the secret rules of a run, and comes along from room to room.
struct obj_secretmanager : Instance {
  KIND(obj_secretmanager, Instance)
  std::vector<SecretRule> secrettriggers;  // checked every frame, in every room of the run
  int touchedtriggers = 0;                 // triggers that count, and were touched in this run
  int hittriggers = 0, totems = 0;         // rules of an old room wait for these, but nothing raises them
  bool init = false;                       // the rules of the run have begun

  // Collectibles of this room that were taken on an earlier visit. In a secret, obj_ghostcollectibles draws them.
  struct Ghost {
    double x, y;
    Sprite sprite;
  };
  std::vector<Ghost> ghosts;

  obj_secretmanager() {
    persistent = true;
    visible = false;
  }
  void create() override;
  void room_start() override { init = true; }
  void room_end() override;
  void step() override;
};
obj_secretmanager& secretmanager();  // the only one; made if it is missing, as in tests

// Begins the rules of a run. Returns false if they have begun before, so that the caller adds them only once.
bool begin_secret_rules();
void forget_secret_rules();  // between runs

// Rules that a level can add. From then on, each is checked in every frame of the run.
void secret_add_usual_rules(int touches);  // those of most levels: see the top of this file
void secret_open_always(int trigger);      // opens all portals with that number
void secret_open_by_trigger(int trigger);  // opens them as soon as a trigger with the same number is active
void secret_open_by_touches(int touches);  // opens portals with number 0 after that many counted touches
void secret_add(SecretRule every_frame);   // another rule
void secret_add(const SecretRule& now, SecretRule every_frame);  // a rule that first sets something up, by `now`

// What a rule can ask and do, once
void secret_open_portal(int trigger);  // all with that number, except portals that are used up or walled in
void secret_close_portal(int trigger, bool instant = false);
bool secret_check_trigger(int trigger);  // whether a trigger with that number is active

// ---- Triggers (secrets.cpp) --------------------------------------------------------------------

// An invisible area of one cell, stretched by its scale. In a room file: func = count, activate, taunt (counts a taunt
// there), alien or skateboard (activated by a player who brings one).
struct obj_secrettrigger;
using TriggerTouch = void (*)(obj_secrettrigger&, obj_player&);
void secret_touch_activate(obj_secrettrigger& trigger, obj_player&);
void secret_touch_count(obj_secrettrigger& trigger, obj_player&);  // also adds 1 to `touchedtriggers`, once
void read_field(const FieldText& text, TriggerTouch& field);  // for FIELDS

struct obj_secrettrigger : Pickup {
  KIND(obj_secrettrigger, Pickup)
  FIELDS(trigger, active, func)
  int trigger = 0;
  bool active = false;
  TriggerTouch func = nullptr;  // called in every frame of a touch
  obj_secrettrigger();
  void room_start() override;
  void step() override;
  void touched_by(obj_player& player) override;

 private:
  void keep() const;
};

// ---- Pictures (secrets.cpp) --------------------------------------------------------------------

// A pillar that shakes and lights up when a trigger on it is touched. 64 x 192 from its upper left corner.
struct obj_pillarentrance : Instance {
  KIND(obj_pillarentrance, Instance)
  enum Alarms { calms_down };
  bool touched = false;  // it shakes
  obj_pillarentrance();
  void alarm(int) override { touched = false; }
  void step() override;
  void draw() override;
};

// Marks a secret room, in which no clock runs. Shows pale copies of what was taken there on an earlier visit.
struct obj_ghostcollectibles : SecretRoom {
  KIND(obj_ghostcollectibles, SecretRoom)
  obj_ghostcollectibles() { depth = 11; }
  void draw() override;
};
