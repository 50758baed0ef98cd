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
  AnyRef faces_like;  // the thing whose facing it takes; if there is none, the player's

  void create() override;
  void step() override;
  void animation_end() override;

 private:
  const struct EffectRule* rule_ = nullptr;  // its kind's row in the table of effects.cpp
};
// Each of these shows the picture with its own name: spr_speedlines for obj_speedlines.
struct obj_speedlines : PlayerEffect { KIND(obj_speedlines, PlayerEffect) };
struct obj_angrycloud : PlayerEffect { KIND(obj_angrycloud, PlayerEffect) };
struct obj_superslameffect : PlayerEffect { KIND(obj_superslameffect, PlayerEffect) };
struct obj_grindeffect : PlayerEffect { KIND(obj_grindeffect, PlayerEffect) };
struct obj_chainsaweffect : PlayerEffect { KIND(obj_chainsaweffect, PlayerEffect) };
struct obj_taunteffect : PlayerEffect { KIND(obj_taunteffect, PlayerEffect) };
struct obj_crazyruneffect : PlayerEffect { KIND(obj_crazyruneffect, PlayerEffect) };
struct obj_crazyrunothereffect : PlayerEffect { KIND(obj_crazyrunothereffect, PlayerEffect) };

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
  bool is_visible = false;        // the player was furious when it last changed its drift
  double Hspeed = 0, Vspeed = 0;  // of the drift, in pixels a frame
  void create() override;
  void alarm(int which) override;
  void end_step() override;
  void draw() override {}
};
