#pragma once
// What lies about and can be thrown. It hits enemies. Once it is destroyed it stays gone for the run.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// He grabs it like an enemy; from then on it follows his state and picture, and throws itself.
struct obj_junk : Thing {
  KIND(obj_junk, Thing)
  FIELDS(unpickable)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_baddiecollisionbox)
  bool grabbed = false;  // in his hands
  Ref<obj_player> playerid;
  bool thrown = false;  // breaks and kills until it lands
  bool unpickable = false;
  bool use_collision = true;

  obj_junk();
  void create() override;
  void room_start() override;
  void touch(obj_player& player);
  void touch(obj_baddiecollisionbox& box);
  void step() override;
  void destroyed() override;
  virtual bool spares(const obj_baddie&) const { return false; }  // in its flight

 private:
  void be_carried(obj_player& who);
  void be_handled(const obj_player& who);
  void be_struck(const obj_player& who);
  void fly(double across, double down);
};

// What the prankster throws in his fight does not hit himself.
struct obj_pepjunk : obj_junk {
  KIND(obj_pepjunk, obj_junk)
  FIELDS(noisethrow)
  bool noisethrow = false;
  obj_pepjunk();
  bool spares(const obj_baddie& enemy) const override;
};

// Who runs into it rolls on inside it.
struct obj_woodbarrel : obj_junk {
  KIND(obj_woodbarrel, obj_junk)
  TOUCHES(obj_player)
  obj_woodbarrel();
  void step() override;
  void touch(obj_player& player);
};

// A run breaks it, and two slices fall out.
struct obj_breakabletv : Thing {
  KIND(obj_breakabletv, Thing)
  TOUCHED_BY(obj_baddiecollisionbox)
  bool grabbed = false, thrown = false;

  obj_breakabletv();
  void room_start() override;
  void step() override;
  void touch(obj_baddiecollisionbox& box);
  void destroyed() override;

 private:
  void be_carried(const obj_player& who);
};

// The hand that floats over somebody or something to be grabbed. Over an enemy it goes as soon as he is.
struct obj_grabmarker : Instance {
  KIND(obj_grabmarker, Instance)
  Ref<Instance> ID;
  Point offset;                 // from its place
  bool while_it_walks = false;  // else it is hidden
  obj_grabmarker();
  void step() override;
};
