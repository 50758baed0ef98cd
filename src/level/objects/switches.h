#pragma once
// Walls that come and go, and what switches them.

#include "level/objects/solids.h"

// Opens by going far out of the room, and is drawn where it was placed all the same. It shuts on nobody.
// As long as nothing changes it does nothing: who changes what it goes by calls `follow`.
struct Gate : obj_solid {
  KIND(Gate, obj_solid)
  Gate() { visible = true; }
  void room_start() override;
  void alarm(int) override { follow(); }
  void draw() override;
  void follow();  // opens, shuts, or waits for its place
  bool shut() const { return x == start_x && y == start_y; }

 protected:
  virtual bool wants_to_shut() const { return true; }
  virtual bool would_trap(const Instance& one) const;
  virtual void moved() { alpha = shut() ? 1 : 0.25; }
};

// One to a room that has gates: tells them when pizza time, the gate timer or the space switch changes.
struct obj_gatekeeper : Instance {
  KIND(obj_gatekeeper, Instance)
  void end_step() override;

 private:
  static std::array<bool, 3> signals();
  std::array<bool, 3> seen_ = signals();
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
