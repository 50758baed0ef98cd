#pragma once
// How the bot in fighter.h fights against each boss. A new boss needs a `Manners` with the pictures that mean danger.
// What the bot does against this boss only goes into `thinks`, which may choose a place to stand or press keys itself.

#include <functional>
#include <vector>

#include "tests/bosses/prediction.h"

struct Fighter;

struct Manners {
  // A picture that means danger, and how the thing that shows it will move
  struct Harm {
    Sprite picture;
    double hsp = 0, vsp = 0;    // speed once this picture has ended: forward and down
    double wider = 0;           // pixels to keep clear of it, on both sides
    bool explodes = false;      // perhaps. The longer no blow has hit the boss, the less the bot keeps clear of it
    bool any_time = false;      // it may begin to move at any moment of this picture
    int from = 0;               // drawing in which it starts to move. Until then only a thing that rests can hurt
    const Kind* of = nullptr;   // counts only for things of this kind
    prediction::Bounce bounce;  // counts only `in_a_ring`
  };
  std::vector<Harm> harms;
  bool in_a_ring = false;  // dangerous things fall to the floor, and walls stop them

  // What the bot attacks
  int open_for = 0;                  // frames for which a blinking boss can be hit; 0: as long as he blinks
  std::vector<Sprite> open;          // pictures in which the boss can be hit without blinking
  const Kind* other_kind = nullptr;  // the kind of a boss that does not derive from `Boss`
  std::vector<Sprite> breaks;        // things that a dash breaks, until their last drawing
  bool throws_others = false;        // the boss cannot be grabbed: throw other enemies at it

  // How many frames before a blow the bot acts
  int leaps_at = 13;           // a jump that helps
  int leaps_to_safety_at = 0;  // a jump that avoids all danger, if this is earlier
  int parries_at = 0;          // a parry, if nothing avoids the blow

  std::function<void(Fighter& bot)> thinks;  // called before the bot decides
};

// The manners against the guards of the tower's floors
namespace against {
extern const Manners painter, gunslinger, prankster, copycat;
}
