#pragma once
// The player's bullets, and what they do to enemies and blocks. Other things say themselves what a bullet does to them.

#include "enemies/framework/baddie.h"

// Flies the way its `scale_x` points. A shotgun's blast is one that stands still; the rolling rat takes one along.
struct obj_shotgunbullet : Instance {
  KIND(obj_shotgunbullet, Instance)
  TOUCHED_BY(obj_baddiecollisionbox)
  double spd = 25, spdh = 0;  // pixels a frame, ahead and upward
  bool shotgun = false;       // breaks shotgun blocks before it reaches them
  bool pistol = false;        // leaves a spent bullet behind
  bool vedir = false;         // moves with the rat `brickid`
  AnyRef brickid;

  void create() override;
  void step() override;
  virtual void touch(obj_baddiecollisionbox& box);
  void end_step() override;
  void destroyed() override;

 protected:
  virtual bool heeds_one_way() const { return true; }
};
