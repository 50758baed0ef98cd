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
  enum class Stunt {
    spin, jump, ride, ride_and_turn, throw_bomb, kick_bomb, pogo, pogo_with_bombs, jetpack, jetpack_and_jump, spin_jump
  };
  enum Distance { none, close, far, anywhere };
  static const std::vector<Stunt> attack_pool[];  // the stunts of each phase
  static constexpr int first_angry_phase = 7;

  bool fakedeath = true;               // he only pretends when he is beaten next
  bool angry = false;                  // his last three rounds
  Stunt current_attack = Stunt::spin;  // the chosen stunt
  Distance current_behaviour = none;   // from the player, at which it begins; none: no stunt is chosen yet
  int trail_frames = 0;                // frames in which he has left copies of himself behind

  // Spins and jumps
  static constexpr double spin_speed = 15, spin_jump_speed = 10;  // pixels a frame
  enum class AfterSpin { stops, slides, rides, falls } after_spin = AfterSpin::stops;  // what the spin leads into
  int spin_buffer = 0;    // frames until the next spin, or the ride, begins
  int spin_count = 0;     // spins that still follow
  bool has_spun = false;  // he has spun at the top of this jump

  // The skateboard
  int skateboard_turns = 0;      // how often he still turns before a wall
  bool slideskateboard = false;  // every slide ends on the skateboard

  // Bombs
  int bombcount = 0;        // bombs that still follow
  bool bombkicked = false;  // this kick has hit its bomb

  // The pogo stick
  struct {
    int frames_left = 0;          // until he gets off
    double speed = 0;             // rises with each bounce
    bool has_pushed_off = false;  // since he landed
    bool is_charged = false;      // so fast that he leaves copies behind
    bool drops_bombs = false;
    bool has_dropped_one = false;  // since he came near the player
  } pogo;

  // The jetpack
  bool jetpackcancel = false;  // jumps off near the player
  int jumpcount = 0;           // jumps that still follow

  // Between stunts
  void boss_noise_normal();         // walks to where the chosen stunt begins
  void boss_noise_decide_attack();  // counts down to the next choice
  void choose();                    // a stunt, and the distance for it
  Stunt get_attack() const;         // one of the stunts of his phase, or of an earlier one
  Distance distance_for(Stunt stunt) const;
  void keep_at_distance();
  void come_close();
  void walk_ahead(int way, double top_speed, double acceleration = 0.25);  // and looks that way
  void choose_for_here();
  void boss_noise_do_attack();  // begins the chosen stunt

  // On the floor, in prankster_stunts.cpp
  void start_jump();
  void boss_noise_jump();
  void spin(double speed, AfterSpin after);
  void boss_noise_handstandjump();
  void end_spin();
  void follow_up_spin();
  void start_slide();
  void boss_noise_crouchslide();
  void start_ride(int turns);
  void ride(Sprite look, double speed);
  void boss_noise_skateboard();
  void turn_board();
  void boss_noise_skateboardturn();
  void throw_bomb();
  void kick_bomb();
  void boss_noise_throwing();
  void leave_kicked_bomb();
  struct obj_noisebossbomb& leave_bomb(double ahead = 0);

  // In the air, in prankster_in_air.cpp
  void mount_pogo(bool with_bombs);
  void boss_noise_pogo();
  void get_off_pogo();
  void land_with_pogo();
  void push_off_with_pogo();
  void fly_with_pogo();
  void drop_bombs_near_target();
  void start_jetpack(bool jumps_off);
  void boss_noise_jetpackstart();
  void boss_noise_jetpack();
  void spin_jump(double speed);
  void boss_noise_jetpackspin();
};

// The prankster's bomb: it hops about until its fuse has burnt down, and explodes when a player touches it.
struct obj_noisebossbomb : Thing {
  KIND(obj_noisebossbomb, Thing)
  TOUCHES(obj_player)
  double movespeed = 0;
  int countdown = 120;               // frames until it explodes
  bool slides = false;               // after a kick, until it hits a wall
  bool explodes_on_landing = false;  // it was dropped from the pogo stick

  void create() override;
  void step() override;
  void touch(obj_player&) { explode(); }

 private:
  void slide();
  void hop();
  void burn_fuse();
  void explode();
};
