#pragma once
// The prankster as he fought in rounds, each with a new set of stunts. One grab dash beats him, but he only pretends:
// he gets up again, angry, for three more rounds in which each stunt runs into the next.

#include <vector>

#include "attic/bosses/round_boss.h"
#include "player/core/player.h"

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
  // His moves, and the state in which he makes each. The functions for them, which `run_state` calls, are named after
  // the states.
  enum Move {
    jumps = states::jump,
    spins = states::handstandjump,
    slides = states::crouchslide,
    rides = states::skateboard,
    turns = states::skateboardturn,
    throws = states::throwing,  // bombs, or kicks them
    hops = states::pogo,
    ignites = states::jetpackstart,
    flies = states::jetpack,
    spin_jumps = states::jetpackspin,  // jumps, spinning
  };
  // What he chooses from. A stunt begins with one of the moves, which may lead to others.
  enum class Stunt {
    spin, jump, ride, ride_and_turn, throw_bomb, kick_bomb, pogo, pogo_with_bombs, jetpack, jetpack_and_jump, spin_jump
  };
  enum Distance { none, close, far, anywhere };
  static const std::vector<Stunt> attack_pool[];  // the stunts of each phase

  bool fakedeath = true;               // he only pretends when he is beaten next
  Stunt current_attack = Stunt::spin;  // the chosen stunt
  Distance current_behaviour = none;   // from the player, at which it begins; none: no stunt is chosen yet
  bool slideskateboard = false;        // every slide ends on the skateboard, since he has jumped angrily
  int trail_frames = 0;                // frames in which he has left copies of himself behind
  static constexpr int first_angry_phase = 7;
  bool angry() const { return phase >= first_angry_phase; }  // in his last three rounds

  // What he still does in this stunt. Each stunt begins with a new plan.
  struct {
    int spin_count = 0;          // spins that follow
    int jumpcount = 0;           // spinning jumps that follow
    int bombcount = 0;           // bombs that follow
    bool bombkicked = false;     // this kick has hit its bomb
    bool has_spun = false;       // at the top of his jump
    int skateboard_turns = 0;    // how often he still turns before a wall
    bool jetpackcancel = false;  // jumps off the jetpack near the player
  } plan;

  static constexpr double spin_speed = 15, spin_jump_speed = 10;  // pixels a frame
  int after_spin = states::normal;  // what the spin leads into: `slides`, `rides`, `jumps`, or nothing
  int spin_buffer = 0;              // frames until the next spin, or the ride, begins

  struct {
    int frames_left = 0;          // until he gets off
    double speed = 0;             // rises with each bounce
    bool has_pushed_off = false;  // since he landed
    bool is_charged = false;      // so fast that he leaves copies behind
    bool drops_bombs = false;
    bool has_dropped_one = false;  // since he came near the player
  } pogo;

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

  // On the floor, in prankster_on_floor.cpp
  void start_jump();
  void boss_noise_jump();
  void spin(double speed, int next);  // `next`: see `after_spin`
  void boss_noise_handstandjump();
  void end_spin();
  void follow_up_spin();
  void start_slide();
  void boss_noise_crouchslide();
  void start_ride(int skateboard_turns);
  void ride(Sprite look, double speed);
  void boss_noise_skateboard();
  void turn_board();
  void boss_noise_skateboardturn();

  // Bombs, in prankster_bombs.cpp
  void throw_bomb();
  void kick_bomb();
  void boss_noise_throwing();
  struct obj_noisebossbomb& leave_bomb(double to_right = 0);

  // In the air, in prankster_in_air.cpp
  void mount_pogo(bool with_bombs);
  void boss_noise_pogo();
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
  void create() override;
  void step() override;
  void touch(obj_player&) { explode(); }

  // How it leaves the prankster
  void be_thrown() { movespeed = 6; }
  void be_kicked();
  void be_dropped() { course = drops; }

 private:
  // After a kick it slides until it hits a wall. Dropped from the pogo stick, it explodes where it lands.
  enum { hops, slides, drops } course = hops;
  double movespeed = 0;  // pixels a frame
  int countdown = 120;   // frames until it explodes

  void slide();
  void hop();
  void burn_fuse();
  void explode();
};
