#pragma once
// Gates, and the buttons and switches that move them.

#include <string>

#include "frame/solids.h"
#include "player/core/player.h"

// A wall that opens and shuts. An open gate lies far outside the room, but is still drawn at its place. It shuts only
// once nobody stands there. Code that changes what `wants_to_shut` depends on has to call `open_or_shut`.
struct Gate : obj_solid {
  KIND(Gate, obj_solid)
  enum Alarms { tries_again };
  Gate();
  void create() override;
  void room_start() override;
  void alarm(int) override { open_or_shut(); }
  void draw() override;
  void open_or_shut();  // as `wants_to_shut` says; before it shuts, it waits until its place is free
  bool shut() const { return x == start_x && y == start_y; }

  // What each kind of gate decides for itself
  virtual bool wants_to_shut() const { return true; }
  virtual bool would_trap(const Thing& thing) const;  // the gate does not shut as long as this is in its place
  virtual void show_position() { alpha = shut() ? 1 : 0.25; }

 private:
  bool place_is_free() const;
};

// Exists once in a room with gates. Lets them open or shut when one of its signals changes.
struct obj_gatekeeper : Instance {
  KIND(obj_gatekeeper, Instance)
  void end_step() override;

 private:
  struct Signals {
    bool pizza_time, gate_timer, happy_switches, janitor_follows;
    bool operator==(const Signals&) const = default;
  };
  static Signals signals();
  Signals seen = signals();
};

// ---- Pizza time --------------------------------------------------------------------------------

// Shut during pizza time only.
struct obj_minipillar : Gate, CanStayShut {
  KIND(obj_minipillar, Gate)
  obj_minipillar();
  bool wants_to_shut() const override;
  void show_position() override;
};
// Shut until pizza time.
struct obj_reverseminipillar : Gate, CanStayShut {
  KIND(obj_reverseminipillar, Gate)
  obj_reverseminipillar();
  bool wants_to_shut() const override;
  void show_position() override;
};

// ---- Gates that enemies open -------------------------------------------------------------------

// Opens and shuts with the enemy buttons that have its `trigger`.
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
  EnemyButton() { frame_speed = 0; }
  std::string complaint() const override;

 protected:
  void toggle_gates() const;
};
// Acts when an enemy steps on it, unless another one with its `trigger` is down, and whenever an enemy steps off.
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

// ---- Others ------------------------------------------------------------------------------------

// A wall that only a ghost can pass. With the picture spr_ghostwall_deactivated it is open to everybody.
struct obj_ghostwall : Gate {
  KIND(obj_ghostwall, Gate)
  obj_ghostwall();
  void create() override;
  bool wants_to_shut() const override;
  bool would_trap(const Thing&) const override { return false; }
  void show_position() override {}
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
  void show_position() override;
  void draw() override;
};
