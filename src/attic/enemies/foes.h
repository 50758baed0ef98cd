#pragma once
// Enemies of earlier editions, in borrowed looks. Nothing in the game makes them; a room may.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// Comes out of a wall where the player is.
struct obj_weenieOLD : obj_baddie {
  KIND(obj_weenieOLD, obj_baddie)
  TOUCHES(Instance)
  void touch(Instance& other);
};

// Hops low and fast, and is a spring to whoever touches it.
struct obj_clownmatoOLD : obj_baddie {
  KIND(obj_clownmatoOLD, obj_baddie)
  TOUCHES(obj_player)
  void room_start() override { stay_beaten(); }
  void step() override;
  void end_step() override { scr_collide(); }
  void touch(obj_player& player);
  void destroyed() override;
};

// Is paid for as it was then: double for each step of a combo.
struct obj_sausagemanOLD : obj_baddie {
  KIND(obj_sausagemanOLD, obj_baddie)
  FIELDS(cigar, shot, reset)
  bool cigar = false;
  bool flattened = false, shot = false;  // how he has come to his end
  bool reset = false;                    // he is only cleared away
  AnyRef cigarID;
  bool smokes() const { return cigar && in(states::idle, states::walk, states::turn, states::land); }
  void decide() override;
  void stomped() override { flattened = true; }
  void destroyed() override;
  void leave_remains() override;
};
struct obj_sausagemancigar : Instance {
  KIND(obj_sausagemancigar, Instance)
  Ref<obj_sausagemanOLD> ID;
  void create() override;
  void end_step() override;
};

// His lance always hurts, he can be struck only while he is dazed, and he pays nothing.
struct obj_weeniesquireOLD : obj_baddie {
  KIND(obj_weeniesquireOLD, obj_baddie)
  bool charges = false;
  int chargebuffer = 0;

  void create() override;
  void run_state() override;
  void alarm(int which) override;
  void destroyed() override;

 private:
  void gallop();
  void lie_dazed(const obj_player& player);
};

// The mincer rams and lets out a slime by turns, and only a thrown enemy harms it.
struct obj_tankOLD : obj_baddie {
  KIND(obj_tankOLD, obj_baddie)
  TOUCHES(obj_player, obj_baddie)
  void run_state() override;
  Sprite stunned_look() const override;
  void touch(obj_player& player);
  void touch(obj_baddie& other);
  void destroyed() override;

 private:
  static constexpr int releases_one = states::wavestart;
  bool releases_next_ = false;
  void choose(const obj_player& player);
  void ram();
  void release();
};

// The pedal bin heaves, and nothing comes.
struct obj_trashOLD : obj_baddie {
  KIND(obj_trashOLD, obj_baddie)
  void run_state() override;
};
