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
  // His moves, and the state in which he makes each. The functions for them, which `run_state` calls, are named after
  // the states.
  enum Move {
    jumps = states::jump,
    hangs = states::freefallprep,  // in the air, before he pounds the ground
    pounds = states::freefall,
    lands = states::freefallland,

    bashes = states::shoulderbash,       // runs, shoulder first
    braces = states::charge,             // himself, before he rams
    rams = states::supershoulderbash,    // a bash at twice the speed
    runs_to_and_fro = states::shoulder,  // a bash that turns before a wall, up to three times
    turns = states::shoulderturn,

    backs_to_wall = states::superattackstart,  // when he is nearly beaten
    aims = states::superattackcharge,          // from there
    flies = states::superslam,                 // at the player, through everything
    boxes = states::fistmatch,
    walks_apart = states::fistmatchend,
  };

  // The tricks of this attack
  struct {
    bool hops_over_player = false;  // in a bash
    bool leaps_out = false;         // of a bash, into a ground pound
    int turns_left = 0;             // how often he still turns before a wall
    bool crosses = false;           // jumps to the other end of the arena, and does not pound
    bool bashes_after_crossing = false;
    bool aims_long = false;  // hangs in the air before he pounds, and follows the player
    int aims_left = 0;       // how often he still aims anew meanwhile
  } plan;

  double target_x = 0;         // place above which he pounds
  int frames_of_aim = 0;       // until he aims anew, or falls
  int frames_until_leap = 0;   // out of a bash
  int superattack_buffer = 0;  // frames until he flies at the player
  int fistmatch_buffer = 0;    // frames that are left of the fist match
  int fist_buffer = 0;         // frames until his next punch in it

  // Between attacks. Most of these serve in more phases than their names say.
  void boss_dizirozad_normal();           // phases 1 and 2: keeps away from the player
  void boss_dizirozad_phase3normal();     // all phases: stands or walks, and attacks when his pause is over
  void dizirozad_decide_attack_phase1();  // phases 1 to 4, and 6: a jump or a bash
  void dizirozad_decide_attack_phase5();  // phases 5 and 6: a faster run, or a ground pound with a long aim
  void dizirozad_decide_attack_phase6();  // one of the above, or the flight through the walls
  void go_to_far_end();
  void stop_at_end();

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
  void follow_aim();
  void pound();
  bool free_below(double pixels) const;

  // Shoulder first, in painter_runs.cpp
  void boss_dizirozad_shoulderbash();
  void boss_dizirozad_charge();
  void boss_dizirozad_supershoulderbash();
  void boss_dizirozad_shoulder();
  void boss_dizirozad_shoulderturn();
  void start_run(Move how);  // bashes, braces or runs_to_and_fro
  void run(double speed);
  void run_up_to_leap();
  void hop_when_near();
  void crash(int stun);          // into the wall ahead, which stuns him for so many frames
  void show_rush(double above);  // rings of air, so many pixels above his place

  // Through the walls, in painter_runs.cpp
  void boss_dizirozad_superattackstart();
  void boss_dizirozad_superattackcharge();
  void boss_dizirozad_superslam();
  void keep_to_height_of_target();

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
