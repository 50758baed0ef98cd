#pragma once
// The painter as he fought in six rounds, each a phase with bolder tricks. From phase 5 on, bricks fall when he lands
// or hits a wall. Nearly beaten, he flies at the player through all walls. A player who parries that boxes with him.

#include "attic/bosses/hitboxes.h"
#include "attic/bosses/round_boss.h"

struct obj_dizirozadOLD : par_boss {
  KIND(obj_dizirozadOLD, par_boss)

  void create() override;
  void step() override;
  void run_state() override;
  void decide_attack() override;
  bool attacks() const override;
  void end_round() override;
  int attack_max() const override;
  int targetstunnedminus() const override { return 40; }
  void player_hurt(double damage, obj_player& player) override;
  void boss_destroy(obj_player& player) override;

 private:
  struct {  // the next jump: he either crosses the arena, or pounds the ground
    bool crosses = false;
    bool bashes_after_crossing = false;
    double target_x = 0;     // place above which he pounds
    bool aims_long = false;  // hangs in the air before he pounds, and follows the player
    int aims_left = 0;       // how often he still aims anew meanwhile
    int frames_of_aim = 0;   // until he aims anew, or falls
  } jump_plan;
  struct {  // the next run, shoulder first
    bool hops_over_player = false;
    bool leaps_out = false;  // into a ground pound
    int frames_until_leap = 0;
    int turns_left = 0;  // how often he still turns before a wall
  } bash_plan;

  int superattack_buffer = 0;  // frames until he flies at the player
  int fistmatch_buffer = 0;    // frames that are left of the fist match
  int fist_buffer = 0;         // frames until his next punch in it

  // Between attacks. Most of these also serve in other phases than their names say.
  void boss_dizirozad_normal();           // phases 1 and 2: keeps away from the player
  void boss_dizirozad_phase3normal();     // all phases: stands or walks, and attacks when his pause is over
  void dizirozad_decide_attack_phase1();  // phases 1 to 4, and 6: a jump or a bash
  void dizirozad_decide_attack_phase5();  // phases 5 and 6: a faster run, or a ground pound with a long aim
  void dizirozad_decide_attack_phase6();  // one of the above, or the flight through the walls
  void go_to_far_end();
  bool stands_at_end(int away, bool player_flies) const;

  // Jumps, in painter_jumps.cpp
  void boss_dizirozad_jump();
  void boss_dizirozad_freefallprep();
  void boss_dizirozad_freefall();
  void boss_dizirozad_freefallland();
  void boss_dizirozad_summonbricks() const;  // from phase 5 on
  void start_jump();
  void leap();
  bool is_time_to_pound() const;
  void prepare_pound();
  void aim();
  void pound();
  bool free_below(double pixels) const;

  // Shoulder first, in painter_runs.cpp
  void boss_dizirozad_shoulderbash();
  void boss_dizirozad_charge();
  void boss_dizirozad_supershoulderbash();
  void boss_dizirozad_shoulder();
  void boss_dizirozad_shoulderturn();
  void run_up_to_leap();
  void start_run(int state_of_run);  // shoulderbash, charge or shoulder
  void run(double speed);
  void crash(int stun);           // into the wall ahead, which stuns him for so many frames
  void flash_past(double above);  // an effect that faces as he does

  // Through the walls, in painter_runs.cpp
  void boss_dizirozad_superattackstart();
  void boss_dizirozad_superattackcharge();
  void boss_dizirozad_superslam();

  // The fist match, in painter_fistmatch.cpp
  void boss_dizirozad_fistmatch();
  void boss_dizirozad_fistmatchend();
  void start_fistmatch(obj_player& player);
  void end_fistmatch(obj_player& player);
  void punch();
  void let_player_punch(obj_player& player);
};

// A brick that falls through the whole room.
struct obj_dizirozadbrick : obj_bosshitbox {
  KIND(obj_dizirozadbrick, obj_bosshitbox)
  void create() override;
  void step() override;
};
