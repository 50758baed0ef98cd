#pragma once
// Blocks that only the strongest moves break.

#include "level/objects/blocks/blocks.h"
#include "level/objects/blocks/secret_blocks.h"

// Breaks before the player reaches it, so that it does not stop a move that is strong enough.
struct StrongBlock : Breakable {
  KIND(StrongBlock, Breakable)
  virtual void react_to(obj_player& player);  // runs in every frame in which the player is beside it or will reach it
  virtual bool breaks_ahead_of(const obj_player&) const { return false; }  // asked by `react_to`
  bool breaks_at_touch_of(const Instance& by) const override;

 protected:
  void quake() const;  // shakes the view and the player's pad
  void bang() const;   // shows a bang in the block's middle, and quakes
  bool is_in_the_way_of(const obj_player& player) const;
  bool is_beside(const obj_player& player) const;
  bool is_under(const obj_player& player) const;

 private:
  int playerindex = 0;  // the pad that rumbles when it breaks
};
void break_strong_blocks(obj_player& player);  // lets all those near the player react to him

// Broken by a run at mach 3, a fall from high up, and the like.
struct obj_metalblock : StrongBlock {
  KIND(obj_metalblock, StrongBlock)
  obj_metalblock();
  void room_start() override;
  bool breaks_ahead_of(const obj_player& player) const override;
  void shatter() override;
};
// Metal in front of a secret.
struct obj_secretmetalblock : obj_metalblock, SecretWall {
  KIND(obj_secretmetalblock, obj_metalblock)
  FIELDS(particlespr, targettiles)
  obj_secretmetalblock();
  void room_start() override { Breakable::room_start(); }  // unlike plain metal, it stands on all laps
  Sprite crumbs(Sprite usual) const override { return particlespr ? particlespr : usual; }
  void shatter() override;
  void clear_away() override { open_wall(*this, targettiles); }
};
// Broken by a rocket, a hookshot and a knight who slides into it or comes down on it.
struct obj_hotmetalblock : StrongBlock {
  KIND(obj_hotmetalblock, StrongBlock)
  obj_hotmetalblock();
  bool breaks_ahead_of(const obj_player& player) const override;
  void shatter() override;
};
// Broken only by a run at mach 3 and more than 16 pixels a frame.
struct obj_marbleblock : StrongBlock {
  KIND(obj_marbleblock, StrongBlock)
  obj_marbleblock();
  bool breaks_ahead_of(const obj_player& player) const override;
  bool breaks_at_touch_of(const Instance&) const override { return false; }
  void shatter() override;
};
