#pragma once
// Things that lie about and can be thrown at enemies, and the hand that marks what can be grabbed. Junk that has been
// destroyed stays gone for the run.

#include "enemies/framework/baddie.h"
#include "player/core/player.h"

// The player grabs junk like an enemy. From then on it reads his state and picture in every frame, to know where he
// holds it and when he throws it.
struct obj_junk : Thing {
  KIND(obj_junk, Thing)
  FIELDS(unpickable)
  TOUCHES(obj_player)
  TOUCHED_BY(obj_baddiecollisionbox)
  bool grabbed = false;       // in the player's hands
  bool thrown = false;        // breaks blocks and hits enemies until it lands, even if a player catches it
  bool unpickable = false;    // cannot be grabbed
  bool use_collision = true;  // false: it flies through walls

  obj_junk();
  void create() override;
  void room_start() override;
  void touch(obj_player& player);
  void touch(obj_baddiecollisionbox& box);
  void step() override;
  void destroyed() override;
  virtual bool spares(const obj_baddie&) const { return false; }  // true: it does not hit this enemy

 private:
  Ref<obj_player> playerid;  // the player who grabbed it last
  void lie_or_fly();
  void be_carried(obj_player& holder);
  void be_held(const obj_player& holder);
  void be_thrown(const obj_player& thrower);
  void feel_blows();
  void fly(double across, double down);
};

// Junk of a boss fight. With `noisethrow`, the boss has thrown it, and it does not hit him.
struct obj_pepjunk : obj_junk {
  KIND(obj_pepjunk, obj_junk)
  FIELDS(noisethrow)
  bool noisethrow = false;
  obj_pepjunk();
  bool spares(const obj_baddie& enemy) const override;
};

// A wooden barrel. A player who runs into it rolls on inside.
struct obj_woodbarrel : obj_junk {
  KIND(obj_woodbarrel, obj_junk)
  TOUCHES(obj_player)
  obj_woodbarrel();
  void step() override;
  void touch(obj_player& player);
};

// The hand that floats over something to be grabbed. Over an enemy, it disappears as soon as the enemy is grabbed.
struct obj_grabmarker : Instance {
  KIND(obj_grabmarker, Instance)
  Ref<Instance> ID;             // the thing over which it floats
  Point offset;                 // pixels from the place of `ID`
  bool while_it_walks = false;  // shows only while the enemy walks
  obj_grabmarker();
  void step() override;
};
