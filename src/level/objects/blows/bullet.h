#pragma once
// The player's bullets, and what they do to enemies and blocks. What a bullet does to other things stands in their own
// classes.

#include "enemies/framework/baddie.h"

// Flies the way its `scale_x` points. A shotgun's blast is a bullet that stands still. The blow of the rider's rat is
// an invisible one, which goes where the rat goes.
struct obj_shotgunbullet : Instance {
  KIND(obj_shotgunbullet, Instance)
  TOUCHED_BY(obj_baddiecollisionbox)
  double spd = 25;       // pixels a frame, ahead
  double spdh = 0;       // pixels a frame, upward
  bool shotgun = false;  // a pellet: also breaks shotgun blocks above it
  bool pistol = false;   // leaves a spent bullet behind
  bool vedir = false;    // the blow of the rat `brickid`, with which it ends
  AnyRef brickid;

  void create() override;
  void step() override;
  virtual void touch(obj_baddiecollisionbox& box);
  void end_step() override;
  void destroyed() override;

 protected:
  virtual bool heeds_one_way() const { return true; }  // leaves it to one-way blocks whether they break
};
