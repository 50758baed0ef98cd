#pragma once
// The seller of boss doors, who never fights if he can pay somebody: from the second round on one of the older guards
// comes along for the length of a round. He himself keeps away, and strikes only in a corner.

#include "attic/bosses/round_boss.h"

struct obj_mrstickboss : par_boss {
  KIND(obj_mrstickboss, par_boss)

  void create() override;
  void step() override;
  void run_state() override;
  void decide_attack() override;
  void turn_to_target() override {}
  bool attacks() const override;
  void end_round() override;
  int attack_max() const override { return 40; }
  void boss_destroy(obj_player& player) override;

 private:
  int shield_buffer = 0, cardboard_buffer = 0, do_mockery_buffer = 300, mockery_buffer = 0;
  int helicopterstate = 0;
  double helicoptery = 0, target_x = 0;
  int hover_ = 0;
  bool warped = false;

  void boss_mrstick_normal();
  void boss_mrstick_shield();
  void boss_mrstick_helicopterhat();
  void boss_mrstick_panicjump();
  void boss_mrstick_jump();
  void boss_mrstick_smokebombstart();
  void boss_mrstick_smokebombcrawl();
  void boss_mrstick_springshoes();
  void boss_mrstick_cardboard();
  void boss_mrstick_cardboardend();
  void boss_mrstick_mockery();

  double far_side() const;
  void leap(double up, double speed, int way);
  void hide_behind_cardboard();
  void fall_freely();
  bool lands_now() const;
};

// What his room tells its controller
void mrstick_start_round();
void mrstick_end_round();

// He, in cardboard, with his price on. Whoever touches it finds the spike behind it.
struct obj_mrstickcardboard : Thing {
  KIND(obj_mrstickcardboard, Thing)
  TOUCHES(obj_player)
  void step() override { scr_collide(); }
  void touch(obj_player&) { destroy(*this); }
  void destroyed() override;
};

// ---- In the older tower ------------------------------------------------------------------------

// He holds a boss door back until he is paid for it.
struct obj_mrstickhub : Instance {
  KIND(obj_mrstickhub, Instance)
  TOUCHES(obj_player)
  FIELDS(maxscore, save)
  int maxscore = 120;
  std::string save = "w1radav";
  bool unlocked = false;
  int state = states::normal;
  AnyRef bossdoorID;

  void create() override;
  void room_start() override;
  void step() override;
  void touch(obj_player& player);
  void draw() override;

 private:
  void drop_door();
};

// ---- What only lies about ----------------------------------------------------------------------

struct obj_stickjunk : Thing {
  KIND(obj_stickjunk, Thing)
  void create() override;
  void step() override;
  void destroyed() override;
};
struct obj_stickhat : Instance {
  KIND(obj_stickhat, Instance)
  void create() override;
  void step() override;
};
