#pragma once

#include "frame/solids.h"

// A gate that an obj_factorysensor opens and closes.
struct obj_factorygate : Instance {
  KIND(obj_factorygate, Instance)
  enum { rests, works } state = rests;  // works: it is opening or closing
  obj_factorygate();
  void open();
  void close();
  void step() override;

 private:
  bool is_open_ = true;
  Ref<obj_solid> blockinst;  // stops everybody while the gate is closed
  void begin(Sprite animation);
  void bar_the_way();
};
