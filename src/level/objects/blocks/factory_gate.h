#pragma once

#include "frame/solids.h"

// A gate. An obj_factorysensor closes it behind the player, and opens it when he comes back (story/story_props.h).
struct obj_factorygate : Instance {
  KIND(obj_factorygate, Instance)
  obj_factorygate();
  void open();
  void close();
  void step() override;

 private:
  enum { opened, opening, closing, closed } state = opened;
  Ref<obj_solid> blockinst;  // stops everybody while the gate is closed
  void bar_the_way();
};
