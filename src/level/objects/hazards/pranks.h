#pragma once
// Traps that the prankster has laid. He springs them when the player is within 200 pixels, and makes off.

#include "level/objects/hazards/haystack.h"
#include "player/core/player.h"

// The prankster in a balloon, from which he throws a match.
struct obj_noisehotair : Instance {
  KIND(obj_noisehotair, Instance)
  obj_noisehotair();
  void step() override;

 private:
  enum { waits, throws, goingup } phase = waits;
  void throw_match();
};
// The match, which lights a haystack.
struct obj_noisematch : Thing {
  KIND(obj_noisematch, Thing)
  TOUCHES(obj_haystack)
  obj_noisematch();
  void step() override;
  void touch(obj_haystack& hay);
};

// The prankster behind a rock, which he pushes over an edge.
struct obj_noisetrap_rock : Thing {
  KIND(obj_noisetrap_rock, Thing)
  obj_noisetrap_rock();
  void step() override;
  void draw() override;  // in the prankster's colours as a guard, as in his other traps

 private:
  enum { waits, pushing, jumpaway } phase = waits;
  void wait_and_push();
  void jump_away();
};
// The rock itself. It stuns a player on whom it falls, but only once.
struct obj_noiserock : Thing {
  KIND(obj_noiserock, Thing)
  TOUCHES(obj_player)
  obj_noiserock();
  void step() override;
  void touch(obj_player& player);
  bool is_over_edge() const { return phase != rests; }

 private:
  enum { rests, falling, hit } phase = rests;
};

// Dynamite, which a rolling boulder sets off.
struct obj_noisedynamite : Instance {
  KIND(obj_noisedynamite, Instance)
  obj_noisedynamite();
  bool explode();  // false: it is exploding already
  void step() override;
};
