#pragma once
// Explosions. What they do to the player stands in player/core/contacts.cpp, and to blocks in their own classes.

#include "enemies/framework/baddie.h"
#include "player/moveset/taunt.h"

// An explosion strikes as long as it shows fire. Then it is smoke: its mask is spr_masknull, and touches nothing.
struct Blast : Instance {
  KIND(Blast, Instance)
  void create() override;
  void room_start() override { remove(*this); }  // no room begins with an explosion
  void step() override;
  void animation_end() override { destroy(*this); }
  virtual bool is_heard() const { return true; }  // whether its bang is played
  void burn_like_dynamite();                      // shows another picture, with a shorter fire

 private:
  int last_picture_with_fire = 9;
};

// Throws the player sideways or up, and kills enemies.
struct obj_bombexplosion : Blast {
  KIND(obj_bombexplosion, Blast)
  TOUCHED_BY(obj_baddiecollisionbox)
  bool is_heard() const override { return !outside_view(); }
  void touch(obj_baddiecollisionbox& box);
};
// The explosion of a crash or of a burst block. It strikes enemies and spares the player.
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
  bool baddie = false;  // comes from a bomb that an enemy has thrown
  void touch(obj_baddiecollisionbox& box);
  void touch(obj_parryhitbox& parry) { parry.parry(*this); }
};

// Sets off a player who has become a bomb.
void blow_up(obj_player& player);
