#pragma once
// Blocks that only one weapon, one form or a blow from one side breaks.

#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/strong_blocks.h"
#include "player/moveset/dynamite.h"

// Breaks only under a blow from its open side. Its closed half is a separate solid; the open half stops nobody.
struct obj_onewaybigblock : obj_destructibles {
  KIND(obj_onewaybigblock, obj_destructibles)
  obj_onewaybigblock();
  void create() override;
  void clear_away() override;
  bool open_to(const Instance& by) const override;
  bool breaks_at_touch_of(const Instance& by) const override;

 private:
  Ref<obj_solid> solid_inst;  // the closed half
};

// ---- For one form or weapon --------------------------------------------------------------------

// Broken by bombs and dynamite. A player who has become a bomb explodes at it.
struct obj_bombblock : StrongBlock {
  KIND(obj_bombblock, StrongBlock)
  TOUCHED_BY(obj_dynamiteexplosion)
  obj_bombblock();
  void react_to(obj_player& player) override;
  bool breaks_at_touch_of(const Instance& by) const override {
    return by.is<obj_bombexplosion>() || by.is<obj_dynamiteexplosion>();
  }
};
// Broken by a player in a ball of cheese who rolls into its side.
struct obj_cheeseballblock : StrongBlock {
  KIND(obj_cheeseballblock, StrongBlock)
  obj_cheeseballblock();
  bool breaks_ahead_of(const obj_player& player) const override;
  bool breaks_at_touch_of(const Instance&) const override { return false; }
};
// Broken by a player in a barrel who rolls into its side.
struct obj_barrelblock : StrongBlock {
  KIND(obj_barrelblock, StrongBlock)
  obj_barrelblock();
  bool breaks_ahead_of(const obj_player& player) const override;
  bool breaks_at_touch_of(const Instance&) const override { return false; }
};
// Broken by a ghost that has become hot on three pads.
struct obj_ghostblock : StrongBlock {
  KIND(obj_ghostblock, StrongBlock)
  obj_ghostblock();
  bool breaks_ahead_of(const obj_player& player) const override;
  void shatter() override;
};
// Broken by a swing of the hen (transformations/hen_swing.cpp).
struct obj_mortblock : Breakable {
  KIND(obj_mortblock, Breakable)
  obj_mortblock();
  void shatter() override;
};
// Broken by the player's bullets.
struct obj_shotgunblock : StrongBlock {
  KIND(obj_shotgunblock, StrongBlock)
  obj_shotgunblock();
  bool breaks_at_touch_of(const Instance& by) const override {
    return by.is<obj_shotgunbullet>() || StrongBlock::breaks_at_touch_of(by);
  }
};
// Broken by enemies, balls and junk that are thrown at it (`break_enemy_blocks`), and by a player who is stuck in it.
struct obj_enemyblock : Breakable {
  KIND(obj_enemyblock, Breakable)
  obj_enemyblock();
  bool breaks_at_touch_of(const Instance& by) const override { return by.is<obj_player>(); }
};
// Broken by bombs, bullets and blows.
struct obj_glassblock : Breakable {
  KIND(obj_glassblock, Breakable)
  obj_glassblock();
  void shatter() override;
  bool breaks_at_touch_of(const Instance& by) const override {
    return by.is<obj_bombexplosion>() || by.is<obj_shotgunbullet>() || by.is<obj_swordhitbox>();
  }
};
