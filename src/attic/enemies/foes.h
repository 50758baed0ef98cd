#pragma once
// Small enemies of earlier editions, with the sprites of today's. No code makes them, but a room may place them.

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

 private:
  void hop_on();
  void lie_stunned();
};

// A sausage man who pays points by older rules: twice as many for each step of a combo.
struct obj_sausagemanOLD : obj_baddie {
  KIND(obj_sausagemanOLD, obj_baddie)
  FIELDS(cigar, shot, reset)
  bool cigar = false;  // smokes, and has other colours
  bool shot = false;   // a shot kills him: his body flies far
  bool reset = false;  // he goes without remains and points
  bool smokes() const { return cigar && in(states::idle, states::walk, states::turn, states::land); }
  void decide() override;
  void stomped() override { flattened = true; }
  void destroyed() override;
  void leave_remains() override;

 private:
  bool flattened = false;
  AnyRef cigarID;  // the smoke
};
// The smoke of a sausage man's cigar. It disappears while he is stunned.
struct obj_sausagemancigar : Instance {
  KIND(obj_sausagemancigar, Instance)
  Ref<obj_sausagemanOLD> ID;  // the smoker
  void create() override;
  void end_step() override;
};

// A pedal bin that goes through the motions of throwing, but throws nothing.
struct obj_trashOLD : obj_baddie {
  KIND(obj_trashOLD, obj_baddie)
  void run_state() override;
};
