#pragma once
// Enemies that attack from afar. Their rows in table.cpp say what each of them throws, when and how.

#include "enemies/framework/baddie.h"

struct obj_bazooka;

// A goblin that throws bombs.
struct obj_pizzagoblin : obj_baddie {
  KIND(obj_pizzagoblin, obj_baddie)
  void let_go() override;
};
// A goblin that wears a cannon.
struct obj_canongoblin : obj_baddie {
  KIND(obj_canongoblin, obj_baddie)
  void let_go() override;
};
// A goblin with a bow.
struct obj_noisegoblin : obj_baddie {
  KIND(obj_noisegoblin, obj_baddie)
  void decide() override;
};
// A drumstick. A player whom its fire hits breathes fire himself.
struct obj_kentukykenny : obj_baddie {
  KIND(obj_kentukykenny, obj_baddie)
};
// A drumstick in other colours, whose fire hurts.
struct obj_kentukylenny : obj_baddie {
  KIND(obj_kentukylenny, obj_baddie)
  void let_go() override;
};
// A wizard who throws lightning.
struct obj_pizzard : obj_baddie {
  KIND(obj_pizzard, obj_baddie)
};
// A sausage who shoots from the hip.
struct obj_rancher : obj_baddie {
  KIND(obj_rancher, obj_baddie)
};
// A visitor from space who has lost its saucer, and shoots.
struct obj_miniufo_grounded : obj_baddie {
  KIND(obj_miniufo_grounded, obj_baddie)
  void run_state() override;
};
// A goblin whose kick sends players rolling.
struct obj_pepgoblin : obj_baddie {
  KIND(obj_pepgoblin, obj_baddie)
  void let_go() override;
  void decide() override;

 private:
  int kickbuffer = 0;  // frames for which it is still invincible after a kick that has hit
};
// A monkey that drops banana peels behind its back.
struct obj_swedishmonkey : obj_baddie {
  KIND(obj_swedishmonkey, obj_baddie)
  void let_go() override;
};
// A blue cheese that spits spikes.
struct obj_spitcheese : obj_baddie {
  KIND(obj_spitcheese, obj_baddie)
};

// A pressure cooker that fires missiles, one at a time.
struct obj_bazookabaddie : obj_baddie {
  KIND(obj_bazookabaddie, obj_baddie)
  Ref<obj_bazooka> bazookaID;  // the missile that is under way
  bool attacks(const obj_player&) const override { return !bazookaID; }
  bool heeds_taunts() const override { return !bazookaID; }
  void let_go() override;
  void leave_remains() override;
};
