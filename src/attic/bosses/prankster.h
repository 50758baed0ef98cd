#pragma once
// The prankster as he fought in rounds, each with a new set of stunts. One grab dash beats him, but he only pretends:
// he gets up again, angry, for three more rounds in which each stunt runs into the next.

#include <vector>

#include "attic/bosses/round_boss.h"
#include "player/core/player.h"

struct obj_noisebossOLD : par_boss {
  KIND(obj_noisebossOLD, par_boss)
  bool fakedeath = true;  // he only pretends when he is beaten next
  static constexpr int first_angry_phase = 7;
  bool angry() const { return phase >= first_angry_phase; }  // in his last three rounds

  // What he chooses from. A stunt begins with a move, which may lead to others.
  enum class Stunt {
    spin, jump, ride, ride_and_turn, throw_bomb, kick_bomb, pogo, pogo_with_bombs, jetpack, jetpack_and_jump, spin_jump
  };
  // What he does until his stunt begins. While he has none, he keeps his distance from the player.
  enum Behaviour { keeps_distance, comes_close, begins_if_far, begins_at_once };
  Behaviour current_behaviour = keeps_distance;
  static const std::vector<Stunt> attack_pool[];  // the stunts of each phase
  Stunt current_attack = Stunt::spin;             // the chosen stunt
  void boss_noise_decide_attack();                // counts down to the next choice
  void choose();                                  // a stunt, and what he does until it begins
  Stunt get_attack() const;                       // one of the stunts of his phase, or of an earlier one
  Behaviour behaviour_for(Stunt stunt) const;
  void boss_noise_do_attack();  // begins the chosen stunt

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
  int after_spin = states::normal;  // what the spin leads into: `crouchslide`, `skateboard`, `jump`, or nothing
  int spin_buffer = 0;              // frames until the next spin, or the ride, begins
  bool slideskateboard = false;     // every slide ends on the skateboard, since he has jumped angrily

  struct {
    int frames_left = 0;          // until he gets off
    double speed = 0;             // rises with each bounce
    bool has_pushed_off = false;  // since he landed
    bool is_charged = false;      // so fast that he leaves copies behind
    bool drops_bombs = false;
    bool has_dropped_one = false;  // since he came near the player
  } pogo;

  void create() override;
  void step() override;
  void run_state() override;
  MoveTraits traits() const override { return traits_of_move(*this); }
  void decide_attack() override { boss_noise_do_attack(); }  // after a stun he does the stunt that he had chosen
  void end_round() override;
  int attack_max() const override { return 25; }
  void boss_hurt(double damage, obj_player& player) override;
  void player_hurt(double damage, obj_player& player) override;
  void boss_destroy(obj_player& player) override;
  void destroyed() override;
};

// How his stunts begin. The scripts of his moves have the names of their states.
void start_jump(obj_noisebossOLD& boss);
void spin(obj_noisebossOLD& boss, double speed, int next);  // `next`: see `after_spin`
void start_ride(obj_noisebossOLD& boss, int skateboard_turns);
void throw_bomb(obj_noisebossOLD& boss);
void kick_bomb(obj_noisebossOLD& boss);
void mount_pogo(obj_noisebossOLD& boss, bool with_bombs);
void start_jetpack(obj_noisebossOLD& boss, bool jumps_off);
void spin_jump(obj_noisebossOLD& boss, double speed);
