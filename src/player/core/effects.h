#pragma once
// Effects that belong to a player: around him, or under his feet.
//
//   make<obj_speedlines>(x, y).playerid = this;

#include "frame/marks.h"

struct obj_player;

// Stays with a player, and ends when he does something else.
struct PlayerEffect : Instance {
  KIND(PlayerEffect, Instance)
  Ref<obj_player> playerid;
  AnyRef faces_like;  // takes this one's facing, not the player's

  void create() override;
  void step() override;
  void animation_end() override;

 private:
  const struct Following* how_ = nullptr;
};
#define PLAYER_EFFECTS(E)                                                                                  \
  E(obj_speedlines) E(obj_angrycloud) E(obj_superslameffect) E(obj_grindeffect) E(obj_chainsaweffect)       \
  E(obj_taunteffect) E(obj_crazyruneffect) E(obj_crazyrunothereffect)
#define E(name) struct name : PlayerEffect { KIND(name, PlayerEffect) };
PLAYER_EFFECTS(E)
#undef E

struct obj_chargeeffect : PlayerEffect {
  KIND(obj_chargeeffect, PlayerEffect)
  void step() override;
};
struct obj_speedlinesup : PlayerEffect {
  KIND(obj_speedlinesup, PlayerEffect)
  void create() override;
  void step() override;
};

// A faint copy that trembles around a furious player in a fight. obj_drawcontroller draws it.
struct obj_heatafterimage : Instance {
  KIND(obj_heatafterimage, Instance)
  bool is_visible = false;
  double Hspeed = 0, Vspeed = 0;
  void create() override;
  void alarm(int which) override;
  void end_step() override;
  void draw() override {}
};

// ---- What rooms place --------------------------------------------------------------------------

// Snow or sand that flies up under the player's feet. The first one of a kind stays for the whole level.
struct Footsteps : Instance, PartOfRun {
  KIND(Footsteps, Instance)
  void create() override;
  void step() override;
};
struct obj_snowparticle : Footsteps {
  KIND(obj_snowparticle, Footsteps)
};
struct obj_sandparticle : Footsteps {
  KIND(obj_sandparticle, Footsteps)
};
struct obj_beachsandparticle : Footsteps {
  KIND(obj_beachsandparticle, Footsteps)
  void step() override;
};
// Marks a place of a beach where no sand flies up.
struct obj_nosand : Instance {
  KIND(obj_nosand, Instance)
  obj_nosand();
};
struct obj_planetparticle : Footsteps {
  KIND(obj_planetparticle, Footsteps)
};
