#pragma once
// Finds that the player holds up over his head before he pockets them.

#include <functional>

#include "level/cycle/finds/pickup.h"

struct HeldUp : Pickup {
  KIND(HeldUp, Pickup)
  Ref<obj_player> playerid;  // the player who holds it
  bool got = false;
  void alarm(int which) override;
  void end_step() override;
  void room_end() override;
  void draw() override;

 protected:
  void touched_by(obj_player& player) override;
  virtual void found() {}
};

// The treasure, one in every level; `frame` is that level's picture.
struct obj_treasure : HeldUp {
  KIND(obj_treasure, HeldUp)
  obj_treasure();
  void found() override;
  void destroyed() override;
};

struct obj_giantkey : HeldUp {
  KIND(obj_giantkey, HeldUp)
  obj_giantkey();
  void found() override;
};

// A find in the tower, taken by a player who stands in front of it.
struct obj_hubtreasure : HeldUp {
  KIND(obj_hubtreasure, HeldUp)
  FIELDS(spr_got)
  std::function<void()> got_func;
  Sprite spr_got;  // its picture once it is held; unset: the same as before
  void touched_by(obj_player& player) override;
  void found() override;
};
struct obj_papertreasure : obj_hubtreasure {
  KIND(obj_papertreasure, obj_hubtreasure)
  void create() override;
};
struct obj_burgertreasure : obj_hubtreasure {
  KIND(obj_burgertreasure, obj_hubtreasure)
  void create() override;
};
// Steps of side stories: each lies there once the step before it is done.
struct FlagTreasure : obj_hubtreasure {
  KIND(FlagTreasure, obj_hubtreasure)
  void create() override;
};
#define FLAG_TREASURES(T) \
  T(obj_bottletreasure) T(obj_hattreasure) T(obj_gasolinetreasure) T(obj_graffititreasure) T(obj_beertreasure)
#define T(name) \
  struct name : FlagTreasure { KIND(name, FlagTreasure) };
FLAG_TREASURES(T)
#undef T

// The blot under the player in a treasure's bright room.
struct obj_treasureshadow : Instance {
  KIND(obj_treasureshadow, Instance)
  FIELDS(playerid)
  Kind* playerid = &obj_player1::kind;  // the kind of player under whom it lies
  obj_treasureshadow();
  void end_step() override;
};
