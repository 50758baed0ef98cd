#pragma once
// Aliens and their saucer.

#include "level/cycle/finds/pickup.h"

// A flying saucer. It takes off as soon as it is seen, once a lap.
struct obj_ufoexterior : Instance {
  KIND(obj_ufoexterior, Instance)
  obj_ufoexterior();
  void room_start() override;
  void step() override;

 private:
  double vsp = 0;       // pixels a frame, below 0 upwards
  int blur_effect = 0;  // frames, of which every third one leaves a blurred copy
};

// The alien whom the saucer has left behind, seen in the sky.
struct obj_alienbyebye : Instance {
  KIND(obj_alienbyebye, Instance)
  obj_alienbyebye();
  void draw() override;
  void animation_end() override { remove(*this); }
};

// An alien that turns into `content` when the player touches it.
struct obj_alienpickup : Pickup {
  KIND(obj_alienpickup, Pickup)
  FIELDS(content)
  Kind* content = nullptr;

  obj_alienpickup();
  std::string complaint() const override { return content ? "" : "has no content"; }
  void touched_by(obj_player&) override;
};
