#pragma once
// The priest ends the form of a player who touches him.

#include "player/core/player.h"
#include "transformations/circling.h"

struct obj_priest : Instance {
  KIND(obj_priest, Instance)
  FIELDS(collect, escape)
  TOUCHES(obj_player)
  bool collect = true;  // the first blessing of a run gives points
  bool escape = false;  // the first blessing of each lap gives them again
  obj_priest();
  void touch(obj_player& player);

 private:
  void pray_for(const obj_player& player);
  void pay(const obj_player& player, int lost_form);
};

// A priest who circles round his place, and gives no points.
struct obj_priesthazard : obj_priest, Circling {
  KIND(obj_priesthazard, obj_priest)
  FIELDS(len, angle_dir, angle_spd)
  obj_priesthazard() { collect = false; }
  void step() override { circle(*this); }
};

// Flies to the blessed player, hovers over him for 50 frames, and leaves.
struct obj_priestangel : Instance {
  KIND(obj_priestangel, Instance)
  Ref<obj_priest> priestID;
  Ref<obj_player> playerid;
  obj_priestangel();
  void alarm(int which) override;
  void step() override;

 private:
  enum Alarms { hover_ends };
  enum Phase { comes, hovers, leaves } state = comes;
  void fly_to(const obj_player& player);
  void fly_off();
};
