#pragma once
// A player with the hen on his hat can jump twice, and swings her at enemies and blocks (hen_blow.h).

#include "frame/solids.h"
#include "level/objects/toys/visitors.h"
#include "player/core/followers.h"
#include "player/core/player.h"

bool has_hen(const obj_player& player);
void lose_feathers(const obj_player& player, int feathers);  // feathers fly off the hen on his hat

// The hen on the ground. A player in almost any state picks her up by touching her.
struct obj_duva : Thing {
  KIND(obj_duva, Thing)
  TOUCHES(obj_player)
  obj_duva();
  void step() override;
  void touch(obj_player& player);
};

// The hen hops out of the well when a player without her touches it.
struct obj_well : Instance {
  KIND(obj_well, Instance)
  TOUCHES(obj_player1)
  obj_well();
  void touch(obj_player1& player);

 private:
  Ref<obj_duva> ID;  // the hen that has come out last
};

// A corn cob that blocks the way. When the player walks into it with the hen, she leaves him and eats it.
struct obj_mortgrain : obj_solid {
  KIND(obj_mortgrain, obj_solid)
  obj_mortgrain();
  void room_start() override;
  void step() override;
};

// A hook. A swing of the hen that hits it pulls the player there and flings him up.
struct obj_morthook : Instance {
  KIND(obj_morthook, Instance)
  obj_morthook();
  void step() override;
};

// The chicken that has hatched. It walks behind the player, and does nothing else.
struct obj_chickenfollow : obj_followcharacter {
  KIND(obj_chickenfollow, obj_followcharacter)
  obj_chickenfollow();
  void end_step() override;
};

// An egg with legs, from which the chicken hatches.
struct obj_chickenpickup : obj_alienpickup {
  KIND(obj_chickenpickup, obj_alienpickup)
  obj_chickenpickup();
};

// A hen that would follow the player, but removes herself at once. Only the flash of her coming is seen.
struct obj_mortfollow : obj_followcharacter {
  KIND(obj_mortfollow, obj_followcharacter)
  void create() override;
  void end_step() override { remove(*this); }
};
