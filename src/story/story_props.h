#pragma once
// Props of the stories. All but the actor stand in the tower of earlier plans (rooms/legacy/).

#include "engine/room.h"
#include "engine/world.h"

// A figure that only shows a picture, in a player's colours if it uses a palette.
struct obj_actor : Instance {
  KIND(obj_actor, Instance)
  FIELDS(use_palette, paletteselect, spr_palette)
  bool use_palette = false;
  int paletteselect = 1;
  Sprite spr_palette;
  Sprite spr_idle;  // the player's, if the figure stands in for one
  void draw() override;
};

// A player who touches the phone answers it. The jump key then starts pizza time.
struct obj_phonebooth : Instance {
  KIND(obj_phonebooth, Instance)
  obj_phonebooth();
  void step() override;
};

// Washes the hat that the player has found.
struct obj_laundrymachine : Instance {
  KIND(obj_laundrymachine, Instance)
  FIELDS(electricity)
  bool electricity = false;
  obj_laundrymachine();
  void step() override;
};

// Shuts the factory's gates on a player who walks through it, until he has sprayed paint over its eye.
struct obj_factorysensor : Instance {
  KIND(obj_factorysensor, Instance)
  void create() override;
  void step() override;

 private:
  bool closed = false;    // the gates are shut
  bool graffiti = false;  // the eye is painted over

  bool wants_gates_shut() const;
  void watch_gates();
  void be_sprayed();
};
