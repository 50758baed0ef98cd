#pragma once
// The painter as he fought in six rounds, each with bolder tricks. From the fifth round on, bricks fall when he lands
// or hits a wall. Nearly beaten, he flies at the player through all walls. A player who parries that boxes with him.

#include "attic/bosses/hitboxes.h"
#include "attic/bosses/round_boss.h"
#include "level/objects/blocks/blocks.h"
#include "level/objects/passages/hallways.h"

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
  // How the next attack goes
  bool jumping_pepper = false, superjumping_pepper = false;  // the jump crosses the arena; a bash follows it
  bool shoulderbash_fakeout = false, shoulderpound_fakeout = false, groundpound_fakeout = false;
  bool readjusting = false;
  int groundpound_readjust = 3, groundpound_readjust_buffer = 16;  // how often he aims again; frames until then
  double target_x = 0;
  int shoulderturns = 3, shoulderpound_buffer = 0, superattack_buffer = 0;
  int fistmatch_buffer = 0, fist_buffer = 0;

  void boss_dizirozad_normal();
  void boss_dizirozad_phase3normal();
  void boss_dizirozad_jump();
  void boss_dizirozad_freefallprep();
  void boss_dizirozad_freefall();
  void boss_dizirozad_freefallland();
  void boss_dizirozad_shoulderbash();
  void boss_dizirozad_charge();
  void boss_dizirozad_supershoulderbash();
  void boss_dizirozad_shoulder();
  void boss_dizirozad_shoulderturn();
  void boss_dizirozad_superattackstart();
  void boss_dizirozad_superattackcharge();
  void boss_dizirozad_superslam();
  void boss_dizirozad_fistmatch();
  void boss_dizirozad_fistmatchend();
  void dizirozad_decide_attack_phase1();
  void dizirozad_decide_attack_phase5();
  void dizirozad_decide_attack_phase6();
  void boss_dizirozad_summonbricks() const;

  void start_run(int how);
  void start_jump(bool crosses);
  void leap();
  void flash_past(double above);  // an effect that faces as he does
  void prepare_pound(bool aims_again);
  void pound();
  bool free_below(double pixels) const;
  void run(double speed);
  bool crash(int stunned);  // if there is a wall ahead: stuns him for so many frames
  void start_fistmatch(obj_player& player);
  void box(obj_player& player);
};

struct obj_dizirozadbrick : obj_bosshitbox {
  KIND(obj_dizirozadbrick, obj_bosshitbox)
  void create() override;
  void step() override;
};

// ---- Things of his old studio ------------------------------------------------------------------

// Drops a bomb every 500 frames once today's painter has 6 points of health or fewer.
struct obj_pepperbombspawner : Instance {
  KIND(obj_pepperbombspawner, Instance)
  bool start = false;
  void room_start() override;
  void step() override;
  void alarm(int which) override;
};
struct obj_dizirozadbomb : Thing {
  KIND(obj_dizirozadbomb, Thing)
  TOUCHES(obj_player, obj_hallway)
  bool drop = false;
  void create() override;
  void alarm(int) override { drop = true; }
  void room_start() override { remove(*this); }
  void step() override;
  void touch(obj_player&);
  void touch(obj_hallway&) { remove(*this); }
};
struct obj_dizirozaddestroyable : obj_destructibles {
  KIND(obj_dizirozaddestroyable, obj_destructibles)
  obj_dizirozaddestroyable();
  void shatter() override;
};
struct obj_dizirozadcharge : Instance {
  KIND(obj_dizirozadcharge, Instance)
  void create() override;
  void step() override;
};
struct obj_crushershockwave : Thing {
  KIND(obj_crushershockwave, Thing)
  double movespeed = 3;
  void create() override;
  void step() override;
};
