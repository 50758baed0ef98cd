#pragma once
// The words that the copy and its clones send with a taunt.

#include "bosses/fight/hazard.h"

// Sends a ring of words, one after the other, or a single word. They bounce around until they burst all at once.
struct obj_fakepeptauntspawner : Instance {
  KIND(obj_fakepeptauntspawner, Instance)
  obj_fakepeptauntspawner() { visible = false; }
  void send_single(int way);  // in place of the ring: one word, down to the right (1) or to the left (-1)
  void create() override { alarms[shoots] = 1; }  // not at once: its maker may still call `send_single`
  void alarm(int which) override;

 private:
  enum Alarms { shoots, bursts };
  enum { left, down_left, down, down_right, directions = 8 };
  int dir = left;  // of the next word, in eighths of a circle, counter-clockwise
  bool singleshot = false;
  void send_word();
  void burst_words();
};

// One of these words. A player cannot parry it.
struct obj_fakepepprojectile : ArenaHazard {
  KIND(obj_fakepepprojectile, ArenaHazard)
  AnyRef spawnerID;  // the sender, with whose other words it bursts
  obj_fakepepprojectile();
  void create() override { alarms[next_copy] = 1; }
  void step() override;
  void touch(obj_parryhitbox&) override {}
};
