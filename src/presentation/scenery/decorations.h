#pragma once
// Things in rooms that are only there to be looked at.

#include "engine/room.h"

// The background of a hunt. While the monsters of the party level ("kidsparty") are after the player, its pattern fades
// in and out over the whole room.
struct obj_kidspartybg : Instance {
  KIND(obj_kidspartybg, Instance)
  void create() override;
  void step() override;
  void draw() override;

 private:
  double goal = 0;   // the opacity to which it fades
  double drift = 0;  // pixels by which the pattern has moved, besides following the view
};

// A row of water. It is as many cells wide as `scale_x` says.
struct obj_hubwater : Instance {
  KIND(obj_hubwater, Instance)
  void create() override;
  void draw() override;
};

// A street lamp. Its light flickers in pizza time.
struct obj_lampost : Instance {
  KIND(obj_lampost, Instance)
  void create() override;
  void step() override;
};
