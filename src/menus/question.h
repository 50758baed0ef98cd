#pragma once
// A question over the rest of the screen, until the player has answered yes or no. The menus below it do nothing while
// an obj_question exists.

#include "engine/world.h"
#include "input/keys.h"

struct obj_question : Instance, Keys {
  KIND(obj_question, Instance)
  enum { agree, decline };
  int select = decline;  // the answer that is chosen now

  void step() override;
  virtual void yes() {}
  virtual void no() {}

 protected:
  void answer();
};
