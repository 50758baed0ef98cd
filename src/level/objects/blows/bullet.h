#pragma once
// The player's bullets, and what they do to enemies and blocks. What a bullet does to other things stands in their own
// classes.

#include "enemies/framework/baddie.h"

// Flies the way its `scale_x` points. A shotgun's blast is one that stands still. The rider's rat takes one along,
// invisible, as its blow.
struct obj_shotgunbullet : Instance {
  KIND(obj_shotgunbullet, Instance)
  TOUCHED_BY(obj_baddiecollisionbox)
  double spd = 25, spdh = 0;  // pixels a frame, ahead and upward
  bool shotgun = false;       // breaks shotgun blocks ahead and above, at the end of this frame's flight
  bool pistol = false;        // leaves a spent bullet behind
  bool vedir = false;         // is the blow of the rat `brickid`, and ends with it
  AnyRef brickid;

  void create() override;
  void step() override;
  virtual void touch(obj_baddiecollisionbox& box);
  void end_step() override;
  void destroyed() override;

 protected:
  virtual bool heeds_one_way() const { return true; }  // leaves it to one-way blocks whether they break
};
