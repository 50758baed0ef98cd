#pragma once
// Walls that come and go, and what switches them.

#include "frame/solids.h"
#include "player/core/player.h"

// Opens by going far out of the room, and is drawn where it was placed all the same. It shuts on nobody.
// As long as nothing changes it does nothing: who changes what it goes by calls `follow`.
struct Gate : obj_solid {
  KIND(Gate, obj_solid)
  Gate();
  void create() override;
  void room_start() override;
  void alarm(int) override { follow(); }
  void draw() override;
  void follow();  // opens, shuts, or waits for its place
  bool shut() const { return x == start_x && y == start_y; }

 protected:
  virtual bool wants_to_shut() const { return true; }
  virtual bool would_trap(const Thing& one) const;
  virtual void moved() { alpha = shut() ? 1 : 0.25; }
};

// One to a room that has gates: tells them when pizza time, gate timer, space switch or janitor come or go.
struct obj_gatekeeper : Instance {
  KIND(obj_gatekeeper, Instance)
  void end_step() override;

 private:
  static std::array<bool, 4> signals();
  std::array<bool, 4> seen_ = signals();
};

// ---- Pizza time --------------------------------------------------------------------------------

// Sleeps until pizza time, and then stands in the way.
struct obj_minipillar : Gate {
  KIND(obj_minipillar, Gate)
  obj_minipillar();
  bool wants_to_shut() const override;
  void moved() override;
};
// Stands in the way until pizza time.
struct obj_reverseminipillar : Gate {
  KIND(obj_reverseminipillar, Gate)
  obj_reverseminipillar();
  bool wants_to_shut() const override;
  void moved() override;
};

// ---- Gates that enemies open -------------------------------------------------------------------

struct obj_baddiegate : Gate {
  KIND(obj_baddiegate, Gate)
  FIELDS(trigger, active)
  int trigger = 1;
  bool active = true;  // is to be shut
  obj_baddiegate();
  std::string complaint() const override;
  bool wants_to_shut() const override { return active; }
  bool would_trap(const Thing& one) const override;
};

// A button for enemies: opens the gates of its number that are shut, and shuts those that are open.
struct EnemyButton : Instance {
  KIND(EnemyButton, Instance)
  FIELDS(trigger)
  int trigger = 1;
  bool active = false;  // it is down
  std::string complaint() const override;

 protected:
  void toggle_gates() const;
};
// Acts when an enemy steps on it, and again when he steps off.
struct obj_baddiebutton : EnemyButton {
  KIND(obj_baddiebutton, EnemyButton)
  obj_baddiebutton();
  void step() override;
};
// Acts once, and stays down.
struct obj_baddiebutton_perma : EnemyButton {
  KIND(obj_baddiebutton_perma, EnemyButton)
  obj_baddiebutton_perma();
  void step() override;
};

// ---- Blocks that take turns --------------------------------------------------------------------

// Solid while the switch is sad; the reverse one while it is happy.
struct obj_spaceblock : Gate {
  KIND(obj_spaceblock, Gate)
  obj_spaceblock();
  void room_start() override;
  bool wants_to_shut() const override;
  bool would_trap(const Thing& one) const override;
  void moved() override;

 private:
  AnyRef blockid;  // what monsters feel of it
};
struct obj_reversespaceblock : obj_spaceblock {
  KIND(obj_reversespaceblock, obj_spaceblock)
  obj_reversespaceblock();
};

struct obj_spaceblockswitch : Instance {
  KIND(obj_spaceblockswitch, Instance)
  TOUCHES(obj_player)
  int buffer = 0;  // frames that the player has to stay off it
  obj_spaceblockswitch();
  void create() override;
  void step() override;
  void touch(obj_player&);
  void animation_end() override;
};

// ---- Others ------------------------------------------------------------------------------------

// A ghost passes it. With the look spr_ghostwall_deactivated, everybody does.
struct obj_ghostwall : Gate {
  KIND(obj_ghostwall, Gate)
  obj_ghostwall();
  void create() override;
  bool wants_to_shut() const override;
  bool would_trap(const Thing&) const override { return false; }
  void moved() override {}
};
// Where a ghost is half seen.
struct obj_ghosttransparency : Instance {
  KIND(obj_ghosttransparency, Instance)
  obj_ghosttransparency() { visible = false; }
};

// Open to who comes with the janitor.
struct obj_divovublock : Gate {
  KIND(obj_divovublock, Gate)
  obj_divovublock();
  bool wants_to_shut() const override;
  void moved() override;
};

// The factory's sensor puts it to work, and gives it the look of what it is to do.
struct obj_factorygate : Instance {
  KIND(obj_factorygate, Instance)
  enum { rests, works } state = rests;
  obj_factorygate();
  void step() override;

 private:
  Ref<obj_solid> blockinst;
};
