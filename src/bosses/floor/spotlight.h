#pragma once
// What is only for the eye around a boss.

#include "engine/draw.h"
#include "frame/marks.h"

struct Boss;

// A circle of light on him, as long as he makes his entrance. `expand` opens it.
struct obj_bossspotlight : Instance {
  KIND(obj_bossspotlight, Instance)
  Ref<Boss> objectID;
  bool expand = false;
  double radius = 130;
  obj_bossspotlight() { depth = -599; }
  void step() override;
  void end_step() override;
  void draw() override;

 private:
  draw::Picture surface_;
};

// Flickers over an open boss once he has lost a phase. A room places it.
struct obj_poweringupeffect : Instance {
  KIND(obj_poweringupeffect, Instance)
  Ref<Boss> bossID;
  obj_poweringupeffect();
  void room_start() override;
  void begin_step() override;
  void step() override;
};

// ---- Over the last blow of a phase -------------------------------------------------------------

// Darkness
struct obj_bossdark : Truce {
  KIND(obj_bossdark, Truce)
  obj_bossdark() { depth = -6, alpha = 0; }
  void step() override;
  void draw() override;
};

// A black band that widens across the view
struct obj_blackoutline : Instance {
  KIND(obj_blackoutline, Instance)
  obj_blackoutline();
  void end_step() override;
};

// The striker's portrait, which slides in
struct obj_superattackeffect : Instance {
  KIND(obj_superattackeffect, Instance)
  obj_superattackeffect();
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

void end_blackout();  // all three
