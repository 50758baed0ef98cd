// Two buttons of the older title screen. They only show whether they are selected, and nothing changes that.

#include "engine/world.h"
#include "sprites.h"

struct TitleButton : Instance {
  KIND(TitleButton, Instance)
  bool selected = false;
  void step() override {
    constexpr int still = 2;  // picture of a button that is not selected
    frame_speed = selected ? 0.35 : 0;
    if (!selected) frame = still;
  }
};
DEFINE_KIND(TitleButton)

struct obj_retry : TitleButton {
  KIND(obj_retry, TitleButton)
  obj_retry() { sprite = spr_retry; selected = true; }
};
DEFINE_KIND(obj_retry)

struct obj_exit : TitleButton {
  KIND(obj_exit, TitleButton)
  obj_exit() { sprite = spr_exit; }
};
DEFINE_KIND(obj_exit)
