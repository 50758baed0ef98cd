#pragma once
// Traps that the prankster has laid. He springs them when the player is within 200 pixels, and makes off.

#include "frame/thing.h"

struct obj_haystack;
struct obj_player;

// The prankster in a balloon, from which he drops a match.
struct obj_noisehotair : Instance {
  KIND(obj_noisehotair, Instance)
  bool goingup = false;  // it has dropped its match, and leaves
  obj_noisehotair();
  void step() override;

 private:
  void throw_match();
};
struct obj_noisematch : Thing {
  KIND(obj_noisematch, Thing)
  static void add_touches(Kind& kind);
  obj_noisematch();
  void step() override;
  void touch(obj_haystack& hay);
};

// The prankster behind a rock, which he pushes over an edge.
struct obj_noisetrap_rock : Thing {
  KIND(obj_noisetrap_rock, Thing)
  bool pushing = false;   // the player has come near
  bool jumpaway = false;  // the rock is over the edge, and the prankster leaves
  obj_noisetrap_rock();
  void step() override;

 private:
  void stand_by_rock();
  void jump_away();
};
struct obj_noiserock : Thing {
  KIND(obj_noiserock, Thing)
  static void add_touches(Kind& kind);
  bool falling = false;
  bool hit = false;  // it has stunned the player, which it does only once
  obj_noiserock();
  void step() override;
  void touch(obj_player& player);
};

// Dynamite, which a rolling boulder sets off.
struct obj_noisedynamite : Instance {
  KIND(obj_noisedynamite, Instance)
  obj_noisedynamite();
  bool explode();  // false: it is exploding already
  void step() override;
};
