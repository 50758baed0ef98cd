#pragma once
// Gates, and the buttons and switches that move them.

#include "frame/solids.h"
#include "player/core/player.h"

// A wall that opens and shuts. An open gate lies far outside the room, but is still drawn at its place. It shuts only
// once nobody stands there. Code that changes what `wants_to_shut` depends on has to call `follow`.
struct Gate : obj_solid {
  KIND(Gate, obj_solid)
  Gate();
  void create() override;
  void room_start() override;
  void alarm(int) override { follow(); }
  void draw() override;
  void follow();  // opens or shuts it, or waits until its place is free
  bool shut() const { return x == start_x && y == start_y; }

 protected:
  virtual bool wants_to_shut() const { return true; }
  virtual bool would_trap(const Thing& thing) const;
  virtual void moved() { alpha = shut() ? 1 : 0.25; }

 private:
  bool place_is_free() const;
};

// Exists once in a room with gates. Calls `follow` when pizza time or the gate timer begins or ends, when the space
// switch changes, and when the janitor joins or leaves the player.
struct obj_gatekeeper : Instance {
  KIND(obj_gatekeeper, Instance)
  void end_step() override;

 private:
  static std::array<bool, 4> signals();
  std::array<bool, 4> seen_ = signals();
};

// ---- Pizza time --------------------------------------------------------------------------------

// Shut during pizza time only.
struct obj_minipillar : Gate {
  KIND(obj_minipillar, Gate)
  obj_minipillar();
  bool wants_to_shut() const override;
  void moved() override;
};
// Shut until pizza time.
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
  bool active = true;  // it should be shut
  obj_baddiegate();
  std::string complaint() const override;
  bool wants_to_shut() const override { return active; }
  bool would_trap(const Thing& thing) const override;
};

// A button for enemies. Opens the shut gates with its `trigger`, and shuts the open ones.
struct EnemyButton : Instance {
  KIND(EnemyButton, Instance)
  FIELDS(trigger)
  int trigger = 1;
  bool active = false;  // it is pressed
  std::string complaint() const override;

 protected:
  void toggle_gates() const;
};
// Acts when an enemy steps on it, and again when the enemy steps off.
struct obj_baddiebutton : EnemyButton {
  KIND(obj_baddiebutton, EnemyButton)
  obj_baddiebutton();
  void step() override;
};
// Acts once, and stays pressed.
struct obj_baddiebutton_perma : EnemyButton {
  KIND(obj_baddiebutton_perma, EnemyButton)
  obj_baddiebutton_perma();
  void step() override;
};

// ---- Blocks that take turns --------------------------------------------------------------------

// Solid while the room's switches look sad. The reverse block is solid while they look happy.
struct obj_spaceblock : Gate {
  KIND(obj_spaceblock, Gate)
  obj_spaceblock();
  void room_start() override;
  bool wants_to_shut() const override;
  bool would_trap(const Thing& thing) const override;
  void moved() override;

 private:
  AnyRef blockid;  // the solid that stops monsters there
};
struct obj_reversespaceblock : obj_spaceblock {
  KIND(obj_reversespaceblock, obj_spaceblock)
  obj_reversespaceblock();
};

struct obj_spaceblockswitch : Instance {
  KIND(obj_spaceblockswitch, Instance)
  TOUCHES(obj_player)
  int buffer = 0;  // frames that the player must stay off it before it works again
  obj_spaceblockswitch();
  void create() override;
  void step() override;
  void touch(obj_player&);
  void animation_end() override;
};

// ---- Others ------------------------------------------------------------------------------------

// A wall that only a ghost can pass. With the picture spr_ghostwall_deactivated it is open to everybody.
struct obj_ghostwall : Gate {
  KIND(obj_ghostwall, Gate)
  obj_ghostwall();
  void create() override;
  bool wants_to_shut() const override;
  bool would_trap(const Thing&) const override { return false; }
  void moved() override {}
};
// A player who is a ghost is drawn half transparent while he overlaps it.
struct obj_ghosttransparency : Instance {
  KIND(obj_ghosttransparency, Instance)
  obj_ghosttransparency() { visible = false; }
};

// Open while the janitor is with the player.
struct obj_divovublock : Gate {
  KIND(obj_divovublock, Gate)
  obj_divovublock();
  bool wants_to_shut() const override;
  void moved() override;
};

// Opened and shut by an obj_factorysensor, which gives it the animation to play and the state `works`.
struct obj_factorygate : Instance {
  KIND(obj_factorygate, Instance)
  enum { rests, works } state = rests;
  obj_factorygate();
  void step() override;

 private:
  Ref<obj_solid> blockinst;
};
