#pragma once
// Enemies of earlier editions, with the sprites of today's. No code makes them, but a room may place them.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// A sausage. Put into a wall it does not die as others do, but jumps back to the player who held it last.
struct obj_weenieOLD : obj_baddie {
  KIND(obj_weenieOLD, obj_baddie)
  TOUCHES(Instance)
  void touch(Instance& other);
};

// A clown that hops low and fast. A player who touches it is thrown up.
struct obj_clownmatoOLD : obj_baddie {
  KIND(obj_clownmatoOLD, obj_baddie)
  TOUCHES(obj_player)
  void room_start() override { remove_if_beaten(); }
  void step() override;
  void end_step() override { scr_collide(); }
  void touch(obj_player& player);
  void destroyed() override;
};

// A sausage man who pays points by older rules: twice as many for each step of a combo.
struct obj_sausagemanOLD : obj_baddie {
  KIND(obj_sausagemanOLD, obj_baddie)
  FIELDS(cigar, shot, reset)
  bool cigar = false;
  bool flattened = false, shot = false;  // how he was killed
  bool reset = false;                    // he goes without remains and points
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

// A squire whose lance always hurts. He can be struck only while he is dazed (`stun`), and pays no points.
struct obj_weeniesquireOLD : obj_baddie {
  KIND(obj_weeniesquireOLD, obj_baddie)
  bool charges = false;  // he gallops at the player
  int chargebuffer = 0;  // frames until he can do so again

  void create() override;
  void run_state() override;
  void alarm(int which) override;
  void destroyed() override;

 private:
  void begin_charge();
  void gallop();
  void raise_dust();
  void crash();
  void lie_dazed(const obj_player& player);
};

// A mincer that releases a slime in every other attack. In the attacks between, it rams the player, or aims a gun that
// has nothing to shoot. Only a thrown enemy harms it.
struct obj_tankOLD : obj_baddie {
  KIND(obj_tankOLD, obj_baddie)
  TOUCHES(obj_player, obj_baddie)
  void run_state() override;
  Sprite stunned_look() const override;
  void touch(obj_player& player);
  void touch(obj_baddie& other);
  void destroyed() override;

 private:
  static constexpr int releases_one = states::wavestart;  // no enemy has this state otherwise
  bool releases_next_ = false;
  void attack_at_sight(const obj_player& player);
  void choose(const obj_player& player);
  void ram();
  void aim();
  void release();
};

// A pedal bin that goes through the motions of throwing, but throws nothing.
struct obj_trashOLD : obj_baddie {
  KIND(obj_trashOLD, obj_baddie)
  void run_state() override;
};
