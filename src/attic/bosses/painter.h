#pragma once
// The painter as he fought in six rounds, each a phase with bolder tricks. From phase 5 on, bricks fall when he lands
// or hits a wall. Nearly beaten, he flies at the player through all walls. A player who parries that boxes with him.

#include "attic/bosses/hitboxes.h"
#include "attic/bosses/round_boss.h"

struct obj_dizirozadOLD : par_boss {
  KIND(obj_dizirozadOLD, par_boss)

  // The tricks of this attack
  struct {
    bool hops_over_player = false;  // during a bash
    bool leaps_out = false;         // ends a bash with a leap and a ground pound
    int turns_left = 0;             // how often he still turns before a wall
    bool crosses = false;           // jumps to the other end of the arena, and does not pound
    bool bashes_after_crossing = false;
    bool aims_long = false;  // hangs in the air before he pounds, and follows the player
    int aims_left = 0;       // how often he still aims anew meanwhile
  } plan;

  double target_x = 0;         // place above which he pounds
  int frames_of_aim = 0;       // frames until he aims anew, or falls
  int frames_until_leap = 0;   // frames until he leaps out of a bash
  int superattack_buffer = 0;  // frames until he flies at the player
  int fistmatch_buffer = 0;    // frames that are left of the fist match
  int fist_buffer = 0;         // frames until his next punch in it

  void create() override;
  void run_state() override { run_move(*this); }
  MoveTraits traits() const override { return traits_of_move(*this); }
  void decide_attack() override;
  void end_round() override;
  int attack_max() const override;
  int targetstunnedminus() const override { return 40; }
  void player_hurt(double damage, obj_player& player) override;
  void boss_destroy(obj_player& player) override;
};

// How his attacks begin. Their scripts have the names of their states.
void start_jump(obj_dizirozadOLD& boss);            // at the player, or across the arena
void leap(obj_dizirozadOLD& boss);                  // at the player, to land where he stands
void start_run(obj_dizirozadOLD& boss, int state);  // `shoulderbash`, `charge` or `shoulder`
void start_fistmatch(obj_dizirozadOLD& boss, obj_player& player);

void boss_dizirozad_summonbricks(const obj_dizirozadOLD& boss);  // from phase 5 on

// A brick that falls through the whole room.
struct obj_dizirozadbrick : obj_bosshitbox {
  KIND(obj_dizirozadbrick, obj_bosshitbox)
  void create() override;
  void step() override;
};
