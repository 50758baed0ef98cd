#pragma once
// What strikes for the player at a distance. What it does to others than enemies is for them to say.

#include "enemies/framework/baddie.h"

// Flies to its `scale_x`, stands still in a shotgun's blast, or is glued to the rolling rat.
struct obj_shotgunbullet : Instance {
  KIND(obj_shotgunbullet, Instance)
  TOUCHED_BY(obj_baddiecollisionbox)
  double spd = 25, spdh = 0;  // ahead and upward
  bool shotgun = false;       // breaks shotgun blocks before it reaches them
  bool pistol = false;        // leaves its own remains
  bool vedir = false;         // glued to `brickid`
  AnyRef brickid;

  void create() override;
  void step() override;
  virtual void touch(obj_baddiecollisionbox& box);
  void end_step() override;
  void destroyed() override;

 protected:
  virtual bool heeds_one_way() const { return true; }
};
