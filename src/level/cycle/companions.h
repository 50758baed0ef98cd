#pragma once
// Whom the player sets free or picks up, and who then walks along.

#include "player/core/followers.h"

struct obj_pizzakinparent : obj_followcharacter {
  KIND(obj_pizzakinparent, obj_followcharacter)
};
struct obj_pizzakinshroom : obj_pizzakinparent {
  KIND(obj_pizzakinshroom, obj_pizzakinparent)
};
struct obj_pizzakincheese : obj_pizzakinparent {
  KIND(obj_pizzakincheese, obj_pizzakinparent)
};
struct obj_pizzakintomato : obj_pizzakinparent {
  KIND(obj_pizzakintomato, obj_pizzakinparent)
};
struct obj_pizzakinsausage : obj_pizzakinparent {
  KIND(obj_pizzakinsausage, obj_pizzakinparent)
};
struct obj_pizzakinpineapple : obj_pizzakinparent {
  KIND(obj_pizzakinpineapple, obj_pizzakinparent)
};

// Follows, and pays `minus` points at a time as long as its `value` lasts.
struct obj_ratfairy : Instance {
  KIND(obj_ratfairy, Instance)
  int minus = 0, value = 0;
};

struct obj_keyfollow : obj_followcharacter {
  KIND(obj_keyfollow, obj_followcharacter)
};

// The tower's people, saved in the final escape.
struct obj_exitfollower : obj_followcharacter {
  KIND(obj_exitfollower, obj_followcharacter)
};
struct obj_exitfollowercollect : Instance {
  KIND(obj_exitfollowercollect, Instance)
  Sprite walkspr, idlespr;
  std::string_view voice;  // the event of what it says once it is free
};
struct obj_vigilantefollower : obj_exitfollowercollect {
  KIND(obj_vigilantefollower, obj_exitfollowercollect)
  obj_vigilantefollower();
};

// The janitor, who can be thrown.
struct obj_divovu : Thing {
  KIND(obj_divovu, Thing)
  bool thrown = false;
};
