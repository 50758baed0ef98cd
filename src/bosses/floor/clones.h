#pragma once
// What the copy sends: words, heads, and clones that rise from a puddle, do one of its moves and melt again.

#include "bosses/floor/dough.h"
#include "frame/marks.h"
#include "player/moveset/taunt.h"

// One attack by clones. The lists in fakepep.cpp say which one follows which.
struct fakepep_projectile_record {
  enum Attack { grab, slam, mach, superjumps, flailing, taunts } attack;
  int cooldown;               // frames until the next attack
  int direction = 1;          // side of the player where the clone appears, or way in which it runs: 1 right, -1 left
  double vsp1 = 0, vsp2 = 0;  // for `taunts`: speeds at which the left and the right clone jump
  int emptyspot = 0;          // for `superjumps`: place of the gap in the row, 0 to 10 from the left
  bool throwing = false;      // for `flailing`: the clone throws its head. Others run about headless
};

// A clone. The player cannot hurt it.
struct obj_fakepepclone : MiddleGround, Dough {
  KIND(obj_fakepepclone, MiddleGround)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  int state = states::transitioncutscene;
  fakepep_projectile_record attack{};
  AnyRef spawnerID;  // the `obj_fakepepspawner` of its row of clones, who jump together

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
  bool attacked_ = false;  // has begun its move, and melts when it walks again
  int cooldown_ = 0;       // frames until it may begin its move
  int flight_ = 0;         // frames since it left the floor
  Ref<Instance> headID_;

  void scr_fakepepclone_transitioncutscene();
  void scr_fakepepclone_walk();
  void scr_fakepepclone_Sjumpprep();
  void scr_fakepepclone_Sjump();
  void scr_fakepepclone_throwing();
  void begin();
  bool leaves_copies() const;
};

void send_clones(const fakepep_projectile_record& attack, const Thing& from);

// Places a row of clones along the floor, with one gap. They jump to the ceiling when the last one has risen.
struct obj_fakepepspawner : Instance {
  KIND(obj_fakepepspawner, Instance)
  fakepep_projectile_record attack{};
  obj_fakepepspawner() { visible = false; }
  void step() override;

 private:
  int spawn_ = 0;          // places done
  int spawnbuffer_ = 3;    // frames until the next clone
  bool released_ = false;  // the clones have jumped
  void fill_next_place();
};

// ---- Words -------------------------------------------------------------------------------------

// Sends a ring of words, or a single one. They bounce around until they burst all at once.
struct obj_fakepeptauntspawner : Instance {
  KIND(obj_fakepeptauntspawner, Instance)
  int dir = 0;  // eighth of a circle for the next word: 0 is left, then counter-clockwise
  bool singleshot = false;
  obj_fakepeptauntspawner() { visible = false; }
  void create() override { alarms[shoots] = 1; }
  void alarm(int which) override;

 private:
  enum Alarms { shoots, bursts };
};

// One of these words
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

// A head that was thrown. It hurts the player until it strikes a wall.
struct obj_fakepephead : Thing {
  KIND(obj_fakepephead, Thing)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  bool thrown = false;
  bool bursts = false;  // the head of a clone, which bursts where it lands
  obj_fakepephead();
  void create() override;
  void alarm(int which) override;
  void step() override;
  void touch(obj_player& player);
  void touch(obj_parryhitbox& parry) { parry.parry(*this); }
  void destroyed() override;
  void draw() override;
};
constexpr int head_leaves = 32;  // drawing of the throw in which the head comes off
obj_fakepephead& throw_head(const Thing& from);

// The head that a clone loses before it runs about headless
struct obj_fakepepheaddebris : Thing {
  KIND(obj_fakepepheaddebris, Thing)
  obj_fakepepheaddebris();
  void create() override;
  void step() override;
  void draw() override;
};
