#pragma once
// What is only for show around a boss: pictures that repeat, a spotlight, a glow, the burst of a bullet, and the
// darkness over the last blow of a phase.

#include "engine/draw.h"
#include "frame/marks.h"

struct Boss;
struct obj_pistolbullet;

// Shows the last drawings of a picture again and again. With 1, the last one stays.
void repeat_last(Instance& who, int drawings = 1);

// A circle of light on a boss during its entrance. `expand` opens it.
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

// A glow that flickers over a boss that can be struck, from the second phase on. Rooms place it.
struct obj_poweringupeffect : Instance {
  KIND(obj_poweringupeffect, Instance)
  Ref<Boss> bossID;
  obj_poweringupeffect();
  void room_start() override;
  void begin_step() override;
  void step() override;
};

// ---- Bullets of the revolver -------------------------------------------------------------------

void show_bullet_hit(const obj_pistolbullet& bullet);
// The last of the bullets that make up a hit. It also holds the game for a moment.
void show_full_hit(const Boss& boss, const obj_pistolbullet& last);

// ---- Over the last blow of a phase -------------------------------------------------------------

// Darkens the room.
struct obj_bossdark : Truce {
  KIND(obj_bossdark, Truce)
  obj_bossdark();
  void step() override;
  void draw() override;
};

// A black band that widens across the view.
struct obj_blackoutline : Instance {
  KIND(obj_blackoutline, Instance)
  obj_blackoutline();
  void end_step() override;
};

// The player's portrait, which slides in from the side.
struct obj_superattackeffect : Instance {
  KIND(obj_superattackeffect, Instance)
  obj_superattackeffect();
  void create() override;
  void step() override;
  void draw() override {}
  void draw_screen() override;
};

void end_blackout();  // removes the darkness, the band and the portrait
