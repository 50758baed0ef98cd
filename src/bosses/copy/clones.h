#pragma once
// The clones that the copy sends. They rise from a puddle, do one of its moves, and melt again.

#include "bosses/copy/shared_moves.h"
#include "frame/marks.h"
#include "player/moveset/taunt.h"

// One attack by clones. The lists in fakepep_clones.cpp say which one follows which.
struct fakepep_projectile_record {
  // `mach` is a run up the wall and over the ceiling, `flailing` a run without the head, or a throw of it.
  enum Attack { grab, slam, mach, superjumps, flailing, taunts } attack;
  int cooldown;               // frames until the next attack
  int direction = 1;          // side of the player where the clone appears, or way in which it runs: 1 right, -1 left
  double vsp1 = 0, vsp2 = 0;  // for `taunts`: the `vsp` with which the left clone jumps, and the right one
  int emptyspot = 0;          // for `superjumps`: place of the gap in the row, 0 to 10 from the left
  bool throwing = false;      // for `flailing`: the clone throws its head. Others run about headless
};

// A clone. The player cannot hurt it.
struct obj_fakepepclone : MiddleGround, SharedMoves {
  KIND(obj_fakepepclone, MiddleGround)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_parryhitbox)
  int state = states::transitioncutscene;  // rises from its puddle, or melts
  fakepep_projectile_record attack{};
  AnyRef spawnerID;  // the `obj_fakepepspawner` of its row of clones, which jump together

  obj_fakepepclone();
  void create() override;
  void step() override;
  void alarm(int which) override;
  bool hurts() const;
  void touch(obj_player& player) {
    if (hurts()) player.scr_hurtplayer(*this);
  }
  void touch(obj_parryhitbox& parry) {
    if (hurts()) parry.parry(*this);
  }
  void clean_up() override { free_player(); }
  void draw_between() const override;

 private:
  enum Alarms { next_copy };
  bool attacked = false;  // has begun its move, and melts when it walks again
  int cooldown = 0;       // frames until it may begin its move
  AnyRef headID;          // the head that it has thrown

  fakepep_projectile_record::Attack move() const { return attack.attack; }
  bool leaves_copies() const;
  void scr_fakepepclone_transitioncutscene();
  void stand_up();
  void scr_fakepepclone_walk();
  void melt();
  void begin_move();
  void scr_fakepepclone_Sjumpprep();
  void scr_fakepepclone_Sjump();
  void scr_fakepepclone_throwing();
  void throw_own_head();
};

void send_clones(const fakepep_projectile_record& record, const Thing& from);

// Places a row of clones along the floor, with one gap. All jump to the ceiling when the last one has risen.
struct obj_fakepepspawner : Instance {
  KIND(obj_fakepepspawner, Instance)
  fakepep_projectile_record attack{};
  obj_fakepepspawner() { visible = false; }
  void step() override;

 private:
  static constexpr int to_next_clone = 3;  // frames
  int spawnbuffer = to_next_clone;         // frames left until the next clone
  int spawn = 0;                           // places done, the gap included
  void fill_next_place();
};
