#pragma once
// With the hen on his hat he jumps twice, and swings her at whatever is in the way (strikes.h).

#include "frame/solids.h"
#include "level/objects/toys/prizes.h"
#include "player/core/followers.h"
#include "player/core/player.h"

bool has_hen(const obj_player& player);

// Waits to be picked up, from any state.
struct obj_duva : Thing {
  KIND(obj_duva, Thing)
  TOUCHES(obj_player)
  obj_duva();
  void step() override;
  void touch(obj_player& player);
};

// She hops out of it whenever he comes by without her.
struct obj_well : Instance {
  KIND(obj_well, Instance)
  TOUCHES(obj_player1)
  Ref<obj_duva> ID;
  obj_well();
  void touch(obj_player1& player);
};

// A corn cob, and a wall until he walks into it with her: she would rather have the cob.
struct obj_mortgrain : obj_solid {
  KIND(obj_mortgrain, obj_solid)
  obj_mortgrain();
  void room_start() override;
  void step() override;
};

// A swing that meets it pulls him there and flings him on.
struct obj_morthook : Instance {
  KIND(obj_morthook, Instance)
  obj_morthook();
  void step() override;
};

struct obj_chickenfollow : obj_followcharacter {
  KIND(obj_chickenfollow, obj_followcharacter)
  obj_chickenfollow();
  void end_step() override;
};

// An egg with legs. What hatches only walks behind him.
struct obj_chickenpickup : obj_alienpickup {
  KIND(obj_chickenpickup, obj_alienpickup)
  obj_chickenpickup();
};

// A hen who follows. She removes herself at once, so nobody sees more than a flash.
struct obj_mortfollow : obj_followcharacter {
  KIND(obj_mortfollow, obj_followcharacter)
  void create() override;
  void end_step() override { remove(*this); }
};
