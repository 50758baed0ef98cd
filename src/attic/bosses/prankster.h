#pragma once
// The prankster as he fought in rounds, each with a new set of stunts. One grab dash beats him, but he only pretends:
// he gets up again, angry, for three more rounds in which each stunt runs into the next.

#include "attic/bosses/round_boss.h"

struct obj_noisebossOLD : par_boss {
  KIND(obj_noisebossOLD, par_boss)

  void create() override;
  void step() override;
  void run_state() override;
  void decide_attack() override { boss_noise_do_attack(); }  // after a stun he does the stunt that he had chosen
  bool attacks() const override;
  void end_round() override;
  int attack_max() const override { return 25; }
  void boss_hurt(double damage, obj_player& player) override;
  void player_hurt(double damage, obj_player& player) override;
  void boss_destroy(obj_player& player) override;
  void destroyed() override;

 private:
  enum Behaviour { none, close, far, anywhere };  // how near he wants to be for the stunt

  bool fakedeath = true, angry = false;
  int current_attack = states::handstandjump, current_behaviour = none;
  bool slide = false, slideskateboard = false, spinskateboard = false;
  int slidejump = 0, spin_count = 0, spin_buffer = 0, skateboard_turns = 0;
  int bombcount = 0;
  bool bombkicked_ = false, bombpogo = false, bombpogoinst = false;
  double pogospeed = 0;
  bool pogospeedprev = false, pogochargeactive = false;
  int pogo_buffer = 0;
  bool jetpackcancel = false;
  int jumpcount = 0;
  int trail_ = 0;

  int get_attack() const;
  void boss_noise_decide_attack();
  void choose();
  void boss_noise_do_attack();
  void boss_noise_normal();
  void walk(int way, double top, double gain);
  void boss_noise_handstandjump();
  void boss_noise_crouchslide();
  void boss_noise_skateboard();
  void boss_noise_skateboardturn();
  void boss_noise_jump();
  void boss_noise_throwing();
  void boss_noise_pogo();
  void boss_noise_jetpackstart();
  void boss_noise_jetpack();
  void boss_noise_jetpackspin();

  void spin(double speed);
  void ride(Sprite look, double speed);
  void turn_board(int turns);
  void spin_jump(double speed);
  void mount_pogo(bool with_bombs);
  void throw_bomb();
  void kick_bomb();
  struct obj_noisebossbomb& leave_bomb(double ahead, double speed);
};

struct obj_noisebossbomb : Thing {
  KIND(obj_noisebossbomb, Thing)
  TOUCHES(obj_player)
  double movespeed = 0;
  int countdown = 120;
  bool kick = false;  // it was kicked, and slides
  bool drop = false;  // it was dropped from the pogo stick, and explodes where it lands

  void create() override;
  void step() override;
  void touch(obj_player&) { explode(); }

 private:
  void slide();
  void roll();
  void explode();
};
