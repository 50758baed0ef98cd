#pragma once

#include "enemies/framework/baddie.h"
#include "player/moveset/taunt.h"

// What has gone off. It strikes as long as it is fire; then it is smoke, and its mask is spr_masknull.
struct Blast : Instance {
  KIND(Blast, Instance)
  void create() override;
  virtual bool is_heard() const { return true; }
  void room_start() override { remove(*this); }
  void step() override;
  void animation_end() override { destroy(*this); }
};

// Throws the player sideways or up, kills enemies, breaks blocks.
struct obj_bombexplosion : Blast {
  KIND(obj_bombexplosion, Blast)
  TOUCHED_BY(obj_baddiecollisionbox)
  bool is_heard() const override { return !outside_view(); }
  void touch(obj_baddiecollisionbox& box);
};
// Of crashes and burst blocks: it is on the player's side.
struct obj_playerexplosion : Blast {
  KIND(obj_playerexplosion, Blast)
  TOUCHED_BY(obj_baddiecollisionbox)
  void create() override;
  void touch(obj_baddiecollisionbox& box);
};

// Hurts the player, and kills enemies.
struct obj_canonexplosion : Blast {
  KIND(obj_canonexplosion, Blast)
  TOUCHED_BY(obj_baddiecollisionbox, obj_parryhitbox)
  bool rat = true;      // breaks rat blocks
  bool baddie = false;  // of a bomb that an enemy has thrown
  void touch(obj_baddiecollisionbox& box);
  void touch(obj_parryhitbox& parry) { parry.parry(*this); }
};

// The bomb that he is goes off.
void blow_up(obj_player& player);
