#pragma once
// Three frights, of which only the first has consequences.

#include "frame/marks.h"

// Fills the screen when a monster has caught the player. He comes to where he entered the room, in a suit.
struct obj_jumpscare : Interlude {
  KIND(obj_jumpscare, Interlude)
  enum { portrait = 1, noise } state = portrait;
  int monsterid = 0;
  bool oktoberfest = false;  // now and then it only yodels
  double yy = 540;           // the portrait's top

  void create() override;
  void alarm(int) override;
  void step() override;
  void room_end() override;
  void draw() override {}
  void draw_screen() override;
};

// Shoots out of the floor when he comes near, in the holiday.
struct obj_halloweenjumpscare : Instance {
  KIND(obj_halloweenjumpscare, Instance)
  bool active = false;
  obj_halloweenjumpscare();
  void room_start() override;
  void step() override;
  void draw() override;
};

// Grows behind who lingers, for more than a minute. It means well.
struct obj_pigdark : Instance {
  KIND(obj_pigdark, Instance)
  bool fade = false;
  void create() override;
  void alarm(int) override { fade = true; }
  void step() override;
};
