#pragma once
// The blow of the hen, which the player swings. What it does to each thing stands in transformations/hen_swing.cpp.

#include "engine/world.h"

struct obj_baddie;
struct obj_baddiecollisionbox;
struct obj_destructibles;
struct obj_electricpotato;
struct obj_mortblock;
struct obj_morthook;
struct obj_player;
struct obj_spike;

inline constexpr int swings_ahead = 0, swings_up = 90, swings_down = 270;  // the directions of a swing, in degrees

// The area that the hen strikes, for a moment. The player bounces up from what she strikes below him.
struct obj_morthitbox : Instance {
  KIND(obj_morthitbox, Instance)
  static void add_touches(Kind& kind);  // in hen_swing.cpp, which knows all of its partners
  void create() override;
  void aim(obj_player& player, int direction);
  void alarm(int) override { remove(*this); }
  void step() override;
  void touch(obj_destructibles& block);
  void touch(obj_mortblock& block);
  void touch(obj_electricpotato& potato);
  void touch(obj_spike&);
  void touch(obj_baddiecollisionbox& box);
  void touch(obj_morthook& hook);

 private:
  enum Alarms { ends };
  Ref<obj_player> playerid;        // the player who swings the hen
  void Duva_DownMovement() const;  // lets the player bounce up, if the hen struck below him
  void knock_out(obj_baddie& enemy);
};
