#pragma once
// The priest takes any form off who touches him.

#include "player/core/player.h"

struct obj_priest : Instance {
  KIND(obj_priest, Instance)
  FIELDS(collect, escape)
  TOUCHES(obj_player)
  bool collect = true;  // his first blessing of a run pays
  bool escape = false;  // and once more in each lap
  obj_priest();
  void touch(obj_player& player);

 private:
  void pay(const obj_player& player, int form);
};

// Circles round his place, and pays nothing.
struct obj_priesthazard : obj_priest {
  KIND(obj_priesthazard, obj_priest)
  FIELDS(len, angle_dir, angle_spd)
  double len = 96;
  double angle_dir = 1, angle_spd = 2;  // degrees a frame, counter-clockwise
  obj_priesthazard() { collect = false; }
  void step() override;

 private:
  double turned_ = 0;
};

// Flies to who was blessed, hovers over him for 50 frames, and leaves.
struct obj_priestangel : Instance {
  KIND(obj_priestangel, Instance)
  Ref<obj_priest> priestID;
  Ref<obj_player> playerid;
  enum Phase { comes, hovers, leaves } state = comes;
  obj_priestangel();
  void alarm(int which) override;
  void step() override;
};
