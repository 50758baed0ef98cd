#pragma once
// What the copy sends: clones that rise from a puddle, act out one of its moves and melt, words, and heads.

#include "bosses/floor/dough.h"
#include "frame/marks.h"
#include "player/moveset/taunt.h"

// Which clones come, in which order. A row in fakepep.cpp.
struct fakepep_projectile_record {
  enum Attack { grab, slam, mach, superjumps, flailing, taunts } attack;
  int cooldown;            // frames until the next
  int direction = 1;       // the side that it comes from, or on which of the player's it lands
  double vsp1 = 0, vsp2 = 0;  // with which the left and the right clone of a taunting pair jump
};

// Nothing that players do reaches it.
struct obj_fakepepclone : MiddleGround, Dough {
  KIND(obj_fakepepclone, MiddleGround)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  int state;
  fakepep_projectile_record attack{};
  AnyRef spawnerID;       // of its row, in which all rise together
  bool throwing = false;  // its head, instead of running without

  obj_fakepepclone();
  void create() override;
  void step() override;
  void alarm(int which) override;
  bool hurts() const;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry) {
    if (hurts()) parry.parry(*this);
  }
  void clean_up() override { free_player(); }
  void draw_between() const override;

 private:
  bool attacked_ = false;  // has begun its move: back in its walk, it melts
  int cooldown_ = 0;
  int flight_ = 0;
  Ref<Instance> headID_;

  void scr_fakepepclone_transitioncutscene();
  void scr_fakepepclone_walk();
  void scr_fakepepclone_Sjumpprep();
  void scr_fakepepclone_Sjump();
  void scr_fakepepclone_throwing();
  void begin();
  bool leaves_copies() const;
};

// Begins an attack. `emptyspot` is the gap in a row of rockets; `throws_head` is for the clone who runs without one.
void send_clones(const fakepep_projectile_record& attack, const Thing& from, int emptyspot, bool throws_head);

// Lays out a row of clones along the floor, with one gap, and lets them go when the last has risen.
struct obj_fakepepspawner : Instance {
  KIND(obj_fakepepspawner, Instance)
  fakepep_projectile_record attack{};
  int emptyspot = 0;  // of 0 to 10, from the left
  obj_fakepepspawner() { visible = false; }
  void step() override;

 private:
  int spawn_ = 0, spawnbuffer_ = 3;
  bool released_ = false;
};

// ---- Words -------------------------------------------------------------------------------------

// A ring of them, or a single one. They bounce around until they burst all at once.
struct obj_fakepeptauntspawner : Instance {
  KIND(obj_fakepeptauntspawner, Instance)
  int dir = 0;  // of the next: from the left, counter-clockwise
  bool singleshot = false;
  obj_fakepeptauntspawner() { visible = false; }
  void create() override { alarms[shoots] = 1; }
  void alarm(int which) override;

 private:
  enum Alarms { shoots, bursts };
};
struct obj_fakepepprojectile : Thing {
  KIND(obj_fakepepprojectile, Thing)
  TOUCHES(obj_player)
  AnyRef spawnerID;
  obj_fakepepprojectile();
  void create() override { alarms[0] = 1; }
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player) { player.scr_hurtplayer(*this); }
};

// ---- Heads -------------------------------------------------------------------------------------

struct obj_fakepephead : Thing {
  KIND(obj_fakepephead, Thing)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  bool thrown = false;
  bool bursts = false;  // where it lands: that of a clone
  obj_fakepephead();
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry) { parry.parry(*this); }
  void destroyed() override;
  void draw() override;
};
obj_fakepephead& throw_head(const Thing& from);

// That of a clone who runs without
struct obj_fakepepheaddebris : Thing {
  KIND(obj_fakepepheaddebris, Thing)
  obj_fakepepheaddebris();
  void create() override;
  void step() override;
  void draw() override;
};
