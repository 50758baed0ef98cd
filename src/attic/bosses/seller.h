#pragma once
// The seller of boss doors as a boss. From the second round on, one of the older bosses fights for him, another one
// each round. The seller keeps away from the player. Once he is in a corner, he uses tricks to get away.

#include "attic/bosses/round_boss.h"
#include "player/core/player.h"

struct obj_mrstickboss : par_boss {
  KIND(obj_mrstickboss, par_boss)

  static constexpr int until_mockery = 300;  // frames
  int do_mockery_buffer = until_mockery;     // frames until he mocks a player who stays away
  int mockery_buffer = 0;                    // frames for which he still mocks the player
  int shield_buffer = 0;                     // frames for which he still hides behind his shield
  int cardboard_buffer = 0;                  // frames for which his cardboard figure stands in for him
  double target_x = 0;                       // place where a trick takes him
  bool warped = false;                       // his jump out of the room has taken him to its other side

  // The hat that carries him up, over to the other side, and down again
  enum { rises, hovers, sinks } helicopterstate = rises;
  double helicoptery = 0;  // height about which he hovers

  double far_side() const;  // x of the corner that is farther away

  void create() override;
  void run_state() override { run_move(*this); }
  MoveTraits traits() const override { return traits_of_move(*this); }
  void decide_attack() override;  // begins one of his tricks (seller_tricks.cpp)
  void turn_to_target() override {}
  void end_round() override;
  int attack_max() const override { return 40; }
  void boss_destroy(obj_player& player) override;
};

// The room gives these to its fight: they bring in the seller's helper when a round starts, and send him away when it
// ends.
void mrstick_start_round();
void mrstick_end_round();

// A cardboard figure of the seller. It falls when the player touches it, and leaves a spike.
struct obj_mrstickcardboard : Thing {
  KIND(obj_mrstickcardboard, Thing)
  TOUCHES(obj_player)
  void step() override { scr_collide(); }
  void touch(obj_player&) { destroy(*this); }
  void destroyed() override;
};
