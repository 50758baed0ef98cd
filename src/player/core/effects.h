#pragma once
// Effects around a player, which move with him.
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
  const struct Following* how_ = nullptr;  // its kind's row in the table: how it follows, and when it ends
};
// Each of these shows the picture with its own name: spr_speedlines for obj_speedlines.
#define PLAYER_EFFECTS(E)                                                                                  \
  E(obj_speedlines) E(obj_angrycloud) E(obj_superslameffect) E(obj_grindeffect) E(obj_chainsaweffect)       \
  E(obj_taunteffect) E(obj_crazyruneffect) E(obj_crazyrunothereffect)
#define E(name) struct name : PlayerEffect { KIND(name, PlayerEffect) };
PLAYER_EFFECTS(E)
#undef E

// The bow wave before a fast player.
struct obj_chargeeffect : PlayerEffect {
  KIND(obj_chargeeffect, PlayerEffect)
  void step() override;
};
// Lines that rise past a player who is thrown up, and fade when he falls.
struct obj_speedlinesup : PlayerEffect {
  KIND(obj_speedlinesup, PlayerEffect)
  void create() override;
  void step() override;
};

// A faint copy that trembles around a furious player in a fight. obj_drawcontroller draws it.
struct obj_heatafterimage : Instance {
  KIND(obj_heatafterimage, Instance)
  bool is_visible = false;        // the player was furious when it last trembled
  double Hspeed = 0, Vspeed = 0;  // of the trembling, in pixels a frame
  void create() override;
  void alarm(int which) override;
  void end_step() override;
  void draw() override {}
};
