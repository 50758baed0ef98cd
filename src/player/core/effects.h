#pragma once
// Effects around a player, which move with him.
//
//   make<obj_speedlines>(x, y).playerid = this;

#include "player/core/player.h"

// An effect that stays with a player, and ends when he does something else.
struct PlayerEffect : Instance {
  KIND(PlayerEffect, Instance)
  Ref<obj_player> playerid;
  AnyRef faces_like;  // the thing whose facing it takes; if there is none, the player's

  void create() override;
  void step() override;
  void animation_end() override;

 private:
  const struct EffectRule* own_rule = nullptr;  // its kind's row in the table of effects.cpp
};

// Makes an effect that stays with the player, unless the one before (`last`) is still there.
//   keep_effect<obj_chargeeffect>(player, player.chargeeffectid);
template <class Effect>
void keep_effect(obj_player& player, AnyRef& last) {
  if (last) return;
  auto& effect = make<Effect>(player.x, player.y);
  effect.playerid = player;
  last = effect;
}

bool is_mad(const obj_player& player);  // after many kills in a row, on foot: an obj_angrycloud is around him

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
  enum Alarms { begins_to_fade };
  void create() override;
  void step() override;
};
