#pragma once
// The player's bullets, and what they do to enemies and blocks. What a bullet does to other things stands in their own
// classes.

#include "enemies/framework/baddie.h"

// Flies the way its `scale_x` points. A shotgun's blast is a bullet that stands still.
struct obj_shotgunbullet : Instance {
  KIND(obj_shotgunbullet, Instance)
  TOUCHED_BY(obj_baddiecollisionbox)
  double spd = 25;       // pixels a frame, ahead
  double spdh = 0;       // pixels a frame, upward
  bool shotgun = false;  // a pellet: breaks shotgun blocks before it touches them
  bool pistol = false;   // leaves a spent bullet behind
  int smoke_behind = 0;  // pixels behind it at which its smoke rises in the end

  void create() override;
  void step() override;
  virtual void touch(obj_baddiecollisionbox& box);
  void destroyed() override;

 protected:
  virtual bool heeds_one_way() const { return true; }  // breaks a one-way block from its open side only
  void strike_ahead();

 private:
  double stride() const;  // pixels to the right in a frame
  bool hits_wall(double ahead) const;
};
