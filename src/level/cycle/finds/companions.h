#pragma once
// Followers that the player sets free or picks up. Toppins have a header of their own.

#include "level/cycle/finds/pickup.h"
#include "player/core/followers.h"

// A follower that walks when it moves, strikes a pose when the player taunts, and is visible when he is.
struct Companion : obj_followcharacter {
  KIND(Companion, obj_followcharacter)
  Sprite introspr;  // a companion that starts with this picture plays it once on the spot before it joins
  Sprite panicspr;  // in place of `idlespr` in pizza time
  Sprite tauntspr;
  void room_start() override;
  void end_step() override;
  void animation_end() override { end_introduction(); }

 protected:
  bool introduces_itself() const { return introspr && sprite == introspr; }

 private:
  void end_introduction();
};

// The level's key. With another `sprite` it is a floor's key, and stays until that floor's door removes it.
struct obj_keyfollow : Companion {
  KIND(obj_keyfollow, Companion)
  obj_keyfollow();
  bool goes_on() const override;
  void step() override;
};

// A little alien from the desert of earlier plans.
struct obj_alienfollow : Companion {
  KIND(obj_alienfollow, Companion)
  obj_alienfollow();
};

// The janitor, who waits to be fetched.
struct obj_divovu : Thing {
  KIND(obj_divovu, Thing)
  TOUCHES(obj_player)
  obj_divovu();
  void room_start() override;
  void touch(obj_player& player);
};
struct obj_divovufollow : Companion {
  KIND(obj_divovufollow, Companion)
  bool do_end = false;  // set by his door once the janitor has opened it
  obj_divovufollow();
  bool goes_on() const override;
  void step() override;
};
// The janitor in a single animation, after which he is gone.
struct obj_divovuanim : Instance {
  KIND(obj_divovuanim, Instance)
  obj_divovuanim();
  void animation_end() override { remove(*this); }
};

// The bomb of the old floors, which follows the player during a mini boss's fight (old_bomb.cpp).
struct obj_noisebomb : Companion {
  KIND(obj_noisebomb, Companion)
  void create() override;
  void step() override;
};
void start_escape_by_bomb();  // called when the player opens the box that holds the bomb
