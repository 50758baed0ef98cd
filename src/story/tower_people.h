/*
 * The types differ only in kind and base: two derive from Thing, the other six from Instance. They
 * add no fields or methods, so a change to either base reaches them directly.
 */
#pragma once
// Who hangs about in the tower until pizza time.

#include "frame/thing.h"

struct obj_gusbrickchase : Thing {
  KIND(obj_gusbrickchase, Thing)
};
struct obj_gusbrickfightball : Instance {
  KIND(obj_gusbrickfightball, Instance)
};
struct obj_gusbrickhurt : Instance {
  KIND(obj_gusbrickhurt, Instance)
};
struct obj_gusbrickhub : Instance {
  KIND(obj_gusbrickhub, Instance)
};
struct obj_dizirozadvengeful : Instance {
  KIND(obj_dizirozadvengeful, Instance)
};
struct obj_vigilanteunsure : Instance {
  KIND(obj_vigilanteunsure, Instance)
};
struct obj_noisevengeful : Instance {
  KIND(obj_noisevengeful, Instance)
};
struct obj_noisewashingmachinetower : Thing {
  KIND(obj_noisewashingmachinetower, Thing)
};
