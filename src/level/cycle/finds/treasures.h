#pragma once
// Finds that the player holds up over his head before he pockets them.

#include <functional>

#include "level/cycle/finds/pickup.h"

struct HeldUp : Pickup {
  KIND(HeldUp, Pickup)
  enum Alarms { pose_ends };
  void alarm(int) override { end_pose(); }
  void end_step() override;
  void room_end() override;
  void draw() override;

 protected:
  bool got = false;  // has been taken
  void touched_by(obj_player& player) override;
  virtual void found() {}  // as it is taken

 private:
  Ref<obj_player> playerid;  // the player who holds it
  void end_pose();
};

// The treasure, one in every level; `frame` is that level's picture.
struct obj_treasure : HeldUp {
  KIND(obj_treasure, HeldUp)
  obj_treasure();
  void found() override;
  void destroyed() override;
};

// The giant key, which the cheese dragon leaves behind in its last form.
struct obj_giantkey : HeldUp {
  KIND(obj_giantkey, HeldUp)
  obj_giantkey();
  void found() override;
};

// The blot under the player in a treasure's bright room.
struct obj_treasureshadow : Instance {
  KIND(obj_treasureshadow, Instance)
  FIELDS(playerid)
  Kind* playerid = &obj_player1::kind;  // the kind of player under whom it lies
  obj_treasureshadow();
  void end_step() override;
};

// A find in the tower, taken by a player who stands in front of it.
struct obj_hubtreasure : HeldUp {
  KIND(obj_hubtreasure, HeldUp)
  FIELDS(spr_got)
  std::function<void()> got_func;  // called once it is held
  Sprite spr_got;                  // its picture once it is held; unset: the same as before
  void touched_by(obj_player& player) override;
  void found() override;
};
// A step of a side story. Each is a row in treasures.cpp, and lies there once the step before it is done.
struct FlagTreasure : obj_hubtreasure {
  KIND(FlagTreasure, obj_hubtreasure)
  void create() override;
};
struct obj_papertreasure : FlagTreasure { KIND(obj_papertreasure, FlagTreasure) };
struct obj_burgertreasure : FlagTreasure { KIND(obj_burgertreasure, FlagTreasure) };
struct obj_bottletreasure : FlagTreasure { KIND(obj_bottletreasure, FlagTreasure) };
struct obj_hattreasure : FlagTreasure { KIND(obj_hattreasure, FlagTreasure) };
struct obj_gasolinetreasure : FlagTreasure { KIND(obj_gasolinetreasure, FlagTreasure) };
struct obj_graffititreasure : FlagTreasure { KIND(obj_graffititreasure, FlagTreasure) };
struct obj_beertreasure : FlagTreasure { KIND(obj_beertreasure, FlagTreasure) };
