#pragma once
// Enemies that attack from afar. Their rows say what each of them throws, when and how.

#include "enemies/framework/baddie.h"

struct obj_bazooka;

struct obj_pizzagoblin : obj_baddie {
  KIND(obj_pizzagoblin, obj_baddie)
  void let_go() override;
};
struct obj_canongoblin : obj_baddie {
  KIND(obj_canongoblin, obj_baddie)
  void let_go() override;
};
struct obj_noisegoblin : obj_baddie {
  KIND(obj_noisegoblin, obj_baddie)
  void decide() override;
};
struct obj_kentukykenny : obj_baddie {
  KIND(obj_kentukykenny, obj_baddie)
};
struct obj_kentukylenny : obj_baddie {
  KIND(obj_kentukylenny, obj_baddie)
  void let_go() override;
};
struct obj_pizzard : obj_baddie {
  KIND(obj_pizzard, obj_baddie)
};
struct obj_rancher : obj_baddie {
  KIND(obj_rancher, obj_baddie)
};
struct obj_miniufo_grounded : obj_baddie {
  KIND(obj_miniufo_grounded, obj_baddie)
  void run_state() override;
};
struct obj_pepgoblin : obj_baddie {
  KIND(obj_pepgoblin, obj_baddie)
  int kickbuffer = 0;  // frames for which it is still invincible after a kick that has hit
  void let_go() override;
  void decide() override;
};
struct obj_swedishmonkey : obj_baddie {
  KIND(obj_swedishmonkey, obj_baddie)
  void let_go() override;
};
struct obj_spitcheese : obj_baddie {
  KIND(obj_spitcheese, obj_baddie)
};

// Fires missiles, one at a time.
struct obj_bazookabaddie : obj_baddie {
  KIND(obj_bazookabaddie, obj_baddie)
  Ref<obj_bazooka> bazookaID;
  bool attacks(const obj_player& player) const override;
  void let_go() override;
  void leave_remains() override;
};
